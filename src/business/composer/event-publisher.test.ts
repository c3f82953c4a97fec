import { toEventForm } from '@/business/composer/event-form';
import { createEventPublisher } from '@/business/composer/event-publisher';
import { openComposer, type OpenedComposer } from '@/business/composer/open-composer';
import { type BusinessRepository } from '@/data/business/business-repository';
import { onPublishedEvent } from '@/data/events/published-event';
import { dashboardEvent, fakeBusinesses, ok, refused, sampleDashboard } from '@test/fake-business';

jest.mock('@/data/business/business-photos', () => ({
  uploadBusinessPhoto: async () => 'https://pictures.example/quiz.jpg',
}));

test('lists are read again once an event has its photo', async () => {
  const setEventImage = jest.fn().mockResolvedValueOnce(refused('network'));
  setEventImage.mockResolvedValueOnce(ok(null));
  const publisher = createEventPublisher(
    { setEventImage } as unknown as BusinessRepository,
    { member: 'ann', businessId: 'shed' },
    {} as OpenedComposer,
  );
  const addPhoto = () => publisher.addPhoto({ uri: 'file:///a', mimeType: 'image/jpeg' }, 'quiz');
  const reload = jest.fn();
  const stop = onPublishedEvent(reload);

  expect(await addPhoto()).toBe(false);
  expect(reload).not.toHaveBeenCalled();
  expect(await addPhoto()).toBe(true);
  expect(reload).toHaveBeenCalledTimes(1);
  stop();
});

test('an event that is opened again during its change waits for what is changed', async () => {
  const repository = fakeBusinesses(sampleDashboard({ events: [dashboardEvent()] }));
  const businesses = repository as unknown as BusinessRepository;
  const subject = { member: 'ann', businessId: 'shed', eventId: 'quiz' };
  let arrive = () => {};
  repository.updateEvent.mockReturnValueOnce(
    new Promise((done) => (arrive = () => done(ok({ eventId: 'quiz' })))),
  );
  const publisher = createEventPublisher(businesses, subject, {} as OpenedComposer);
  const sending = publisher.send(toEventForm('key', { title: 'Karaoke' }));
  const opening = openComposer(businesses, subject);
  await new Promise(setImmediate);
  expect(repository.dashboard).not.toHaveBeenCalled();
  arrive();
  await Promise.all([sending, opening]);
  expect(repository.dashboard).toHaveBeenCalled();
});
