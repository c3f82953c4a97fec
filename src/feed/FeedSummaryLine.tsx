/*
 * Sums up the day in words, from the session's events and the current minute. It counts the live
 * and the ended events, works out how much is known about the place, and leaves the wording to
 * `feedSummary`. The answer is drawn either as one muted line or as a pair, with what is on now in
 * the lantern colour.
 */
import { StyleSheet, Text, View } from 'react-native';

import { SaltmereType } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { needsLocationRecovery } from '@/discovery/location-words';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { feedSummary } from '@/feed/feed-summary';
import { getEventLiveState, isActive, isDefinitivelyEnded } from '@/shell/live-state';
import { useNow } from '@/shell/now';

/** Keeps up with the minute clock, while the list below stays as it is. */
export function FeedSummaryLine() {
  const colors = useSaltmereColors();
  const now = useNow();
  const session = useDiscoverySession();
  const { events, loadFailed, origin, selectedDay } = session;

  // A missing list counts as 0 here, but `feedSummary` also gets `events` itself and can still
  // tell it from an empty one.
  const live = events?.filter((event) => isActive(getEventLiveState(event, now))).length ?? 0;
  // Ended events are counted for today only; for another day the count is 0 without looking at the
  // list.
  const ended = selectedDay.isToday
    ? (events?.filter((event) => isDefinitivelyEnded(event, now)).length ?? 0)
    : 0;
  // Used only without an origin. A known origin gives `known`, even if the session also asks for
  // location recovery.
  const unknownPlace = needsLocationRecovery(session) ? 'none' : 'finding';
  const summary = feedSummary(events, live, loadFailed, origin ? 'known' : unknownPlace, ended);

  // `kind` settles which fields exist: a `line` has `text`, anything else has `now` and `today`.
  if (summary.kind === 'line') {
    return (
      <View style={styles.summary} testID="feed-summary">
        <Text numberOfLines={1} style={[styles.line, { color: colors.onAnchorMuted }]}>
          {summary.text}
        </Text>
      </View>
    );
  }
  return (
    <View style={styles.summary} testID="feed-summary">
      <Text
        numberOfLines={1}
        style={[styles.line, { color: colors.lantern }]}
        testID="feed-summary-now"
      >
        {summary.now}
      </Text>
      <Text
        numberOfLines={1}
        style={[styles.line, { color: colors.onAnchorMuted }]}
        testID="feed-summary-today"
      >
        {summary.today}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  summary: { flex: 1 },
  line: { ...SaltmereType.meta, fontWeight: '600' },
});
