/*
 * Draws one event of a venue's preview card: a line of facts with time, category and badge, then
 * the title with any offer, then the progress bar. The live state is worked out once from the
 * event and the given time, and badge and bar both read it, so they can't disagree. Large text
 * changes the layout, with the offer below the title instead of beside it.
 */
import { StyleSheet, View } from 'react-native';

import { formatEventTimeRange, offerChipDisplay, offerChipLabel } from '@/cards/event-words';
import { LiveBadge } from '@/cards/LiveBadge';
import { LiveProgressBar } from '@/cards/LiveProgressBar';
import { SocialFindMark } from '@/cards/SocialFindMark';
import { type Event, EVENT_CATEGORY_LABELS } from '@/data/events/event';
import { communityTimeTag } from '@/data/events/event-traits';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { categoryTint, SaltmereRadius, Spacing } from '@/design/tokens';
import { useLargeText } from '@/design/useLargeText';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { getEventLiveState } from '@/shell/live-state';

/**
 * Without onPress the row is plain content: it loses its button role, its hint and its chevron
 * together, so nothing suggests that it can be opened.
 */
interface PreviewEventRowProps {
  event: Event;
  now: Date;
  onPress?: () => void;
}

export function PreviewEventRow({ event, now, onPress }: PreviewEventRowProps) {
  const colors = useSaltmereColors();
  const wraps = useLargeText();
  const state = getEventLiveState(event, now);
  // When there is a tag it is nested in the time's Text, so the two wrap as one run of words, with
  // the tag in a lighter weight.
  const timeTag = communityTimeTag(event);
  // The label decides whether there is a chip at all, and offerChipDisplay then gives the words
  // shown on it. An event priced "No cover charge", for example, ends up with a chip that reads
  // "No cover".
  const offer = offerChipLabel(event);
  const { socialFind } = event;
  // The title may run to two lines and shrinks to leave room for the offer. The limit on the
  // chip's width holds only while they share a line: stacked, it may use the full width. The
  // chevron is hidden from screen readers, which get the role and the hint instead.
  return (
    <ButtonFrame
      accessibilityHint={onPress && 'Opens event details'}
      accessibilityRole={onPress ? 'button' : 'none'}
      onPress={onPress}
      style={styles.row}
      testID={`map-preview-event-${event.id}`}
    >
      <View style={styles.lines}>
        <View style={styles.facts}>
          <Text style={styles.bold} type="meta">
            {formatEventTimeRange(event, now)}
            {timeTag ? <Text color="textMuted" style={styles.light}>{` · ${timeTag}`}</Text> : null}
          </Text>
          <View style={[styles.category, wraps && styles.wholeCategory]}>
            <View style={[styles.dot, { backgroundColor: categoryTint(event.category) }]} />
            <Text color="textMuted" numberOfLines={1} style={styles.shrinking} type="caption">
              {EVENT_CATEGORY_LABELS[event.category]}
            </Text>
          </View>
          {socialFind && <SocialFindMark placeName={socialFind.postedBy} socialFind={socialFind} />}
          <View style={styles.badge}>
            <LiveBadge state={state} />
          </View>
        </View>
        <View style={wraps ? styles.stackedTitle : styles.titleLine}>
          <Text lines={2} style={[styles.bold, styles.shrinking]} type="body">
            {event.title}
          </Text>
          {offer ? (
            <View
              style={[
                styles.offer,
                !wraps && styles.besideTitle,
                { backgroundColor: colors.accentSurface },
              ]}
            >
              <Text color="onAccentSurface" numberOfLines={1} style={styles.bold} type="caption">
                {offerChipDisplay(offer)}
              </Text>
            </View>
          ) : null}
        </View>
        <LiveProgressBar state={state} />
      </View>
      {onPress && (
        <Text aria-hidden color="textMuted" style={styles.chevron}>
          ›
        </Text>
      )}
    </ButtonFrame>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.two,
    paddingVertical: Spacing.two,
  },
  lines: { flex: 1, gap: Spacing.one },
  facts: {
    minHeight: 20,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: Spacing.two,
    rowGap: Spacing.half,
  },
  // Gives up its letters before the badge is pushed to a line of its own.
  category: {
    flexGrow: 1,
    flexBasis: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.one,
  },
  wholeCategory: { flexBasis: 'auto' },
  dot: { width: 6, height: 6, borderRadius: 3 },
  badge: { marginLeft: 'auto' },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: Spacing.two },
  stackedTitle: { alignItems: 'flex-start', gap: Spacing.one },
  besideTitle: { maxWidth: '55%' },
  offer: {
    maxWidth: '100%',
    paddingHorizontal: Spacing.two,
    paddingVertical: Spacing.half,
    borderRadius: SaltmereRadius.tag,
  },
  chevron: { fontSize: 22, lineHeight: 26 },
  bold: { fontWeight: '700' },
  light: { fontWeight: '500' },
  shrinking: { flexShrink: 1 },
});
