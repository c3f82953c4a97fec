import { type CalendarLaunch, offerCalendarChoices } from '@/cards/calendar/calendar-launch';
import { CardActionButton } from '@/cards/CardActionButton';

interface CardCalendarButtonProps {
  eventId: string;
  calendar: CalendarLaunch;
}

export function CardCalendarButton({ eventId, calendar }: CardCalendarButtonProps) {
  return (
    <CardActionButton
      accessibilityHint="Shows the calendars this event can go to"
      accessibilityLabel="Add to Calendar"
      icon={{
        ios: 'calendar.badge.plus',
        android: 'calendar_add_on',
        web: 'calendar_add_on',
      }}
      onPress={() => void offerCalendarChoices(calendar)}
      testID={`calendar-card-${eventId}`}
    />
  );
}
