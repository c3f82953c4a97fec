/*
 * Shows why an event still awaits confirmation and asks members whether it is on, with the part
 * prop choosing the explanation, the question or both. The outer component settles whether
 * anything is drawn and who may answer; the inner one draws a button per answer word. A press goes
 * to toggle in useMyConfirmationAnswer, whose answer, busy word, thanks and problem then come back
 * as button states and the line below them. Texts are looked up in confirmation-rules by answer
 * word or failure.
 */
import { StyleSheet, View } from 'react-native';

import { useAuth } from '@/auth/AuthProvider';
import { useMemberRepository } from '@/auth/useMemberRepository';
import { AWAITING_CONFIRMATION_EXPLANATION } from '@/community/fact-conditions';
import {
  EVENT_CONFIRMATION_ASK,
  EVENT_CONFIRMATION_LABELS,
  EVENT_CONFIRMATION_PROBLEM,
  EVENT_CONFIRMATION_SIGN_IN,
  EVENT_CONFIRMATION_THANKS,
  EVENT_CONFIRMATION_UNDO_HINT,
  hasConfirmationWindowClosed,
} from '@/community/signals/confirmation-rules';
import { SignalButton, signalRow } from '@/community/signals/SignalButton';
import { useMyConfirmationAnswer } from '@/community/signals/useMyConfirmationAnswer';
import { SignInLine } from '@/community/SignInLine';
import {
  createDefaultEventConfirmationRepository,
  EVENT_CONFIRMATION_ANSWERS,
  type EventConfirmationRepository,
} from '@/data/community/confirmation-repository';
import { type Event } from '@/data/events/event';
import { isAwaitingConfirmation } from '@/data/events/event-traits';
import { FailureNote } from '@/design/notices/FailureNote';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useNow } from '@/shell/now';

export interface EventConfirmationProps {
  event: Event;
  /** The explanation, the question to members, or both. */
  part?: 'all' | 'note' | 'answers';
  onSignIn?: () => void;
  createRepository?: typeof createDefaultEventConfirmationRepository;
}

/** Of an event that awaits confirmation: says so, and asks members who know it. */
export function EventConfirmation({
  event,
  part = 'all',
  onSignIn,
  createRepository = createDefaultEventConfirmationRepository,
}: EventConfirmationProps) {
  const { status } = useAuth();
  // Without a repository the buttons are left out, and the sign-in line takes their place only
  // when the status is 'signed-out'. In another state without a repository neither is drawn, so
  // nobody is asked to sign in too early.
  const repository = useMemberRepository(createRepository);
  // useNow stands before the early return because React needs the same hooks in the same order on
  // every render.
  const isOpen = !hasConfirmationWindowClosed(event, useNow());
  const asking = isOpen && part !== 'note';
  // A closed window empties the 'answers' part but not the others: once an event's end is reached,
  // 'all' still shows the explanation, without buttons or sign-in line.
  if (!isAwaitingConfirmation(event) || (part === 'answers' && !isOpen)) return null;

  return (
    <View
      style={styles.block}
      testID={part === 'answers' ? 'event-confirmation-actions' : 'event-confirmation'}
    >
      {part !== 'answers' && (
        <Text color="textMuted" testID="event-confirmation-note" type="meta">
          {AWAITING_CONFIRMATION_EXPLANATION}
        </Text>
      )}
      {asking && repository && <Answers eventId={event.id} repository={repository} />}
      {asking && status === 'signed-out' && (
        <SignInLine
          onSignIn={onSignIn}
          testID="event-confirmation-sign-in"
          text={EVENT_CONFIRMATION_SIGN_IN}
        />
      )}
    </View>
  );
}

/**
 * A component of its own because its hook needs a repository and hooks can't be called
 * conditionally; the parent mounts it once there is one.
 */
function Answers(props: { eventId: string; repository: EventConfirmationRepository }) {
  // After a failed change the hook can return a problem together with earlier thanks. The problem
  // is tested first below, so a refused undo isn't shown as a success.
  const mine = useMyConfirmationAnswer(props.repository, props.eventId);
  return (
    <View style={styles.block} testID="event-confirmation-answers">
      <Text type="label">{EVENT_CONFIRMATION_ASK}</Text>
      <View style={signalRow}>
        {EVENT_CONFIRMATION_ANSWERS.map((word) => {
          const { give, given, hint } = EVENT_CONFIRMATION_LABELS[word];
          // With no standing answer mine.answer is null and neither label changes. Pressing the
          // selected word withdraws it, which is why its label and hint turn into the undo
          // wording.
          const selected = word === mine.answer;
          return (
            <SignalButton
              busy={word === mine.busy}
              hint={selected ? EVENT_CONFIRMATION_UNDO_HINT : hint}
              key={word}
              label={selected ? given : give}
              onPress={() => mine.toggle(word)}
              selected={selected}
              testID={word === 'on-as-listed' ? 'event-confirmation-on' : 'event-confirmation-not'}
            />
          );
        })}
      </View>
      {mine.problem ? (
        <FailureNote
          testID="event-confirmation-problem"
          text={EVENT_CONFIRMATION_PROBLEM[mine.problem]}
        />
      ) : (
        mine.thanks && (
          <Text color="onAccentSurface" live testID="event-confirmation-thanks" type="meta">
            {EVENT_CONFIRMATION_THANKS}
          </Text>
        )
      )}
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap: Spacing.two } });
