/*
 * Draws the reminder part of an event: nothing, a note in place of times, an offer of one lead, or
 * the reminder that is set with its choices. The kept lead and the busy events come from the
 * provider; the leads still open are worked out from the clock at each render. A press goes
 * through choose to setReminder and comes back by two paths: the new lead through the provider,
 * the outcome into local state, where it picks the sentence for a problem. Apart from presses, an
 * effect hands the event to syncEvent.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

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
import { useOneAtATime } from '@/common/hooks/useOneAtATime';
import { type Event } from '@/data/events/event';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { useNow } from '@/shell/now';

/**
 * Outcomes without an entry, such as 'set' and 'off', give undefined, and so no problem is shown.
 */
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
  const choosing = useOneAtATime();
  const lead = reminders.leadFor(event.id);

  // An effect event sees the latest reminders and event without being a dependency. The provider
  // builds a new reminders object whenever what is kept changes, so depending on that object would
  // sync again after each such change.
  const sync = useEffectEvent(() => {
    if (reminders.available) void reminders.syncEvent(event);
  });
  // These fields, not the event object, decide when to sync: a fresh object with the same content
  // does nothing, a new startTime or title does. The venue counts by its name.
  const { id, startTime, startTimeKnown, startTimeSource, title, venue } = event;
  useEffect(
    () => sync(),
    [reminders.available, id, startTime, startTimeKnown, startTimeSource, title, venue?.name],
  );

  // The early returns start here, below the last hook, since React needs the same hooks in the
  // same order at each render.
  if (!reminders.available) return null;
  if (reminderStart(event) === null) {
    return (
      <Text color="textMuted" testID="reminder-no-time" type="meta">
        {REMINDER_NO_TIME}
      </Text>
    );
  }
  const leads = availableLeads(event, now.getTime());
  const offered = offeredLead(leads);
  // A reminder that is set keeps the control on screen even when no lead is left to offer;
  // otherwise it could no longer be turned off here.
  if (lead === null && offered === null) return null;

  const busy = reminders.busy.has(event.id);
  const problem = outcome && PROBLEMS[outcome];

  // Null turns the reminder off. The old outcome is cleared first, so a problem from the last
  // press does not stand beside the new attempt. A rejected call becomes null, which shows no
  // sentence.
  async function choose(next: number | null) {
    await choosing.run(async () => {
      setOutcome(null);
      // Where the phone would not say whether it may remind, there is nothing to tell.
      const answer = await reminders.setReminder(event, next).catch(() => null);
      setOutcome(answer);
      // After a refusal or a failure the choices stay open, so that another try needs no extra
      // press.
      if (answer === 'set' || answer === 'off') setOpened(false);
    });
  }

  // Without a lead there is the offer, and the link to other times if there is more than one. Once
  // opened, the group marks "off" as selected, because null === null. With a lead of 60 the group
  // is shown at once and 60 is marked, if it is still among the leads; a kept lead that has
  // dropped out of them leaves no choice marked.
  return (
    <View style={styles.control} testID="reminder-control">
      {lead !== null && (
        <Text style={styles.label} testID="reminder-set">
          {reminderSet(lead)}
        </Text>
      )}
      {lead === null && (
        <View style={styles.row}>
          {offered !== null && (
            <ButtonFrame
              accessibilityHint={reminderChoiceHint(offered)}
              disabled={busy}
              onPress={() => void choose(offered)}
              style={[
                styles.pill,
                { backgroundColor: colors.accentSurface, borderColor: colors.accentSurface },
              ]}
              testID="reminder-offer"
            >
              <Text color="accentText" style={styles.label}>
                {reminderOffer(offered)}
              </Text>
            </ButtonFrame>
          )}
          {!opened && leads.length > 1 && (
            <ButtonFrame
              onPress={() => setOpened(true)}
              style={styles.link}
              testID="reminder-other-times"
            >
              <Text color="textMuted" style={styles.label}>
                {REMINDER_OTHER_TIMES}
              </Text>
            </ButtonFrame>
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
          <Text color="textMuted" live testID="reminder-problem" type="meta">
            {problem}
          </Text>
          {outcome === 'blocked' && (
            <ButtonFrame
              onPress={reminders.openSettings}
              style={styles.link}
              testID="reminder-open-settings"
            >
              <Text color="accentText" style={styles.label}>
                {REMINDER_OPEN_SETTINGS}
              </Text>
            </ButtonFrame>
          )}
        </View>
      ) : (
        lead !== null && (
          <Text color="textMuted" type="meta">
            {REMINDER_NOTE}
          </Text>
        )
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
  // Compared with null rather than by truthiness, so a lead of 0 would still count as a time.
  const label = lead === null ? REMINDER_OFF_LABEL : leadLabel(lead);
  return (
    <ButtonFrame
      accessibilityHint={lead === null ? REMINDER_OFF_HINT : reminderChoiceHint(lead)}
      accessibilityLabel={label}
      disabled={busy}
      onPress={onPress}
      selected={selected}
      style={[
        styles.pill,
        selected
          ? { backgroundColor: colors.accentSurface, borderColor: colors.accentText }
          : { borderColor: colors.border },
      ]}
      testID={`reminder-choice-${lead ?? 'off'}`}
    >
      <Text color={selected ? 'accentText' : 'text'} style={styles.label}>
        {label}
      </Text>
    </ButtonFrame>
  );
}

/**
 * A pill has a border of the same width whether selected or not, so choosing one changes colours
 * and moves nothing.
 */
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
});
