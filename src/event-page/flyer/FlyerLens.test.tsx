/*
 * Checks how the flyer lens copes with pictures that fail, when it closes and how it sizes its
 * frame. The open helper renders it and supplies the layout; the tests then fire the image's error
 * and load events by hand.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';

import { type Event } from '@/data/events/event';
import { FlyerLens } from '@/event-page/flyer/FlyerLens';
import { sampleEvent } from '@test/event-samples';

const FULL = 'https://pictures.example/flyer.png';
const COPY = 'https://pictures.example/flyer-detail.png';
const image = () => screen.getByTestId('flyer-lens-image');
const failed = () => screen.queryByText("Couldn't load the flyer.");

function open(changes: Partial<Event>) {
  const onClose = jest.fn();
  render(<FlyerLens event={sampleEvent(changes)} onClose={onClose} reduceMotion visible />);
  // No real layout happens in a test, so the stage is told its size here. The frame sizes expected
  // below follow from these 390 by 640 points.
  fireEvent(screen.getByTestId('flyer-lens-stage'), 'layout', {
    nativeEvent: { layout: { x: 0, y: 0, width: 390, height: 640 } },
  });
  return onClose;
}

it('falls back to the smaller copy, then says that the flyer can’t be loaded', () => {
  open({ imageUrl: FULL, imageDetailUrl: COPY });
  expect(image()).toHaveProp('source', [{ uri: FULL }]);
  fireEvent(image(), 'error', { nativeEvent: {} });
  expect(image()).toHaveProp('source', [{ uri: COPY }]);
  expect(failed()).toBeNull();
  // The second error is for the copy. With no source left to try, the message appears.
  fireEvent(image(), 'error', { nativeEvent: {} });
  expect(failed()).toBeTruthy();
});

it('says so at once where there is no copy, and closes at any tap', async () => {
  const onClose = open({ imageUrl: FULL });
  const tap = () =>
    fireGestureHandler(getByGestureTestId('flyer-lens-tap'), [
      { state: State.BEGAN, x: 200, y: 300 },
      { state: State.ACTIVE },
      { state: State.END },
    ]);
  // This tap comes before the failure and the next one after it, yet onClose is expected to run
  // once in all.
  tap();
  fireEvent(image(), 'error', { nativeEvent: {} });
  expect(failed()).toBeTruthy();
  // Gestures take their new state a moment later.
  await act(async () => {});
  tap();
  await waitFor(() => expect(onClose).toHaveBeenCalledTimes(1));
});

it('takes the shape of the loaded picture, unless the event knows it', () => {
  open({ imageUrl: FULL });
  const frame = () => screen.getByTestId('flyer-lens-frame');
  // Before the picture's shape is known, the frame fills the stage less 16 points each way: 390 -
  // 16 = 374 and 640 - 16 = 624.
  expect(frame()).toHaveStyle({ width: 374, height: 624 });
  const load = () =>
    fireEvent(image(), 'load', { nativeEvent: { source: { width: 20, height: 10 } } });
  load();
  // The picture is 20 by 10, twice as wide as high, so the full width of 374 gives a height of
  // 187.
  expect(frame()).toHaveStyle({ width: 374, height: 187 });

  screen.unmount();
  open({ imageUrl: FULL, imageAspect: 1 });
  load();
  // The event's own aspect of 1 keeps the frame square, although the loaded picture is again 20 by
  // 10.
  expect(frame()).toHaveStyle({ width: 374, height: 374 });
});
