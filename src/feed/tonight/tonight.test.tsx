/*
 * Checks the sorting rules by themselves and then the screen as a whole. Two tables give events
 * and a minute to the pure functions. The later tests render the screen in a sample session,
 * change its clock, its token or what the event source answers, and read the order of sections and
 * cards back from their test ids.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { RefreshControl } from 'react-native';

import { type Event } from '@/data/events/event';
import { announceListingChange } from '@/data/events/listing-changes';
import { tonightEmpty, tonightSections } from '@/feed/tonight/tonight-rules';
import { TonightScreen } from '@/feed/tonight/TonightScreen';
import { openUrl } from '@/platform/outside/links';
import { sampleEvent } from '@test/event-samples';
import { at, renderInSession, settle } from '@test/sample-session';

jest.mock('@/platform/outside/links');

/**
 * Must be the day that at() uses when it is given no other, or the rules would leave out the
 * events as not today's.
 */
const TODAY = '2026-03-06';
/**
 * The extra fields are spread last, so they can replace the start, as the event of tomorrow does.
 */
const on = (id: string, from: string, to?: string, more: Partial<Event> = {}) =>
  sampleEvent({ id, title: id, startTime: at(from), endTime: to && at(to), ...more });
/**
 * The start stays on the event and still gives its day, but its hour no longer counts.
 */
const untimed = { startTimeKnown: false } as const;

// Each row holds an event, the minute it is looked at and the section expected, with undefined for
// none. The rows sit on the borders: a start at 16:59 or 17:00, and the very minute of an end,
// when the event is already over. A start at 16:00 here is 17:00 in New York, so that event
// belongs to the evening.
it.each<[Event, string, string | undefined]>([
  [on('runs into the evening', '10:00', '18:00'), '17:30', 'onNow'],
  [on('has just ended', '10:00', '18:00'), '18:00', undefined],
  [on('starts at five', '17:00'), '16:59', 'laterTonight'],
  [on('starts before five', '16:59'), '12:00', undefined],
  [on('began without an end', '19:00'), '19:30', 'earlierThisEvening'],
  [on('began before five without an end', '16:30'), '19:30', undefined],
  [on('is over', '19:00', '22:00'), '22:00', undefined],
  [on('is tomorrow’s', '00:30', undefined, { startTime: at('00:30', 7) }), '20:00', undefined],
  [
    on('is at five in its own zone', '16:00', undefined, { timeZone: 'America/New_York' }),
    '12:00',
    'laterTonight',
  ],
  [
    on('says tonight', '00:00', undefined, { ...untimed, timeQualifier: 'tonight' }),
    '12:00',
    'tonightTimeNotListed',
  ],
  [on('says no time', '00:00', undefined, untimed), '12:00', 'todayTimeNotListed'],
])('sorts event %#', (event, time, section) => {
  // dayCount is a number and not a list, so it is taken out before the search for the section that
  // was filled.
  const { dayCount: _, ...lists } = tonightSections([event], TODAY, new Date(at(time)));
  expect(Object.entries(lists).find(([, list]) => list.length > 0)?.[0]).toBe(section);
});

// The same finished coffee gives two answers: at 16:00 the evening has not begun, and at 18:00 the
// day had an event but none is left.
it.each([
  ['16:00', [on('coffee', '08:00', '09:00')], 'not-yet'],
  ['18:00', [on('coffee', '08:00', '09:00')], 'everything'],
  ['18:00', [], 'nothing'],
  ['18:00', [on('band', '20:00')], null],
])('tells at %s why nothing is left', (time, events, kind) => {
  const now = new Date(at(time));
  expect(tonightEmpty(tonightSections(events, TODAY, now), now, 'America/Chicago')).toBe(kind);
});

const onBack = jest.fn();
/**
 * Another token stands for coming back to the page.
 */
const tonight = (token = 0) => <TonightScreen onBack={onBack} refocusToken={token} />;
/**
 * Cuts off "tonight-", which is 8 characters. The note of a section has a matching test id too, so
 * a section with a note would add two entries.
 */
const list = () =>
  screen.getAllByTestId(/^tonight-(section|entry)-/).map(({ props }) => props.testID.slice(8));
const summary = () => screen.getByTestId('tonight-summary');

it('moves no card while it is watched, and sorts anew on return', async () => {
  const events = [
    on('dinner', '17:00', '19:00'),
    on('band', '19:00', '22:00'),
    on('late', '21:00'),
  ];
  const view = await renderInSession(tonight(), events, at('18:00'));
  const before = [
    'section-on-now',
    'entry-dinner',
    'section-later-tonight',
    'entry-band',
    'entry-late',
  ];
  expect(list()).toEqual(before);
  expect(screen.getByTestId('tonight-date')).toHaveTextContent('Friday, March 6 · Gulfport');

  // By now dinner is over and the band is playing, yet neither card moves. The ended mark and the
  // number on now follow the running clock.
  view.change({ now: at('19:30') });
  expect(list()).toEqual(before);
  expect(screen.getByTestId('ended-time-dinner')).toBeOnTheScreen();
  // The 1 is the band. The 3 still includes dinner, as that count comes from the held minute.
  expect(summary()).toHaveTextContent('1 on now · 3 to choose from tonight');

  // The new token takes a new minute, 19:30, so dinner leaves and the band moves up.
  view.rerender(tonight(1));
  expect(list()).toEqual(['section-on-now', 'entry-band', 'section-later-tonight', 'entry-late']);
});

it('reads today by itself while the Feed shows another day, and again when an event is published', async () => {
  const { inSession, listEvents } = await renderInSession(tonight(), [on('band', '20:00')]);
  // Selecting another day for the Feed must not change what this page lists.
  await inSession(({ selectDay }) => selectDay('2026-03-08'));
  expect(summary()).toHaveTextContent('1 to choose from tonight');
  listEvents.mockResolvedValue([on('band', '20:00'), on('new', '21:00')]);
  // Nothing is pressed here: the announcement alone has to bring the second event.
  await act(async () => announceListingChange());
  expect(summary()).toHaveTextContent('2 to choose from tonight');

  listEvents.mockRejectedValue(new Error('offline'));
  await act(async () => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
  expect(summary()).toHaveTextContent("Couldn't load tonight");

  listEvents.mockResolvedValue([on('band', '20:00'), on('new', '21:00')]);
  fireEvent.press(screen.getByText('Try again'));
  // Has to be checked before settle(), while the retry is still waiting for its answer.
  expect(screen.getByTestId('tonight-loading')).toBeOnTheScreen();
  await settle();
  expect(summary()).toHaveTextContent('2 to choose from tonight');
});

it('offers tomorrow, and the other categories, when the evening is over', async () => {
  // The band ended at 18:00 and it is 20:00, so the day has an event but no section does, which
  // gives the kind "everything".
  const { inSession } = await renderInSession(
    tonight(),
    [on('band', '17:00', '18:00')],
    at('20:00'),
  );
  await inSession(({ toggleCategory }) => toggleCategory('live-music'));
  expect(summary()).toHaveTextContent('That’s everything for tonight');
  expect(screen.getByText('Showing Live Music')).toBeOnTheScreen();
  expect(
    screen.getByText('Nothing else in Live Music is listed for the rest of tonight.'),
  ).toBeOnTheScreen();

  fireEvent.press(screen.getByText('See tomorrow'));
  expect(onBack).toHaveBeenCalled();
  // Going back is not enough: the session must also have moved on to the next day.
  await inSession(({ selectedDay }) => expect(selectedDay.key).toBe('2026-03-07'));
});

it('says under its card that directions would not open', async () => {
  // The refusal reaches the screen as a note under the card that was pressed.
  jest.mocked(openUrl).mockRejectedValue(new Error('no app'));
  await renderInSession(tonight(), [
    on('band', '20:00'),
    on('somewhere', '20:00', undefined, { venue: null }),
  ]);
  // Without a venue there is no place to go to, so no link is drawn.
  expect(screen.queryByTestId('tonight-directions-somewhere')).toBeNull();
  fireEvent.press(screen.getByTestId('tonight-directions-band'));
  await settle();
  expect(screen.getByTestId('tonight-directions-failed-band')).toHaveTextContent(
    "Couldn't open maps.",
  );
});
