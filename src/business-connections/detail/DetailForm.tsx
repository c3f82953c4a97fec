/*
 * Collects the answers an imported item still lacks and sends them, or dismisses the item. The
 * answers live here as one record, which DetailQuestions edits piece by piece and toItemAnswer
 * turns into the request. Saving and dismissing share one `busy` state and one `action`, and both
 * end in `finish` when the repository says ok. A failure is told in a notice instead and leaves
 * the form open with its answers, so the member can try again.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { NO_ANSWERS, toItemAnswer } from '@/business-connections/detail/detail-answers';
import { DetailQuestions } from '@/business-connections/detail/DetailQuestions';
import { KnownFacts } from '@/business-connections/detail/KnownFacts';
import { TestPostLabel } from '@/business-connections/kit/Chip';
import { importStyles } from '@/business-connections/kit/import-styles';
import { StepHeading } from '@/business-connections/kit/StepHeading';
import { itemTitle } from '@/business-connections/page/item-words';
import { useSpokenNotice } from '@/business-connections/useSpokenNotice';
import { type Surroundings } from '@/business-connections/useSurroundings';
import { FAILURE_NOTICE } from '@/business-connections/words/connections-words';
import { dismissConfirmation, missingLine } from '@/business-connections/words/imports-line-words';
import { IMPORTS_COPY as COPY } from '@/business-connections/words/imports-words';
import { useOneAtATime } from '@/common/hooks/useOneAtATime';
import { type BusinessConnectionsRepository } from '@/data/business/connections-repository';
import { type ImportItem, type ItemChangeResult } from '@/data/business/imports-records';
import { announceListingChange } from '@/data/events/listing-changes';
import { Button } from '@/design/buttons/Button';
import { Notice } from '@/design/notices/Notice';
import { partStyles } from '@/design/parts/part-styles';
import { Text } from '@/design/Text';

export interface DetailOutcome {
  text: string;
  /** The event that can be seen now. */
  eventId: string | null;
}

interface DetailFormProps extends Surroundings {
  item: ImportItem;
  connectionId: string;
  repository: BusinessConnectionsRepository;
  onDone: (outcome: DetailOutcome) => void;
}

/**
 * Turns the server's status into the words the member sees. Only 'published' carries an event id:
 * with a result id of null and an item id of 'e1' the outcome gets 'e1', and with both null it
 * stays null. Other statuses give null even where the item has an id, so that the screen offers no
 * button to an event that can't be seen yet.
 */
function outcomeOf({ status, eventId }: ItemChangeResult, item: ImportItem): DetailOutcome {
  if (status === 'published')
    return { text: COPY.savedPublished, eventId: eventId ?? item.eventId };
  return { text: status === 'waiting-place' ? COPY.savedWaiting : COPY.savedLater, eventId: null };
}

export function DetailForm(props: DetailFormProps) {
  const { item, connectionId, repository, announce, ask, onDone } = props;
  // Starts from NO_ANSWERS and takes partial changes, each merged into the state before it, so
  // answering one question keeps the others.
  const [answers, setAnswers] = useState(NO_ANSWERS);
  // Names the request under way: its own button shows as busy while the other is disabled. Null
  // means that neither is running.
  const [busy, setBusy] = useState<'save' | 'dismiss' | null>(null);
  const { notice, setNotice, tell } = useSpokenNotice(announce);
  const action = useOneAtATime();

  // Speaks first and hands over second, because onDone lets the parent replace this form with the
  // outcome.
  function finish(outcome: DetailOutcome) {
    announce(outcome.text);
    onDone(outcome);
  }

  async function save() {
    // Checked before anything is marked busy, so an open question costs no request and leaves no
    // state to undo.
    const answer = toItemAnswer(item.missing, answers);
    if (!answer) return tell('problem', COPY.incomplete);
    setBusy('save');
    // Takes away the problem of an earlier try, which would otherwise stand beside the new
    // request.
    setNotice(null);
    const result = await repository.answerItem(item.id, answer);
    setBusy(null);
    // Listings are told only of a published item. A save that leaves it waiting goes straight on
    // to its outcome.
    if (result.ok && result.value.status === 'published') announceListingChange();
    if (result.ok) finish(outcomeOf(result.value, item));
    else tell('problem', FAILURE_NOTICE[result.failure]);
  }

  async function dismiss() {
    setBusy('dismiss');
    const result = await repository.dismissItem(item.id);
    setBusy(null);
    if (result.ok) finish({ text: COPY.dismissed, eventId: null });
    else tell('problem', FAILURE_NOTICE[result.failure]);
  }

  // Sends nothing by itself. The dismissal starts in the onPress of the confirming action, so
  // `busy` stays null while the question is open and backing out needs no clean-up.
  function askToDismiss() {
    const { title, message, confirmLabel } = dismissConfirmation();
    ask(title, message, [{ label: confirmLabel, onPress: () => action.run(dismiss) }]);
  }

  return (
    <View style={importStyles.body} testID="business-detail-form">
      <StepHeading title={itemTitle(item)} />
      {item.test ? <TestPostLabel testID="business-detail-test" /> : null}
      <Text testID="business-detail-missing" type="body">
        {missingLine(item.missing)}
      </Text>
      <KnownFacts item={item} openUrl={props.openUrl} timeZone={props.timeZone} />
      <DetailQuestions
        answers={answers}
        connectionId={connectionId}
        missing={item.missing}
        onAnswer={(changes) => setAnswers((before) => ({ ...before, ...changes }))}
        repository={repository}
      />
      {notice ? <Notice {...notice} testID="business-detail-problem" /> : null}
      <View style={partStyles.buttonRow}>
        <Button
          accessibilityHint={COPY.saveHint}
          busy={busy === 'save'}
          disabled={busy === 'dismiss'}
          label={COPY.save}
          onPress={() => action.run(save)}
          size="large"
          testID="business-detail-save"
        />
        <Button
          accessibilityHint={COPY.dismissHint}
          busy={busy === 'dismiss'}
          disabled={busy === 'save'}
          label={COPY.dismiss}
          onPress={askToDismiss}
          testID="business-detail-dismiss"
          variant="text"
        />
      </View>
    </View>
  );
}
