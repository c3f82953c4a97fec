/*
 * Checks the stage in two parts: the sizing functions by plain numbers, then the whole PosterStage
 * with twenty made-up films. The second part scrolls the shelf by a synthetic event and reads the
 * result from the caption, so it covers the path from offset to index to film.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { toNowPlayingList } from '@/data/movies/now-playing-film';
import * as motion from '@/platform/accessibility/reduce-motion';
import { render } from '@test/render';

import { PosterStage } from './PosterStage';
import {
  captionHeightFor,
  posterIndexAt,
  posterSizeForRoom,
  shelfInsetFor,
  strideFor,
} from './stage-layout';

describe('the layout', () => {
  // Columns are room width, room height, poster width and poster height. A null height takes the
  // unmeasured path: 200 is raised to 280, and 72% of that rounds to 202. At 411 × 800 the width
  // decides, 88% of 411 floored to 361; at 411 × 500 the height does. At 26 high the insets leave
  // nothing for a poster.
  it.each([
    [200, null, 202, 303],
    [360, null, 259, 389],
    [900, null, 320, 480],
    [411, 500, 316, 474],
    [411, 800, 361, 541],
    [800, 1200, 520, 780],
    [411, 100, 49, 73],
    [411, 26, 0, 0],
  ])('fits a room of %d × %p with %d × %d', (roomWidth, roomHeight, width, height) => {
    expect(posterSizeForRoom(roomWidth, roomHeight)).toEqual({ width, height });
  });

  it('spaces the posters, and finds the nearest', () => {
    // For 411 and 316 each side has 47.5 left; less the cue of 18 that rounds to a gap of 30,
    // hence 346. For 361 the sides leave 7, so the minimum gap applies.
    expect([strideFor(411, 316), strideFor(411, 361), strideFor(360, 259)]).toEqual([
      346, 373, 292,
    ]);
    expect(shelfInsetFor(200, strideFor(200, 246))).toBe(0);
    // 519 / 346 is 1.5 and rounds up to 2; the other two offsets lie past the ends and are clamped
    // to the last and first poster.
    expect([519, 5000, -400].map((offset) => posterIndexAt(offset, 346, 4))).toEqual([2, 3, 0]);
    expect(posterIndexAt(500, 0, 4)).toBe(0);
  });

  it('lets the caption grow with the text, up to the cap', () => {
    // 0.85 counts as 1 and 2 as 1.3. The title's value covers two lines: 24 × 1.3 rounds up to 32,
    // doubled to 64.
    expect([0.85, 1.15, 2].map((scale) => Object.values(captionHeightFor(scale)))).toEqual([
      [48, 18, 14],
      [56, 21, 17],
      [64, 24, 19],
    ]);
  });
});

describe('the stage', () => {
  const films = Array.from({ length: 20 }, (_, id) => ({
    id,
    title: `Film ${id}`,
    trailer: id === 1 && { key: 'abcdefghijk' },
  }));
  const read = { status: 'listed', list: toNowPlayingList({ films })! } as const;
  const shelf = () => screen.getByTestId('movies-now-playing-shelf');
  const veils = () => screen.queryAllByTestId(/^movies-stage-veil-/);

  beforeEach(() => void jest.useFakeTimers());
  afterEach(() => {
    jest.useRealTimers();
    jest.restoreAllMocks();
  });

  it('draws only the first posters, and names the one nearest the centre', () => {
    const onWatchTrailer = jest.fn();
    render(<PosterStage onWatchTrailer={onWatchTrailer} read={read} />);
    expect(veils()).toHaveLength(3);
    // Six tenths of a stride rounds to index 1, the one film with a trailer. The layout width
    // matters too: if it exceeded the shelf's room by 2 or more, the shelf would ignore the event.
    fireEvent.scroll(shelf(), {
      nativeEvent: {
        contentOffset: { x: shelf().props.snapToInterval * 0.6, y: 0 },
        contentSize: { width: 9000, height: 500 },
        layoutMeasurement: { width: 750, height: 500 },
      },
    });
    expect(screen.getByTestId('movies-stage-title')).toHaveTextContent('Film 1');
    expect(screen.getByLabelText('Film 2 of 20')).toBeTruthy();
    fireEvent.press(screen.getByLabelText(/^Watch trailer/));
    expect(onWatchTrailer).toHaveBeenCalledWith(read.list.films[1]);
  });

  it('holds the posters still when motion is reduced', () => {
    jest.spyOn(motion, 'useReduceMotion').mockReturnValue(true);
    render(<PosterStage read={read} />);
    // With reduced motion the shelf hands its slides a null offset, and they then draw no veil.
    expect(veils()).toHaveLength(0);
  });
});
