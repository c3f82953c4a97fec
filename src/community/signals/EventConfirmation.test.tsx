/*
 * Checks how a member's answer to "is it on?" holds up against late readings, refusals and lost
 * answers. Each member has a backend whose calls wait until the test ends them, as "read e" or
 * "answer e". The clock is fixed too, since the question depends on the event's end.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { EventConfirmation } from '@/community/signals/EventConfirmation';
import {
  EventConfirmationError,
  type EventConfirmationRepository,
} from '@/data/community/confirmation-repository';
import { deferredMemberRepositories } from '@test/deferred-repositories';
import { sampleEvent } from '@test/event-samples';
import { render } from '@test/render';

const event = sampleEvent({
  id: 'e',
  startTime: '2026-03-11T23:00:00Z',
  endTime: '2026-03-12T01:00:00Z',
  awaitingConfirmation: true,
});

/**
 * Opens as ann at 00:59, one minute before the event ends at 01:00, so the question is still
 * asked.
 */
function open() {
  const people = deferredMemberRepositories<EventConfirmationRepository>({
    myAnswer: 'read',
    answer: 'answer',
  });
  const ann = people.signIn('ann');
  const view = render(
    <EventConfirmation createRepository={people.createRepository} event={event} />,
    { wrapper: people.wrapper, now: '2026-03-12T00:59:00Z' },
  );
  return { people, ann, view };
}

/**
 * A function, so that each use finds the button as it is after the latest render.
 */
const on = () => screen.getByTestId('event-confirmation-on');

test('an answer outlasts a late reading and a refused change, but not its member', async () => {
  const { people, ann, view } = open();
  fireEvent.press(on());
  fireEvent.press(screen.getByTestId('event-confirmation-not'));
  // The second press adds nothing to the list: while one answer is on its way, no other is sent.
  expect(ann.waiting()).toEqual(['read e', 'answer e']);
  await ann.answer('answer e', 'on-as-listed');
  // The reading began before the answer, so its null is out of date and must not wipe the answer.
  await ann.answer('read e', null);
  fireEvent.press(on());
  await ann.fail('answer e', new EventConfirmationError('daily-limit'));
  expect(on()).toHaveTextContent('You said it’s on · Undo');
  expect(screen.getByTestId('event-confirmation-problem')).toHaveTextContent(/a lot of these/);

  // The answer and the problem belong to ann, so neither may be left on screen for bob.
  people.signIn('bob');
  view.rerender(<EventConfirmation createRepository={people.createRepository} event={event} />);
  expect(on()).toHaveTextContent('I know it’s on');
  expect(screen.queryByTestId('event-confirmation-problem')).toBeNull();
});

test('an answer that arrived stands, though the backend’s own was lost', async () => {
  const { ann } = open();
  await ann.answer('read e', null);
  fireEvent.press(on());
  await ann.fail('answer e');
  // After a plain failure the backend is read again. It holds the answer, so the press counts as
  // done; in the undo below, the same reading means that the undo did not arrive.
  await ann.answer('read e', 'on-as-listed');
  expect(on()).toHaveTextContent('You said it’s on · Undo');
  fireEvent.press(on());
  await ann.fail('answer e');
  await ann.answer('read e', 'on-as-listed');
  expect(on()).toHaveTextContent('You said it’s on · Undo');
  expect(screen.getByTestId('event-confirmation-problem')).toBeOnTheScreen();
});

test('the question goes at the event’s end, and the explanation stays', () => {
  // The end itself already counts as over: at exactly 01:00 the buttons are gone.
  open().view.change({ now: event.endTime });
  expect(screen.queryByTestId('event-confirmation-answers')).toBeNull();
  expect(screen.getByTestId('event-confirmation-note')).toBeOnTheScreen();
});
