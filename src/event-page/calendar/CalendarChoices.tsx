/*
 * Shows the calendars to choose from and the message of a launch that failed. What is open, what a
 * press does and what went wrong all come from the DetailCalendar passed in; nothing is kept here.
 * CalendarControl must get the same object, since its toggle is what opens and closes these
 * choices.
 */
import { StyleSheet, View } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { FailureNote } from '@/design/notices/FailureNote';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { type DetailCalendar } from '@/event-page/calendar/useDetailCalendar';

export function CalendarChoices({ calendar }: { calendar: DetailCalendar }) {
  const { available, open, failureMessage } = calendar;
  // A failure can outlast the choices: with open false and a message set, the column still renders
  // and holds the note without the buttons. With neither, returning null also keeps the column's
  // top padding from leaving a gap.
  if (!available || !(open || failureMessage)) return null;
  return (
    <View style={styles.column}>
      {open && (
        <View style={styles.choices} testID="add-to-calendar-choices">
          <Choice
            hint="Opens Google Calendar with this event filled in"
            label="Google Calendar"
            onPress={calendar.openGoogle}
            testID="add-to-calendar-google"
          />
          {calendar.canOpenOther && (
            <Choice
              hint="Opens a calendar app on this phone with this event filled in"
              label="Other calendar app"
              onPress={calendar.openOther}
              testID="add-to-calendar-other"
            />
          )}
        </View>
      )}
      <FailureNote testID="add-to-calendar-failed" text={failureMessage} />
    </View>
  );
}

interface ChoiceProps {
  label: string;
  hint: string;
  onPress: () => void;
  testID: string;
}

/**
 * The hit slop lets a press land a little outside the pill, which may be as low as 40 points,
 * without making it look larger.
 */
function Choice({ label, hint, onPress, testID }: ChoiceProps) {
  const colors = useSaltmereColors();
  return (
    <ButtonFrame
      accessibilityHint={hint}
      accessibilityLabel={label}
      hitSlop={Spacing.one}
      onPress={onPress}
      style={[styles.choice, { borderColor: colors.fieldBorder }]}
      testID={testID}
    >
      <Text style={styles.label}>{label}</Text>
    </ButtonFrame>
  );
}

const styles = StyleSheet.create({
  column: { gap: Spacing.two, paddingTop: Spacing.two },
  choices: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two },
  choice: {
    minHeight: 40,
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: SaltmereRadius.pill,
    paddingHorizontal: Spacing.three,
  },
  label: { fontSize: 14, lineHeight: 20, fontWeight: '700' },
});
