/*
 * Checks the rules behind the review without rendering it: how a place is put together, what can
 * be confirmed, and how the dates of a flyer are sorted, titled and sent. The helper judge starts
 * a form from the facts and lays the member's changes over it, so that a case states just what
 * differs. Time is fixed at NOW, and the expected dates depend on its being Friday evening on the
 * coast.
 */
import { scheduleCheckNote, scheduleRowState, scheduleTitle } from '@/beacon/review/flyer-schedule';
import { placeFromReading } from '@/beacon/review/read-place';
import {
  initialForm,
  judgeReview,
  optionalLines,
  type ReviewForm,
} from '@/beacon/review/review-form';
import { clockOf, NO_CLOCK } from '@/beacon/when/clock';
import { type BeaconFacts, type ScheduleRow } from '@/data/beacons/beacon-reading';
import { readFacts } from '@test/fake-beacons';

/** Friday, March 6, at 8 PM on the coast. */
const NOW = new Date('2026-03-07T02:00:00Z');
const JAM = { event: 'Jam', place: 'The Dock' };
const UNTIMED = { startTime: null, endTime: null };

function judge(found: Partial<BeaconFacts>, changes: Partial<ReviewForm> = {}) {
  const facts = readFacts(found);
  return judgeReview(facts, { ...initialForm(facts, NOW), ...changes }, NOW);
}

const row = (entry: number, date: string | null, more: Partial<ScheduleRow> = {}): ScheduleRow => ({
  entry,
  date,
  title: `Act ${entry}`,
  dateText: 'as printed',
  ...UNTIMED,
  check: null,
  ...more,
});

// “Hall at 4 Main St.” keeps its full stop, since text is normalized for comparing but not for the
// result. The address of 295 characters makes 305 with “The Dock, ” in front, which is over the
// limit, so the name stands alone.
it.each([
  [null, '12 Portside Way', 'Port', '12 Portside Way, Port'],
  [null, '4 Main St Port', 'Port', '4 Main St Port'],
  ['The Dock', '12 Harbor Rd', 'Bay Town', 'The Dock, 12 Harbor Rd, Bay Town'],
  ['Harbor Rd', '12 Harbor Rd', null, '12 Harbor Rd'],
  ['Hall at 4 Main St.', '4 Main St', null, 'Hall at 4 Main St.'],
  ['The Dock', 'x'.repeat(295), null, 'The Dock'],
  ['The Dock', null, 'Bay Town', 'The Dock'],
])('makes one place of %s', (place, streetAddress, city, line) => {
  expect(placeFromReading({ place, streetAddress, city })).toBe(line);
});

it('tells the town only while the place doesn’t', () => {
  const facts = readFacts({ streetAddress: '4 Main St', city: 'Bay Town' });
  expect(optionalLines(facts, '4 Main St, bay-town')).toEqual([]);
  expect(optionalLines(facts, '4 Main St')).toEqual([{ label: 'Town', value: 'Bay Town' }]);
});

it('confirms one day with no field that doesn’t apply, and no time that is no clock', () => {
  // “7pm” isn't a clock, and the end read with it is dropped too, whereas an end that the member
  // sets alone blocks the confirmation.
  const found = { ...JAM, date: '2026-03-07', startTime: '7pm', endTime: '22:00' };
  expect(judge(found, { event: ' Jam ' }).confirmation).toStrictEqual({
    ...JAM,
    date: '2026-03-07',
    ...UNTIMED,
  });
});

// Each case spoils one thing in a form that could otherwise be confirmed: its date is today, with
// no start that could have passed.
it.each<[string, Partial<BeaconFacts>, Partial<ReviewForm>, object]>([
  ['an uncertain place', { placeKnown: false }, {}, { missing: ['place'] }],
  ['a blank name', {}, { event: ' ' }, { missing: [] }],
  [
    'half a clock',
    {},
    { start: { ...NO_CLOCK, hour: 7 } },
    { timeProblem: expect.stringContaining('AM or PM') },
  ],
  [
    'an end alone',
    {},
    { end: clockOf('22:00') },
    { timeProblem: expect.stringContaining('Add when it starts') },
  ],
  [
    'a start at this very minute',
    { startTime: '20:00' },
    {},
    {
      startedProblem: expect.stringContaining('8 PM on Friday, March 6, 2026 has already started'),
    },
  ],
])('won’t confirm %s', (_, found, changes, standing) => {
  expect(judge({ ...JAM, date: '2026-03-06', ...found }, changes)).toMatchObject({
    ...standing,
    confirmation: null,
  });
});

it('lists a weekly flyer from its next start, or asks for a day', () => {
  const weekly: Partial<BeaconFacts> = { ...JAM, recurrenceDays: ['friday'], startTime: '19:00' };
  // This Friday's 19:00 start is an hour past at NOW, so the next one is a week later, on March
  // 13.
  expect(judge(weekly)).toMatchObject({
    missing: [],
    confirmation: { weekly: true, date: '2026-03-13' },
  });
  expect(judge(weekly, { weekly: false })).toMatchObject({ missing: ['date'], confirmation: null });
});

describe('a flyer with many dates', () => {
  // At 8 PM a shared start of 19:00 has passed, but a row's own 21:00 outranks it and keeps the
  // row upcoming.
  it.each([
    [row(0, null), null, 'undated'],
    [row(0, '2026-03-05'), null, 'passed'],
    [row(0, '2026-03-06'), null, 'upcoming'],
    [row(0, '2026-03-06'), '19:00', 'passed'],
    [row(0, '2026-03-06', { startTime: '21:00' }), '19:00', 'upcoming'],
  ])('judges row %#', (judged, sharedStart, state) => {
    expect(scheduleRowState(judged, sharedStart, NOW)).toBe(state);
  });

  // Rows 0 and 5 start ticked; 1 has passed, 2 is doubtful and 3 has no date. Entry 4 is skipped
  // and the latest date comes first, so a mix-up of entry with position, or of first with
  // earliest, would show.
  const schedule = [
    row(0, '2026-03-20', { startTime: '21:00' }),
    row(1, '2026-03-01'),
    row(2, '2026-03-08', { check: 'weekday-rule' }),
    row(3, null),
    row(5, '2026-03-13'),
  ];
  const series = { ...JAM, schedule, startTime: '19:00', endTime: '22:00' };

  it('sends the ticked and the passed rows, and is dated by the earliest ticked', () => {
    const shared = { startTime: '19:00', endTime: '22:00' };
    // Row 0 has its own start and so no end, and row 1 goes along although it isn't ticked.
    expect(judge(series, { names: new Map([[5, ' JAM finale ']]) }).confirmation).toStrictEqual({
      ...JAM,
      ...shared,
      date: '2026-03-13',
      schedule: [
        { entry: 0, title: 'Jam: Act 0', startTime: '21:00', endTime: null },
        { entry: 1, title: 'Jam: Act 1', ...shared },
        { entry: 5, title: 'JAM finale', ...shared },
      ],
    });
    // Neither a passed nor an undated row gives the series a date, so there is nothing to confirm.
    expect(judge(series, { included: new Set([1, 3]) }).confirmation).toBeNull();
  });

  it('cuts a long title between characters', () => {
    // The saxophone takes two code units, so the cut at 200 leaves its first half, which is then
    // dropped to end the title at 199.
    expect(scheduleTitle('', `${'x'.repeat(199)}🎷`)).toBe('x'.repeat(199));
  });

  it('says what the board says of a doubtful date', () => {
    expect(scheduleCheckNote(schedule[2]!, 'Fridays')).toBe(
      'Check this date: the board says “Fridays”, but Sun, Mar 8 isn’t that day. Include it only if the board is right.',
    );
  });
});
