import { act, fireEvent, screen } from '@testing-library/react-native';

import { NOTE_HIGHLIGHT_MS } from '@/community/conversation/useNoteSight';
import {
  EventCommunitySection,
  type EventCommunitySectionProps,
} from '@/community/notes/EventCommunitySection';
import { useEventConversation } from '@/community/notes/useEventConversation';
import { type EventComment } from '@/data/community/event-comment';
import { type EventCommentsRepository } from '@/data/community/event-comments-repository';
import { deferredMemberRepositories } from '@test/deferred-repositories';
import { sampleEvent } from '@test/event-samples';
import { sampleNote, sampleReply } from '@test/note-samples';
import { render } from '@test/render';

const mockDrawn: string[] = [];
jest.mock('@/community/notes/threads', () => {
  const threads = jest.requireActual('@/community/notes/threads');
  return {
    ...threads,
    takesReplies: (note: EventComment) => mockDrawn.push(note.id) && threads.takesReplies(note),
  };
});

const event = sampleEvent({ id: 'e' });
const press = (id: string) => fireEvent.press(screen.getByTestId(`community-${id}`));
const type = (text: string, id = 'community-composer-input') =>
  fireEvent.changeText(screen.getByTestId(id), text);
const shownNotes = () =>
  screen.queryAllByTestId(/^community-comment-/).map(({ props }) => props.testID.slice(18));

function open(props: Partial<EventCommunitySectionProps> = {}) {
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
  function Page({ returns = 0 }) {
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
  const comes = (name: string) => {
    const next = people.signIn(name);
    view.rerender(<Page />);
    return next;
  };
  return { ann, comes, comeBack: () => view.rerender(<Page returns={1} />) };
}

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
  mockDrawn.length = 0;
  type('H');
  press('vote-up-b');
  await ann.answer('vote b', { outcome: 'set', score: 1, myVote: 1 });
  expect(new Set(mockDrawn)).toEqual(new Set(['b']));
});

test('a list asked for before a deletion does not bring the note back', async () => {
  const { ann } = open();
  const notes = [sampleNote('a', { isMine: true }), sampleReply('b', 'a')];
  await ann.answer('list e', notes);
  type('Hello');
  press('post');
  type('Hello again');
  await ann.answer('add e', { outcome: 'added', id: 'new' });
  expect(screen.getByTestId('community-composer-input')).toHaveDisplayValue('again');
  press('more-a');
  press('delete-a');
  await ann.answer('delete a', 'deleted');
  await ann.answer('list e', notes);
  await ann.fail('list e');
  expect(shownNotes()).toEqual(['new']);
});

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
  const field = () => screen.getByTestId('community-reply-composer-input');
  await ann.answer('list e', [sampleNote('a'), sampleNote('b')]);
  press('reply-a');
  fireEvent.changeText(field(), 'First');
  press('reply-b');
  expect(field()).toHaveDisplayValue('');
  fireEvent.changeText(field(), 'Second');
  ['reply-b', 'reply-b'].forEach(press);
  expect(field()).toHaveDisplayValue('Second');
  ['reply-cancel', 'reply-b'].forEach(press);
  expect(field()).toHaveDisplayValue('');

  ['reply-a', 'reply-post'].forEach(press);
  await ann.answer('reply a', { outcome: 'failed' });
  ['reply-a', 'reply-a'].forEach(press);
  expect(field()).toHaveDisplayValue('First');
  ['reply-post', 'reply-a', 'reply-a'].forEach(press);
  expect(field()).toHaveDisplayValue('');
  await ann.answer('reply a', { outcome: 'added', id: 'new' });
});

test('the name that a note will carry is read again when the member comes back', async () => {
  const { ann, comeBack } = open();
  const postingAs = ['community-posting-as', 'community-reply-posting-as'];
  const answerNames = async (name: string) => {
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

test('a report that failed can be made again, and one that was taken cannot', async () => {
  const { ann } = open();
  await ann.answer('list e', [sampleNote('a')]);
  ['more-a', 'report-a', 'reason-privacy'].forEach(press);
  await ann.answer('report a', 'failed');
  expect(screen.getByTestId('community-reported-a')).toHaveTextContent(/Try again later/);

  ['more-a', 'report-a'].forEach(press);
  expect(screen.queryByTestId('community-reported-a')).toBeNull();
  press('reason-privacy');
  await ann.answer('report a', 'already-reported');
  expect(screen.getByTestId('community-reported-a')).toHaveTextContent(/^Thanks/);
  press('more-a');
  expect(screen.queryByTestId('community-report-a')).toBeNull();
});

test('a note that is too long or is lost keeps its text', async () => {
  const { ann } = open();
  type('a'.repeat(501));
  press('post');
  expect(screen.getByTestId('community-problem')).toHaveTextContent(/over 500/);
  await act(async () => type('Short'));
  press('post');
  await ann.fail('add e');
  expect(screen.getByTestId('community-problem')).toHaveTextContent(/Couldn’t post/);
  expect(screen.getByTestId('community-composer-input')).toHaveDisplayValue('Short');
  expect(screen.getByTestId('community-post')).toBeEnabled();
});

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
  jest.useFakeTimers();
  const { ann } = open({ focusCommentId: '4' });
  const replies = ['1', '2', '3', '4'].map((id) => sampleReply(id, 'a'));
  await ann.answer('list e', [sampleNote('a'), ...replies]);
  expect(screen.getByTestId('community-comment-4')).not.toHaveStyle({ borderColor: 'transparent' });
  act(() => jest.advanceTimersByTime(NOTE_HIGHLIGHT_MS));
  expect(screen.getByTestId('community-comment-4')).toHaveStyle({ borderColor: 'transparent' });
  jest.useRealTimers();
});
