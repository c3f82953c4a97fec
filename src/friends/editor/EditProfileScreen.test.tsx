/*
 * Drives the profile screen through typing and presses, with fake repositories behind it, and
 * checks what reaches them, what the screen says and whether it leaves through `onDone`. `show`
 * mounts the screen and returns the fakes, so a test can set the next answer before it presses
 * Save. The first suite covers the editor and the second the older form, which takes over when the
 * editor's backend is not to be had. Many cases turn on what the screen may assume after a lost
 * answer, or while the Terms are not yet accepted.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import {
  TermsContext,
  type TermsContextValue,
  type TermsStanding,
} from '@/auth/terms/terms-context';
import { type Profile } from '@/data/members/member-records';
import { PROFILE_FINISH_AFTER_TERMS } from '@/friends/kit/friends-words';
import { ANA, fakeDiscovery, fakeFriends, fakePhotos, photoOf } from '@test/fake-members';
import { authOf, render } from '@test/render';

import * as texts from './editor-words';
import { EditProfileScreen } from './EditProfileScreen';

const get = (testID: string) => screen.getByTestId(testID);
const has = (testID: string) => screen.queryByTestId(testID) !== null;
/**
 * An empty async act lets promises that are already under way resolve and their updates render
 * before the next check.
 */
const settle = () => act(async () => {});
const press = (testID: string) => act(async () => fireEvent.press(get(testID)));
const type = (testID: string, text: string) => fireEvent.changeText(get(testID), text);

/**
 * Three words, so that the split shows: the first test expects 'Ana' as the first name and 'Mae
 * Reyes' as the last.
 */
const USER = { id: 'ana', name: 'Ana Mae Reyes', avatarUrl: 'https://pictures.example/ana' };

async function show(profile: Profile | null, { olderForm = false } = {}) {
  const [friends, photos, discovery] = [fakeFriends(profile), fakePhotos(), fakeDiscovery()];
  // A failed status read brings up the older form, whose test ids begin with `friends-`; those of
  // the editor begin with `name-`.
  if (olderForm) friends.readNameProfileStatus.mockRejectedValue(new Error('lost'));
  const [onDone, requireAcceptance] = [jest.fn(), jest.fn()];
  // Defined outside `page`, so that each rerender passes the same function and only the Terms
  // change.
  const createDiscovery = () => discovery;
  const page = (standing: TermsStanding, asking?: boolean) => {
    // Answers from the standing this page was built with, so `standAt` changes the answer along
    // with the context.
    const ensureAccepted = () => standing === 'accepted';
    const check = { ensureAccepted, requireAcceptance };
    const terms: Partial<TermsContextValue> = { standing, asking, ...check };
    return (
      <TermsContext value={terms as TermsContextValue}>
        <EditProfileScreen
          createDiscoveryRepository={createDiscovery}
          onBack={() => {}}
          onDone={onDone}
          onSignIn={() => {}}
          photoRepository={photos}
          picker={{ choose: async () => ({ kind: 'photo', file: { uri: 'file:///new' } }) }}
          repository={friends}
        />
      </TermsContext>
    );
  };
  const view = render(page('accepted'), { member: { ...authOf('ana'), user: USER } });
  await settle();
  // Rerenders the mounted screen instead of mounting a new one, so typed text and a save that is
  // waiting survive the change of standing.
  async function standAt(standing: TermsStanding, asking?: boolean) {
    view.rerender(page(standing, asking));
    await settle();
  }
  return { friends, photos, discovery, onDone, requireAcceptance, standAt };
}

describe('the editor', () => {
  test('starts a profile from the sign-in, and saves it once for two presses', async () => {
    const { friends, photos, onDone } = await show(null);
    const save = get('name-profile-save');
    // Both presses fall inside one act, so the second arrives before the screen has rendered
    // again. A guard that takes effect only with the next render would let it through and save
    // twice.
    await act(async () => [save, save].forEach((button) => fireEvent.press(button)));
    expect(friends.saveNameProfile.mock.calls).toMatchObject([
      [{ firstName: 'Ana', lastName: 'Mae Reyes', discoverable: true, showsLikedEvents: false }],
    ]);
    // A first profile takes the sign-in picture along: its address is handed to the upload in the
    // place of a chosen file.
    expect(photos.upload).toHaveBeenCalledWith(ANA.memberRef, { uri: USER.avatarUrl });
    expect(onDone).toHaveBeenCalledTimes(1);
  });

  test('the picture of the sign-in takes no chosen photo’s place, when the profile was made meanwhile', async () => {
    const { friends, photos, onDone } = await show(null);
    const profile = { ...ANA, photo: photoOf(ANA) };
    // There was no profile when the screen opened, but reading it again finds one with a photo.
    // Uploading the sign-in picture would replace that photo, hence 0 uploads, while the screen
    // still leaves once.
    friends.readMyProfile.mockResolvedValue({ outcome: 'found', profile });
    await press('name-profile-save');
    expect([photos.upload.mock.calls.length, onDone.mock.calls.length]).toEqual([0, 1]);
  });

  // The last column is the number of saves expected. Spaces around the same name are no change,
  // but another case in the username is. With an unconfirmed name, Save goes out even when nothing
  // was changed. The screen leaves in all three cases.
  test.each([
    ['nothing but spaces', ANA, 'name-first-input', ' Ana ', 0],
    ['the case of the username', ANA, 'name-handle-input', '@@Ana', 1],
    ['nothing of an unconfirmed name', { ...ANA, nameConfirmed: false }, 'name-bio-input', '', 1],
  ])('after changing %s', async (_what, profile, field, text, saves) => {
    const { friends, onDone } = await show(profile);
    type(field, text);
    await press('name-profile-save');
    expect(friends.saveNameProfile).toHaveBeenCalledTimes(saves);
    expect(onDone).toHaveBeenCalledTimes(1);
  });

  test('takes back what may have been saved although the answer was lost', async () => {
    const { friends, onDone } = await show({ ...ANA, discoverable: false });
    // The first save rejects, so the screen cannot know whether `true` was stored. Going back to
    // `false` matches the profile it opened with, yet it has to be sent: skipping it as unchanged
    // could leave `true` in place.
    friends.saveNameProfile.mockRejectedValueOnce(new Error('lost'));
    for (const discoverable of [true, false]) {
      fireEvent(get('name-discoverable'), 'valueChange', discoverable);
      await press('name-profile-save');
      expect(friends.saveNameProfile.mock.lastCall).toMatchObject([{ discoverable }]);
    }
    expect(onDone).toHaveBeenCalledTimes(1);
  });

  test.each([
    ['first', ' ', texts.FIRST_NAME_MISSING, false],
    ['first', 'Ana\u202e', texts.NAME_REFUSED, false],
    ['nickname', 'Ad-min', texts.NICKNAME_RESERVED, true],
    ['nickname', '\u200b', texts.NICKNAME_REFUSED, true],
    ['handle', 'ab', texts.USERNAME_SHAPE, false],
    ['handle', 'ab-c', texts.USERNAME_SHAPE, true],
    ['handle', 'Saltmere_fan', texts.USERNAME_RESERVED, true],
    ['bio', 'x'.repeat(161), texts.ABOUT_REFUSED, true],
  ])('refuses the %s %j and keeps it', async (field, text, line, atOnce) => {
    const { friends } = await show(ANA);
    type(`name-${field}-input`, text);
    expect(has(`name-${field}-problem`)).toBe(atOnce);
    await press('name-profile-save');
    expect(get(`name-${field}-problem`)).toHaveTextContent(line);
    // The refused text stays in the field as typed, so that it can be corrected instead of entered
    // again.
    expect(get(`name-${field}-input`).props.value).toBe(text);
    expect(friends.saveNameProfile).not.toHaveBeenCalled();
  });

  test('saves by itself once the Terms are accepted, unless it was edited since', async () => {
    const { friends, standAt } = await show(null);
    await standAt('needed');
    await press('name-profile-save');
    expect(get('name-profile-message')).toHaveTextContent(texts.SAVE_AFTER_TERMS);
    // Typing after the press calls off the waiting save, so the acceptance that follows sends
    // nothing.
    type('name-nickname-input', 'Annie');
    await standAt('accepted');
    expect(friends.saveNameProfile).not.toHaveBeenCalled();

    // A second round, this time with no typing between the press and the acceptance. The waiting
    // save goes out once and carries the nickname typed in the first round.
    await standAt('needed');
    await press('name-profile-save');
    await standAt('accepted');
    expect(friends.saveNameProfile.mock.calls).toMatchObject([[{ nickname: 'Annie' }]]);
  });

  // The three forms share the wording but not their ids: each row gives the form's prefix, from
  // which the id of its Save button is built, and a field to change so that there is something to
  // save.
  test.each([
    ['the editor', 'name-profile', 'name-nickname-input'],
    ['the older form', 'friends-profile', 'friends-name-input'],
    ['its options', 'friends-options', 'friends-bio-input'],
  ])('in %s says after "Not Now" that it takes another press', async (_, form, field) => {
    const { standAt } = await show(ANA, { olderForm: form !== 'name-profile' });
    const says = () => screen.getByText(/^Accept the Saltmere Terms of Use/);
    await standAt('needed', true);
    type(field, 'Annie');
    await press(`${form}-save`);
    expect(says()).toHaveTextContent(/saves as soon as you do\.$/);
    // The standing stays 'needed' and only `asking` drops, which is how "Not Now" reaches the
    // screen. The message must then stop promising a save that happens by itself.
    await standAt('needed', false);
    expect(says()).toHaveTextContent(/then save again\.$/);
  });

  test('waits for another press when it is the backend that asks for the Terms', async () => {
    const { friends, photos, requireAcceptance, standAt } = await show(null);
    // The standing is 'accepted' here, so the request does go out, and it is the answer that calls
    // for the Terms.
    friends.saveNameProfile.mockResolvedValue({ outcome: 'terms-required' });
    await press('name-profile-save');
    expect(requireAcceptance).toHaveBeenCalled();
    await standAt('needed');
    await standAt('accepted');
    // Still 1 after the acceptance: a save that the backend turned down is not repeated by itself,
    // unlike one held back before it was sent.
    expect(friends.saveNameProfile).toHaveBeenCalledTimes(1);
    expect(photos.upload).not.toHaveBeenCalled();
  });

  test('stays, with the photo from before, when only the new photo fails', async () => {
    const { photos, onDone } = await show({ ...ANA, photo: photoOf(ANA) });
    // The same file would be too large the next time as well, so the screen drops it and shows the
    // earlier photo again. An upload that merely failed keeps its file, as the next test shows.
    photos.upload.mockResolvedValue({ outcome: 'too-large' });
    await press('profile-photo-choose');
    await press('name-profile-save');
    expect(get('name-profile-message')).toHaveTextContent(texts.PHOTO_TOO_LARGE);
    expect(get('profile-photo-avatar-image').props.source).toMatchObject([{ uri: photoOf(ANA) }]);
    expect(onDone).not.toHaveBeenCalled();
  });

  test('keeps a photo whose upload broke off for the next Save, and the profile counts as saved', async () => {
    const { friends, photos, onDone } = await show(ANA);
    photos.upload.mockResolvedValueOnce({ outcome: 'failed' });
    await press('profile-photo-choose');
    await press('name-profile-save');
    expect(get('name-profile-message')).toHaveTextContent(texts.PHOTO_SAVE_FAILED);
    expect(get('profile-photo-avatar-image').props.source).toMatchObject([{ uri: 'file:///new' }]);

    // The second Save reads the profile first, and that read fails, so it never gets to the
    // upload. That is why three presses make only 2 uploads, and why the message about the photo
    // has to stay.
    friends.readMyProfile.mockResolvedValueOnce({ outcome: 'failed' });
    await press('name-profile-save');
    expect(get('name-profile-message')).toHaveTextContent(texts.PHOTO_SAVE_FAILED);
    expect(onDone).not.toHaveBeenCalled();

    await press('name-profile-save');
    expect(photos.upload.mock.lastCall).toEqual([ANA.memberRef, { uri: 'file:///new' }]);
    expect([photos.upload.mock.calls.length, onDone.mock.calls.length]).toEqual([2, 1]);
  });

  test('sends no text again along with such a photo: it may have changed elsewhere', async () => {
    const { friends, photos } = await show(ANA);
    photos.upload.mockResolvedValueOnce({ outcome: 'failed' });
    await press('profile-photo-choose');
    type('name-bio-input', 'On the pier');
    await press('name-profile-save');
    // The bio changes elsewhere between the two presses. The last save must carry what was just
    // read, 'At sea'; sending 'On the pier' again would undo the other change.
    const profile = { ...ANA, bio: 'At sea' };
    friends.readMyProfile.mockResolvedValue({ outcome: 'found', profile });
    await press('name-profile-save');
    expect(friends.saveNameProfile.mock.lastCall).toMatchObject([{ bio: 'At sea' }]);
  });

  test('does not insist on the picture of the sign-in, which nobody has chosen', async () => {
    const { photos, onDone } = await show(null);
    photos.upload.mockResolvedValue({ outcome: 'failed' });
    await press('name-profile-save');
    expect(get('name-profile-message')).toHaveTextContent(texts.PHOTO_SAVE_FAILED);
    await press('name-profile-save');
    // One upload for two presses: the second Save leaves without trying the picture again, whereas
    // a photo the member chose is uploaded anew.
    expect([photos.upload.mock.calls.length, onDone.mock.calls.length]).toEqual([1, 1]);
  });

  test('takes away a photo that may have been set although every answer was lost', async () => {
    const { friends, photos, onDone } = await show(ANA);
    // The next profile read is made to fail only once the photo is being set. So neither the
    // answer nor the read after it can tell whether the photo was stored.
    photos.setPhoto.mockImplementationOnce(async () => {
      friends.readMyProfile.mockResolvedValueOnce({ outcome: 'failed' });
      return { outcome: 'failed' };
    });
    await press('profile-photo-choose');
    await press('name-profile-save');
    await press('profile-photo-remove');
    await press('name-profile-save');
    // The removal has to be sent as null. Leaving it out because no new photo was ever confirmed
    // would keep one that had been stored after all.
    expect(photos.setPhoto.mock.lastCall).toEqual([null]);
    expect(onDone).toHaveBeenCalledTimes(1);
  });

  test('gives way to the older form when the backend turns out not to take it', async () => {
    const { friends } = await show(null);
    // 'not-open' is the answer of a backend that does not take this kind of profile; the screen
    // then swaps the forms in place and does not leave.
    friends.saveNameProfile.mockResolvedValue({ outcome: 'not-open' });
    await press('name-profile-save');
    expect([has('profile-editor'), has('friends-profile-form')]).toEqual([false, true]);
  });

  test('hands what was typed to the older form, which says that it is not saved', async () => {
    const { friends, discovery } = await show(ANA);
    friends.saveNameProfile.mockResolvedValue({ outcome: 'not-open' });
    type('name-last-input', 'Marsh');
    type('name-handle-input', '@Ana_M');
    type('name-bio-input', 'On the pier');
    await press('name-profile-save');
    expect(get('friends-profile-message')).toHaveTextContent(texts.NOT_LIVE);
    await press('friends-options-save');
    await press('friends-profile-save');
    expect(discovery.saveOptions.mock.lastCall?.[0]).toBe('On the pier');
    expect(friends.saveMyProfile.mock.calls).toEqual([['ana_m', 'Ana Marsh']]);
  });
});

describe('the older form', () => {
  test('says what is missing, and a refusal for as long as the same is typed', async () => {
    const { friends } = await show(null, { olderForm: true });
    type('friends-handle-input', '@@AB');
    expect([has('friends-handle-problem'), has('friends-profile-options')]).toEqual([false, false]);
    await press('friends-profile-save');
    expect(get('friends-name-problem')).toHaveTextContent('Add the name friends will see.');
    expect(get('friends-handle-problem')).toHaveTextContent(/at least 3/);

    // 'abc' passes the form's own check, so this refusal can only come from the backend. It
    // belongs to that very text: typing 'abcd' clears it without another save.
    friends.saveMyProfile.mockResolvedValue({ outcome: 'invalid', problem: 'handle-reserved' });
    type('friends-name-input', 'Ana');
    type('friends-handle-input', 'ABC');
    await press('friends-profile-save');
    expect(friends.saveMyProfile.mock.calls).toEqual([['abc', 'Ana']]);
    expect(get('friends-handle-problem')).toHaveTextContent(/can't use that username/);
    type('friends-handle-input', 'abcd');
    expect(has('friends-handle-problem')).toBe(false);
  });

  test('takes back a name that may have been saved although the answer was lost', async () => {
    const { friends, onDone } = await show(ANA, { olderForm: true });
    // As in the editor, the second round returns to the name the form opened with, and it must
    // still be sent because 'Annie' may have been stored.
    friends.saveMyProfile.mockRejectedValueOnce(new Error('lost'));
    for (const name of ['Annie', ANA.displayName]) {
      type('friends-name-input', name);
      await press('friends-profile-save');
      expect(friends.saveMyProfile.mock.lastCall).toEqual([ANA.handle, name]);
    }
    expect(onDone).toHaveBeenCalledTimes(1);
  });

  test('and its options each save by themselves after the Terms', async () => {
    const { friends, discovery, standAt } = await show(ANA, { olderForm: true });
    await standAt('needed');
    type('friends-name-input', 'Ana R');
    type('friends-bio-input', ' On  the pier ');
    await press('friends-profile-save');
    // Two saves now wait at the same time, one for the name and one for the options. The
    // acceptance below must release both, each exactly once.
    await press('friends-options-save');
    expect(get('friends-profile-message')).toHaveTextContent(PROFILE_FINISH_AFTER_TERMS);

    await standAt('accepted');
    expect(friends.saveMyProfile.mock.calls).toEqual([['ana', 'Ana R']]);
    // ' On  the pier ' arrives without its outer spaces and with the double space inside made
    // single.
    expect(discovery.saveOptions.mock.calls).toEqual([['On the pier', false]]);
    expect(get('friends-options-note')).toHaveTextContent('Saved.');
  });

  // The last two columns count the name saves and the times the screen leaves. An unchanged name
  // is not sent, so the first row has 0. When the about line is refused the name is still saved,
  // but the screen stays open, hence 1 and 0.
  test.each([
    ['and nothing else', ANA.displayName, 'saved', 0, 1],
    ['and a name', 'Annie', 'saved', 1, 1],
    ['that is refused', 'Annie', 'bio-invalid', 1, 0],
  ] as const)(
    'its upper Save takes the about line along, %s',
    async (_what, name, outcome, names, leaves) => {
      const { friends, discovery, onDone } = await show(ANA, { olderForm: true });
      discovery.saveOptions.mockResolvedValue({ outcome });
      type('friends-name-input', name);
      type('friends-bio-input', 'On the pier');
      await press('friends-profile-save');
      expect(discovery.saveOptions.mock.calls).toEqual([['On the pier', false]]);
      expect(friends.saveMyProfile).toHaveBeenCalledTimes(names);
      expect(onDone).toHaveBeenCalledTimes(leaves);
    },
  );
});
