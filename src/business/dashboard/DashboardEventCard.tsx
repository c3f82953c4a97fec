/*
 * Draws one event of a business as a card: its title, a line of facts, its activity counts and a
 * row of links that depends on the event's state. A status still on its way takes the place of the
 * event's own when the links are picked, and a loading line names that change meanwhile. The card
 * holds no state of its own. Presses go out through the callbacks, with the event's id or, for a
 * status change, the whole event, which the question before the change needs.
 */
import { StyleSheet, View } from 'react-native';

import { activityLine, eventLine, STATUS_ON_ITS_WAY } from '@/business/dashboard/dashboard-words';
import { LinkRow } from '@/business/dashboard/LinkRow';
import { type BusinessEventStatus, type DashboardEvent } from '@/data/business/business-records';
import { TextLink } from '@/design/buttons/TextLink';
import { FieldHint } from '@/design/form/FieldHint';
import { Loading } from '@/design/Loading';
import { Card } from '@/design/parts/Card';
import { partStyles } from '@/design/parts/part-styles';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

export interface EventActions {
  onOpenDiscussion: (eventId: string) => void;
  onEdit: (eventId: string) => void;
  onSetStatus: (event: DashboardEvent, status: BusinessEventStatus) => void;
}

interface DashboardEventCardProps extends EventActions {
  event: DashboardEvent;
  /** What it is about to become. Its links are those that it will have. */
  nextStatus?: BusinessEventStatus;
}

export function DashboardEventCard({
  event,
  nextStatus,
  onOpenDiscussion,
  onEdit,
  onSetStatus,
}: DashboardEventCardProps) {
  const { eventId, title } = event;
  // With an upcoming event and a pending 'postponed', Postpone and Open discussion go at once and
  // Edit reads 'Set a new date'. The line of facts above still comes from `event` itself.
  const when = nextStatus ?? event.when;
  // A state that is neither of these, nor cancelled or removed, leaves Open discussion as the one
  // link.
  const isOpen = when === 'upcoming' || when === 'postponed';
  // The title is part of the accessibility label because the same links recur on every card.
  // `spoken` replaces the visible label there, so Cancel becomes 'Cancel event: ' and the title.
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
      {nextStatus ? (
        <Loading
          testID={`business-event-on-its-way-${eventId}`}
          text={STATUS_ON_ITS_WAY[nextStatus]}
        />
      ) : null}
      {when === 'cancelled' || when === 'removed' ? null : (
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
