/*
 * Puts one event's calendar choices behind a card button: a press goes to offerCalendarChoices,
 * which asks and then opens, while a hand-over that fails is told through the launch's
 * failureMessage, not here.
 */
import { type CalendarLaunch, offerCalendarChoices } from '@/cards/calendar/calendar-launch';
import { CardActionButton } from '@/cards/CardActionButton';
import { icon } from '@/design/symbol-names';

interface CardCalendarButtonProps {
  eventId: string;
  calendar: CalendarLaunch;
}

export function CardCalendarButton({ eventId, calendar }: CardCalendarButtonProps) {
  return (
    <CardActionButton
      accessibilityHint="Shows the calendars this event can go to"
      accessibilityLabel="Add to Calendar"
      icon={icon('calendar.badge.plus', 'calendar_add_on')}
      onPress={() => void offerCalendarChoices(calendar)}
      testID={`calendar-card-${eventId}`}
    />
  );
}
