/*
 * Offers a toggle that unfolds the places that mention an event, each with its label, its name
 * and, where it has an address, a link. With fewer than two mentions nothing is rendered. The list
 * is mounted only while unfolded, and the note about repeated announcements comes and goes with
 * it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type EventSourceLink } from '@/data/events/event-sources-repository';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { OutsideLink } from '@/event-page/OutsideLink';

export const MENTIONS_NOTE =
  'Places Saltmere found this event. Some listings may repeat the same announcement.';

/** Every place that mentions the event, folded away. One alone says nothing new. */
export function SourceMentions({ mentions }: { mentions: readonly EventSourceLink[] }) {
  // Stands before the early return because hooks must run in the same order on each render, even
  // when the number of mentions drops below two.
  const [unfolded, setUnfolded] = useState(false);
  // Mentions without an address count as well: a pair with one link between them still reads "Show
  // all 2".
  const count = mentions.length;
  if (count < 2) return null;
  return (
    <View>
      <ButtonFrame
        accessibilityHint={
          unfolded ? 'Hides the list' : 'Shows every place Saltmere found this event'
        }
        accessibilityLabel={unfolded ? 'Hide all sources' : `Show all ${count} sources`}
        aria-expanded={unfolded}
        onPress={() => setUnfolded(!unfolded)}
        style={styles.toggle}
        testID="event-sources-toggle"
      >
        <Text color="accentText" type="label">
          {unfolded ? 'Hide sources ▴' : `Show all ${count} ▾`}
        </Text>
      </ButtonFrame>
      {unfolded && (
        <View style={styles.list} testID="event-sources-list">
          {mentions.map((mention, index) => (
            <Mention key={index} mention={mention} />
          ))}
          <Text color="textMuted" type="caption">
            {MENTIONS_NOTE}
          </Text>
        </View>
      )}
    </View>
  );
}

/**
 * The spoken label joins both names, as in "Open Venue, Pier Hall", since "Open ›" alone would
 * sound the same in each row.
 */
function Mention({ mention: { label, name, url } }: { mention: EventSourceLink }) {
  const colors = useSaltmereColors();
  return (
    <View style={[styles.mention, { borderLeftColor: colors.border }]}>
      <Text type="label">{label}</Text>
      <Text color="textMuted" lines={1} type="meta">
        {name}
      </Text>
      {url && (
        <OutsideLink accessibilityLabel={`Open ${label}, ${name}`} label="Open ›" url={url} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  toggle: { alignSelf: 'flex-start', minHeight: 44, justifyContent: 'center' },
  list: { gap: Spacing.three },
  mention: { borderLeftWidth: 1, paddingLeft: Spacing.three - Spacing.one },
});
