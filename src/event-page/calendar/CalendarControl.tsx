import { Pressable } from 'react-native';

import { SymbolIcon } from '@/design/Symbol';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { type DetailCalendar } from '@/event-page/calendar/useDetailCalendar';
import { heroControlStyle } from '@/event-page/hero/hero-control-style';

export function CalendarControl({ calendar }: { calendar: DetailCalendar }) {
  const colors = useSaltmereColors();
  if (!calendar.available) return null;
  return (
    <Pressable
      accessibilityHint="Shows the calendars this event can go to"
      accessibilityLabel="Add to Calendar"
      accessibilityRole="button"
      aria-expanded={calendar.open}
      onPress={calendar.toggle}
      style={heroControlStyle(colors, calendar.open)}
      testID="add-to-calendar"
    >
      <SymbolIcon
        color={calendar.open ? colors.onAccentStrong : colors.onAnchor}
        names={{
          ios: 'calendar.badge.plus',
          android: 'calendar_add_on',
          web: 'calendar_add_on',
        }}
        size={20}
        weight="semibold"
      />
    </Pressable>
  );
}
