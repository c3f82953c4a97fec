import { createEventPublisher } from '@/business/composer/event-publisher';
import { type OpenedComposer } from '@/business/composer/open-composer';
import { type BusinessRepository } from '@/data/business/business-repository';
import { onPublishedEvent } from '@/data/events/published-event';
import { ok, refused } from '@test/fake-business';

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
