/*
 * Runs the event publisher, and in one test the composer's opening, against a fake business
 * repository whose answers are queued for each case. The tests watch which backend calls follow
 * from those answers: whether a retry also updates the event, whether a draft is deleted, and
 * whether lists reload. `publishInTurn` carries the cases that publish several forms through one
 * publisher, because the publisher remembers earlier tries between sends.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

import { type BusinessEventForm, toEventForm } from '@/business/composer/event-form';
import { createEventPublisher } from '@/business/composer/event-publisher';
import { openComposer } from '@/business/composer/open-composer';
import { type DashboardEvent } from '@/data/business/business-records';
import { type BusinessRepository } from '@/data/business/business-repository';
import { readPostponedDetails } from '@/data/business/postponed-details';
import { onListingChange } from '@/data/events/listing-changes';
import { newClientKey } from '@/platform/crypto/client-key';
import { dashboardEvent, fakeBusinesses, ok, refused, sampleDashboard } from '@test/fake-business';

// The upload gives an address each time, so whether `addPhoto` succeeds here depends on
// `setEventImage` alone.
jest.mock('@/data/business/business-photos', () => ({
  uploadBusinessPhoto: async () => 'https://pictures.example/quiz.jpg',
}));

const SHED = { member: 'ann', businessId: 'shed' };
/**
 * An event id in the subject makes `send` update that event; with plain `SHED` it publishes a new
 * one.
 */
const QUIZ_OF_SHED = { ...SHED, eventId: 'quiz' };

// The first `setEventImage` is refused, so `addPhoto` gives false and announces nothing. The
// second succeeds and announces once.
test('lists are read again once an event has its photo', async () => {
  const setEventImage = jest.fn().mockResolvedValueOnce(refused('network'));
  setEventImage.mockResolvedValueOnce(ok(null));
  const businesses = { setEventImage } as unknown as BusinessRepository;
  const publisher = createEventPublisher(businesses, SHED);
  const addPhoto = () => publisher.addPhoto({ uri: 'file:///a', mimeType: 'image/jpeg' }, 'quiz');
  const reload = jest.fn();
  const stop = onListingChange(reload);

  expect(await addPhoto()).toBe(false);
  expect(reload).not.toHaveBeenCalled();
  expect(await addPhoto()).toBe(true);
  expect(reload).toHaveBeenCalledTimes(1);
  stop();
});

/**
 * Stands for a try with no answer: the publisher has to reckon with the event having been
 * published anyway.
 */
const LOST = refused('network');
const answered = (status: string) => ok({ status, eventId: 'quiz' });
const QUIZ = { title: 'Quiz', date: '2026-03-20' };

/** Publishes forms one after the other in one composer, where their client key has a draft. */
async function publishInTurn(
  changes: Partial<BusinessEventForm>[],
  answers: object[],
  events: DashboardEvent[] = [],
) {
  // A fresh key for each run, because the publisher marks a key as spent once its event is
  // answered. The draft has the same key, which is how the publisher finds it again.
  const clientKey = newClientKey();
  const drafts = [{ id: 'draft', clientKey, fields: {} }];
  const repository = fakeBusinesses(sampleDashboard({ drafts, events }));
  // Answers are used up in order. A publish beyond them gets the fake's own default answer.
  for (const answer of answers) repository.publish.mockResolvedValueOnce(answer);
  const publisher = createEventPublisher(repository as unknown as BusinessRepository, SHED);
  let sent;
  for (const change of changes)
    sent = await publisher.send({ ...toEventForm(clientKey, QUIZ), ...change });
  // Only the last form has to go live; the tries before it may fail, as the cases intend.
  expect(sent).toMatchObject({ outcome: 'live' });
  return repository;
}

// The number is how many updates must follow. After a lost answer or a gateway's words, the second
// publish may return the first try's event, still without the $5, so one update sends it. The
// backend's own refusal means nothing was published, so the second try already carries the price
// and needs none.
test.each([
  ['out of reach', 'network', 1],
  ['a gateway’s refusal', 'The upstream server is timing out', 1],
  ['the backend’s own refusal', 'ticketUrl-invalid', 0],
])('what was changed after %s is sent where the first try may have arrived', async (...row) => {
  const [, reason, times] = row;
  const answers = [refused(reason), answered('published')];
  const { updateEvent } = await publishInTurn([{}, { price: '$5' }], answers);
  const update = ['shed', 'quiz', expect.objectContaining({ price: '$5' })];
  // `Array(0)` is empty, so the last case demands that no update was sent at all.
  expect(updateEvent.mock.calls).toEqual(Array(times).fill(update));
});

// The last column counts deletions of the draft. The publisher deletes it only when its key may
// have been used before: after a lost answer, for another event, or for a cancelled one. In the
// cancelled case the first form ends in a problem, and the draft goes once the second form, under
// a new key, is live.
test.each<[string, Partial<BusinessEventForm>[], object[], DashboardEvent[], number]>([
  ['after a lost answer', [{}, {}], [LOST, answered('published')], [], 1],
  [
    'beside an earlier event of its key',
    [{ title: 'Karaoke' }],
    [answered('published')],
    [dashboardEvent()],
    1,
  ],
  [
    'after its earlier event was cancelled',
    [{}, { clientKey: newClientKey() }],
    [answered('cancelled')],
    [],
    1,
  ],
  ['at once, where the backend sees to its draft', [{}], [], [], 0],
])('an event that is published leaves no draft: %s', async (_, forms, answers, events, times) => {
  const { deleteDraft } = await publishInTurn(forms, answers, events);
  expect(deleteDraft.mock.calls).toEqual(Array(times).fill(['shed', 'draft']));
});

test('an event that is opened again during its change waits for what is changed', async () => {
  const repository = fakeBusinesses(sampleDashboard({ events: [dashboardEvent()] }));
  const businesses = repository as unknown as BusinessRepository;
  // Replaced as soon as the promise below is constructed, since its executor runs at once. Calling
  // it later lets the update answer.
  let arrive = () => {};
  repository.updateEvent.mockReturnValueOnce(
    new Promise((done) => (arrive = () => done(ok({ eventId: 'quiz' })))),
  );
  const publisher = createEventPublisher(businesses, QUIZ_OF_SHED);
  // `send` calls `updateEvent` before it returns its promise, so the change is already under way
  // when `openComposer` starts.
  const sending = publisher.send(toEventForm('key', { title: 'Karaoke' }));
  const opening = openComposer(businesses, QUIZ_OF_SHED);
  // Lets waiting promise callbacks run first. Without this pause, the dashboard could look unread
  // merely because the opening had not got that far.
  await new Promise(setImmediate);
  expect(repository.dashboard).not.toHaveBeenCalled();
  arrive();
  await Promise.all([sending, opening]);
  expect(repository.dashboard).toHaveBeenCalled();
});

// The last column says whether the details stay. A successful update forgets them; a failed one
// returns before that step, so they are still there for another try.
test.each([
  ['changed since', ok({ eventId: 'quiz' }), false],
  ['not changed, for want of a connection', LOST, true],
])('details kept to postpone an event that was %s', async (_, answer, stay) => {
  // Must be the key that `readPostponedDetails` reads for this member, business and event, or the
  // case that expects the details to stay would find nothing.
  const key = 'saltmere.business-postponed.v1:ann:shed:quiz';
  await AsyncStorage.setItem(key, JSON.stringify({ category: 'sports' }));
  const repository = fakeBusinesses();
  repository.updateEvent.mockResolvedValueOnce(answer);
  const businesses = repository as unknown as BusinessRepository;
  await createEventPublisher(businesses, QUIZ_OF_SHED).send(toEventForm('key', QUIZ));
  expect((await readPostponedDetails('ann', 'shed', 'quiz')) !== null).toBe(stay);
});
