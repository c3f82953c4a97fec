/*
 * Draws what stands above a day's cards: the weekday with a line of facts, the box of events still
 * on from earlier days, and a notice when the day has neither cards nor such events. The session
 * is asked only for the selected categories, which shape the words of that notice.
 */
import { StyleSheet, View } from 'react-native';

import { CALENDAR_ICON } from '@/design/destination/icons';
import { InlineNotice } from '@/design/notices/InlineNotice';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { spokenDay } from '@/discovery/ranges/range-words';
import { StillOn } from '@/feed/weekend/StillOn';
import { weekdayNameOfKey } from '@/feed/weekend/weekend-days';
import { type WeekendDay } from '@/feed/weekend/weekend-plan';
import { dayCountText, emptyDayWords } from '@/feed/weekend/weekend-words';

interface WeekendDayHeadProps {
  day: WeekendDay;
  onOpenEvent?: (id: string) => void;
}

/** All of a day that stands above its cards. */
export function WeekendDayHead({ day, onOpenEvent }: WeekendDayHeadProps) {
  const { selectedCategories } = useDiscoverySession();
  const weekday = weekdayNameOfKey(day.key);
  // The word for today is a parameter because it is spoken in lower case and shown with a capital.
  // A Friday that is today is spoken as "Friday, March 6, today, 1 event"; on another day the
  // third fact drops out.
  const facts = (today: string) => [
    spokenDay(day.key),
    ...(day.isToday ? [today] : []),
    dayCountText(day),
  ];
  // The heading's label already speaks the facts, so the visible line is hidden from screen
  // readers, or they would be read twice.
  return (
    <>
      <View style={styles.heading}>
        <Text
          accessibilityLabel={[weekday, ...facts('today')].join(', ')}
          accessibilityRole="header"
          type="title"
        >
          {weekday}
        </Text>
        <Text aria-hidden color="textMuted" testID={`weekend-day-meta-${day.key}`} type="meta">
          {facts('Today').join(' · ')}
        </Text>
      </View>
      <StillOn day={day} onOpenEvent={onOpenEvent} />
      {day.count + day.stillOn.length === 0 ? (
        <InlineNotice
          {...emptyDayWords(day, selectedCategories)}
          icon={CALENDAR_ICON}
          testID={`weekend-day-empty-${day.key}`}
        />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({ heading: { gap: Spacing.half } });
