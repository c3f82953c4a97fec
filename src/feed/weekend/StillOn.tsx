/*
 * Lists the events that a day's plan holds in stillOn, in a box with a heading, each as a row with
 * its title, the weekday it began and how long it goes on. The day arrives with these events
 * already set apart, so no dates are compared here.
 */
import { StyleSheet, View } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { GroupHeading } from '@/design/destination/GroupHeading';
import { CHEVRON_ICON } from '@/design/destination/icons';
import { SymbolIcon } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { weekdayNameOfKey } from '@/feed/weekend/weekend-days';
import { type WeekendDay } from '@/feed/weekend/weekend-plan';

interface StillOnProps {
  day: WeekendDay;
  /**
   * Without it the rows stay readable, but lose their press, their hint and their chevron
   * together.
   */
  onOpenEvent?: (id: string) => void;
}

/** What began on an earlier day of the weekend and runs into this one. */
export function StillOn({ day, onOpenEvent }: StillOnProps) {
  const colors = useSaltmereColors();
  // Keeps a heading from standing above no rows. The day's head counts on this and renders StillOn
  // for every day, empty or not.
  if (day.stillOn.length === 0) return null;
  return (
    <View
      style={[styles.box, { backgroundColor: colors.surface, borderColor: colors.border }]}
      testID={`weekend-still-on-${day.key}`}
    >
      <GroupHeading label="Still on" />
      {day.stillOn.map(({ event, fromKey, until }) => {
        // Used in both the spoken label and the visible line, so that the two agree. A fromKey of
        // 2026-03-06 gives "Since Friday".
        const since = `Since ${weekdayNameOfKey(fromKey)}`;
        // The testIDs hold the day's key beside the event's id, since an event that runs from
        // Friday to Sunday can stand in the box of more than one day.
        return (
          <ButtonFrame
            accessibilityHint={onOpenEvent && 'Opens event details'}
            accessibilityLabel={`${event.title}, still on, ${since}, ${until}`}
            key={event.id}
            onPress={onOpenEvent && (() => onOpenEvent(event.id))}
            style={styles.row}
            testID={`weekend-still-on-${day.key}-${event.id}`}
          >
            <View style={styles.words}>
              <Text
                lines={2}
                style={styles.name}
                testID={`weekend-still-on-name-${day.key}-${event.id}`}
                type="body"
              >
                {event.title}
              </Text>
              <Text color="textMuted" type="meta">{`${since} · ${until}`}</Text>
            </View>
            {onOpenEvent ? (
              <SymbolIcon color={colors.textMuted} names={CHEVRON_ICON} size={16} />
            ) : null}
          </ButtonFrame>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    paddingHorizontal: Spacing.three - Spacing.one,
    paddingTop: Spacing.three - Spacing.one,
    paddingBottom: Spacing.one,
    borderWidth: 1,
    borderRadius: SaltmereRadius.card,
  },
  row: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.two,
    paddingVertical: Spacing.one,
  },
  words: { flex: 1 },
  name: { fontWeight: '700' },
});
