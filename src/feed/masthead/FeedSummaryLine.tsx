/*
 * Turns the session and the clock into the one or two lines that sum up the day. It counts which
 * events are under way and which are over, then leaves the choice of words to feedSummary. Because
 * it reads the clock itself, a new minute redraws this line without its parent having to redraw.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { FittingText } from '@/design/FittingText';
import { SaltmereType } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { needsLocationRecovery } from '@/discovery/location/location-words';
import { feedSummary } from '@/feed/masthead/feed-summary';
import { getEventLiveState, isActive, isDefinitivelyEnded } from '@/shell/live-state';
import { useNow } from '@/shell/now';

/**
 * In points, as drawn on the screen after any shrinking.
 */
const SMALLEST_LETTERS = 11;

/** Keeps up with the minute clock, while the list below stays as it is. */
export function FeedSummaryLine({ fillsRow = false }: { fillsRow?: boolean }) {
  const colors = useSaltmereColors();
  const now = useNow();
  const session = useDiscoverySession();
  const { events, loadFailed, origin, selectedDay } = session;

  // Events that haven't arrived count as 0 here; feedSummary gets the null as well and tells that
  // apart from an empty day.
  const live = events?.filter((event) => isActive(getEventLiveState(event, now))).length ?? 0;
  // Subtracted from the day's total, so it is counted for today only; on another day the full
  // number stays.
  const ended = selectedDay.isToday
    ? (events?.filter((event) => isDefinitivelyEnded(event, now)).length ?? 0)
    : 0;
  // Matters only without an origin: either the place needs the user's help, or it is still being
  // found.
  const unknownPlace = needsLocationRecovery(session) ? 'none' : 'finding';
  const summary = feedSummary(events, live, loadFailed, origin ? 'known' : unknownPlace, ended);

  return (
    <View style={fillsRow ? styles.wholeRow : styles.summary} testID="feed-summary">
      {summary.kind === 'line' ? (
        <SummaryText color={colors.onAnchorMuted}>{summary.text}</SummaryText>
      ) : (
        <>
          <SummaryText color={colors.lantern} testID="feed-summary-now">
            {summary.now}
          </SummaryText>
          <SummaryText color={colors.onAnchorMuted} testID="feed-summary-today">
            {summary.today}
          </SummaryText>
        </>
      )}
    </View>
  );
}

/** Shares its row with the name of the place: large letters shrink rather than lose their end. */
function SummaryText(props: { color: string; testID?: string; children: string }) {
  // What remains is the test id and the text itself, spread onto FittingText.
  const { color, ...text } = props;
  const { fontScale } = useWindowDimensions();
  return (
    <FittingText
      {...text}
      minimumFontScale={SMALLEST_LETTERS / (styles.line.fontSize * Math.max(1, fontScale))}
      numberOfLines={1}
      style={[styles.line, { color }]}
    />
  );
}

/**
 * The full width pushes the rest of a wrapping row onto the next line.
 */
const styles = StyleSheet.create({
  // Beside the pool, a long place name gives way before these lines do.
  summary: { flex: 1, minWidth: 104 },
  wholeRow: { width: '100%' },
  line: { ...SaltmereType.meta, fontWeight: '600' },
});
