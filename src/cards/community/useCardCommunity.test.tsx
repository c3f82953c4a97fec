/*
 * Tests useCardCommunity through the calls it makes and the state it gives each card, then the
 * wording helpers and the row by themselves. Repository answers are held back until a test
 * releases them, which makes the states in between visible. Signing in or out changes the member
 * whose repository receives the calls. The cases follow a press from the checks on account and
 * Terms, through the picker and the request, to the counts being read again.
 */
import { act, render, renderHook, screen } from '@testing-library/react-native';

import { TermsContext } from '@/auth/terms/terms-context';
import { CardCommunityRow } from '@/cards/community/CardCommunityRow';
import {
  canSpot,
  COMMUNITY_ACCOUNT_NOTE,
  COMMUNITY_REPORT_FAILED_NOTE,
  sightingNote,
  type SpotState,
} from '@/cards/community/community-words';
import { type CardCommunity, useCardCommunity } from '@/cards/community/useCardCommunity';
import { BeaconError } from '@/data/beacons/beacon-error';
import {
  type CommunityRepository,
  type CommunitySignals,
} from '@/data/community/community-repository';
import { type PickOutcome } from '@/platform/photos/photo-picker';
import { deferredMemberRepositories } from '@test/deferred-repositories';
import { sampleEvent } from '@test/event-samples';

/**
 * Calls wait under these names with their event ids, as in 'read a b' or 'report a', and are
 * answered or failed by the same words.
 */
const members = deferredMemberRepositories<CommunityRepository>({
  readSignals: 'read',
  setNotHappening: 'report',
  spot: 'spot',
  readMyCredit: 'credit',
  setMyCredit: 'save',
});
const { signIn, signOut, createRepository } = members;

/**
 * Signals of an event on which this member has done nothing yet; a test states just what differs.
 */
const signals = (eventId: string, changes: Partial<CommunitySignals> = {}): CommunitySignals => ({
  eventId,
  postedBy: null,
  spotted: 2,
  notHappening: 0,
  iPosted: false,
  mySighting: 'none',
  iReportedNotHappening: false,
  ...changes,
});

/**
 * The third event lacks the community-beacon origin, so it should neither be asked about nor get a
 * row.
 */
const EVENTS = [
  sampleEvent({ id: 'a', origin: 'community-beacon' }),
  sampleEvent({ id: 'b', origin: 'community-beacon' }),
  sampleEvent({ id: 'listed' }),
];
const READ = [signals('a'), signals('b')];
const PHOTO: PickOutcome = {
  kind: 'photo',
  photo: { uri: 'file:///a', mimeType: 'image/png', captureMode: 'library', width: 1, height: 1 },
};

/**
 * Renders the hook with accepted Terms, a picker that gives PHOTO and a choice that goes straight
 * to the photo library. Tests override single answers of these mocks to take another path.
 */
function show() {
  const terms = {
    standing: 'accepted' as const,
    accepting: false,
    accept: () => {},
    reload: () => {},
    ensureAccepted: jest.fn(() => true),
    requireAcceptance: jest.fn(),
    openTerms: () => {},
  };
  const choosePhoto = jest.fn(async (): Promise<PickOutcome> => PHOTO);
  const picker = { choosePhoto, takePhoto: choosePhoto };
  // Calls onChoose at once, as if the member had picked the library from the menu.
  const offerChoices = jest.fn((_onTake: () => void, onChoose: () => void) => onChoose());
  const { result, rerender } = renderHook(
    () => useCardCommunity(EVENTS, 0, { picker, createRepository, offerChoices }),
    {
      wrapper: ({ children }) => (
        <TermsContext value={terms}>{members.wrapper({ children })}</TermsContext>
      ),
    },
  );
  return {
    terms,
    choosePhoto,
    offerChoices,
    // Called after signIn or signOut, so that the hook renders for the new member.
    rerender: () => rerender({}),
    of: (id: string) => result.current(id),
    // The picker answers with a promise, so act is awaited to let the photo reach the repository
    // before the test goes on.
    spot: (id: string) => act(async () => result.current(id)!.onSpot()),
    report: (id: string) => act(() => result.current(id)!.onToggleNotHappening()),
  };
}

it('asks only about what members posted, and gives nothing else a row', async () => {
  const visitor = signOut();
  const { of } = show();
  expect(visitor.waiting()).toEqual(['read a b']);
  // Until the signals arrive there is no row, not a row of zeros.
  expect(of('a')).toBeUndefined();
  await visitor.answer('read a b', READ);
  expect(['a', 'b', 'listed'].map((id) => of(id)?.spotted)).toEqual([2, 2, undefined]);
});

it('tells a visitor on the card pressed last, until somebody signs in', async () => {
  const visitor = signOut();
  const { of, spot, report, offerChoices, rerender } = show();
  await visitor.answer('read a b', READ);
  // canSpot in community-words gives false when signed out, yet a visitor's button stays enabled,
  // because pressing it is what brings up the account note.
  expect(of('a')).toMatchObject({ canSpot: true, note: null });
  await spot('a');
  report('b');
  // One note moves with the presses: the press on b takes it away from a.
  expect(['a', 'b'].map((id) => of(id)!.note)).toEqual([null, COMMUNITY_ACCOUNT_NOTE]);
  expect(offerChoices).not.toHaveBeenCalled();
  expect(visitor.waiting()).toEqual([]);

  // Signing in and out again must not bring the old note back for the next visitor.
  signIn('ana');
  rerender();
  const next = signOut();
  rerender();
  await next.answer('read a b', READ);
  expect(of('b')!.note).toBeNull();
});

it('sends a photo once, and says where it stands', async () => {
  const ana = signIn('ana');
  const { of, spot } = show();
  await ana.answer('read a b', READ);
  await spot('a');
  // The second press finds the first photo on its way and sends nothing.
  await spot('a');
  expect(ana.waiting()).toEqual(['spot a']);
  expect(of('a')).toMatchObject({ sending: true, canSpot: false, note: null });
  await ana.answer('spot a');
  // The button stays disabled although the last signals still say 'none': the state 'sent' covers
  // the time until the counts are read again.
  expect(of('a')).toMatchObject({ sending: false, canSpot: false });
  expect(of('a')!.note).toContain('Thanks');
  expect(ana.waiting()).toEqual(['read a b']);
});

it('asks for the Terms before a photo, and when the backend does', async () => {
  const ana = signIn('ana');
  const { of, spot, terms, offerChoices } = show();
  await ana.answer('read a b', READ);
  // Terms that are not accepted stop the press before the menu opens, so no photo is chosen in
  // vain.
  terms.ensureAccepted.mockReturnValueOnce(false);
  await spot('a');
  expect(offerChoices).not.toHaveBeenCalled();
  await spot('a');
  // The backend can ask for the Terms even where the phone took them as accepted. The photo may
  // then be sent again, so canSpot stays true.
  await ana.fail('spot a', new BeaconError('terms-required'));
  expect(terms.requireAcceptance).toHaveBeenCalledTimes(1);
  expect(of('a')).toMatchObject({ canSpot: true });
  expect(of('a')!.note).toContain('Accept the Saltmere Terms of Use');
});

it('reports with the button busy until the counts are read again', async () => {
  const ana = signIn('ana');
  const { of, report } = show();
  await ana.answer('read a b', READ);
  report('a');
  report('a');
  expect(ana.waiting()).toEqual(['report a']);
  // Count and selection don't move ahead of the backend; they still show what was read last.
  expect(of('a')).toMatchObject({ reporting: true, reported: false, notHappening: 0 });
  await ana.answer('report a');
  // The report has gone through, but the button stays busy until the new counts arrive. Otherwise
  // it would be free for a moment while still showing the old state.
  expect(of('a')).toMatchObject({ reporting: true });
  const reported = signals('a', { notHappening: 1, iReportedNotHappening: true });
  await ana.answer('read a b', [reported, signals('b')]);
  expect(of('a')).toMatchObject({ reporting: false, reported: true, notHappening: 1 });
});

it('says what went wrong last, whichever button it was', async () => {
  const ana = signIn('ana');
  const { of, spot, report, choosePhoto } = show();
  await ana.answer('read a b', READ);
  // The picker refuses the photo, so this note comes without a request to the repository.
  choosePhoto.mockResolvedValueOnce({ kind: 'unsupported', reason: 'size' });
  await spot('a');
  expect(of('a')!.note).toContain("can't take that photo");
  report('a');
  await ana.fail('report a');
  // The newer failure replaces the note about the photo.
  expect(of('a')!.note).toBe(COMMUNITY_REPORT_FAILED_NOTE);

  await spot('a');
  await ana.answer('spot a');
  expect(of('a')!.note).toContain('Thanks');
  // Closing the picker is the member's own choice and needs no note.
  choosePhoto.mockResolvedValueOnce({ kind: 'cancelled' });
  await spot('b');
  expect(of('b')!.note).toBeNull();
});

it('shows nothing of one member to the next', async () => {
  const ana = signIn('ana');
  const { of, spot, report, choosePhoto, rerender } = show();
  await ana.answer('read a b', READ);
  // Three things are left behind for the next member to stumble on: a photo still being sent for
  // a, a failed report on b and a failed picker on b.
  await spot('a');
  report('b');
  await ana.fail('report b');
  choosePhoto.mockResolvedValueOnce({ kind: 'failed' });
  await spot('b');

  const ben = signIn('ben');
  rerender();
  // The earlier member's counts go at once, before the new reading is answered.
  expect(of('a')).toBeUndefined();
  await ben.answer('read a b', READ);
  for (const id of ['a', 'b']) {
    expect(of(id)).toMatchObject({ sending: false, canSpot: true, note: null });
  }
  // The photo arrives after the change of member and must not mark a as sent for the new one.
  await ana.answer('spot a');
  expect(of('a')).toMatchObject({ canSpot: true, note: null });
});

it('shows on every screen what is being done, and lets the one that began it say how it went', async () => {
  const ana = signIn('ana');
  // Two hooks for the same member, like a list and an event's page open together.
  const [card, page] = [show(), show()];
  const both = (state: Partial<CardCommunity>) =>
    [card, page].forEach(({ of }) => expect(of('a')).toMatchObject(state));
  const answerBoth = async (read: CommunitySignals[]) => {
    // Each hook reads for itself, so the same request waits twice and needs two answers.
    await ana.answer('read a b', read);
    await ana.answer('read a b', read);
  };
  await answerBoth(READ);

  card.report('a');
  both({ reporting: true });
  // The report begun on the card is known to the page as well, so a press there sends no second
  // one.
  page.report('a');
  expect(ana.waiting()).toEqual(['report a']);
  await ana.answer('report a');
  const reported = signals('a', { notHappening: 1, iReportedNotHappening: true });
  await answerBoth([reported, signals('b')]);
  both({ reporting: false, reported: true, notHappening: 1 });

  await card.spot('a');
  both({ sending: true, canSpot: false });
  await ana.fail('spot a');
  // A failed photo is followed by new readings too.
  await answerBoth(READ);
  both({ sending: false, canSpot: true });
  // The failure is told where the photo was sent from; the page shares the state but not the
  // words.
  expect([card, page].map(({ of }) => of('a')!.note !== null)).toEqual([true, false]);

  await card.spot('a');
  await ana.answer('spot a');
  // No new reading has been answered here, so it is the shared 'sent' state that disables both
  // buttons.
  both({ sending: false, canSpot: false });
});

// Columns are the state on this phone, the signals that differ, whether another photo may be sent,
// and part of the note. What the backend knows outranks the phone: 'failed' with a pending
// sighting still gives thanks. 'daily-limit' leaves the button enabled, 'posting-restricted' does
// not, and 'needs-account' has no note of its own.
it.each<[SpotState, Partial<CommunitySignals>, boolean, string | null]>([
  ['idle', {}, true, null],
  ['sending', {}, false, null],
  ['sent', { iPosted: true }, false, 'Saltmere has your photo. You posted this'],
  ['failed', { mySighting: 'pending' }, false, 'Thanks - Saltmere has your photo.'],
  ['failed', { mySighting: 'counted' }, false, 'You spotted this too.'],
  ['idle', { mySighting: 'not-counted' }, false, 'it matched a photo already counted.'],
  ['idle', { mySighting: 'not-counted', iPosted: true }, false, 'You posted this'],
  ['failed', {}, true, 'Your photo didn’t send.'],
  ['posting-restricted', {}, false, 'can’t post to Saltmere right now. Questions: help@'],
  ['daily-limit', {}, true, "You've sent a lot of photos today."],
  ['needs-account', {}, true, null],
])('after "%s" and %j: another photo %s, "%s"', (state, changes, again, note) => {
  const own = signals('a', changes);
  expect(canSpot(own, state, true)).toBe(again);
  // Without an account the answer is false in each of these rows, whatever the state.
  expect(canSpot(own, state, false)).toBe(false);
  if (note === null) expect(sightingNote(own, state)).toBeNull();
  else expect(sightingNote(own, state)).toContain(note);
});

describe('the row', () => {
  // A row at rest with two spotters, no reports and no note; the cases below change single fields.
  const community: CardCommunity = {
    spotted: 2,
    notHappening: 0,
    canSpot: true,
    sending: false,
    reported: false,
    reporting: false,
    note: null,
    onSpot: () => {},
    onToggleNotHappening: () => {},
  };

  it.each<[Partial<CardCommunity>, string, string]>([
    [{}, 'Spot this too. Spotted by 2.', 'Send a photo showing you saw this event too'],
    [{ canSpot: false }, 'Spot this too. Spotted by 2.', 'Your photo is already with Saltmere'],
    [
      { notHappening: 2 },
      'Not Happening. 2 reports it is not happening.',
      'Reports that this event is not happening as shown',
    ],
    [
      { notHappening: 1, reported: true },
      'Not Happening, reported by you. 1 report it is not happening.',
      'Takes back your report that this is not happening',
    ],
  ])('speaks for %j', (changes, label, hint) => {
    // Finding the pill by its full label checks the spoken words and the plural, “1 report”
    // against “2 reports”, before the hint is compared.
    render(<CardCommunityRow community={{ ...community, ...changes }} eventId="a" />);
    expect(screen.getByLabelText(label)).toHaveProp('accessibilityHint', hint);
  });
});
