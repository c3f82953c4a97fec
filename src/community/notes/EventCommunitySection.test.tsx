/*
 * Exercises the notes section of an event page through what a member sees and presses. Repository
 * calls stay pending until a test answers them by label, such as "vote a", so each test decides
 * whether an answer arrives before or after another press, a closed page or a change of member.
 * The open helper mounts the page and returns the controls for this. Later tests share one table
 * of changes and run it against failures, lost answers and pages closed in between. Answers have
 * to be given in the order that the scenario needs, because a follow-up reading exists only after
 * the call that causes it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { noteEndedSignIn } from '@/auth/kept-typing';
import { NOTE_HIGHLIGHT_MS } from '@/community/conversation/useNoteSight';
import {
  EventCommunitySection,
  type EventCommunitySectionProps,
} from '@/community/notes/EventCommunitySection';
import { useEventConversation } from '@/community/notes/useEventConversation';
import { type EventComment } from '@/data/community/event-comment';
import { type EventCommentsRepository } from '@/data/community/event-comments-repository';
import { notify } from '@/platform/dialogs/dialogs';
import { deferredMemberRepositories } from '@test/deferred-repositories';
import { sampleEvent } from '@test/event-samples';
import { sampleNote, sampleReply } from '@test/note-samples';
import { render } from '@test/render';

/**
 * Collects the id of a note each time its drawing asks takesReplies. Jest lifts the mock above
 * this line and lets its factory use outer variables whose names begin with "mock", so the prefix
 * has to stay.
 */
const mockDrawn: string[] = [];
jest.mock('@/community/notes/threads', () => {
  // The real module is spread into the mock, so threading works as usual and one function gains a
  // recorder.
  const threads = jest.requireActual('@/community/notes/threads');
  return {
    ...threads,
    // push returns the new length, which is at least 1, so the right side is always reached and
    // the real answer is returned.
    takesReplies: (note: EventComment) => mockDrawn.push(note.id) && threads.takesReplies(note),
  };
});

jest.mock('@/platform/dialogs/dialogs');
// Several tests check the exact list of notify calls, so calls from an earlier test must not
// remain.
beforeEach(() => jest.mocked(notify).mockClear());

const event = sampleEvent({ id: 'e' });
const press = (id: string) => fireEvent.press(screen.getByTestId(`community-${id}`));
/**
 * Replaces the whole text of the field, as changeText does; it does not append to it.
 */
const type = (text: string, id = 'community-composer-input') =>
  fireEvent.changeText(screen.getByTestId(id), text);
/**
 * The prefix "community-comment-" has 18 characters, so "community-comment-new" gives "new". The
 * ids come in screen order, and an empty list gives an empty array.
 */
const shownNotes = () =>
  screen.queryAllByTestId(/^community-comment-/).map(({ props }) => props.testID.slice(18));

/**
 * Mounts the page with ann already signed in and hands back the controls of the scenario. The
 * props are spread last, so a test can replace any default, including the confirm that runs its
 * action at once.
 */
function open(props: Partial<EventCommunitySectionProps> = {}) {
  // Maps each repository method to the word that starts its label; a call about event "e" or note
  // "a" is then answered as "list e" or "vote a".
  const people = deferredMemberRepositories<EventCommentsRepository>({
    listComments: 'list',
    countComments: 'count',
    addComment: 'add',
    addReply: 'reply',
    deleteMyComment: 'delete',
    reportComment: 'report',
    setVote: 'vote',
    blockAuthor: 'block',
    myDisplayName: 'name',
  });
  // Closing the page unmounts EventPage, and a copy mounts a second one beside the first, so both
  // can be open in the same sign-in.
  function Page({ returns = 0, isOpen = true, hasCopy = false }) {
    return (
      <>
        {isOpen && <EventPage returns={returns} />}
        {hasCopy && <EventPage returns={0} />}
      </>
    );
  }
  // Each page calls the conversation hook itself, so hook state ends with its page. Text that
  // outlasts a closed page must be held outside it.
  function EventPage({ returns }: { returns: number }) {
    const conversation = useEventConversation('e', people.createRepository, returns);
    return (
      <EventCommunitySection
        confirm={(_copy, action) => action()}
        conversation={conversation}
        event={event}
        photoRepository={null}
        {...props}
      />
    );
  }
  const ann = people.signIn('ann');
  const view = render(<Page />, { wrapper: people.wrapper, now: '2026-03-11T18:00:00Z' });
  // Signs in first and rerenders after, so that the page is drawn for the new member.
  const comes = (name: string) => {
    const next = people.signIn(name);
    view.rerender(<Page />);
    return next;
  };
  return {
    ann,
    comes,
    // The change of returns from 0 to 1 is what signals a return, so a second call in the same
    // test would signal nothing.
    comeBack: () => view.rerender(<Page returns={1} />),
    leave: () => view.rerender(<Page isOpen={false} />),
    reopen: () => view.rerender(<Page />),
    openCopy: () => view.rerender(<Page hasCopy />),
    // Unlike comes, which switches members directly, this marks the sign-in as ended before
    // signing out. The test of typed text that outlasts a sign-in depends on this path.
    expire() {
      noteEndedSignIn();
      people.signOut();
      view.rerender(<Page />);
    },
  };
}

// Going from a down vote to an up vote moves the score by two: 4 becomes 5 without the old vote
// and 6 with the new one. The second press falls while the first call is pending, so it neither
// changes the score nor sends anything. The refusal restores 4.
test('a vote shows at once, goes out once, and is undone when refused', async () => {
  const { ann } = open();
  await ann.answer('list e', [sampleNote('a', { score: 4, myVote: -1 })]);
  press('vote-up-a');
  press('vote-down-a');
  expect(screen.getByTestId('community-score-a')).toHaveTextContent('6');
  expect(ann.waiting().filter((call) => call === 'vote a')).toHaveLength(1);
  await ann.answer('vote a', { outcome: 'rate-limited' });
  expect(screen.getByTestId('community-score-a')).toHaveTextContent('4');
  expect(screen.getByTestId('community-problem-a')).toHaveTextContent(/most votes for today/);
});

test('neither a typed letter nor a vote draws another note', async () => {
  const { ann } = open();
  const notes = [sampleNote('a'), sampleReply('b', 'a'), sampleReply('c', 'b', 'a')];
  await ann.answer('list e', notes);
  // Emptied in place, because the mock keeps hold of this same array. The first drawing of all
  // three notes must not count.
  mockDrawn.length = 0;
  type('H');
  press('vote-up-b');
  await ann.answer('vote b', { outcome: 'set', score: 1, myVote: 1 });
  // A set, because b may be drawn more than once for its vote: at the press and at the answer. Any
  // other id would mean a needless drawing.
  expect(new Set(mockDrawn)).toEqual(new Set(['b']));
});

// The added note leaves a list request pending, and the deletion is made before that request is
// answered. Its answer still contains a and b, yet neither may return: b went with the thread of
// a. The note "new" is missing from that old answer and must stay all the same.
test('a list asked for before a deletion does not bring the note back', async () => {
  const { ann } = open();
  const notes = [sampleNote('a', { isMine: true }), sampleReply('b', 'a')];
  await ann.answer('list e', notes);
  type('Hello');
  press('post');
  type('Hello again');
  await ann.answer('add e', { outcome: 'added', id: 'new' });
  // Typing went on while "Hello" was being sent, so just the sent part and the space after it
  // leave the field.
  expect(screen.getByTestId('community-composer-input')).toHaveDisplayValue('again');
  press('more-a');
  press('delete-a');
  await ann.answer('delete a', 'deleted');
  await ann.answer('list e', notes);
  await ann.fail('list e');
  expect(shownNotes()).toEqual(['new']);
});

// The answer for a arrives when the composer is already open under b. It has to place the new
// reply under a without closing or emptying the composer that is open now.
test('a slow reply leaves the next composer open, with its text', async () => {
  const { ann } = open();
  await ann.answer('list e', [sampleNote('a'), sampleNote('b')]);
  press('reply-a');
  type('First', 'community-reply-composer-input');
  press('reply-post');
  press('reply-b');
  type('Second', 'community-reply-composer-input');
  await ann.answer('reply a', { outcome: 'added', id: 'new' });
  expect(shownNotes()).toEqual(['a', 'new', 'b']);
  expect(screen.getByTestId('community-reply-composer-input')).toHaveDisplayValue('Second');
});

// With its composer closed, the failure has no form to appear in, so it is shown at the note
// itself. Reopening brings the text back, and a successful second attempt clears both the message
// and the kept text.
test('a reply that is lost after its composer closed says so, and keeps its text', async () => {
  const { ann } = open();
  await ann.answer('list e', [sampleNote('a'), sampleNote('b')]);
  press('reply-a');
  type('First', 'community-reply-composer-input');
  press('reply-post');
  press('reply-b');
  await ann.answer('reply a', { outcome: 'failed' });
  expect(screen.getByTestId('community-problem-a')).toHaveTextContent(/Couldn’t post/);
  press('reply-a');
  expect(screen.getByTestId('community-reply-composer-input')).toHaveDisplayValue('First');
  press('reply-post');
  await ann.answer('reply a', { outcome: 'added', id: 'new' });
  expect(screen.queryByTestId('community-problem-a')).toBeNull();
  press('reply-a');
  expect(screen.getByTestId('community-reply-composer-input')).toHaveDisplayValue('');
});

test('a typed reply waits under its note until it is cancelled or posted', async () => {
  const { ann } = open();
  // Looked up anew on each call, since the reply field is replaced as composers close and open.
  const field = () => screen.getByTestId('community-reply-composer-input');
  await ann.answer('list e', [sampleNote('a'), sampleNote('b')]);
  press('reply-a');
  fireEvent.changeText(field(), 'First');
  press('reply-b');
  expect(field()).toHaveDisplayValue('');
  fireEvent.changeText(field(), 'Second');
  // Pressing reply on the open note closes its composer and a second press opens it again, so the
  // pair shows that closing keeps the text. Cancel, in the next step, discards it.
  ['reply-b', 'reply-b'].forEach(press);
  expect(field()).toHaveDisplayValue('Second');
  ['reply-cancel', 'reply-b'].forEach(press);
  expect(field()).toHaveDisplayValue('');

  ['reply-a', 'reply-post'].forEach(press);
  await ann.answer('reply a', { outcome: 'failed' });
  ['reply-a', 'reply-a'].forEach(press);
  expect(field()).toHaveDisplayValue('First');
  // While the reply is on its way, a reopened composer starts empty; otherwise the same text could
  // be sent twice.
  ['reply-post', 'reply-a', 'reply-a'].forEach(press);
  expect(field()).toHaveDisplayValue('');
  await ann.answer('reply a', { outcome: 'added', id: 'new' });
});

test('the name that a note will carry is read again when the member comes back', async () => {
  const { ann, comeBack } = open();
  const postingAs = ['community-posting-as', 'community-reply-posting-as'];
  const answerNames = async (name: string) => {
    // The main composer and the reply composer each ask for the name, so there is one pending call
    // to answer per composer.
    for (const _composer of postingAs) await ann.answer('name', name);
  };
  await ann.answer('list e', [sampleNote('a')]);
  press('reply-a');
  await answerNames('Annie');
  for (const name of ['show-name', 'reply-show-name']) {
    fireEvent(screen.getByTestId(`community-${name}`), 'valueChange', true);
  }
  comeBack();
  await answerNames('Ann Marsh');
  for (const line of postingAs) {
    expect(screen.getByTestId(line)).toHaveTextContent('Show my name (Ann Marsh)');
  }
});

// The member agreed to show "Annie", but the name has become "Ann Marsh" by the time of the press.
// The note is held back instead of going out under a name that its line did not show. Once the
// line shows the new name, the next press sends.
test('a note never carries another name than its line, nor waits for a lost answer', async () => {
  const { ann, comeBack } = open();
  const line = () => screen.getByTestId('community-posting-as');
  await ann.answer('name', 'Annie');
  fireEvent(screen.getByTestId('community-show-name'), 'valueChange', true);
  comeBack();
  type('Hello');
  press('post');
  expect(line()).toHaveTextContent('Show my name (Annie)');

  // The first is asked for on the return, the second by the press.
  await ann.answer('name', 'Ann Marsh');
  await ann.answer('name', 'Ann Marsh');
  expect(ann.waiting()).not.toContain('add e');
  expect(screen.getByTestId('community-problem')).toHaveTextContent(/Try again/);
  await ann.answer('name', 'Ann Marsh');
  expect(line()).toHaveTextContent('Show my name (Ann Marsh)');
  press('post');
  await ann.answer('add e', { outcome: 'added', id: 'new' });
});

// A failed reading on return leaves the old name on the line. When the reading at the press fails
// as well, the line falls back to the member wording while the switch remains on offer. The next
// press can then send at once, because no name is to be shown.
test('a name that can’t be read again stays on offer, and out of the note', async () => {
  const { ann, comeBack } = open();
  const line = () => screen.getByTestId('community-posting-as');
  await ann.answer('name', 'Annie');
  fireEvent(screen.getByTestId('community-show-name'), 'valueChange', true);
  comeBack();
  await ann.answer('name', null);
  expect(line()).toHaveTextContent('Show my name (Annie)');

  type('Hello');
  press('post');
  await ann.answer('name', null);
  expect(screen.getByTestId('community-problem')).toHaveTextContent(/Try again/);
  expect(line()).toHaveTextContent(/A Saltmere member/);
  expect(screen.getByTestId('community-show-name')).toBeVisible();
  press('post');
  await ann.answer('add e', { outcome: 'added', id: 'new' });
});

test('a note that could not be deleted says so', async () => {
  const { ann } = open();
  await ann.answer('list e', [sampleNote('a', { isMine: true })]);
  press('more-a');
  press('delete-a');
  await ann.answer('delete a', 'failed');
  expect(screen.getByTestId('community-problem-a')).toHaveTextContent(/Couldn’t delete/);
});

// One failed report is sent a second time without a press, which is why each attempt here takes
// two answers. Two failures allow a new attempt. A failure followed by "already-reported" means
// that the first one did arrive, so the member is thanked and the menu no longer offers the
// report.
test('a report that failed can be made again, and one that lost only its answer cannot', async () => {
  const { ann } = open();
  await ann.answer('list e', [sampleNote('a')]);
  ['more-a', 'report-a', 'reason-privacy'].forEach(press);
  await ann.answer('report a', 'failed');
  await ann.answer('report a', 'failed');
  expect(screen.getByTestId('community-reported-a')).toHaveTextContent(/Try again later/);

  ['more-a', 'report-a'].forEach(press);
  expect(screen.queryByTestId('community-reported-a')).toBeNull();
  press('reason-privacy');
  await ann.answer('report a', 'failed');
  await ann.answer('report a', 'already-reported');
  expect(screen.getByTestId('community-reported-a')).toHaveTextContent(/^Thanks/);
  press('more-a');
  expect(screen.queryByTestId('community-report-a')).toBeNull();
});

test('a note that is too long or is lost keeps its text', async () => {
  const { ann } = open();
  // One character over the limit of 500: the note is refused before any call is made, and the
  // problem names the limit.
  type('a'.repeat(501));
  press('post');
  expect(screen.getByTestId('community-problem')).toHaveTextContent(/over 500/);
  // The async act lets promises left over from the refused press settle before the next press.
  await act(async () => type('Short'));
  press('post');
  await ann.fail('add e');
  expect(screen.getByTestId('community-problem')).toHaveTextContent(/Couldn’t post/);
  expect(screen.getByTestId('community-composer-input')).toHaveDisplayValue('Short');
  expect(screen.getByTestId('community-post')).toBeEnabled();
});

// The answer to ann's note comes after bob has taken over the page. It must not add "new" to his
// list, just as her text must not stay in his field.
test('nothing of one member is left for the next', async () => {
  const { ann, comes } = open();
  await ann.answer('list e', [sampleNote('a')]);
  type('Mine');
  press('post');
  const bob = comes('bob');
  expect(shownNotes()).toEqual([]);
  expect(screen.getByTestId('community-composer-input')).toHaveDisplayValue('');
  await bob.answer('list e', [sampleNote('a')]);
  await ann.answer('add e', { outcome: 'added', id: 'new' });
  expect(shownNotes()).toEqual(['a']);
});

// The page waits to hear where the focused note is. Nothing is reported while the list loads, and
// null after the failure tells it to stop waiting.
test('a failed reading tells the page that the note is not there, and can be tried again', async () => {
  const onFocusTarget = jest.fn();
  const { ann } = open({ focusCommentId: 'a', onFocusTarget });
  expect(onFocusTarget).not.toHaveBeenCalled();
  await ann.fail('list e');
  expect(onFocusTarget).toHaveBeenCalledWith(null);
  press('retry');
  expect(screen.getByTestId('community-loading')).toBeOnTheScreen();
});

test('the focused note opens its thread, and is highlighted for a while', async () => {
  // Set before the page opens, so that the highlight timer is a fake one and can be moved forward
  // by hand.
  jest.useFakeTimers();
  const { ann } = open({ focusCommentId: '4' });
  // Four replies with the last one focused, so the thread has to open for it to be on the screen.
  const replies = ['1', '2', '3', '4'].map((id) => sampleReply(id, 'a'));
  await ann.answer('list e', [sampleNote('a'), ...replies]);
  expect(screen.getByTestId('community-comment-4')).not.toHaveStyle({ borderColor: 'transparent' });
  act(() => jest.advanceTimersByTime(NOTE_HIGHLIGHT_MS));
  expect(screen.getByTestId('community-comment-4')).toHaveStyle({ borderColor: 'transparent' });
  jest.useRealTimers();
});

// The first drawing reaches the focused note 20 but not 65, and the rest follows in steps. A reply
// being typed and a pending vote on early notes have to survive those steps. After the post, all
// 66 earlier notes are still there behind the new one.
test('hundreds of notes come bit by bit, and none gives way to a new one', async () => {
  const { ann } = open({ focusCommentId: '20' });
  const notes = Array.from({ length: 66 }, (_, number) => sampleNote(`${number}`));
  await ann.answer('list e', notes);
  expect(shownNotes()).toContain('20');
  expect(shownNotes()).not.toContain('65');

  ['reply-0', 'vote-up-1'].forEach(press);
  type('Yes', 'community-reply-composer-input');
  await screen.findByTestId('community-comment-65', {}, { timeout: 10_000 });
  expect(screen.getByTestId('community-reply-composer-input')).toHaveDisplayValue('Yes');
  expect(screen.getByTestId('community-score-1')).toHaveTextContent('1');

  type('Hello');
  press('post');
  await ann.answer('add e', { outcome: 'added', id: 'new' });
  expect(shownNotes()).toEqual(['new', ...notes.map(({ id }) => id)]);
});

const FIELD = 'community-composer-input';
const REPLY_FIELD = 'community-reply-composer-input';
const field = (id = FIELD) => screen.getByTestId(id);

/**
 * Each entry makes one change and stops with its call unanswered, so the test decides what happens
 * next. The keys double as test titles. They need the notes a and mine on the screen, and the vote
 * taken back also needs a note b that carries the member's vote.
 */
const CHANGES = {
  'a note': () => {
    type('Hello');
    press('post');
  },
  'a reply': () => {
    press('reply-a');
    type('Hello', REPLY_FIELD);
    press('reply-post');
  },
  'a deletion': () => ['more-mine', 'delete-mine'].forEach(press),
  'a report': () => ['more-a', 'report-a', 'reason-privacy'].forEach(press),
  'a block': () => ['more-a', 'block-a'].forEach(press),
  'a vote': () => press('vote-up-a'),
  'a vote taken back': () => press('vote-up-b'),
};
type Change = keyof typeof CHANGES;

/**
 * The block needs an author for a, and the deletion needs a note that belongs to the member.
 */
const NOTES = [sampleNote('a', { authorRef: 'roz' }), sampleNote('mine', { isMine: true })];
/**
 * The body equals the text typed in the table of changes, so a list that contains this note shows
 * that a seemingly lost note did arrive.
 */
const HELLO = sampleNote('new', { isMine: true, body: 'Hello' });

// The failure is confirmed before it is told: a report is tried a second time, and the others are
// checked against a fresh list. That list is unchanged here, so the change really did not happen,
// and exactly one dialog says so.
test.each<[Change, string, unknown, RegExp]>([
  ['a note', 'add e', { outcome: 'failed' }, /^Couldn’t post/],
  ['a reply', 'reply a', { outcome: 'failed' }, /^Couldn’t post/],
  ['a deletion', 'delete mine', 'failed', /^Couldn’t delete/],
  ['a report', 'report a', 'failed', /^Couldn’t send that report/],
  ['a block', 'block a', 'failed', /^Couldn’t block/],
])('%s that fails is told once, though the page has closed', async (change, call, answer, says) => {
  const { ann, leave } = open();
  await ann.answer('list e', NOTES);
  CHANGES[change]();
  leave();
  await ann.answer(call, answer);
  if (change === 'a report') await ann.answer(call, answer);
  else await ann.answer('list e', NOTES);
  expect(jest.mocked(notify).mock.calls).toEqual([[{ title: expect.stringMatching(says) }]]);
});

/**
 * Each row holds the change, its call, the failed answer, the list that proves the change was made
 * after all, and the place where the problem shows meanwhile. For the block, slice(1) drops the
 * note by "roz" and leaves mine.
 */
const LOST: [Change, string, unknown, EventComment[], string][] = [
  ['a note', 'add e', { outcome: 'failed' }, [HELLO, ...NOTES], 'problem'],
  [
    'a reply',
    'reply a',
    { outcome: 'failed' },
    [...NOTES, { ...HELLO, parentId: 'a', threadId: 'a', depth: 1 }],
    'reply-problem',
  ],
  ['a deletion', 'delete mine', 'failed', NOTES.slice(0, 1), 'problem-mine'],
  ['a block', 'block a', 'failed', NOTES.slice(1), 'problem-a'],
  [
    'a vote',
    'vote a',
    { outcome: 'failed' },
    [{ ...NOTES[0]!, score: 1, myVote: 1 }, NOTES[1]!],
    'problem-a',
  ],
  [
    'a vote taken back',
    'vote b',
    { outcome: 'failed' },
    [...NOTES, sampleNote('b', { myVote: null })],
    'problem-b',
  ],
];

// The problem may be shown only until the next list arrives. Once that list contains the change,
// the message goes, the text leaves its field and the reply composer closes.
test.each(LOST)(
  '%s whose answer was lost is shown as it stands',
  async (change, call, answer, next, says) => {
    const { ann } = open();
    await ann.answer('list e', [...NOTES, sampleNote('b', { score: 1, myVote: 1 })]);
    CHANGES[change]();
    await ann.answer(call, answer);
    expect(screen.getByTestId(`community-${says}`)).toBeOnTheScreen();
    await ann.answer('list e', next);
    expect(screen.queryByTestId(`community-${says}`)).toBeNull();
    // Both sides are sorted because the orders differ: the reply is last in the row's list, but on
    // the screen it stands under a.
    expect(shownNotes().sort()).toEqual(next.map(({ id }) => id).sort());
    expect(field()).toHaveDisplayValue('');
    expect(screen.queryByTestId(REPLY_FIELD)).toBeNull();
    expect(notify).not.toHaveBeenCalled();
  },
);

test.each(LOST)(
  'nor is %s called lost once its page has closed',
  async (change, call, answer, next) => {
    const { ann, leave } = open();
    await ann.answer('list e', [...NOTES, sampleNote('b', { score: 1, myVote: 1 })]);
    CHANGES[change]();
    leave();
    await ann.answer(call, answer);
    // A vote is left without a fresh list here, and even so its failure brings no dialog.
    if (!change.startsWith('a vote')) await ann.answer('list e', next);
    expect(notify).not.toHaveBeenCalled();
  },
);

// The fresh list settles the failed reply as arrived. Deleting it makes it absent from the notes
// again, and that absence must not be read as a second loss.
test('a reply that arrived after all and is then deleted is not called lost again', async () => {
  const { ann } = open();
  await ann.answer('list e', [...NOTES, sampleNote('b')]);
  CHANGES['a reply']();
  press('reply-b');
  await ann.answer('reply a', { outcome: 'failed' });
  expect(screen.getByTestId('community-problem-a')).toBeOnTheScreen();
  await ann.answer('list e', [
    ...NOTES,
    { ...sampleReply('new', 'a'), isMine: true, body: 'Hello' },
  ]);
  ['more-new', 'delete-new'].forEach(press);
  await ann.answer('delete new', 'deleted');
  expect(shownNotes()).toEqual(['a', 'mine']);
  expect(screen.queryByTestId('community-problem-a')).toBeNull();
});

test('a note that is there already comes into the list, and goes from the field if it was lost', async () => {
  const { ann } = open();
  await ann.answer('list e', NOTES);
  CHANGES['a note']();
  // On a first attempt, a duplicate means that the member had already posted the same words, so
  // the message stays while the list brings in the earlier note.
  await ann.answer('add e', { outcome: 'duplicate' });
  await ann.answer('list e', [HELLO, ...NOTES]);
  expect(shownNotes()).toEqual(['new', 'a', 'mine']);
  expect(screen.getByTestId('community-problem')).toHaveTextContent(/^You already posted/);

  type('Hello there');
  press('post');
  await ann.answer('add e', { outcome: 'failed' });
  // The list fails too, so it remains unknown whether the note arrived. The duplicate that answers
  // the next press settles it: the first attempt got through, and message and text both go.
  await ann.fail('list e');
  press('post');
  await ann.answer('add e', { outcome: 'duplicate' });
  await ann.answer('list e', [{ ...HELLO, body: 'Hello there' }]);
  expect(screen.queryByTestId('community-problem')).toBeNull();
  expect(field()).toHaveDisplayValue('');
});

// The blocked author has written a and also a reply under mine. Both must go by author when the
// block succeeds, since the list that follows fails and cannot remove them.
test('a block takes its member’s notes out, even when they can’t be read again', async () => {
  const { ann } = open();
  const others = [sampleReply('theirs', 'mine'), sampleNote('b', { authorRef: 'theo' })];
  await ann.answer('list e', [...NOTES, { ...others[0]!, authorRef: 'roz' }, others[1]!]);
  CHANGES['a block']();
  await ann.answer('block a', 'blocked');
  await ann.fail('list e');
  expect(shownNotes()).toEqual(['mine', 'b']);
  expect(screen.getByTestId('community-notice')).toBeOnTheScreen();
});

test.each<[Change, string, string, () => void]>([
  ['a note', FIELD, 'add e', () => {}],
  ['a reply', REPLY_FIELD, 'reply a', () => press('reply-a')],
])(
  '%s that fails after Back is in its field again, beside what was typed since',
  async (change, id, call, openField) => {
    const { ann, leave, reopen } = open();
    // Closing and reopening can leave more than one list request pending, so this answers them
    // until none is left.
    const read = async () => {
      while (ann.waiting().includes('list e')) await ann.answer('list e', NOTES);
    };
    await read();
    CHANGES[change]();
    leave();
    reopen();
    await read();
    openField();
    type('Parking is free', id);
    await ann.answer(call, { outcome: 'failed' });
    // The lost text goes first and the newer text follows on its own line, so neither overwrites
    // the other.
    expect(field(id)).toHaveDisplayValue('Hello\nParking is free');

    // Closing the page with this text in its field lets it go. The second half differs in that the
    // failure arrives while no page is open, so the text is kept for the next one.
    leave();
    reopen();
    await read();
    openField();
    expect(field(id)).toHaveDisplayValue('');
    type('Hello', id);
    press(id === FIELD ? 'post' : 'reply-post');
    leave();
    await ann.answer(call, { outcome: 'failed' });
    reopen();
    await read();
    openField();
    expect(field(id)).toHaveDisplayValue('Hello');
  },
);

// The page that sent the text is gone when the answer comes, so the newly opened page has to read
// the list again to show it. What was typed there since is different text and must stay.
test.each<[Change, string, string, () => void]>([
  ['a note', FIELD, 'add e', () => {}],
  ['a reply', REPLY_FIELD, 'reply a', () => press('reply-a')],
])(
  '%s that is posted after Back is shown by the page that was opened meanwhile',
  async (...given) => {
    const [change, id, call, openField] = given;
    const { ann, leave, reopen } = open();
    await ann.answer('list e', NOTES);
    CHANGES[change]();
    leave();
    reopen();
    await ann.answer('list e', NOTES);
    openField();
    type('Parking is free', id);
    await ann.answer(call, { outcome: 'added', id: 'new' });
    await ann.answer('list e', [HELLO, ...NOTES]);
    expect(shownNotes()).toContain('new');
    expect(field(id)).toHaveDisplayValue('Parking is free');
  },
);

// The copy starts from the shared draft and is then edited further. A failure leaves the first
// page's text as it was. Success empties it, even though it holds the shorter, earlier version of
// what was posted.
test('a note that is finished and posted on a copy of the page is gone from both', async () => {
  const { ann, openCopy } = open();
  await ann.answer('list e', NOTES);
  type('Parking is free');
  openCopy();
  await ann.answer('list e', NOTES);
  const [left, copy] = screen.getAllByTestId(FIELD);
  const post = () => fireEvent.press(screen.getAllByTestId('community-post')[1]!);
  expect(copy).toHaveDisplayValue('Parking is free');
  fireEvent.changeText(copy!, 'Parking is free after six');
  post();
  await ann.answer('add e', { outcome: 'failed' });
  expect(left).toHaveDisplayValue('Parking is free');
  post();
  await ann.answer('add e', { outcome: 'added', id: 'new' });
  expect(left).toHaveDisplayValue('');
});

// Three texts are in different states when the sign-in ends: one in the main field, one in a
// closed reply composer and one on its way. The refusal returns the last one, and all three are
// there when the same member signs in again.
test('a note and all replies that were begun outlast a sign-in that ran out', async () => {
  const { ann, expire, comes } = open();
  await ann.answer('list e', [...NOTES, sampleNote('b')]);
  type('Parking is free');
  press('reply-a');
  type('First', REPLY_FIELD);
  press('reply-b');
  type('Second', REPLY_FIELD);
  press('reply-post');
  expire();
  await ann.answer('reply b', { outcome: 'needs-account' });
  await ann.answer('list e', NOTES);

  const again = comes('ann');
  await again.answer('list e', [...NOTES, sampleNote('b')]);
  expect(field()).toHaveDisplayValue('Parking is free');
  press('reply-a');
  expect(field(REPLY_FIELD)).toHaveDisplayValue('First');
  press('reply-b');
  expect(field(REPLY_FIELD)).toHaveDisplayValue('Second');
});

// A needs-account answer to a vote or a block must not call onSignIn, which could take the member
// off the page. The reply gets a different answer, and its message is about the missing note, not
// about trying again.
test('the end of a sign-in leaves the member where they are, and a lost note says that it is gone', async () => {
  const onSignIn = jest.fn();
  const { ann } = open({ onSignIn });
  await ann.answer('list e', NOTES);
  CHANGES['a vote']();
  await ann.answer('vote a', { outcome: 'needs-account' });
  CHANGES['a block']();
  await ann.answer('block a', 'needs-account');
  expect(onSignIn).not.toHaveBeenCalled();

  CHANGES['a reply']();
  await ann.answer('reply a', { outcome: 'unavailable' });
  expect(screen.getByTestId('community-reply-problem')).toHaveTextContent(
    'That note isn’t here anymore.',
  );
});
