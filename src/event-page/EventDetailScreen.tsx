import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BottomTabInset, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { EventDetail } from '@/event-page/EventDetail';
import { EventNotice } from '@/event-page/EventNotice';
import { useEvent } from '@/event-page/useEvent';
import { type ShareEvent } from '@/event-page/useEventShare';

export interface EventDetailScreenProps {
  eventId?: string;
  onBack: () => void;
  onSignIn?: () => void;
  /** In place of the phone's share sheet. */
  share?: ShareEvent;
}

/** One event in full. Another event is another page: nothing is carried over. */
export function EventDetailScreen(props: EventDetailScreenProps) {
  return <EventScreen key={props.eventId ?? ''} {...props} />;
}

function EventScreen(props: EventDetailScreenProps) {
  const colors = useSaltmereColors();
  const { bottom } = useSafeAreaInsets();
  const lookup = useEvent(props.eventId);
  return (
    <ScrollView
      contentContainerStyle={{ paddingBottom: bottom + BottomTabInset + Spacing.four }}
      keyboardShouldPersistTaps="handled"
      style={[styles.screen, { backgroundColor: colors.background }]}
      testID="event-detail-scroll"
    >
      {lookup.status === 'found' ? (
        <EventDetail {...props} lookup={lookup} />
      ) : (
        <EventNotice onBack={props.onBack} onRetry={lookup.retry} status={lookup.status} />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
