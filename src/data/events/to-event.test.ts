/*
 * Feeds `toEvent` sample rows with a few columns changed and checks the event that comes out. The
 * large table names just the fields each case is about, with undefined for a field that has to be
 * absent; the columns and expectations that its rows share are built above it. The tests after it
 * cover where an event is placed, and rows whose columns hold the wrong type, which have to read
 * as missing and must not throw.
 */
import { type Event } from '@/data/events/event';
import { type EventRow, toEvent } from '@/data/events/to-event';
import { sampleEventRow, sampleVenue } from '@test/event-samples';

/** A row as JSON brings it, whatever its columns hold. */
const read = (changes: Record<string, unknown>) =>
  toEvent(sampleEventRow(changes as Partial<EventRow>));

it('reads a full row, and leaves out what is null', () => {
  // The empty `ends_at` comes through as empty text, since only what is no text is left out.
  expect(read({ price_or_cover: '$10', ends_at: '' })).toStrictEqual({
    id: '00000000-0000-4000-8000-000000000001',
    title: 'Low Tide Brass',
    category: 'live-music',
    categories: ['live-music'],
    startTime: '2026-03-07T01:00:00+00:00',
    tags: [],
    endTime: '',
    priceOrCover: '$10',
    venueId: sampleVenue.id,
    venue: { ...sampleVenue, kind: 'venue', locationPrecision: 'exact' },
  });
});

/**
 * A community start is looked at only when the row's own start is unknown, so the cases that test
 * one begin with these columns.
 */
const untimed = { start_time_known: false, time_qualifier: 'tonight' };
/**
 * Half an hour later than the sample row's own 01:00, so that a case can tell which of the two
 * starts was used.
 */
const communityStart = {
  local_start: '19:30',
  starts_at: '2026-03-07T01:30:00+00:00',
  supporters: 1,
};
/**
 * The changes go into the nested community start, not into the row's own columns.
 */
const start = (changes: object) => ({
  ...untimed,
  community_start: { ...communityStart, ...changes },
});
/**
 * Once a community start is accepted the event counts as timed, so the flag for an unknown start
 * and the qualifier both go.
 */
const supplied = (changes: object) => ({
  startTime: communityStart.starts_at,
  startTimeKnown: undefined,
  timeQualifier: undefined,
  startTimeSource: 'community',
  communityStart: expect.objectContaining({ localStart: '19:30', ...changes }),
});
/**
 * A refused community start leaves the row's own time in place, still marked as unknown.
 */
const ignored = {
  startTime: '2026-03-07T01:00:00+00:00',
  startTimeKnown: false,
  timeQualifier: 'tonight',
  startTimeSource: undefined,
  communityStart: undefined,
};
const beacon = { origin: 'community-beacon' };
const find = { publication_basis: 'social-find', social_posted_by: ' Pier Folk ' };
/**
 * The aspect is text here on purpose; the event must hold it as the number 0.8.
 */
const deck = {
  deck_image_url: 'https://a/b.jpg',
  deck_image_aspect: '0.8',
  deck_image_role: 'venue',
};

// Counts that make no sense read as 0: `supporters` of 1.5 becomes 0 and the whole community start
// is ignored, while `against` of -3 becomes 0 and the start is kept.
it.each<[string, Record<string, unknown>, { [Field in keyof Event]?: unknown }]>([
  [
    'unknown categories',
    { category: 'karaoke', categories: ['sports', 'karaoke', 'live-music', 'sports'] },
    { category: 'other', categories: ['live-music', 'sports', 'other'] },
  ],
  [
    'a qualifier on a timed event',
    { time_qualifier: 'tonight' },
    { startTimeKnown: undefined, timeQualifier: undefined },
  ],
  [
    'another qualifier',
    { ...untimed, time_qualifier: 'soon' },
    { startTimeKnown: false, timeQualifier: undefined },
  ],
  [
    'a day without a zone',
    { time_zone: 'Gulf', local_date: '2026-03-06' },
    { timeZone: undefined, localDate: undefined },
  ],
  [
    'a zone without a day',
    { time_zone: 'UTC', local_date: '2026-02-30' },
    { timeZone: 'UTC', localDate: undefined },
  ],
  ['one supporter', start({}), supplied({ status: 'supplied', disputed: false, against: 0 })],
  ['two supporters', start({ supporters: 2 }), supplied({ status: 'confirmed' })],
  ['a dispute', start({ supporters: 3, disputed: true }), supplied({ status: 'disputed' })],
  [
    'an odd status',
    start({ status: 'sure', against: -3 }),
    supplied({ status: 'supplied', against: 0 }),
  ],
  ['a one-digit hour', start({ local_start: '7:30' }), ignored],
  ['half a supporter', start({ supporters: 1.5 }), ignored],
  ['no supporter', start({ supporters: 0 }), ignored],
  ['an unreadable start', start({ starts_at: 'Room 5' }), ignored],
  [
    'a community start on a timed event',
    { community_start: communityStart },
    { startTimeSource: undefined, startTime: '2026-03-07T01:00:00+00:00' },
  ],
  [
    'a beacon’s own business',
    { ...beacon, ...find, awaiting_confirmation_at: 'x', business: { slug: 's', name: 'n' } },
    {
      origin: 'community-beacon',
      business: undefined,
      socialFind: undefined,
      awaitingConfirmation: undefined,
    },
  ],
  [
    'a typed beacon’s link',
    { ...beacon, community_evidence: 'typed', community_contributor_link: 'HTTPS://a.example' },
    { communityEvidence: 'typed', contributorLink: 'HTTPS://a.example' },
  ],
  [
    'a script for a link',
    { ...beacon, community_evidence: 'typed', community_contributor_link: 'javascript:alert(1)' },
    { contributorLink: undefined },
  ],
  [
    'a photo beacon’s link',
    { ...beacon, community_evidence: 'photo', community_contributor_link: 'https://a.example' },
    { communityEvidence: 'photo', contributorLink: undefined },
  ],
  [
    'a find on Facebook',
    { ...find, source_url: 'https://m.FACEBOOK.com/x' },
    { socialFind: { postedBy: 'Pier Folk', onFacebook: true } },
  ],
  [
    'a find on a lookalike',
    { ...find, source_url: 'https://notfacebook.com/x' },
    { socialFind: { postedBy: 'Pier Folk' } },
  ],
  ['a find by nobody', { ...find, social_posted_by: ' ' }, { socialFind: undefined }],
  ['an aspect in text', { image_aspect: ' 1.5 ' }, { imageAspect: 1.5 }],
  ['an empty aspect', { image_aspect: '' }, { imageAspect: undefined }],
  [
    'a small picture without a full one',
    { image_card_url: 'https://a' },
    { imageCardUrl: undefined },
  ],
  ['a deck picture', deck, { deckImageAspect: 0.8, deckImageRole: 'venue' }],
  [
    'a deck picture of an unknown kind',
    { ...deck, deck_image_role: 'logo' },
    { deckImageUrl: undefined, deckImageAspect: undefined, deckImageRole: undefined },
  ],
  ['a description of tags only', { description: '<p> </p>' }, { description: undefined }],
])('reads %s', (_, columns, fields) => {
  // The cases leave id, title and place as the sample has them, so the row is not dropped.
  const event = read(columns)!;
  for (const [field, value] of Object.entries(fields)) {
    // Comparing the name along with the value makes a failure show which field is wrong.
    expect([field, event[field as keyof Event]]).toEqual([field, value]);
  }
  // The loop cannot tell an absent field from one that holds undefined; this makes sure that such
  // keys are left out.
  expect(Object.values(event)).not.toContain(undefined);
});

const town = { id: 'town', name: 'Waveland', state: 'MS' };
/**
 * The venue as a row, not as an event holds it, so that a case can spoil a single column of it.
 */
const { venue } = sampleEventRow();

// The third case keeps the sample's `venue_id` but has no venue. Its town is not used instead, and
// the event is dropped.
it.each([
  [
    'a town',
    { venue_id: null, venue: null, locality: town },
    { venueId: null, venue: null, locality: town },
  ],
  [
    'a place without a spot on the map',
    { venue: { ...venue, longitude: null, logo_url: 'https://logo' } },
    {
      venueId: null,
      venue: null,
      locality: { id: sampleVenue.id, name: 'Gulfport', state: 'MS' },
      statedPlace: {
        name: 'Long Pier Hall',
        address: '14 Pier Road',
        city: 'Gulfport',
        state: 'MS',
        placeId: sampleVenue.id,
        logoUrl: 'https://logo',
      },
    },
  ],
  ['a venue that did not come', { venue: null, locality: town }, null],
  ['no place at all', { venue_id: null, venue: null }, null],
])('places an event in %s', (_, columns, place) => {
  const event = read(columns);
  if (place) expect(event).toMatchObject(place);
  else expect(event).toBeNull();
});

describe('rows that break the backend’s promises', () => {
  // 950 is a number but no latitude, so the place is treated like one without coordinates and
  // keeps its name and address only.
  it('puts a venue off the globe nowhere on the map', () =>
    expect(read({ venue: { ...venue, latitude: 950 } })).toMatchObject({
      venue: null,
      statedPlace: { name: 'Long Pier Hall' },
    }));

  it('drops what is no row, has no id or no title', () => {
    // The empty list and the empty object do count as records; they are dropped because no place
    // can be read from them.
    const broken = [null, 7, 'row', [], {}, { ...sampleEventRow(), id: null }];
    expect(broken.map((row) => toEvent(row as EventRow))).toEqual(broken.map(() => null));
    expect(read({ title: undefined })).toBeNull();
  });

  it('reads a row without any column that holds the wrong thing', () => {
    const plain = read({})!;
    // A wrong value in one of these columns can drop the whole row, which would leave no event to
    // look at.
    const kept = ['id', 'title', 'venue_id', 'venue'];
    for (const column of Object.keys(sampleEventRow()).filter((name) => !kept.includes(name))) {
      // The nested list matters for `tags` and `categories`: it is a list as they should be, but
      // its member is wrong.
      for (const wrong of [{}, [[null]], true, undefined]) {
        const event = read({ [column]: wrong })!;
        // A wrong value may take fields away from the event, but must not add one that the plain
        // row lacks.
        expect(Object.keys(plain)).toEqual(expect.arrayContaining(Object.keys(event)));
      }
    }
  });
});
