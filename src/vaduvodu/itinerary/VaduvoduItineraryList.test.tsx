/*
 * Checks how the itinerary list arranges a plan: by day when the order follows the clock, as
 * stored when it doesn't, and with controls for collecting events. The tests share one map of
 * events and a clock fixed at 12:00, and look rows up by test ids that start with `p`.
 */
import { fireEvent, screen, within } from '@testing-library/react-native';
import { type ComponentProps } from 'react';

import { VaduvoduItineraryList } from '@/vaduvodu/itinerary/VaduvoduItineraryList';
import { sampleEvent } from '@test/event-samples';
import { render } from '@test/render';
import { sampleDraft } from '@test/sample-draft';
import { at, settle } from '@test/sample-session';

/**
 * At noon `past` is over, while `early` and `late` overlap from 20:00 to 21:00. `gone` is left out
 * of the map on purpose, to stand for an event that can't be read.
 */
const events = new Map(
  [
    ['past', '08:00', '09:00'],
    ['early', '19:00', '21:00'],
    ['late', '20:00', '22:00'],
  ].map(([id, start, end]) => [
    id!,
    sampleEvent({ id, title: id, startTime: at(start!), endTime: at(end!) }),
  ]),
);

async function show(props: Partial<ComponentProps<typeof VaduvoduItineraryList>>) {
  render(
    <VaduvoduItineraryList
      eventIds={[]}
      events={events}
      orderNote="As sent"
      prefix="p"
      {...props}
    />,
    { now: at('12:00'), wrapper: sampleDraft().DraftProvider },
  );
  await settle();
}

it('groups a plan in time order by day, with what is gone at its end', async () => {
  await show({
    eventIds: ['early', 'gone', 'late'],
    notices: [{ title: 'Kites', localDate: null }],
    unavailableCount: 2,
  });
  expect(
    within(screen.getByTestId('p-day-2026-03-06')).getByTestId('p-overlap-early-late'),
  ).toBeTruthy();
  // The 1 counts `gone` from `eventIds`; the 2 below comes from `unavailableCount`, which is
  // separate.
  expect(screen.getByTestId('p-gone')).toHaveTextContent(
    "No longer on Saltmere (1)An event that's no longer on Saltmere",
  );
  expect(screen.getByTestId('p-notices')).toHaveTextContent(
    'What changedCancelled: Kites2 other events are no longer available.',
  );
});

it.each([
  ['outing', 2],
  ['options', 0],
] as const)('keeps another order as it is, for the kind %s', async (kind, notes) => {
  await show({ eventIds: ['late', 'gone', 'early'], kind });
  expect(screen.getAllByTestId(/^p-event-/).map(({ props }) => props.testID)).toEqual([
    'p-event-late',
    'p-event-gone',
    'p-event-early',
  ]);
  // An outing gets the order note and one overlap note, which makes 2; `options` gets neither.
  // There are no day groups out of time order, and no calendar help without `onOpenEvent`.
  expect(screen.queryAllByTestId(/^p-(order-note|overlap-|day-|calendar-help)/)).toHaveLength(
    notes,
  );
});

it('offers the events that are not over for one’s own Vaduvodu', async () => {
  await show({ eventIds: ['past', 'early'], addToDraft: true });
  expect(screen.getByTestId('p-past-past')).toHaveTextContent('Ended');
  expect(screen.queryByTestId('p-add-past')).toBeNull();
  // The press goes through the real draft provider, so the row has to change from button to label.
  fireEvent.press(screen.getByTestId('p-add-early'));
  expect(screen.getByTestId('p-in-draft-early')).toHaveTextContent('In your Vaduvodu');
});
