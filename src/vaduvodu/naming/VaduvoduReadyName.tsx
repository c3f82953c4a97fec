/*
 * Lets the user name, rename or clear the name of a Vaduvodu that already exists. While text is
 * null it shows a link that opens the editor, with a note about the current name if one is known.
 * Opening fills the text, typing goes through type so that it is also kept outside this state, and
 * save hands the cleaned title to saveVaduvoduName. Success closes the editor and tells the
 * parent; a refusal leaves it open with the typed text and the reason.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTerms } from '@/auth/terms/terms-context';
import { useKeptTyping } from '@/auth/useKeptTyping';
import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { useBusyWork } from '@/common/hooks/useBusyWork';
import { useIsShown } from '@/common/hooks/useIsShown';
import { cleanVaduvoduTitle, vaduvoduTitleProblem } from '@/data/vaduvodus/vaduvodu-title';
import { PillButton } from '@/design/buttons/PillButton';
import { TextLink } from '@/design/buttons/TextLink';
import { FailureNote } from '@/design/notices/FailureNote';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import {
  EDIT_TITLE_WHO_SEES,
  VADUVODU_NAME_PROBLEM_TEXT,
  VADUVODU_READY_CANCEL_NAME,
  VADUVODU_READY_NAME_IT,
  VADUVODU_READY_NAME_IT_HINT,
  VADUVODU_READY_SAVE_NAME,
  vaduvoduNamedNote,
} from '@/vaduvodu/naming/naming-words';
import {
  type NamingRepository,
  saveVaduvoduName,
  type VaduvoduNameProblem,
} from '@/vaduvodu/naming/save-name';
import { VaduvoduNameField } from '@/vaduvodu/naming/VaduvoduNameField';

interface VaduvoduReadyNameProps {
  vaduvoduId: string;
  repository: NamingRepository;
  /** Those that the link was made with. */
  sentEventIds: readonly string[];
  /** Gets null when the name was cleared. */
  onNamed?: (title: string | null) => void;
  /** Null once its name was removed. */
  currentTitle?: string | null;
  /** What it begins with while no name is known. */
  unsavedTitle?: string | null;
  testID?: string;
}

/** Names a saved Vaduvodu. Key it by the Vaduvodu's id. */
export function VaduvoduReadyName({
  vaduvoduId,
  repository,
  sentEventIds,
  onNamed,
  currentTitle,
  unsavedTitle,
  testID = 'vaduvodu-ready-name',
}: VaduvoduReadyNameProps) {
  const terms = useTerms();
  /** Null while the editor is closed. */
  const [text, setText] = useState<string | null>(null);
  // The key contains the id, so text typed for one Vaduvodu isn't offered for another.
  const kept = useKeptTyping<string>(`vaduvodu name ${vaduvoduId}`);
  const [problem, setProblem] = useState<VaduvoduNameProblem | null>(null);
  const isShown = useIsShown();
  const tellOnceClosed = useTellOnceClosed();
  const { busy: saving, isRunning, run } = useBusyWork();

  // Changes the state and the kept typing together, so the two don't drift apart. Closing passes
  // null, which reaches keep as undefined.
  function type(next: string | null) {
    setText(next);
    kept.keep(next ?? undefined);
  }

  // Used for opening and cancelling, where the problem of an earlier save no longer applies. Plain
  // typing doesn't come through here, so that problem stays until the next save starts.
  function edit(next: string | null) {
    type(next);
    setProblem(null);
  }

  async function save() {
    // The done key calls save directly, past the disabled state of the save button, so a running
    // save, a closed editor and a bad title have to be stopped here as well.
    if (isRunning() || text === null || vaduvoduTitleProblem(text)) return;
    const title = cleanVaduvoduTitle(text);
    // Clearing the name gives a null title and needs no accepted terms; any other title does.
    if (title !== null && !terms.ensureAccepted()) return;
    await run(async () => {
      setProblem(null);
      const result = await saveVaduvoduName(repository, vaduvoduId, title, sentEventIds);
      // On success the editor closes before the parent hears the title, which is null after a
      // clear.
      if (result.outcome === 'named') {
        type(null);
        onNamed?.(title);
      } else {
        // The backend can still ask for terms after the check above has passed. The prompt is
        // raised only if this is still shown when the answer comes, since the user may have moved
        // on meanwhile.
        if (result.termsRequired && isShown()) terms.requireAcceptance();
        setProblem(result.problem);
        tellOnceClosed(VADUVODU_NAME_PROBLEM_TEXT[result.problem]);
      }
    });
  }

  if (text === null) {
    // Undefined and null differ here. With currentTitle undefined the editor begins with
    // unsavedTitle, but null means the name was removed, so it begins empty and the old suggestion
    // doesn't return. Kept typing comes before both when the editor opens.
    const beginning = currentTitle === undefined ? unsavedTitle : currentTitle;
    return (
      <View>
        {currentTitle !== undefined && (
          <Text color="textMuted" live style={styles.note} testID={`${testID}-note`} type="meta">
            {vaduvoduNamedNote(currentTitle)}
          </Text>
        )}
        <TextLink
          accessibilityHint={VADUVODU_READY_NAME_IT_HINT}
          centered
          label={VADUVODU_READY_NAME_IT}
          onPress={() => edit(kept.read() ?? beginning ?? '')}
          testID={`${testID}-open`}
        />
      </View>
    );
  }
  // The field's own title problem and the refusal of the last save are separate notes with
  // separate test ids, so both can stand at once. Cancelling is disabled during a save, as it
  // would drop the text that a refused save still needs.
  return (
    <View style={styles.editor} testID={testID}>
      <VaduvoduNameField
        autoFocus
        editable={!saving}
        onChangeText={type}
        onSubmitEditing={save}
        problemTestID={`${testID}-title-problem`}
        testID={`${testID}-input`}
        value={text}
        whoSees={EDIT_TITLE_WHO_SEES}
      />
      <FailureNote
        testID={`${testID}-problem`}
        text={problem && VADUVODU_NAME_PROBLEM_TEXT[problem]}
      />
      <View style={styles.buttons}>
        <PillButton
          busy={saving}
          disabled={vaduvoduTitleProblem(text) !== null}
          label={VADUVODU_READY_SAVE_NAME}
          onPress={save}
          primary
          testID={`${testID}-save`}
        />
        <PillButton
          disabled={saving}
          label={VADUVODU_READY_CANCEL_NAME}
          onPress={() => edit(null)}
          testID={`${testID}-cancel`}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  note: { textAlign: 'center' },
  editor: { gap: Spacing.two },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two },
});
