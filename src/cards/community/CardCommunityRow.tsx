/*
 * Draws two counted pills, one to send a photo and one to report that the event is not happening,
 * with a note under them when there is something to say. Counts, states and handlers come from the
 * community object; the row itself remembers nothing but the note it first appeared with. A
 * changed note is both shown and handed to useLiveRegion, so that it is heard as well as seen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CountedAction } from '@/cards/community/CountedAction';
import { type CardCommunity } from '@/cards/community/useCardCommunity';
import { counted } from '@/common/counted';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { useLiveRegion } from '@/platform/accessibility/live-region';

interface CardCommunityRowProps {
  eventId: string;
  community: CardCommunity;
}

/** What members say of an event that one of them posted, and the way to join in. */
export function CardCommunityRow({ eventId, community }: CardCommunityRowProps) {
  const colors = useSaltmereColors();
  const { spotted, notHappening, canSpot, sending, reported, reporting } = community;
  // Both forms of the spoken label end in this phrase: 1 gives “1 report it is not happening”, 2
  // gives “2 reports it is not happening”.
  const reports = `${counted(notHappening, 'report')} it is not happening`;
  // sightingNote returns null while a photo is being sent, so the row supplies the words for that
  // time. They take the place of any other note.
  const note = sending ? 'Sending your photo…' : community.note;
  // What was said before the card appeared is no news.
  const [oldNote] = useState(note);
  // oldNote keeps its value from the first render. A card that appears with “You spotted this
  // too.” stays silent, while one that appears with no note announces “Sending your photo…” and
  // then the outcome.
  useLiveRegion(note === oldNote ? null : note);
  return (
    <View
      style={[styles.row, { borderTopColor: colors.communityBorder }]}
      testID={`card-community-${eventId}`}
    >
      <View style={styles.controls} testID={`card-community-controls-${eventId}`}>
        <CountedAction
          accessibilityLabel={`Spot this too. Spotted by ${spotted}.`}
          busy={sending}
          count={spotted}
          countTestID={`card-spotted-${eventId}`}
          disabled={!canSpot}
          hint={
            canSpot
              ? 'Send a photo showing you saw this event too'
              : 'Your photo is already with Saltmere'
          }
          label="Spot this too"
          onPress={community.onSpot}
          testID={`card-spot-${eventId}`}
        />
        <CountedAction
          accessibilityLabel={
            reported ? `Not Happening, reported by you. ${reports}.` : `Not Happening. ${reports}.`
          }
          busy={reporting}
          count={notHappening}
          countTestID={`card-not-happening-${eventId}`}
          hint={
            reported
              ? 'Takes back your report that this is not happening'
              : 'Reports that this event is not happening as shown'
          }
          label="Not Happening"
          onPress={community.onToggleNotHappening}
          selected={reported}
          testID={`card-not-happening-toggle-${eventId}`}
        />
      </View>
      {note && (
        <Text
          accessibilityLiveRegion="polite"
          aria-live="polite"
          color="textMuted"
          style={styles.note}
          testID={`card-community-note-${eventId}`}
          type="caption"
        >
          {note}
        </Text>
      )}
    </View>
  );
}

/**
 * The pills wrap, so the second moves to its own line when large text or a narrow card leaves no
 * room beside the first.
 */
const styles = StyleSheet.create({
  row: { borderTopWidth: StyleSheet.hairlineWidth, gap: Spacing.one, paddingTop: Spacing.two },
  controls: { columnGap: 12, flexDirection: 'row', flexWrap: 'wrap', rowGap: Spacing.two },
  note: { lineHeight: 17 },
});
