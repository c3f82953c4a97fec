import { Pressable, StyleSheet, Text, View } from 'react-native';

import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { type DetailCalendar } from '@/event-page/calendar/useDetailCalendar';
import { FailureNote } from '@/event-page/FailureNote';
import { TouchMargin } from '@/platform/TouchMargin';

export function CalendarChoices({ calendar }: { calendar: DetailCalendar }) {
  const { available, open, failureMessage } = calendar;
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

const TOUCH_MARGIN = {
  top: Spacing.one,
  right: Spacing.one,
  bottom: Spacing.one,
  left: Spacing.one,
};

function Choice({ label, hint, onPress, testID }: ChoiceProps) {
  const colors = useSaltmereColors();
  return (
    <Pressable
      accessibilityHint={hint}
      accessibilityLabel={label}
      accessibilityRole="button"
      hitSlop={TOUCH_MARGIN}
      onPress={onPress}
      style={({ pressed }) => [
        styles.choice,
        { borderColor: colors.fieldBorder },
        pressed && styles.pressed,
      ]}
      testID={testID}
    >
      <Text style={[styles.label, { color: colors.text }]}>{label}</Text>
      <TouchMargin {...TOUCH_MARGIN} />
    </Pressable>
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
  pressed: { opacity: 0.7 },
  label: { fontSize: 14, lineHeight: 20, fontWeight: '700' },
});
