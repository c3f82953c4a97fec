/*
 * Checks the words and the state that the When and Where rows show for different kinds of event.
 * Each test renders a sample event with a few changes at a fixed time, then compares the row's
 * texts in order, so a line that is extra, missing or misplaced fails too. Further tests cover the
 * border and progress bar over time, and when the link to the venue appears.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { type Event } from '@/data/events/event';
import { SaltmereColors } from '@/design/tokens';
import { WhenRow } from '@/event-page/facts/WhenRow';
import { WhereRow } from '@/event-page/facts/WhereRow';
import { sampleEvent, sampleVenue } from '@test/event-samples';
import { render } from '@test/render';

/**
 * Lets a query find elements hidden from accessibility as well, so that a null result means the
 * bar isn't rendered at all.
 */
const HIDDEN = { includeHiddenElements: true };
/**
 * Reads a row's texts in tree order, with non-breaking spaces turned into plain ones so the
 * expected lines can be typed normally. Each Text must hold a single string: JSX that mixes words
 * and values gives an array, which has no replaceAll.
 */
const wordsIn = (testID: string) =>
  screen
    .getByTestId(testID)
    .findAllByType(Text)
    .map(({ props }) => props.children.replaceAll('\u00a0', ' '));

describe('when', () => {
  // With the sample's start at 7:00 PM, this makes an event of three hours.
  const NIGHT = { endTime: '2026-03-06T22:00:00-06:00' };
  const UNLISTED = "We haven't found a reliable start time for this event yet.";

  it.each<[string, Partial<Event>, string, string[]]>([
    ['a listed time', NIGHT, '12:00', ['Friday, March 6 · 7:00 PM - 10:00 PM']],
    ['a member’s time', { startTimeSource: 'community' }, '12:00', ['Friday, March 6 · 7:00 PM']],
    [
      'no listed time',
      { startTimeKnown: false },
      '12:00',
      ['Friday, March 6', 'Time not listed', UNLISTED],
    ],
    ['no date', { startTime: 'soon' }, '12:00', ['Date TBA', 'Time TBA']],
    [
      'its end behind it',
      NIGHT,
      '22:00',
      ['Friday, March 6 · 7:00 PM - 10:00 PM', 'This event has ended.'],
    ],
  ])('with %s', (_, changes, clock, lines) => {
    // The clock carries the same offset as the event's end, so the result doesn't hang on the zone
    // of the machine that runs the test.
    render(<WhenRow event={sampleEvent(changes)} />, { now: `2026-03-06T${clock}:00-06:00` });
    expect(wordsIn('event-when')).toEqual(['When', ...lines]);
  });

  // The times are a minute before the start, during the event, and exactly at its end, which
  // already counts as over.
  it.each([
    ['18:59', 'border', false],
    ['21:00', 'accentStrong', true],
    ['22:00', 'border', false],
  ] as const)('shows at %s whether it is on', (clock, edge, isOn) => {
    render(<WhenRow event={sampleEvent(NIGHT)} />, { now: `2026-03-06T${clock}:00-06:00` });
    expect(screen.getByTestId('event-when')).toHaveStyle({
      borderColor: SaltmereColors.light[edge],
    });
    expect(screen.queryByLabelText('Time elapsed', HIDDEN) !== null).toBe(isOn);
  });
});

describe('where', () => {
  const onOpenVenue = jest.fn();
  const show = (changes: Partial<Event>, open?: typeof onOpenVenue) =>
    render(<WhereRow event={sampleEvent(changes)} onOpenVenue={open} />, {
      now: '2026-03-06T12:00:00-06:00',
    });
  // Takes away the sample's venue, which would otherwise win over the stated place or the town
  // under test.
  const townOnly = { venueId: null, venue: null };

  it.each<[string, Partial<Event>, string[]]>([
    [
      'an area',
      { venue: { ...sampleVenue, kind: 'area' } },
      [
        'Long Pier Hall',
        '14 Pier Road, Gulfport',
        'Approximate area',
        'This event takes place across this area rather than at one exact address.',
        'More at Long Pier Hall ›',
      ],
    ],
    [
      'a stated place',
      {
        ...townOnly,
        statedPlace: {
          name: 'Town green',
          address: null,
          city: 'Biloxi',
          state: 'MS',
          placeId: 'g',
        },
      },
      [
        'Town green',
        'Biloxi, MS',
        'Map location not confirmed',
        "This is the place the event's listing names. We haven't confirmed its spot on the map yet, so it has no pin or distance.",
      ],
    ],
    [
      'a town',
      { ...townOnly, locality: { id: 'b', name: 'Biloxi', state: 'MS' } },
      [
        'Location not yet confirmed',
        'Biloxi, MS',
        "We've confirmed this event is happening in Biloxi, but haven't found a reliable location yet.",
      ],
    ],
  ])('at %s', (_, changes, lines) => {
    // The callback is passed in each case, so the missing "More at" line for a stated place and a
    // town is due to the event and not to the page.
    show(changes, onOpenVenue);
    expect(wordsIn('event-where')).toEqual(['Where', ...lines]);
  });

  it('leads on to the venue’s page', () => {
    show({}, onOpenVenue);
    fireEvent.press(screen.getByRole('button', { name: 'More at Long Pier Hall' }));
    expect(onOpenVenue).toHaveBeenCalledWith(sampleVenue.id);
  });

  // Each case breaks one condition for the link and leaves the others met: the kind of venue, the
  // event's venueId matching its venue, and the callback.
  it.each<[string, Partial<Event>, typeof onOpenVenue | undefined]>([
    ['an address', { venue: { ...sampleVenue, kind: 'address' } }, onOpenVenue],
    ['another’s venue', { venueId: 'other' }, onOpenVenue],
    ['a page that opens none', {}, undefined],
  ])('but not from %s', (_, changes, open) => {
    show(changes, open);
    expect(screen.queryByTestId('event-more-at-venue')).toBeNull();
  });
});
