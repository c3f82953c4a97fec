/*
 * Draws the head of the draft's page: the title, a mark that is active once the draft holds an id,
 * and a line that sums up the plan. The line starts from the number of stored ids and changes to
 * the number of events, with an overview of them, when they have been read. After a failed read
 * the line is left out.
 */
import { StyleSheet, View } from 'react-native';

import { VaduvoduMark } from '@/cards/vaduvodu/VaduvoduMark';
import { DestinationMasthead } from '@/design/destination/DestinationMasthead';
import { MastheadLine } from '@/design/destination/MastheadLine';
import { MastheadTitle } from '@/design/destination/MastheadTitle';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { type DraftEvents } from '@/vaduvodu/collecting/useDraftEvents';
import { vaduvoduEventCount } from '@/vaduvodu/draft/draft-words';
import { itineraryOverview, spokenItinerary } from '@/vaduvodu/itinerary/itinerary-days';

interface CollectingMastheadProps {
  /** Of the draft's ids. */
  count: number;
  review: DraftEvents;
  onBack: () => void;
}

export function CollectingMasthead({
  count,
  review: { state, events },
  onBack,
}: CollectingMastheadProps) {
  // The two numbers can differ: with three ids of which two events were found, the line counts
  // three until the read is ready and two from then on.
  const summary = vaduvoduEventCount(state === 'ready' ? events.length : count);
  // Null until the events are ready, which also leaves out the dot and the second text below.
  const overview = state === 'ready' ? itineraryOverview(events) : null;
  return (
    <DestinationMasthead onBack={onBack}>
      <View style={styles.title}>
        <VaduvoduMark active={count > 0} size={52} testID="vaduvodu-title-mark" tone="onDark" />
        <MastheadTitle>Your Vaduvodu</MastheadTitle>
      </View>
      {state !== 'failed' && (
        <MastheadLine
          accessibilityLabel={spokenItinerary(overview ? `${summary} · ${overview}` : summary)}
          testID="vaduvodu-plan-line"
        >
          <Text color="onAnchorMuted" testID="vaduvodu-summary">
            {summary}
          </Text>
          {overview && ' · '}
          {overview && (
            <Text color="onAnchorMuted" testID="vaduvodu-plan-summary">
              {overview}
            </Text>
          )}
        </MastheadLine>
      )}
    </DestinationMasthead>
  );
}

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: Spacing.three - Spacing.one },
});
