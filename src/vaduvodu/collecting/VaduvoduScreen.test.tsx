/*
 * Drives the whole collecting screen through its test ids, against listings that answer by id, a
 * backend that holds one Vaduvodu and a draft that a test can look into. `show` puts these
 * together and gives back ways to open the screen again, return to it or change the account. Many
 * tests hold an answer back or make one fail, change something meanwhile, and then compare the
 * page with the draft and the backend. The fakes may be altered or replaced midway, which plays a
 * change between two reads.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type ReactNode } from 'react';
import { Share, type ShareAction } from 'react-native';

import { noteEndedSignIn } from '@/auth/kept-typing';
import { TermsContext, type TermsContextValue } from '@/auth/terms/terms-context';
import { NO_CONTRIBUTION_CAPABILITIES } from '@/data/community/contribution-capabilities';
import { type Event } from '@/data/events/event';
import { type EventRepository } from '@/data/events/event-repository-type';
import { announceListingChange } from '@/data/events/listing-changes';
import { type FriendsRepository } from '@/data/members/friends-repository-type';
import { type SharedVaduvodusRepository } from '@/data/vaduvodus/shared-vaduvodus-repository';
import { type VaduvoduRepository } from '@/data/vaduvodus/vaduvodu-repository-type';
import { VaduvoduScreen } from '@/vaduvodu/collecting/VaduvoduScreen';
import { type StoredVaduvoduDraft } from '@/vaduvodu/draft/draft-store';
import { presentShareSheet } from '@/vaduvodu/share-sheet';
import { sampleEvent } from '@test/event-samples';
import { BO, fakeFriends } from '@test/fake-members';
import { type Member, render } from '@test/render';
import { sampleDraft } from '@test/sample-draft';
import { at, settle } from '@test/sample-session';

/**
 * Jest lets a mock's factory use an outer variable only when its name begins with "mock". It is
 * read whenever the hook is called, so a test that assigns another listing swaps the repository at
 * the next render.
 */
let mockEvents: EventRepository;
jest.mock('@/discovery/DiscoverySession', () => ({
  useDiscoverySession: () => ({ repository: mockEvents }),
}));
jest.mock('@/vaduvodu/picker/VaduvoduEventPicker', () => ({ VaduvoduEventPicker: () => null }));

const event = (id: string, start: string, end: string) =>
  sampleEvent({ id, title: id, startTime: at(start), endTime: at(end) });
/**
 * Not in time order, so that a test of the order can't pass by luck. At noon, the time `show`
 * sets, breakfast is over.
 */
const EVENTS = [
  event('jazz', '20:00', '22:00'),
  event('trivia', '19:00', '21:00'),
  event('breakfast', '08:00', '09:00'),
];
const noticeOf = (id: string) =>
  ({ id, title: id, kind: 'cancelled', localDate: null, venueName: null, message: null }) as const;
/**
 * For `become`: the sign-in has run out, but it is still known whose it was.
 */
const EXPIRED = { expiredMember: 'ann' };
/**
 * A link for jazz alone, made two hours before the page's noon, with the id of the backend's one
 * Vaduvodu.
 */
const SENT = { eventIds: ['jazz'], sentAt: at('10:00'), id: 'v', memberId: 'ann' };

/**
 * An id that is in none of the three lists is missing from all the answers, which is how a deleted
 * event looks. The lists aren't checked against each other, so a test that cancels trivia also has
 * to leave it out of `events`.
 */
function listing(events: Event[], cancelled: string[] = [], hidden: string[] = []) {
  return {
    listHiddenEventIds: jest.fn(async (ids: readonly string[]) =>
      hidden.filter((id) => ids.includes(id)),
    ),
    listEvents: jest.fn(),
    getEvent: jest.fn(),
    getEvents: jest.fn(async (ids: readonly string[]) =>
      events.filter(({ id }) => ids.includes(id)),
    ),
    listEventStatusNotices: jest.fn(async (ids: readonly string[]) =>
      cancelled.filter((id) => ids.includes(id)).map(noticeOf),
    ),
  };
}

/** A backend that holds one Vaduvodu. */
function savingBackend() {
  // The calls below share this one record, so what one of them saves the next one reads. A test
  // changes it directly to play a change made elsewhere.
  const vaduvodu = {
    id: 'v',
    editable: true,
    status: 'active',
    createdAt: at('12:00'),
    title: null as string | null,
    eventIds: [] as string[],
  };
  // `getMyVaduvodu` hands out a copy, so what a page has read stays as it was until it reads
  // again.
  const backend = {
    createVaduvodu: jest.fn(async (eventIds: string[]): Promise<object> => {
      // Fills the one record instead of adding another, so the id stays "v" however many links are
      // made. The tests count the calls to tell how many there were.
      vaduvodu.eventIds = eventIds;
      return { outcome: 'created', token: 'token' };
    }),
    listMyVaduvodus: jest.fn(async (): Promise<object> => ({
      outcome: 'listed',
      vaduvodus: [{ id: 'v', eventCount: vaduvodu.eventIds.length }],
    })),
    getMyVaduvodu: jest.fn(async (): Promise<object> => ({
      outcome: 'found',
      vaduvodu: { ...vaduvodu },
    })),
    reshareVaduvodu: jest.fn(async (): Promise<object> => ({ outcome: 'created', token: 'token' })),
    editVaduvodu: jest.fn(async (_id: string, changes: object): Promise<object> => {
      // Goes straight into the record, so its `title` shows what was really saved and not just
      // what the page says.
      Object.assign(vaduvodu, changes);
      return { outcome: 'edited' };
    }),
  };
  return { vaduvodu, backend };
}

/** The next link is made only once what this gives is called. */
function holdLinkBack({ createVaduvodu }: ReturnType<typeof savingBackend>['backend']) {
  // Kept before it is replaced, because the held call still has to create what the usual one
  // would.
  const create = createVaduvodu.getMockImplementation()!;
  let go = () => {};
  createVaduvodu.mockImplementationOnce(async (eventIds) => {
    await new Promise<void>((resolve) => (go = resolve));
    return create(eventIds);
  });
  // Wrapped, because `go` gets its real value only when the creation has been called. Returning
  // `go` itself would hand out the empty function.
  return () => go();
}

/**
 * Puts the page up for ann at noon and waits for the first reads to settle. Without friends the
 * page gets no sharing either.
 */
async function show(
  stored: StoredVaduvoduDraft,
  {
    events = listing(EVENTS),
    saving = savingBackend(),
    friends = null as FriendsRepository | null,
  } = {},
) {
  mockEvents = events;
  const sample = sampleDraft(stored);
  const terms = { ensureAccepted: jest.fn(() => true), requireAcceptance: jest.fn() };
  const share = jest.fn(async () => true);
  const wrapper = ({ children }: { children: ReactNode }) => (
    <TermsContext value={terms as unknown as TermsContextValue}>
      <sample.DraftProvider>{children}</sample.DraftProvider>
    </TermsContext>
  );
  // Read by `page` at each render, so that `become` can replace it before it draws again.
  let repository = saving.backend;
  // `opening` is the key: a new one throws the screen away and mounts another, which is what
  // closing and opening does. The same key with a new token is a return to a screen that stayed
  // open.
  const page = (opening: number, refocusToken = 0) => (
    <VaduvoduScreen
      capabilities={{ ...NO_CONTRIBUTION_CAPABILITIES, vaduvoduKinds: true }}
      friends={friends}
      key={opening}
      onBack={() => {}}
      onOpenMyVaduvodus={() => {}}
      refocusToken={refocusToken}
      share={share}
      sharing={friends && ({} as SharedVaduvodusRepository)}
      vaduvoduRepository={repository as unknown as VaduvoduRepository}
    />
  );
  const view = render(page(0), { member: 'ann', now: at('12:00'), wrapper });
  await settle();
  // Kept so that `refocus` and `become` draw the screen that was mounted last and don't mount
  // another by accident.
  let openings = 0;
  return {
    ...sample,
    ...saving,
    view,
    terms,
    share,
    events,
    reopen: () => act(async () => view.rerender(page((openings += 1)))),
    refocus: (token: number) => act(async () => view.rerender(page(openings, token))),
    /** As in the app, each sign-in has a repository of its own. */
    become(member: Member) {
      // A new object around the same mocks: the screen sees another repository, while the calls
      // are still counted together and the record stays one.
      repository = { ...saving.backend };
      return act(async () => view.rerender(page(openings), { member }));
    },
  };
}

/**
 * The async `act` lets what the press sets going run on, so a test sees its outcome unless it
 * holds an answer back.
 */
const press = (id: string) =>
  act(async () => fireEvent.press(screen.getByTestId(`vaduvodu-${id}`)));
const type = (id: string, text: string) =>
  fireEvent.changeText(screen.getByTestId(`vaduvodu-${id}-input`), text);
/**
 * Gives null for what isn't there instead of throwing, so that an absence can be checked. In the
 * lists below, `{}` stands for "is shown" and null for "is not".
 */
const shown = (id: string) => screen.queryByTestId(`vaduvodu-${id}`);

describe('reviewing', () => {
  it('lays the events out by time, and removes the past ones with an undo and without a read', async () => {
    const { draft, events } = await show({
      eventIds: ['jazz', 'breakfast', 'trivia'],
      kind: 'outing',
    });
    // "vaduvodu-entry-" has 15 characters, so the cut leaves the event's id.
    expect(
      screen.getAllByTestId(/^vaduvodu-entry-/).map(({ props }) => props.testID.slice(15)),
    ).toEqual(['breakfast', 'trivia', 'jazz']);
    // Jazz begins at 20:00 and trivia ends at 21:00, which leaves 8 to 9 PM.
    expect(shown('overlap-trivia-jazz')).toHaveTextContent(/overlap 8-9 PM/);
    await press('remove-past');
    expect(shown('undo')).toHaveTextContent('Removed 1 past event.Undo');
    await press('undo-button');
    // The undo brings back the stored order, which is neither the order of time nor one with
    // breakfast put at the end.
    expect(draft().eventIds).toEqual(['jazz', 'breakfast', 'trivia']);
    // The one read is that of the opening. Neither the removal nor the undo asks again for events
    // that are known already.
    expect(events.getEvents).toHaveBeenCalledTimes(1);
  });

  it('takes nothing out until the notices have been read', async () => {
    const events = listing(EVENTS, ['kites']);
    // Kites and "deleted" are both missing from the events. Until the notices are there, nothing
    // tells a cancelled event from one that is gone, so all three ids have to stay.
    events.listEventStatusNotices.mockRejectedValueOnce(new Error('lost'));
    const { draft } = await show({ eventIds: ['jazz', 'kites', 'deleted'] }, { events });
    expect(draft().count).toBe(3);
    expect(shown('entry-jazz')).toBeTruthy();

    await act(async () => fireEvent.press(screen.getByText('Try again')));
    // Kites is now known to be cancelled and stays with its notice. "deleted" is in no answer at
    // all, so it alone is dropped.
    expect(draft().eventIds).toEqual(['jazz', 'kites']);
    expect(shown('pruned-note')).toHaveTextContent(/^One event is no longer/);
    expect(shown('gone-kites')).toHaveTextContent(/Cancelled: kites/);
    expect(shown('load-failed')).toBeNull();
  });

  it('keeps an event whose poster is hidden, and shows it again once they are not', async () => {
    const events = listing([], [], ['jazz']);
    // Without the hidden ids, jazz looks just like "deleted", so neither of them may go yet.
    events.listHiddenEventIds.mockRejectedValueOnce(new Error('lost'));
    const { draft, refocus } = await show({ eventIds: ['jazz', 'deleted'] }, { events });
    expect(draft().count).toBe(2);

    await act(async () => fireEvent.press(screen.getByText('Try again')));
    expect(draft().eventIds).toEqual(['jazz']);
    expect(shown('empty')).toBeNull();
    await press('hidden-jazz-remove');
    expect(draft().count).toBe(0);
    // Puts jazz back, or there would be nothing to show again below.
    await press('undo-button');

    // Changes the answers on the same repository object, so it is the return that has to make the
    // screen read again.
    Object.assign(events, listing(EVENTS));
    await refocus(1);
    expect(shown('entry-jazz')).toBeTruthy();
    expect(shown('hidden-jazz')).toBeNull();
  });

  it('follows a cancellation and a hidden poster, in whatever order the answers come', async () => {
    const { events } = await show({ eventIds: ['jazz', 'trivia'] });
    const answers: ((listed: Event[]) => void)[] = [];
    // Collects the answer of each read, so that the two can be given in reverse.
    events.getEvents.mockImplementation(() => new Promise((answer) => answers.push(answer)));
    await act(async () => announceListingChange());
    await act(async () => announceListingChange());
    // The events stay in place while both reads are out, and no placeholder takes over.
    expect([shown('entry-jazz'), shown('entry-trivia'), shown('loading')]).toMatchObject([
      {},
      {},
      null,
    ]);
    // Only the notices and the hidden ids are new. `getEvents` stays the mock that collects.
    Object.assign(events, { ...listing([], ['trivia'], ['jazz']), getEvents: events.getEvents });
    // The later read answers first and finds nothing listed. The earlier one then brings all three
    // events and has to be ignored, or jazz and trivia would be back.
    await act(async () => answers[1]!([]));
    await act(async () => answers[0]!(EVENTS));
    expect([shown('entry-jazz'), shown('entry-trivia')]).toEqual([null, null]);
    expect([shown('hidden-jazz'), shown('gone-trivia')]).toMatchObject([{}, {}]);
  });

  it('is not taken back by a link that was begun before a change', async () => {
    const { events } = await show({ eventIds: ['jazz', 'trivia'] });
    let answer!: (listed: Event[]) => void;
    // Holds only the read that the press begins. The one that follows the change is answered by
    // the new listing.
    events.getEvents.mockReturnValueOnce(new Promise((give) => (answer = give)));
    await press('send');
    Object.assign(events, listing(EVENTS.slice(0, 1), ['trivia']));
    await act(async () => announceListingChange());
    expect(shown('entry-trivia')).toBeNull();
    // This answer still lists trivia, but it was asked for before the cancellation and must not
    // undo it.
    await act(async () => answer(EVENTS));
    expect(shown('entry-trivia')).toBeNull();
  });

  it.each(['getEvents', 'listEventStatusNotices'] as const)(
    'keeps all it shows when a change can’t be read for want of %s',
    async (operation) => {
      const { events, draft } = await show({ eventIds: ['jazz', 'trivia'] });
      Object.assign(events, listing(EVENTS.slice(0, 1), ['trivia']));
      // One read fails while the others answer. Taking half of the change would show trivia as
      // listed and cancelled at once, or as gone without a reason, so nothing may move.
      events[operation].mockRejectedValueOnce(new Error('lost'));
      await act(async () => announceListingChange());
      expect([shown('entry-trivia'), shown('load-failed')]).toMatchObject([{}, null]);
      expect(draft().count).toBe(2);
      // The repository answers fully this time, so the next announcement makes up for the change
      // that was missed.
      await act(async () => announceListingChange());
      expect(shown('gone-trivia')).toBeTruthy();
    },
  );

  it('keeps a name that was being typed when the screen closed', async () => {
    const { reopen, draft } = await show({ eventIds: ['jazz'] });
    type('draft-name', ' Friday ');
    // No blur came after the typing, so the closing itself has to keep the name. The spaces around
    // it are dropped.
    await reopen();
    expect(draft().title).toBe('Friday');
  });
});

describe('making the link', () => {
  it('sends the listed events once, in time order, and leaves the draft with just those', async () => {
    const { backend, draft, share, terms } = await show(
      { eventIds: ['jazz', 'kites', 'trivia'] },
      { events: listing(EVENTS, ['kites']) },
    );
    // Both presses come before any answer, and just one creation may follow from them.
    await act(async () => [1, 2].forEach(() => fireEvent.press(shown('send')!)));
    // Trivia begins at 19:00 and jazz at 20:00, so they go out in that order, without the
    // cancelled kites. "options" is what two events are sent as when no kind was chosen.
    expect(backend.createVaduvodu.mock.calls).toEqual([[['trivia', 'jazz'], 'options']]);
    expect(share).toHaveBeenCalledWith(expect.stringMatching(/\/vaduvodu\/token$/));
    // This draft has no name, and a link without one doesn't ask for the Terms.
    expect(terms.ensureAccepted).not.toHaveBeenCalled();
    // The draft keeps its own order, jazz before trivia, though the two were sent the other way
    // round.
    expect(draft()).toMatchObject({ eventIds: ['jazz', 'trivia'], sent: { id: 'v' } });
    expect(shown('ready-title')).toHaveTextContent('Link created');
    expect([shown('remove-jazz'), shown('pruned-note')]).toEqual([null, null]);
  });

  it('offers its new link to a friend who was added meanwhile', async () => {
    const friends = fakeFriends();
    const { refocus } = await show({ eventIds: ['jazz'] }, { friends });
    await press('send');
    await act(async () => fireEvent.press(screen.getByTestId('send-to-friend-open')));
    expect(screen.getByTestId('send-to-friend-empty')).toBeTruthy();
    const friend = { ...BO, since: at('09:00') };
    // The open list still has the old answer, so the return to the screen has to read the friends
    // again.
    friends.listFriends.mockResolvedValue({ outcome: 'listed', friends: [friend] });
    await refocus(1);
    expect(screen.getByTestId('send-to-friend-send-bob')).toBeTruthy();
  });

  it('says so when an event was cancelled just before', async () => {
    const { events } = await show({ eventIds: ['jazz', 'trivia'] });
    // The page still shows trivia when the button is pressed. It is the read made for the link
    // that learns of the cancellation.
    Object.assign(events, listing(EVENTS.slice(0, 1), ['trivia']));
    await press('send');
    expect(shown('ready')).toBeTruthy();
    expect(shown('pruned-note')).toHaveTextContent(/^One event/);
  });

  it('leaves out an event whose poster was just hidden, without calling it gone', async () => {
    const { events, draft } = await show({ eventIds: ['jazz', 'trivia'] });
    Object.assign(events, listing(EVENTS.slice(0, 1), [], ['trivia']));
    await press('send');
    expect(draft().ready?.eventIds).toEqual(['jazz']);
    // The link is made without trivia as in the test above, but a hidden event still exists, so no
    // note may say that it is no longer listed.
    expect(shown('pruned-note')).toBeNull();
  });

  it('sends nothing with a name that is refused, or a name without the Terms', async () => {
    const { backend, terms } = await show({ eventIds: ['jazz'] });
    type('draft-name', 'a'.repeat(61));
    await press('send');
    expect(shown('send-problem')).toHaveTextContent(/can't use that name/);
    type('draft-name', 'Friday');
    // The problem was told of the old name, so typing another clears it before the next press.
    expect(shown('send-problem')).toBeNull();
    terms.ensureAccepted.mockReturnValue(false);
    await press('send');
    // Stands for both presses: neither the long name nor the Terms that weren't accepted let a
    // creation through.
    expect(backend.createVaduvodu).not.toHaveBeenCalled();
  });

  it('repeats its read when the repository is replaced under it', async () => {
    const { events, refocus } = await show({ eventIds: ['jazz'] });
    // Never settles, so the link can become ready only through the repository that replaces this
    // one.
    events.getEvents.mockReturnValue(new Promise(() => {}));
    await press('send');
    expect(shown('send')).toBeBusy();
    mockEvents = listing(EVENTS);
    await refocus(1);
    expect(shown('ready')).toBeTruthy();
  });

  it('gives up on a read that nobody answers once its screen has closed', async () => {
    const { events, reopen } = await show({ eventIds: ['jazz'] });
    events.getEvents.mockReturnValue(new Promise(() => {}));
    // Has to come before the press, or the wait that the press begins would run on the real clock.
    jest.useFakeTimers();
    await press('send');
    mockEvents = listing(EVENTS);
    await reopen();
    // The new screen finds the send still under way, although the closed one began it.
    expect(shown('send')).toBeBusy();
    // Without an end to the wait the button would stay busy for good, since the read is never
    // answered. After 30 seconds it has been given up.
    await act(async () => jest.advanceTimersByTime(30_000));
    jest.useRealTimers();
    expect(shown('send')).not.toBeBusy();
  });

  it('asks a member whom the backend refused to sign in, until the account changes', async () => {
    const { backend, view } = await show({ eventIds: ['jazz'] });
    backend.createVaduvodu.mockResolvedValueOnce({ outcome: 'needs-account' });
    await press('send');
    expect(shown('send-problem')).toHaveTextContent(/^Sign in to create/);
    // The same member comes back, yet the refusal belonged to the sign-in before, so neither the
    // request nor the problem may be left.
    view.change({ member: null });
    view.change({ member: 'ann' });
    expect([shown('sign-in'), shown('send-problem')]).toEqual([null, null]);
  });

  // The backend makes the link but says that it failed, so the screen has to look for it among the
  // member's own. In the first row that succeeds within the press. In the second the list fails as
  // well, and the next press finds the link without creating another. In the third the Vaduvodu
  // dates from ten minutes before the press at noon, so it can't be the lost one, and a second is
  // created.
  it.each([
    ['finds the link at once', 'listed', '12:00', 1],
    ['finds the link at the next press', 'failed', '12:00', 1],
    ['takes no older one for it', 'listed', '11:50', 2],
  ])('after a lost answer %s', async (_, firstReading, createdAt, creations) => {
    const saving = savingBackend();
    const { backend, vaduvodu } = saving;
    vaduvodu.createdAt = at(createdAt);
    backend.createVaduvodu.mockImplementationOnce(async (eventIds) => {
      vaduvodu.eventIds = eventIds;
      return { outcome: 'failed' };
    });
    if (firstReading === 'failed') {
      backend.listMyVaduvodus.mockResolvedValueOnce({ outcome: 'failed' });
    }
    await show({ eventIds: ['jazz'] }, { saving });
    await press('send');
    // Needed where the first press didn't get there; a link that is ready already takes no second
    // press.
    if (!shown('ready')) await press('send');
    expect(shown('ready')).toBeTruthy();
    expect(backend.createVaduvodu).toHaveBeenCalledTimes(creations);
  });

  // In the first row the second press finds the lost link but can't get it shared again. As the
  // link exists, nothing more is created and the count stays 1. In the second row the list asks
  // for an account, so the creation is tried once more and refused, which makes 2.
  it.each([
    ['reshareVaduvodu', 'failed', /^Couldn't create/, 1],
    ['listMyVaduvodus', 'needs-account', /^Sign in to create/, 2],
  ] as const)(
    'after a lost answer and a %s that answers "%s" says so',
    async (operation, outcome, says, creations) => {
      const { backend, vaduvodu } = await show({ eventIds: ['jazz'] });
      backend.createVaduvodu.mockImplementationOnce(async (eventIds) => {
        vaduvodu.eventIds = eventIds;
        return { outcome: 'failed' };
      });
      backend.listMyVaduvodus.mockResolvedValueOnce({ outcome: 'failed' });
      await press('send');
      backend[operation].mockResolvedValueOnce({ outcome });
      // Set in both rows, though only the second gets as far as using it.
      backend.createVaduvodu.mockResolvedValueOnce({ outcome: 'needs-account' });
      await press('send');
      expect(shown('send-problem')).toHaveTextContent(says);
      expect(backend.createVaduvodu).toHaveBeenCalledTimes(creations);
    },
  );

  it('takes no earlier one of the same events for a link that was not made', async () => {
    const { backend, inDraft } = await show({ eventIds: ['jazz'], title: 'Friday' });
    await press('send');
    await press('done');
    // The same event again after Done, so the new draft and the finished Vaduvodu hold the same
    // ids.
    await inDraft((draft) => draft.add('jazz'));
    type('draft-name', 'Saturday');
    // This time nothing was saved. The one in the list is Friday's and must not be handed out as
    // Saturday's. It was created at noon, the time on the page's clock, so its time alone doesn't
    // rule it out.
    backend.createVaduvodu.mockResolvedValueOnce({ outcome: 'failed' });
    await press('send');
    expect(shown('send-problem')).toHaveTextContent(/^Couldn't create/);
  });

  it('makes the kind that was chosen after a lost answer', async () => {
    const { backend, vaduvodu } = await show({ eventIds: ['jazz', 'trivia'] });
    backend.createVaduvodu.mockImplementationOnce(async (eventIds) => {
      Object.assign(vaduvodu, { eventIds, kind: 'options' });
      return { outcome: 'failed' };
    });
    backend.listMyVaduvodus.mockResolvedValueOnce({ outcome: 'failed' });
    await press('send');
    // The lost link was made as "options" and no longer is what the member asks for, so the second
    // press has to create one instead of taking that.
    await press('kind-outing');
    await press('send');
    expect(backend.createVaduvodu).toHaveBeenLastCalledWith(['trivia', 'jazz'], 'outing');
  });

  // The events are taken out while they are being read for the link. Without trivia, jazz goes out
  // alone and, as a single event, with no kind. Without both there is nothing to make or to share,
  // and that isn't told as a problem.
  it.each([
    [['trivia'], [[['jazz'], undefined]]],
    [['trivia', 'jazz'], []],
  ])('leaves out what is taken out before it is made: %j', async (removed, made) => {
    const { backend, events, share } = await show({ eventIds: ['jazz', 'trivia'] });
    let answer!: (listed: Event[]) => void;
    events.getEvents.mockReturnValueOnce(new Promise((give) => (answer = give)));
    await press('send');
    for (const id of removed) await press(`remove-${id}`);
    // The read was begun with both ids and answers with both, so its answer has to be held against
    // the draft as it is by now.
    await act(async () => answer(EVENTS.slice(0, 2)));
    expect(backend.createVaduvodu.mock.calls).toEqual(made);
    expect(share).toHaveBeenCalledTimes(made.length);
    expect(shown('send-problem')).toBeNull();
  });

  it('is not offered with an event that was taken out while it was made', async () => {
    const { backend, share } = await show({ eventIds: ['jazz', 'trivia'] });
    // Held one step later than in the test above: the link is already being made with trivia when
    // trivia is taken out. It comes to exist but no longer fits the draft, so it isn't shared and
    // a note says why.
    const answer = holdLinkBack(backend);
    await press('send');
    await press('remove-trivia');
    await act(async () => answer());
    expect(share).not.toHaveBeenCalled();
    expect(shown('changed-note')).toHaveTextContent(/has changed since you created its link/);
    expect(shown('send')).not.toBeBusy();
  });

  it('waits for no share sheet before the next one', async () => {
    const { share, inDraft, reopen } = await show({ eventIds: ['jazz'] });
    // A sheet that never reports back. If the send lasted as long as the sheet, the button would
    // still be busy for the next draft.
    share.mockReturnValueOnce(new Promise(() => {}));
    await press('send');
    await press('done');
    await inDraft((draft) => draft.add('trivia'));
    await reopen();
    expect(shown('send')).not.toBeBusy();
  });

  it('goes on when the screen is opened again, and takes no second press there', async () => {
    const { backend, vaduvodu, reopen } = await show({ eventIds: ['jazz'], title: 'Friday' });
    const answer = holdLinkBack(backend);
    await press('send');
    await reopen();
    expect(shown('send')).toBeBusy();
    // This screen was mounted after the first press and has to know of it all the same, or a
    // second link would be created.
    await press('send');
    // Emptied before the link is there, so the name that the draft had at the press must not be
    // saved any more.
    type('draft-name', '');
    await act(async () => answer());
    expect(shown('ready')).toBeTruthy();
    expect(backend.createVaduvodu).toHaveBeenCalledTimes(1);
    expect(vaduvodu.title).toBeNull();
  });

  it('gives a half-typed name back to a member whose sign-in ran out', async () => {
    const { become } = await show({ eventIds: ['jazz'] });
    type('draft-name', 'Frid');
    // Has to come while the field still holds what was typed, before `become` changes the account.
    act(noteEndedSignIn);
    await become('bo');
    // What one member was typing must not show for another.
    expect(shown('draft-name-input')!.props.value).toBe('');
    await become('ann');
    expect(shown('draft-name-input')!.props.value).toBe('Frid');
  });

  it('keeps a newer name that the member typed before signing in again', async () => {
    const { become } = await show({ eventIds: ['jazz'] });
    type('draft-name', 'Frid');
    act(noteEndedSignIn);
    await become(EXPIRED);
    // Newer than the "Frid" that was kept when the sign-in ran out, so the kept one may not
    // replace it later.
    type('draft-name', 'Saturday');
    fireEvent(shown('draft-name-input')!, 'blur');
    await become('ann');
    expect(shown('draft-name-input')!.props.value).toBe('Saturday');
  });

  it('gives the plan back when all events of a ready link are cancelled', async () => {
    const { reopen } = await show({ eventIds: ['jazz'] });
    await press('send');
    // The link's only event is now cancelled. With nothing listed left in it, the screen returns
    // to collecting, where the notice can be taken out.
    mockEvents = listing([], ['jazz']);
    await reopen();
    expect(shown('add-more')).toBeTruthy();
    await press('gone-jazz-remove');
    expect(shown('empty')).toBeTruthy();
  });
});

describe('the saved Vaduvodu', () => {
  it('gets the draft’s name though Done is pressed first', async () => {
    const { backend, vaduvodu } = await show({ eventIds: ['jazz'], title: 'Friday' });
    let answer!: (list: object) => void;
    // Creating gives a token and no id, so the Vaduvodu has to be found in the list before it can
    // be named. That search is held here.
    backend.listMyVaduvodus.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
    await press('send');
    await press('done');
    // Neither Done nor the closing of the screen may drop a name that is still on its way.
    screen.unmount();
    await act(async () => answer({ outcome: 'listed', vaduvodus: [{ id: 'v', eventCount: 1 }] }));
    expect(vaduvodu.title).toBe('Friday');
  });

  it.each(['open', 'left', 'changed'])(
    'gets the name that was typed while its link was made, on a screen that is %s by then',
    async (become) => {
      const { backend, vaduvodu, view, inDraft } = await show({ eventIds: ['jazz'] });
      const answer = holdLinkBack(backend);
      await press('send');
      // Typed after the press, so the name isn't among what the send began with and has to be
      // looked up when the link is there.
      type('draft-name', 'Friday');
      if (become === 'left') await act(async () => view.rerender(<></>));
      // The draft no longer matches the link, but the name was typed while that one was being made
      // and still belongs to it.
      if (become === 'changed') await inDraft(({ add }) => add('trivia'));
      await act(async () => answer());
      expect(vaduvodu.title).toBe('Friday');
    },
  );

  it('gets its name from a member whose sign-in ran out while the link was made', async () => {
    const { backend, vaduvodu, become } = await show({ eventIds: ['jazz'], title: 'Friday' });
    const answer = holdLinkBack(backend);
    await press('send');
    await become(EXPIRED);
    // The link is made, but the search for its id is refused, so the naming has to wait until ann
    // has signed in again.
    backend.listMyVaduvodus.mockResolvedValueOnce({ outcome: 'needs-account' });
    await act(async () => answer());
    await become('ann');
    expect(shown('ready-name-note')).toHaveTextContent('Named Friday.');
    expect(vaduvodu.title).toBe('Friday');
  });

  it.each(['in the panel', 'elsewhere'])(
    'stays without a name that was removed %s',
    async (where) => {
      const { vaduvodu, reopen, draft } = await show({ eventIds: ['jazz'], title: 'Friday' });
      await press('send');
      expect(shown('ready-name-note')).toHaveTextContent('Named Friday.');
      // Changes the record behind the screen's back, as another device would.
      if (where === 'elsewhere') vaduvodu.title = null;
      else {
        await press('ready-name-open');
        // A space alone counts as no name. The draft has to lose its own too, or the next opening
        // would have a name to save again.
        type('ready-name', ' ');
        await press('ready-name-save');
        expect(draft().title).toBeNull();
      }
      // The new screen reads the Vaduvodu again and must not take the missing name for one that
      // has yet to be saved.
      await reopen();
      expect(vaduvodu.title).toBeNull();
    },
  );

  it('keeps a name to itself that is still being saved when the next one is begun', async () => {
    const { backend, inDraft } = await show({ eventIds: ['jazz'] });
    await press('send');
    await press('ready-name-open');
    type('ready-name', 'Friday');
    let answer!: () => void;
    // Keeps the saving of the name open past Done and into the next draft.
    backend.editVaduvodu.mockReturnValueOnce(
      new Promise((resolve) => (answer = () => resolve({ outcome: 'edited' }))),
    );
    fireEvent.press(shown('ready-name-save')!);
    await press('done');
    await inDraft((draft) => draft.add('trivia'));
    await act(async () => answer());
    // The late answer is about the finished Vaduvodu. In this field it would name the wrong plan.
    expect(shown('draft-name-input')!.props.value).toBe('');
  });

  it('has the name that was being typed for it when a sign-in ran out', async () => {
    const { become } = await show({ eventIds: ['jazz'], title: 'Friday' });
    await press('send');
    await press('ready-name-open');
    type('ready-name', 'Frida');
    act(noteEndedSignIn);
    await become(EXPIRED);
    // While the sign-in has run out, the link's panel isn't shown.
    expect(shown('ready')).toBeNull();
    await become('ann');
    expect(shown('ready-name-note')).toHaveTextContent('Named Friday.');
    await press('ready-name-open');
    // Two names are kept apart: "Friday" was saved and stands in the note, "Frida" was only being
    // typed and is back in the field.
    expect(shown('ready-name-input')!.props.value).toBe('Frida');
  });

  it('does not get the draft’s name after the member gave it another and removed that', async () => {
    const { backend, vaduvodu, reopen } = await show({ eventIds: ['jazz'], title: 'Friday' });
    // The draft's name doesn't get saved at first, so it is still due when the screen opens again.
    backend.editVaduvodu.mockResolvedValueOnce({ outcome: 'failed' });
    await press('send');
    // The first opening finds a name given elsewhere, and with that the draft's own is no longer
    // due. The second finds none. If "Friday" were still waiting, it would be saved now.
    for (const title of ['Saturday', null]) {
      vaduvodu.title = title;
      await reopen();
    }
    expect(vaduvodu.title).toBeNull();
  });

  it('is not mistaken for another, and a name that did not save is told', async () => {
    const { backend } = await show({ eventIds: ['jazz'], title: 'Friday' });
    // The list shows a Vaduvodu with one event, as the link has, but opened it holds a different
    // event. It isn't the one just made, so it may not be renamed.
    backend.getMyVaduvodu.mockResolvedValue({
      outcome: 'found',
      vaduvodu: { id: 'v', editable: true, eventIds: ['other'] },
    });
    await press('send');
    expect(backend.editVaduvodu).not.toHaveBeenCalled();
    // The link itself is ready, so the missing name is told beside it and doesn't count as a
    // failed send.
    expect(shown('ready-notice')).toHaveTextContent(/You can name it in My Vaduvodus/);
    expect(shown('ready-open-mine')).toBeTruthy();
  });

  it('asks for the Terms when the backend wants them for the name', async () => {
    const { backend, terms } = await show({ eventIds: ['jazz'], title: 'Friday' });
    backend.editVaduvodu.mockResolvedValue({ outcome: 'terms-required' });
    await press('send');
    expect(terms.requireAcceptance).toHaveBeenCalledTimes(1);
    expect(shown('ready-notice')).toHaveTextContent(/Tap Name it to try again/);
    await press('ready-name-open');
    // The name that wasn't saved is waiting in the field for another try.
    expect(shown('ready-name-input')!.props.value).toBe('Friday');
  });

  it('asks for them only once the share sheet has closed', async () => {
    let close!: () => void;
    const sheet = new Promise<ShareAction>((resolve) => {
      close = () => resolve({ action: 'sharedAction' });
    });
    jest.spyOn(Share, 'share').mockReturnValueOnce(sheet);
    const { backend, terms, share } = await show({ eventIds: ['jazz'], title: 'Friday' });
    // Uses the app's own share sheet function over a held `Share.share`, so that the rest of the
    // app can know that a sheet is open.
    share.mockImplementationOnce(() => presentShareSheet('link'));
    backend.editVaduvodu.mockResolvedValue({ outcome: 'terms-required' });
    await press('send');
    expect(shown('ready-notice')).toHaveTextContent(/Tap Name it to try again/);
    // The backend has already asked for the Terms, but the sheet is still up, and the request has
    // to wait for it.
    expect(terms.requireAcceptance).not.toHaveBeenCalled();
    await act(async () => close());
    expect(terms.requireAcceptance).toHaveBeenCalledTimes(1);
  });

  it('is watched on each return, and forgotten once it is gone', async () => {
    const saving = savingBackend();
    const { backend, vaduvodu } = saving;
    vaduvodu.eventIds = ['jazz'];
    const { refocus, store } = await show({ eventIds: ['jazz'], sent: SENT }, { saving });
    expect(shown('sent-body')).toHaveTextContent(/it still works/);
    let returns = 0;
    // The changes pile up in the one record. An event that is missing but has a notice doesn't
    // count as a change to the link, while a different event does. The last two set a time of
    // 11:00, an hour before the page's noon, and each gets words of its own in place of those
    // before.
    for (const [changes, says] of [
      [{ eventIds: [], notices: [{ eventId: 'jazz' }] }, /it still works/],
      [{ eventIds: ['trivia'] }, /What it shows has changed since/],
      [{ expiresAt: at('11:00') }, /these events. Creating another/],
      [{ revokedAt: at('11:00') }, /stopped sharing/],
    ] as const) {
      Object.assign(vaduvodu, changes);
      // The token has to differ from the last one, or the page would see no return and read
      // nothing.
      await refocus((returns += 1));
      expect(shown('sent-body')).toHaveTextContent(says);
    }
    backend.getMyVaduvodu.mockResolvedValue({ outcome: 'not-found' });
    await refocus(returns + 1);
    expect(shown('sent-gone')).toBeTruthy();
    // The link is gone from the stored draft too, not just from the page.
    expect(store.saved?.sent).toBeUndefined();
  });
});
