import { StyleSheet, View } from 'react-native';

import { activityLine, eventLine } from '@/business/dashboard/dashboard-words';
import { LinkRow } from '@/business/dashboard/LinkRow';
import { type BusinessEventStatus, type DashboardEvent } from '@/data/business/business-records';
import { TextLink } from '@/design/buttons/TextLink';
import { FieldHint } from '@/design/form/FieldHint';
import { Card } from '@/design/parts/Card';
import { partStyles } from '@/design/parts/part-styles';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

export interface EventActions {
  onOpenDiscussion: (eventId: string) => void;
  onEdit: (eventId: string) => void;
  onSetStatus: (event: DashboardEvent, status: BusinessEventStatus) => void;
}

export function DashboardEventCard({
  event,
  onOpenDiscussion,
  onEdit,
  onSetStatus,
}: EventActions & { event: DashboardEvent }) {
  const { eventId, title, when } = event;
  const isOpen = when === 'upcoming' || when === 'postponed';
  const link = (name: string, label: string, onPress: () => void, spoken?: string) => (
    <TextLink
      accessibilityLabel={`${spoken ?? label}: ${title}`}
      label={label}
      onPress={onPress}
      testID={`business-event-${name}-${eventId}`}
    />
  );

  return (
    <Card testID={`business-event-${eventId}`}>
      <View style={styles.lines}>
        <Text style={partStyles.strong}>{title}</Text>
        <FieldHint>{eventLine(event)}</FieldHint>
        <Text testID={`business-event-activity-${eventId}`} type="meta">
          {activityLine(event)}
        </Text>
      </View>
      {when === 'cancelled' ? null : (
        <LinkRow>
          {when !== 'postponed' &&
            link('discussion', 'Open discussion', () => onOpenDiscussion(eventId))}
          {isOpen &&
            link('edit', when === 'postponed' ? 'Set a new date' : 'Edit', () => onEdit(eventId))}
          {isOpen &&
            link('cancel', 'Cancel', () => onSetStatus(event, 'cancelled'), 'Cancel event')}
          {when === 'upcoming' &&
            link('postpone', 'Postpone', () => onSetStatus(event, 'postponed'))}
          {isOpen && link('remove', 'Remove', () => onSetStatus(event, 'removed'))}
        </LinkRow>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({ lines: { gap: Spacing.one } });
