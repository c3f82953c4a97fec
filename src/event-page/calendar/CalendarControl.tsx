/*
 * Renders the button that opens and closes the calendar choices, or nothing where no calendar is
 * available. The open flag and the toggle belong to the calendar object, so the button and
 * CalendarChoices agree as long as they share it.
 */
import { icon } from '@/design/symbol-names';
import { type DetailCalendar } from '@/event-page/calendar/useDetailCalendar';
import { HeroControl } from '@/event-page/hero/HeroControl';

export function CalendarControl({ calendar }: { calendar: DetailCalendar }) {
  if (!calendar.available) return null;
  return (
    <HeroControl
      accessibilityHint="Shows the calendars this event can go to"
      accessibilityLabel="Add to Calendar"
      aria-expanded={calendar.open}
      icon={icon('calendar.badge.plus', 'calendar_add_on')}
      on={calendar.open}
      onPress={calendar.toggle}
      testID="add-to-calendar"
    />
  );
}
