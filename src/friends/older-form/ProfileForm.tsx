/*
 * Edits a name and a username and saves them together with unsent options. typed holds only the
 * fields touched so far and lies over the stored names; each edit also goes to kept. Save runs
 * check, which may end it early, then send, which stores the names before the options and calls
 * onSaved only when both are through. A refusal or failure leaves the form open with its words,
 * and keeps the typing and the options.
 */
import { useState } from 'react';

import { useTerms } from '@/auth/terms/terms-context';
import { useKeptTyping, useLateTyping } from '@/auth/useKeptTyping';
import { useLatestState } from '@/common/hooks/useLatestState';
import { type NameProfileFields } from '@/data/members/friends-repository-type';
import { type MemberCard } from '@/data/members/member-records';
import {
  cleanDisplayName,
  displayNameProblem,
  handleAsTyped,
  handleProblem,
  type ProfileProblem,
} from '@/data/members/member-text';
import { FormInput } from '@/design/form/FormInput';
import { Card } from '@/design/parts/Card';
import { NOT_LIVE } from '@/friends/editor/editor-words';
import { NAME_FIELD, USERNAME_FIELD } from '@/friends/editor/field-settings';
import { FieldNote } from '@/friends/editor/FieldNote';
import { hasSameNames } from '@/friends/editor/profile-draft';
import { SaveButtons } from '@/friends/editor/SaveButtons';
import { useSaveAfterTerms } from '@/friends/editor/useSaveAfterTerms';
import {
  PROFILE_FINISH_AFTER_TERMS,
  PROFILE_NEEDS_ACCOUNT,
  PROFILE_RESTRICTED,
  PROFILE_SAVE_FAILED,
  PROFILE_TERMS_REQUIRED,
} from '@/friends/kit/friends-words';
import {
  handleFieldMessage,
  nameFieldMessage,
  typedHandle,
} from '@/friends/older-form/field-words';
import { type ProfileOptionsState } from '@/friends/older-form/useProfileOptions';
import { type MyProfileState } from '@/friends/profile/useMyProfile';

/**
 * Covers the outcomes left once 'saved', 'handle-taken' and 'invalid' are dealt with. The same
 * words serve the form and tellOnceClosed.
 */
const SAVE_MESSAGES = {
  'terms-required': PROFILE_TERMS_REQUIRED,
  'posting-restricted': PROFILE_RESTRICTED,
  'needs-account': PROFILE_NEEDS_ACCOUNT,
  failed: PROFILE_SAVE_FAILED,
};

const NAME_REFUSED = "Saltmere can't use that name. Try another.";
const USERNAME_REFUSED = "Saltmere can't use that username. Choose another.";

interface ProfileFormProps {
  saved?: MemberCard;
  /** What was typed in the editor that this form replaces. */
  unsaved?: NameProfileFields;
  onSave: MyProfileState['saveLegacy'];
  /** Saved along with it. */
  options: Pick<ProfileOptionsState, 'isUnsent' | 'send' | 'keep'>;
  onSaved: () => void;
  tellOnceClosed: MyProfileState['tellOnceClosed'];
  /** Also when Save finds nothing changed. */
  onCancel?: () => void;
}

interface Typed {
  name: string;
  username: string;
}

function storedNames(saved?: MemberCard): Typed {
  return { name: saved?.displayName ?? '', username: saved?.handle ?? '' };
}

/**
 * This form has one name field, so first and last name are joined: 'A' and 'B' make 'A B'. A
 * missing last name leaves 'A ' to go through cleanDisplayName.
 */
function typedBefore(unsaved: NameProfileFields): Typed {
  return {
    name: cleanDisplayName(`${unsaved.firstName} ${unsaved.lastName ?? ''}`),
    username: typedHandle(handleAsTyped(unsaved.handle ?? '')),
  };
}

/** The older profile: one name, and a username that must be given. */
export function ProfileForm({
  saved,
  unsaved,
  onSave,
  options,
  onSaved,
  tellOnceClosed,
  onCancel,
}: ProfileFormProps) {
  const { requireAcceptance } = useTerms();
  const kept = useKeptTyping<Partial<Typed>>('profile form', { isForm: true });
  // Typing kept from this form wins over what the replaced editor passed. It is read once, as
  // later edits write to kept themselves.
  const [begun] = useState(() => kept.read() ?? (unsaved ? typedBefore(unsaved) : {}));
  const [typed, setTyped, typedNow] = useLatestState(begun);
  useLateTyping<Partial<Typed>>('profile form', (late) => {
    // What is typed here wins over what arrives late: a late name 'A' and username 'abc' under a
    // typed name 'B' give 'B' and 'abc'.
    setTyped({ ...late, ...typedNow() });
    kept.keep(typedNow());
  });
  const [attempted, setAttempted] = useState(false);
  const [taken, setTaken] = useState<string | null>(null);
  const [refusal, setRefusal] = useState<Typed & { problem: ProfileProblem }>();
  const [message, setMessage] = useState<string | null>(unsaved ? NOT_LIVE : null);
  /** What failed may be stored all the same: only another save can tell. */
  const [hasFailed, setHasFailed] = useState(false);
  const { name, username } = { ...storedNames(saved), ...typed };

  const isUnchanged = () => !hasFailed && hasSameNames(username, name, saved);

  const { save, busy, stopWaiting } = useSaveAfterTerms({
    check() {
      setAttempted(true);
      setMessage(null);
      if (handleProblem(username) || displayNameProblem(name)) return false;
      // Unsent options alone are reason enough to go on. With nothing to send at all, Save ends
      // like Cancel, or just stops if there is no onCancel.
      if (!isUnchanged() || options.isUnsent()) return true;
      onCancel?.();
      return false;
    },
    onWaiting: () => setMessage(PROFILE_FINISH_AFTER_TERMS),
    onNotNow: () => setMessage(PROFILE_TERMS_REQUIRED),
    async send() {
      // typed goes out rather than the merged names, so an untouched field is undefined, not a
      // copy of the stored one. A null result means that only options may be left to send.
      const result = isUnchanged() ? null : await onSave(typed.username, typed.name);
      if (!result || result.outcome === 'saved') {
        // What came back from an earlier page meanwhile is still to be sent.
        if (typedNow() !== typed) return kept.keep(typedNow());
        kept.keep(undefined);
        // The names need no more saving by now, so when options.send does not succeed, only the
        // options hold the form open.
        if (!options.isUnsent() || (await options.send())) onSaved();
        return;
      }
      kept.keep(typedNow());
      options.keep();
      if (result.outcome === 'handle-taken') {
        setTaken(username);
        // Asks for the words as if after an attempt, with this username as the taken one; the !
        // counts on there being some.
        tellOnceClosed(handleFieldMessage(username, true, username)!);
      } else if (result.outcome === 'invalid') {
        setRefusal({ name, username, problem: result.problem });
        tellOnceClosed(result.problem === 'name-invalid' ? NAME_REFUSED : USERNAME_REFUSED);
      } else {
        if (result.outcome === 'terms-required') requireAcceptance();
        if (result.outcome === 'failed') setHasFailed(true);
        setMessage(SAVE_MESSAGES[result.outcome]);
        tellOnceClosed(SAVE_MESSAGES[result.outcome]);
      }
    },
  });

  function edit(change: Partial<Typed>) {
    setTyped({ ...typedNow(), ...change });
    // typedNow already gives the changed value here, while typed is still that of the last render.
    kept.keep(typedNow());
    setMessage(null);
    stopWaiting();
  }

  // The refusal was for this exact pair, so editing either field hides it, and typing both back as
  // they were shows it again.
  const refused = refusal?.name === name && refusal.username === username ? refusal.problem : null;
  // The field's own message comes first; a refused save speaks only where that has nothing to say.
  const nameLine =
    nameFieldMessage(name, attempted) ?? (refused === 'name-invalid' ? NAME_REFUSED : null);
  const usernameLine =
    handleFieldMessage(username, attempted, taken) ??
    (refused === 'handle-invalid' || refused === 'handle-reserved' ? USERNAME_REFUSED : null);

  return (
    <Card testID="friends-profile-form">
      <FormInput
        {...NAME_FIELD}
        accessibilityHint="The name people see. Up to 40 characters."
        autoComplete="off"
        editable={!busy}
        label="Your name"
        onChangeText={(text) => edit({ name: text })}
        placeholder="The name friends know you by"
        testID="friends-name-input"
        value={name}
      >
        <FieldNote
          problem={nameLine}
          quiet="Your first name, full name or the name you go by. Up to 40 characters."
          testID="friends-name-problem"
        />
      </FormInput>
      <FormInput
        {...USERNAME_FIELD}
        accessibilityHint="Unique to you; people use it to find and connect with you. 3 to 20 lowercase letters, numbers or underscores."
        editable={!busy}
        label="Username"
        onChangeText={(text) => edit({ username: typedHandle(text) })}
        onSubmitEditing={save}
        placeholder="yourname"
        returnKeyType="done"
        testID="friends-handle-input"
        value={username}
      >
        <FieldNote
          problem={usernameLine}
          quiet="Unique to you - people use it to find and connect with you. 3 to 20 lowercase letters, numbers or underscores."
          testID="friends-handle-problem"
        />
      </FormInput>
      <SaveButtons
        busy={busy}
        label={saved ? 'Save' : 'Save profile'}
        message={message}
        name="friends-profile"
        onCancel={onCancel}
        onSave={save}
      />
    </Card>
  );
}
