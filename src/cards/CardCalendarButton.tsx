import { CardActionButton } from '@/cards/CardActionButton';
import { type CalendarLaunch, offerCalendarChoices } from '@/common/calendar-launch';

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
