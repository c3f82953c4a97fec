import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAuth } from '@/auth/AuthProvider';
import {
  GOING_ACCOUNT_NOTE,
  GOING_ACTIVE_LABEL,
  GOING_ADD_HINT,
  GOING_LABEL,
  GOING_LOAD_FAILED_NOTE,
  GOING_RELOAD_HINT,
  GOING_REMOVE_HINT,
  goingCount,
} from '@/cards/going/going-words';
import { useGoing, useGoingRepository } from '@/cards/going/useGoing';
import { MarkButton, MarkNote, MarkText } from '@/cards/marks/MarkButton';
import { ReminderControl } from '@/cards/reminders/ReminderControl';
import { useReminders } from '@/cards/reminders/RemindersProvider';
import { type Event } from '@/data/events/event';
import { type createDefaultGoingRepository } from '@/data/marks/going-repository';
import { icon } from '@/design/symbol-names';
import { Spacing } from '@/design/tokens';
import { isUpcomingOrCurrent } from '@/shell/live-state';
import { useNow } from '@/shell/now';

const CHECKED = icon('checkmark.circle.fill', 'check_circle');
const UNCHECKED = icon('circle', 'radio_button_unchecked');

interface GoingToggleProps {
  event: Event;
  /** The event has just been read, and is no list's copy. */
  fresh?: boolean;
  /** A change reads the mark again. */
  reloadToken?: number;
  createRepository?: typeof createDefaultGoingRepository;
}

/**
 * Says that the member goes to an event, and how many do. Stands in a row that wraps: what appears
 * beneath takes a line of its own, so that no button moves away under the finger.
 */
export function GoingToggle({
  event,
  fresh = true,
  reloadToken,
  createRepository,
}: GoingToggleProps) {
  const { status, user } = useAuth();
  const signedIn = status === 'signed-in';
  const reminders = useReminders();
  const open = isUpcomingOrCurrent(event, useNow());
  const repository = useGoingRepository(createRepository);
  const going = useGoing(
    open ? repository : undefined,
    open ? event.id : undefined,
    (eventId) => void reminders.forget([eventId]),
    reloadToken,
  );
  const [visitorPressed, setVisitorPressed] = useState(false);
  // A press may be the first to learn that the event was withdrawn: why it failed is still said.
  const isUncounted = going.uncounted && !going.problem;
  if (!repository || !open || isUncounted) return null;

  const selected = going.mine === true;
  const label = selected ? GOING_ACTIVE_LABEL : GOING_LABEL;
  const count = going.count !== null && going.count > 0 ? goingCount(going.count) : null;
  const hint = () => {
    if (going.loadFailed) return GOING_RELOAD_HINT;
    return selected ? GOING_REMOVE_HINT : GOING_ADD_HINT;
  };

  return (
    <>
      <MarkButton
        busy={going.busy}
        hint={hint()}
        icon={selected ? CHECKED : UNCHECKED}
        name="going"
        onPress={() => {
          if (signedIn || going.loadFailed) going.toggle();
          else setVisitorPressed(true);
        }}
        reading={going.reading}
        selected={selected}
        spoken={count ? `${label}, ${count}` : label}
      >
        <MarkText selected={selected} testID="going-label">
          {label}
        </MarkText>
        {count && (
          <MarkText quiet selected={selected} testID="going-count">
            {count}
          </MarkText>
        )}
      </MarkButton>
      <View style={styles.beneath}>
        {signedIn && selected && !going.busy && fresh && (
          <ReminderControl event={event} key={user?.id} />
        )}
        {visitorPressed && !signedIn && (
          <MarkNote testID="going-sign-in-prompt">{GOING_ACCOUNT_NOTE}</MarkNote>
        )}
        {going.loadFailed && (
          <MarkNote testID="going-load-failed">{GOING_LOAD_FAILED_NOTE}</MarkNote>
        )}
        {going.problem && (
          <MarkNote testID="going-error" urgent>
            {going.problem}
          </MarkNote>
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  beneath: { alignItems: 'flex-start', gap: Spacing.two, width: '100%' },
});
