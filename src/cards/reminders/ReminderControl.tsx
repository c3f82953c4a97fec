import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { type SetReminderOutcome } from '@/cards/reminders/reminder-keeper';
import { availableLeads, offeredLead, reminderStart } from '@/cards/reminders/reminder-rules';
import {
  leadLabel,
  REMINDER_BLOCKED,
  REMINDER_CHOICES_LABEL,
  REMINDER_DENIED,
  REMINDER_FAILED,
  REMINDER_NO_TIME,
  REMINDER_NOTE,
  REMINDER_OFF_HINT,
  REMINDER_OFF_LABEL,
  REMINDER_OPEN_SETTINGS,
  REMINDER_OTHER_TIMES,
  REMINDER_UNAVAILABLE,
  reminderChoiceHint,
  reminderOffer,
  reminderSet,
} from '@/cards/reminders/reminder-words';
import { useReminders } from '@/cards/reminders/RemindersProvider';
import { type Event } from '@/data/event';
import { SaltmereRadius, SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { LiveText } from '@/platform/LiveText';
import { useNow } from '@/shell/now';

const PROBLEMS: { readonly [Outcome in SetReminderOutcome]?: string } = {
  denied: REMINDER_DENIED,
  blocked: REMINDER_BLOCKED,
  failed: REMINDER_FAILED,
  unavailable: REMINDER_UNAVAILABLE,
};

/** Lets a member who goes to an event choose when to be reminded of it. */
export function ReminderControl({ event }: { event: Event }) {
  const colors = useSaltmereColors();
  const now = useNow();
  const reminders = useReminders();
  const [outcome, setOutcome] = useState<SetReminderOutcome | null>(null);
  const [opened, setOpened] = useState(false);
  const choosing = useRef(false);
  const lead = reminders.leadFor(event.id);

  const sync = useEffectEvent(() => {
    if (reminders.available && lead !== null) void reminders.syncEvent(event);
  });
  const { id, startTime, startTimeKnown, startTimeSource, title, venue } = event;
  useEffect(
    () => sync(),
    [reminders.available, id, startTime, startTimeKnown, startTimeSource, title, venue?.name],
  );

  if (!reminders.available) return null;
  const quiet = [SaltmereType.meta, { color: colors.textMuted }];
  if (reminderStart(event) === null) {
    return (
      <Text style={quiet} testID="reminder-no-time">
        {REMINDER_NO_TIME}
      </Text>
    );
  }
  const leads = availableLeads(event, now.getTime());
  const offered = offeredLead(leads);
  if (lead === null && offered === null) return null;

  const busy = reminders.busy.has(event.id);
  const problem = outcome && PROBLEMS[outcome];

  async function choose(next: number | null) {
    if (choosing.current) return;
    choosing.current = true;
    setOutcome(null);
    try {
      const answer = await reminders.setReminder(event, next);
      setOutcome(answer);
      if (answer === 'set' || answer === 'off') setOpened(false);
    } catch {
      // The phone would not say whether it may remind: there is nothing to tell.
    } finally {
      choosing.current = false;
    }
  }

  return (
    <View style={styles.control} testID="reminder-control">
      {lead !== null && (
        <Text style={[styles.label, { color: colors.text }]} testID="reminder-set">
          {reminderSet(lead)}
        </Text>
      )}
      {lead === null && (
        <View style={styles.row}>
          {offered !== null && (
            <Pressable
              accessibilityHint={reminderChoiceHint(offered)}
              accessibilityRole="button"
              aria-disabled={busy}
              disabled={busy}
              onPress={() => void choose(offered)}
              style={({ pressed }) => [
                styles.pill,
                { backgroundColor: colors.accentSurface, borderColor: colors.accentSurface },
                pressed && styles.pressed,
              ]}
              testID="reminder-offer"
            >
              <Text style={[styles.label, { color: colors.accentText }]}>
                {reminderOffer(offered)}
              </Text>
            </Pressable>
          )}
          {!opened && leads.length > 1 && (
            <Pressable
              accessibilityRole="button"
              onPress={() => setOpened(true)}
              style={({ pressed }) => [styles.link, pressed && styles.pressed]}
              testID="reminder-other-times"
            >
              <Text style={[styles.label, { color: colors.textMuted }]}>
                {REMINDER_OTHER_TIMES}
              </Text>
            </Pressable>
          )}
        </View>
      )}
      {(lead !== null || opened) && (
        <View
          accessibilityLabel={REMINDER_CHOICES_LABEL}
          role="group"
          style={styles.row}
          testID="reminder-choices"
        >
          {[null, ...leads].map((choice) => (
            <Choice
              busy={busy}
              key={choice}
              lead={choice}
              onPress={() => void choose(choice)}
              selected={choice === lead}
            />
          ))}
        </View>
      )}
      {problem ? (
        <View style={styles.row}>
          <LiveText style={quiet} testID="reminder-problem">
            {problem}
          </LiveText>
          {outcome === 'blocked' && (
            <Pressable
              accessibilityRole="button"
              onPress={reminders.openSettings}
              style={({ pressed }) => [styles.link, pressed && styles.pressed]}
              testID="reminder-open-settings"
            >
              <Text style={[styles.label, { color: colors.accentText }]}>
                {REMINDER_OPEN_SETTINGS}
              </Text>
            </Pressable>
          )}
        </View>
      ) : (
        lead !== null && <Text style={quiet}>{REMINDER_NOTE}</Text>
      )}
    </View>
  );
}

interface ChoiceProps {
  /** Null turns the reminder off. */
  lead: number | null;
  selected: boolean;
  busy: boolean;
  onPress: () => void;
}

function Choice({ lead, selected, busy, onPress }: ChoiceProps) {
  const colors = useSaltmereColors();
  const label = lead === null ? REMINDER_OFF_LABEL : leadLabel(lead);
  return (
    <Pressable
      accessibilityHint={lead === null ? REMINDER_OFF_HINT : reminderChoiceHint(lead)}
      accessibilityLabel={label}
      accessibilityRole="button"
      aria-disabled={busy}
      aria-selected={selected}
      disabled={busy}
      onPress={onPress}
      style={({ pressed }) => [
        styles.pill,
        selected
          ? { backgroundColor: colors.accentSurface, borderColor: colors.accentText }
          : { borderColor: colors.border },
        pressed && styles.pressed,
      ]}
      testID={`reminder-choice-${lead ?? 'off'}`}
    >
      <Text style={[styles.label, { color: selected ? colors.accentText : colors.text }]}>
        {label}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  control: { gap: Spacing.two, paddingTop: Spacing.one },
  row: { alignItems: 'center', flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  pill: {
    alignItems: 'center',
    borderRadius: SaltmereRadius.pill,
    borderWidth: 1,
    flexShrink: 1,
    justifyContent: 'center',
    minHeight: 44,
    minWidth: 44,
    paddingHorizontal: Spacing.three - Spacing.one,
  },
  link: { justifyContent: 'center', marginLeft: Spacing.one, minHeight: 44, minWidth: 44 },
  label: { fontSize: 14, fontWeight: '600', lineHeight: 20 },
  pressed: { opacity: 0.7 },
});
