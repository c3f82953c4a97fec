import { act, fireEvent, screen } from '@testing-library/react-native';

import { type CommunityDraft, emptyCommunityDraft } from '@/beacon/typed/community-draft';
import { CommunityEventForm } from '@/beacon/typed/CommunityEventForm';
import { loadCommunityDraft, saveCommunityDraft } from '@/beacon/typed/draft-store';
import { render } from '@test/render';
import { held, LISTING, typedRepository } from '@test/typed-beacons';

const WHOLE = { title: 'Open Mic', date: '2026-03-14', place: 'The Pier', reviewing: true };

const settle = () => act(async () => {});
const press = (id: string) => act(async () => fireEvent.press(screen.getByTestId(id)));

async function open(fields: Partial<CommunityDraft>, available = true) {
  await saveCommunityDraft('ana', { ...emptyCommunityDraft(), ...fields });
  const props = {
    repository: typedRepository([LISTING]),
    onBack: jest.fn(),
    onPosted: jest.fn(),
    onSignIn: jest.fn(),
    onOpenEvent: jest.fn(),
    onUsePhoto: jest.fn(),
  };
  const view = render(<CommunityEventForm {...props} available={available} />, {
    member: 'ana',
    now: '2026-03-11T18:00:00Z',
  });
  await settle();
  return { ...props, ...view };
}

test('offers a photo when typed events are switched off', async () => {
  const { onUsePhoto } = await open({}, false);
  await press('community-unavailable-use-photo');
  expect(onUsePhoto).toHaveBeenCalled();
});

test('marks problems from the first Preview on, until they are mended or it starts over', async () => {
  await open({});
  expect(screen.queryByTestId('community-start-over')).toBeNull();
  await press('community-preview-button');
  expect(screen.getAllByTestId(/^community-error-/)).toHaveLength(3);
  fireEvent.changeText(screen.getByTestId('beacon-field-place'), 'The Pier');
  expect(screen.queryByTestId('community-error-place')).toBeNull();

  await press('community-start-over');
  expect(screen.queryByTestId('community-errors')).toBeNull();
  expect(screen.getByTestId('beacon-field-place')).toHaveDisplayValue('');
  expect(await loadCommunityDraft('ana')).toBeNull();
});

test('shows each member their own draft, as they left it', async () => {
  const { change } = await open({});
  fireEvent.changeText(screen.getByTestId('community-title'), 'Surprise party');
  for (const [member, title] of [
    [null, ''],
    ['ben', ''],
    ['ana', 'Surprise party'],
  ] as const) {
    change({ member });
    await settle();
    expect(screen.getByTestId('community-title')).toHaveDisplayValue(title);
  }
});

test('keeps a draft from a guest’s letters while its member’s sign-in has run out', async () => {
  const { change, onSignIn } = await open(WHOLE);
  const expired = { status: 'signed-out', expiredMember: 'ana' } as const;
  change({ member: expired });
  await settle();
  expect(screen.getByTestId('community-problem')).toHaveTextContent(/Your details are saved\.$/);
  expect(screen.queryByTestId('community-title')).toBeNull();
  await press('community-sign-in-again');
  expect(onSignIn).toHaveBeenCalled();

  change({ member: 'ana' });
  await settle();
  expect(screen.getByTestId('community-review')).toHaveTextContent(/Open Mic/);
  await press('community-edit');
  await press('community-start-over');
  change({ member: expired });
  await settle();
  expect(screen.getByTestId('community-title')).toHaveDisplayValue('');
});

test('returns to the form when the day has passed since the preview', async () => {
  const { change, repository } = await open(WHOLE);
  change({ now: '2026-03-15T18:00:00Z' });
  await press('community-post');
  expect(screen.getByTestId('community-error-date')).toHaveTextContent(/That day has passed/);
  expect(repository.submitTypedBeacon).not.toHaveBeenCalled();
});

test('goes back a page at a time', async () => {
  const { onBack } = await open({ ...WHOLE, venueId: emptyCommunityDraft().clientKey });
  await press('community-post');
  for (const page of ['community-listed', 'community-review', 'community-event-form']) {
    expect(screen.getByTestId(page)).toBeVisible();
    expect(onBack).not.toHaveBeenCalled();
    await press('account-page-back');
  }
  expect(onBack).toHaveBeenCalledTimes(1);
});

test('sends one post at a time, stays meanwhile, and ends a held one on Back', async () => {
  const { repository, onPosted } = await open(WHOLE);
  let answer = () => {};
  repository.submitTypedBeacon.mockReturnValue(
    new Promise((resolve) => (answer = () => resolve(held('already-listed', { venueId: 'pier' })))),
  );
  const button = screen.getByTestId('community-post');
  await act(async () => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  await press('account-page-back');
  expect(screen.getByTestId('community-post')).toHaveTextContent('Posting…');
  await act(async () => answer());
  expect(repository.submitTypedBeacon).toHaveBeenCalledTimes(1);
  expect(await loadCommunityDraft('ana')).toMatchObject({ submitted: true });

  await press('account-page-back');
  expect(onPosted.mock.calls).toMatchObject([[{ outcome: 'already-listed', eventId: 'trivia' }]]);
  expect(await loadCommunityDraft('ana')).toBeNull();
});

test('forgets "a different event" for another place, not for another title', async () => {
  await open({ distinctFromListed: true });
  fireEvent.changeText(screen.getByTestId('community-title'), 'Open Mic');
  expect(await loadCommunityDraft('ana')).toMatchObject({ distinctFromListed: true });
  fireEvent.changeText(screen.getByTestId('beacon-field-place'), 'Wharf');
  expect(await loadCommunityDraft('ana')).toMatchObject({ distinctFromListed: false });
});
