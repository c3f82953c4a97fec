/*
 * Checks the shared message line by line, and the removal of its closing link. The message cases
 * vary one concert, and splitting at line breaks shows that a missing part leaves no empty line
 * behind.
 */
import { eventUrl } from '@/common/event-links';
import { type Event } from '@/data/events/event';
import { eventShareMessage, withoutTrailingLink } from '@/event-page/sharing/event-share-words';

const ID = '0f8fad5b-d9cb-469f-a165-70867728950e';
const WEB = eventUrl(ID);

describe('eventShareMessage', () => {
  const now = new Date('2026-04-10T15:00:00Z');
  const venue = { name: ' The Pier ', city: 'Biloxi' } as Event['venue'];
  // The start is April 12 in UTC but 7:30 PM on April 11 five hours behind it, so the expected
  // lines also prove the zone conversion. The spaces around the title and venue name must be
  // trimmed away.
  const concert: Event = {
    id: ID,
    title: ' Brass on the Beach ',
    category: 'live-music',
    startTime: '2026-04-12T00:30:00Z',
    tags: [],
    venueId: 'pier',
    venue,
  };
  const share = (changes: Partial<Event>) =>
    eventShareMessage({ ...concert, ...changes }, now).split('\n');

  it.each<[string, Partial<Event>, string[]]>([
    [
      'everything',
      {},
      ['Brass on the Beach', 'Saturday, April 11 · 7:30 PM', 'The Pier · Biloxi', WEB],
    ],
    [
      'no listed time, no title, no city',
      { startTimeKnown: false, title: ' ', venue: { ...venue!, city: ' ' } },
      ['Saturday, April 11', 'The Pier', WEB],
    ],
    [
      'no date and only a stated place',
      {
        startTime: 'soon',
        venue: null,
        statedPlace: { name: 'Town green', city: 'Ocean Springs' } as Event['statedPlace'],
      },
      ['Brass on the Beach', 'Town green · Ocean Springs', WEB],
    ],
  ])('with %s', (_, changes, lines) => {
    expect(share(changes)).toEqual(lines);
  });
});

it('takes off only a link on a line of its own at the end', () => {
  expect(withoutTrailingLink(`Fair\n${WEB}`, WEB)).toBe('Fair');
  // Here the link shares its line with the title, so the message comes back whole.
  expect(withoutTrailingLink(`Fair ${WEB}`, WEB)).toBe(`Fair ${WEB}`);
});
