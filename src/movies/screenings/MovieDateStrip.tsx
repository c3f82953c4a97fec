/*
 * Draws a row of chips for choosing one day or all upcoming screenings. The strip keeps no state:
 * a press reports a choice through `onChoose`, and the marked chip moves once the parent passes
 * that choice back.
 */
import { StyleSheet } from 'react-native';

import { SaltmereRadius } from '@/design/tokens';
import { type ChipTone, SelectorChip } from '@/discovery/SelectorChip';
import { EdgeRow } from '@/movies/EdgeRow';
import { type MovieStripDay, type ScreeningChoice } from '@/movies/screenings/screening-days';
import { WordChip } from '@/movies/WordChip';

export const ALL_UPCOMING_LABEL = 'All upcoming';

interface MovieDateStripProps {
  days: readonly MovieStripDay[];
  /**
   * A day key that is missing from `days` leaves every chip unselected.
   */
  choice: ScreeningChoice;
  onChoose: (choice: ScreeningChoice) => void;
  /** Null leaves all days unmarked. */
  daysWithScreenings: ReadonlySet<string> | null;
  tone?: ChipTone;
  /**
   * The default gives ids such as "movies-day-strip" and "movies-day-all".
   */
  testIDPrefix?: string;
}

/**
 * An undefined `hasScreenings` means not known, so nothing is claimed about listings. With false,
 * today reads "Today, Friday, October 30, no screenings listed".
 */
function spokenDay({ isToday, longLabel }: MovieStripDay, hasScreenings?: boolean): string {
  const day = isToday ? `Today, ${longLabel}` : longLabel;
  if (hasScreenings === undefined) return day;
  return `${day}, ${hasScreenings ? 'screenings listed' : 'no screenings listed'}`;
}

export function MovieDateStrip({
  days,
  choice,
  onChoose,
  daysWithScreenings,
  tone = 'onDark',
  testIDPrefix = 'movies-day',
}: MovieDateStripProps) {
  // With a null set, `?.has` yields undefined rather than false, which keeps "not known" apart
  // from "none" in both the spoken label and the chip's mark.
  return (
    <EdgeRow testID={`${testIDPrefix}-strip`}>
      <WordChip
        accessibilityLabel="All upcoming screenings"
        label={ALL_UPCOMING_LABEL}
        onPress={() => onChoose({ kind: 'all' })}
        selected={choice.kind === 'all'}
        style={styles.all}
        testID={`${testIDPrefix}-all`}
        tone={tone}
      />
      {days.map((day) => (
        <SelectorChip
          accessibilityLabel={spokenDay(day, daysWithScreenings?.has(day.key))}
          hasEvents={daysWithScreenings?.has(day.key)}
          isSelected={choice.kind === 'day' && choice.key === day.key}
          key={day.key}
          label={day.top}
          onPress={() => onChoose({ kind: 'day', key: day.key })}
          sublabel={day.bottom}
          testID={`${testIDPrefix}-${day.key}`}
          tone={tone}
          variant="day"
        />
      ))}
    </EdgeRow>
  );
}

const styles = StyleSheet.create({ all: { borderRadius: SaltmereRadius.dayChip } });
