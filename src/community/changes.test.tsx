/*
 * Mounts community controls over a backend whose calls wait until the test answers or fails them,
 * which lets a test choose what the member sees in between. A failed call does not prove that
 * nothing was changed, so the cases go on to a fresh reading or a second try before they expect
 * words of failure. Those words belong on the page while it is open and in a notification once it
 * or its sheet has closed. The last cases check that typed input survives a sign-in that ran out.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type ReactElement } from 'react';

import { noteEndedSignIn } from '@/auth/kept-typing';
import { COMMUNITY_REPORT_FAILED_NOTE } from '@/cards/community/community-words';
import { GOING_FAILED_NOTE } from '@/cards/going/going-words';
import { GoingEventsScreen } from '@/cards/going/GoingEventsScreen';
import { GoingToggle } from '@/cards/going/GoingToggle';
import { FavoriteToggle } from '@/cards/saved/FavoriteToggle';
import { FAVORITE_FAILED_NOTE } from '@/cards/saved/useFavorites';
import { THUMBS_UP_FAILED_NOTE } from '@/cards/thumbs-up/thumbs-up-words';
import { ThumbsUpToggle } from '@/cards/thumbs-up/ThumbsUpToggle';
import { NOT_SENT } from '@/community/failure-words';
import { CommunityBeaconReport } from '@/community/provenance/CommunityBeaconReport';
import { HiddenBeaconMembers } from '@/community/provenance/HiddenBeaconMembers';
import { HideBeaconMember } from '@/community/provenance/HideBeaconMember';
import { REPORT_PROBLEM } from '@/community/provenance/report-words';
import { BeaconCreditSettings } from '@/community/signals/BeaconCreditSettings';
import { CommunityTrust } from '@/community/signals/CommunityTrust';
import { TimeReportPrompt } from '@/community/times/TimeReportPrompt';
import { notify } from '@/platform/dialogs/dialogs';
import { type PickOutcome } from '@/platform/photos/photo-picker';
import { deferredRepository } from '@test/deferred-repositories';
import { sampleEvent } from '@test/event-samples';
import { render } from '@test/render';
import { press } from '@test/touchable';

jest.mock('@/platform/dialogs/dialogs');

/**
 * The fixtures share the id that ends the call names below, as in "save e"; another id would leave
 * those calls unanswered.
 */
const event = sampleEvent({ id: 'e' });
const untimed = sampleEvent({ id: 'e', startTimeKnown: false });
const signals = { eventId: 'e', iPosted: false, mySighting: 'none', iReportedNotHappening: false };
const hidden = { eventId: 'e', eventTitle: 'Yard Sale', postedBy: null, hiddenAt: '' };
const photo: PickOutcome = {
  kind: 'photo',
  photo: { uri: 'file:///a', mimeType: 'image/png', captureMode: 'library', width: 1, height: 1 },
};
/**
 * Camera and library both give this photo at once, so no system picker opens.
 */
const pick = async () => photo;

/**
 * Gives each repository method the word by which tests settle its calls: addFavorite for event e
 * is "save e". One backend stands in for several repositories, hence the loose types.
 */
const openBackend = () =>
  deferredRepository<Record<string, unknown>>('ann', {
    isFavorite: 'saved',
    addFavorite: 'save',
    readGoing: 'tally',
    addGoing: 'go',
    removeGoing: 'leave',
    listMyGoing: 'going',
    readThumbsUp: 'thumbs',
    addThumbsUp: 'like',
    readSignals: 'signals',
    setNotHappening: 'report',
    spot: 'spot',
    hideMember: 'hide',
    showMember: 'show',
    listHidden: 'hidden',
    report: 'tell',
    readMyCredit: 'credit',
    myReport: 'time',
  });

/**
 * One control with a change to make: what to press, in order, which call to lose, and the words
 * expected when it did fail.
 */
interface Place {
  page: (repository: any) => ReactElement;
  presses: string[];
  change: string;
  says: string;
  /** What the page reads, and what it then learns: without the change, and with it. */
  reading: [what: string, without: unknown, made: unknown];
}

/**
 * The keys become the test names, and both tests below run over each entry.
 */
const PLACES: Record<string, Place> = {
  save: {
    page: (repository) => <FavoriteToggle eventId="e" repository={repository} />,
    presses: ['favorite-toggle'],
    change: 'save e',
    says: FAVORITE_FAILED_NOTE,
    reading: ['saved e', false, true],
  },
  going: {
    page: (repository) => <GoingToggle createRepository={() => repository} event={event} />,
    presses: ['going-toggle'],
    change: 'go e',
    says: GOING_FAILED_NOTE,
    reading: [
      'tally e',
      [{ eventId: 'e', count: 4, mine: false }],
      [{ eventId: 'e', count: 5, mine: true }],
    ],
  },
  'a removal from the Going list': {
    // Here the change shows as an absence: the list without the event means that the removal went
    // through.
    page: (repository) => (
      <GoingEventsScreen
        createRepository={() => repository}
        onBack={() => {}}
        onOpenEvent={() => {}}
        reloadToken={0}
      />
    ),
    presses: ['going-remove-e'],
    change: 'leave e',
    says: GOING_FAILED_NOTE,
    reading: ['going', [{ eventId: 'e', event }], []],
  },
  'thumbs up': {
    page: (repository) => <ThumbsUpToggle createRepository={() => repository} eventId="e" />,
    presses: ['thumbs-up-toggle'],
    change: 'like e',
    says: THUMBS_UP_FAILED_NOTE,
    reading: [
      'thumbs e',
      [{ eventId: 'e', count: 4, mine: false }],
      [{ eventId: 'e', count: 5, mine: true }],
    ],
  },
  'Not Happening': {
    // Shares its reading with the entry below; the one field that differs tells which change was
    // made.
    page: (repository) => <CommunityTrust createRepository={() => repository} eventId="e" />,
    presses: ['community-not-happening-toggle'],
    change: 'report e',
    says: COMMUNITY_REPORT_FAILED_NOTE,
    reading: ['signals e', [signals], [{ ...signals, iReportedNotHappening: true }]],
  },
  'Spot this too': {
    // The second press chooses the library. A sighting that is still pending already counts as
    // sent.
    page: (repository) => (
      <CommunityTrust
        createRepository={() => repository}
        eventId="e"
        picker={{ takePhoto: pick, choosePhoto: pick }}
      />
    ),
    presses: ['community-spot', 'community-spot-library'],
    change: 'spot e',
    says: 'Your photo didn’t send. Check your connection and try again.',
    reading: ['signals e', [signals], [{ ...signals, mySighting: 'pending' }]],
  },
};

/**
 * Stops where the change is sent and unanswered. The first reading has to be answered before the
 * press, so that the control knows what it is changing. The failure is handed back as a function,
 * so a caller can close the page before it happens.
 */
async function change({ page, presses, change, reading: [what, without] }: Place) {
  const backend = openBackend();
  const create = page(backend.repository);
  const view = render(create, { member: 'ann', now: '2026-03-06T12:00:00-06:00' });
  await backend.answer(what, without);
  await press(...presses);
  return { backend, view, lose: () => backend.fail(change) };
}

// The mock is shared by the whole file, and calls left from an earlier test would be counted in
// the next.
beforeEach(() => jest.mocked(notify).mockClear());

const names = Object.keys(PLACES);

test.each(names)('%s: a failure is said until a reading has the change', async (name) => {
  const place = PLACES[name]!;
  const [what, without, made] = place.reading;
  const { backend, lose } = await change(place);
  await lose();
  // The reading after the failure still lacks the change, so the failure was real.
  await backend.answer(what, without);
  expect(screen.getByText(place.says)).toBeOnTheScreen();
  // The page is open and has said it, so a notification would say it twice.
  expect(notify).not.toHaveBeenCalled();

  screen.unmount();
  const next = await change(place);
  await next.lose();
  // This time the reading has the change: only its answer was lost, and words of failure would be
  // false.
  await next.backend.answer(what, made);
  expect(screen.queryByText(place.says)).toBeNull();
});

test.each(names)('%s: a failure is told once the page has closed, if it is one', async (name) => {
  const { says, reading } = PLACES[name]!;
  const [what, without, made] = reading;
  // Each pass pairs the late reading with the full list of notify calls. The silent pass has to
  // come first, since the mock is cleared between tests and not between passes.
  for (const [now, told] of [
    [made, []],
    [without, [[{ title: says }]]],
  ]) {
    const { backend, view, lose } = await change(PLACES[name]!);
    view.unmount();
    await lose();
    // The closed page still waits for this reading, as the failure alone does not settle whether
    // to tell the member.
    await backend.answer(what, now);
    expect(jest.mocked(notify).mock.calls).toEqual(told);
  }
});

test.each([
  ['answer', 0],
  ['fail', 1],
] as const)('Show Again is sent once more after a lost answer: %s', async (end, problems) => {
  const backend = openBackend();
  const create = () => backend.repository as any;
  render(<HiddenBeaconMembers createRepository={create} />, { member: 'ann' });
  await backend.answer('hidden', [hidden]);
  await press('hidden-beacon-member-show');
  // The first loss leads to a second call of the same name. How that one ends decides: an answer
  // leaves no problem on the screen, a failure leaves one.
  await backend.fail('show e');
  await backend[end]('show e');
  expect(screen.queryAllByText(NOT_SENT)).toHaveLength(problems);
});

test('the second tap on Show Again leaves the next member hidden', async () => {
  const backend = openBackend();
  const create = () => backend.repository as any;
  render(<HiddenBeaconMembers createRepository={create} />, { member: 'ann' });
  const next = { ...hidden, eventId: 'f' };
  await backend.answer('hidden', [hidden, next]);
  // Looks the button up anew at each tap. After the first member has left the list, the same place
  // holds the next member's button, as under a quick double tap.
  const tapFirst = () =>
    act(async () => void fireEvent.press(screen.getAllByTestId('hidden-beacon-member-show')[0]!));
  await tapFirst();
  await backend.answer('show e');
  await backend.answer('hidden', [next]);
  await tapFirst();
  // Nothing waits, so the second tap sent no "show f".
  expect(backend.waiting()).toEqual([]);
});

describe('hiding a poster', () => {
  // Leaves the sheet open with the first try lost and the second under way, for the caller to
  // settle.
  async function hide() {
    const backend = openBackend();
    const create = () => backend.repository as any;
    render(
      <HideBeaconMember createCommunityRepository={create} createRepository={create} eventId="e" />,
      { member: 'ann' },
    );
    await backend.answer('signals e', [signals]);
    await press('community-hide-member', 'hide-member-confirm-button');
    await backend.fail('hide e');
    return backend;
  }

  test.each([
    ['stands after a lost answer', 'answer', 'hide-member-done'],
    ['failed', 'fail', 'hide-member-problem'],
  ] as const)('%s', async (_, end, shown) => {
    // The name of the settling method comes from the table, so one body serves both endings.
    const backend = await hide();
    await backend[end]('hide e');
    expect(screen.getByTestId(shown)).toBeOnTheScreen();
  });

  test('is told to have failed though its sheet was closed', async () => {
    const backend = await hide();
    expect(screen.getByTestId('hide-member-close')).toHaveTextContent('Close');
    // Closes the sheet while the second try is still out. Its failure then has no place on the
    // screen and goes to notify.
    await press('hide-member-close');
    await backend.fail('hide e');
    expect(notify).toHaveBeenCalledWith({ title: NOT_SENT });
  });
});

test('a report is told to have failed though its sheet was closed', async () => {
  const backend = openBackend();
  const create = () => backend.repository as any;
  render(<CommunityBeaconReport createRepository={create} eventId="e" />, { member: 'ann' });
  await press('community-report', 'report-target-member', 'report-reason-other', 'report-send');
  expect(screen.getByTestId('report-close')).toHaveTextContent('Close');
  await press('report-close');
  // The report is also sent twice, so it takes two failures before the member is told.
  await backend.fail('tell e');
  await backend.fail('tell e');
  expect(notify).toHaveBeenCalledWith({ title: REPORT_PROBLEM.unavailable });
});

// Typing and checking are functions because no screen exists yet when the table is built.
test.each<[string, (create: () => any) => ReactElement, string, () => unknown, () => unknown]>([
  [
    'the name of a credit',
    (create) => <BeaconCreditSettings createRepository={create} />,
    'credit',
    () => fireEvent.changeText(screen.getByTestId('beacon-credit-name'), 'Miss Ann'),
    () => expect(screen.getByTestId('beacon-credit-name')).toHaveDisplayValue('Miss Ann'),
  ],
  [
    'the start time of an event',
    (create) => <TimeReportPrompt createRepository={create} event={untimed} />,
    'time e',
    () =>
      press(
        'time-report-prompt',
        'time-report-start-toggle',
        'time-report-start-hour-7',
        'time-report-start-pm',
      ),
    async () => {
      // Opens the prompt again: Send is enabled only if the hour and the half of the day were
      // kept.
      await press('time-report-prompt');
      expect(screen.getByTestId('time-report-send')).toBeEnabled();
    },
  ],
])('%s outlasts a sign-in that ran out', async (_, page, reading, type, expectTyped) => {
  const backend = openBackend();
  // Without an access token there is no repository, as for a visitor, so the page goes through a
  // real loss of its data.
  const create = (getAccessToken?: unknown) => (getAccessToken ? backend.repository : undefined);
  const now = '2026-03-06T12:00:00-06:00';
  const view = render(page(create), { member: 'ann', now });
  const credit = { showName: true, displayName: 'Ann' };
  await backend.answer(reading, reading === 'credit' ? credit : null);
  await type();
  // Has to come before the member goes, so that the typing is kept for the return.
  noteEndedSignIn();
  view.change({ member: null });
  view.change({ member: 'ann' });
  // The second reading brings the stored name "Ann" again, which must not replace the typed "Miss
  // Ann".
  await backend.answer(reading, reading === 'credit' ? credit : null);
  await expectTyped();
});
