/*
 * Draws the text fields and switches of a profile draft without holding any of it: values come
 * from draft, and edits leave through onEdit. Problems arrive already worded and appear under
 * their fields. After a try at saving, an effect moves the focus to the first field with a
 * problem, using the refs kept here.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { type TextInput } from 'react-native';

import { withoutAtSigns } from '@/data/members/member-text';
import { FormInput } from '@/design/form/FormInput';
import { SwitchRow } from '@/design/form/SwitchRow';
import { Card } from '@/design/parts/Card';
import { Text } from '@/design/Text';
import * as texts from '@/friends/editor/editor-words';
import { ABOUT_FIELD, NAME_FIELD, USERNAME_FIELD } from '@/friends/editor/field-settings';
import { FieldNote } from '@/friends/editor/FieldNote';
import { type FieldProblems, type ProfileDraft } from '@/friends/editor/profile-draft';

interface ProfileFieldsProps {
  draft: ProfileDraft;
  problems: FieldProblems;
  /**
   * Carries just the field that changed, so the receiver has to merge it into the draft and keep
   * the rest.
   */
  onEdit: (change: Partial<ProfileDraft>) => void;
  busy: boolean;
  /** How often saving was tried. */
  tries: number;
}

/** The editor’s cards of names, about line and switches. */
export function ProfileFields({ draft, problems, onEdit, busy, tries }: ProfileFieldsProps) {
  // The last name has no ref: its problems are reported together with the first name's, under the
  // first name field, and the focus goes there.
  const name = useRef<TextInput>(null);
  const nickname = useRef<TextInput>(null);
  const handle = useRef<TextInput>(null);
  const bio = useRef<TextInput>(null);

  // Save stands a screen below the field that stopped it, where nothing would seem to happen.
  const showFirstProblem = useEffectEvent(() => {
    // Follows the order of the fields on screen, so the topmost problem gets the focus. Being an
    // effect event, it reads the latest problems without making them a dependency; otherwise a
    // problem that appears or changes during typing could pull the cursor to another field.
    if (problems.name) name.current?.focus();
    else if (problems.nickname) nickname.current?.focus();
    else if (problems.handle) handle.current?.focus();
    else if (problems.bio) bio.current?.focus();
  });
  useEffect(() => {
    // Zero tries keeps the focus still when the form first opens. The wait for busy matters twice:
    // the fields can't be edited until then, and a refusal that comes back from saving is known
    // only at the end. A second failed try focuses again because tries has changed.
    if (tries > 0 && !busy) showFirstProblem();
  }, [tries, busy]);

  // Shared by the fields that keep their text as typed. The username is wired by hand instead,
  // since its text goes through withoutAtSigns before it reaches the draft; the "@" on screen is
  // the prefix.
  const typing = (field: 'firstName' | 'lastName' | 'nickname' | 'bio') => ({
    value: draft[field],
    // The computed key makes typing "Ana" in the first name field call onEdit with { firstName:
    // "Ana" }.
    onChangeText: (text: string) => onEdit({ [field]: text }),
    editable: !busy,
  });

  return (
    <>
      <Card>
        <Text color="textMuted" type="meta">
          {texts.NAME_GROUP_HINT}
        </Text>
        <FormInput
          {...NAME_FIELD}
          {...typing('firstName')}
          accessibilityHint={texts.NAME_GROUP_HINT}
          autoComplete="given-name"
          label={texts.FIRST_NAME_LABEL}
          ref={name}
          testID="name-first-input"
        >
          <FieldNote problem={problems.name} testID="name-first-problem" />
        </FormInput>
        <FormInput
          {...NAME_FIELD}
          {...typing('lastName')}
          autoComplete="family-name"
          label={texts.LAST_NAME_LABEL}
          testID="name-last-input"
        />
      </Card>
      <Card>
        <FormInput
          {...NAME_FIELD}
          {...typing('nickname')}
          accessibilityHint={texts.NICKNAME_HINT}
          autoComplete="nickname"
          label={texts.NICKNAME_LABEL}
          ref={nickname}
          testID="name-nickname-input"
        >
          <FieldNote
            problem={problems.nickname}
            quiet={texts.NICKNAME_HINT}
            testID="name-nickname-problem"
          />
        </FormInput>
        <FormInput
          {...USERNAME_FIELD}
          accessibilityHint={texts.USERNAME_HINT}
          editable={!busy}
          label={texts.USERNAME_LABEL}
          onChangeText={(text) => onEdit({ handle: withoutAtSigns(text) })}
          ref={handle}
          testID="name-handle-input"
          value={draft.handle}
        >
          <FieldNote
            problem={problems.handle}
            quiet={texts.USERNAME_HINT}
            testID="name-handle-problem"
          />
        </FormInput>
      </Card>
      <Card>
        <FormInput
          {...ABOUT_FIELD}
          {...typing('bio')}
          accessibilityHint={texts.ABOUT_HINT}
          label={texts.ABOUT_LABEL}
          ref={bio}
          testID="name-bio-input"
        >
          <FieldNote problem={problems.bio} quiet={texts.ABOUT_HINT} testID="name-bio-problem" />
        </FormInput>
        <SwitchRow
          disabled={busy}
          hint={draft.discoverable ? texts.FIND_ME_ON : texts.FIND_ME_OFF}
          label={texts.FIND_ME_LABEL}
          onChange={(discoverable) => onEdit({ discoverable })}
          testID="name-discoverable"
          value={draft.discoverable}
        />
      </Card>
      <Card>
        <SwitchRow
          disabled={busy}
          hint={draft.showsLikedEvents ? texts.LIKED_SWITCH_ON : texts.LIKED_SWITCH_OFF}
          label={texts.LIKED_SWITCH_LABEL}
          onChange={(showsLikedEvents) => onEdit({ showsLikedEvents })}
          testID="profile-liked-events"
          value={draft.showsLikedEvents}
        />
      </Card>
    </>
  );
}
