/*
 * Drives `WindowedList` by hand: each test renders it with a window, steps the fake timers and
 * looks at which rows are mounted. No layout events are sent, so heights stay estimates. The
 * numbers rest on a row taking 200 with its gap, and so on chunks of four rows beginning every
 * 800, one view apart.
 */
import { act, render, screen } from '@testing-library/react-native';
import { type ComponentProps } from 'react';
import { View } from 'react-native';

import { WindowedList } from '@/cards/list/WindowedList';

/**
 * Keeps each row ever drawn, also those unmounted since, which `mounted` cannot tell.
 */
const rendered = new Set<number>();
const rows = (from: number, length: number) =>
  Array.from({ length }, (_, index) => ({ id: String(from + index) }));

const list = (props: Partial<ComponentProps<typeof WindowedList>>) => (
  <WindowedList
    estimatedRowHeight={184}
    renderItem={({ id }) => {
      rendered.add(Number(id));
      return <View testID={`row-${id}`} />;
    }}
    sections={[{ key: 'all', items: rows(0, 400) }]}
    window={{ offset: 0, height: 800 }}
    {...props}
  />
);
const mounted = () =>
  screen.queryAllByTestId(/^row-/).map(({ props }) => Number(props.testID.slice(4)));
/**
 * Each timer adds one chunk and the render after it sets the next, so a single run would grow the
 * list by only one step.
 */
const settle = () => {
  for (let step = 0; step < 20; step += 1) act(() => jest.runOnlyPendingTimers());
};

beforeEach(() => {
  jest.useFakeTimers();
  rendered.clear();
});
afterEach(() => jest.useRealTimers());

it('mounts a screenful, then what is near, and nothing on the way down', () => {
  render(list({}));
  expect(mounted()).toHaveLength(8);
  settle();
  // Chunks may begin up to five views down, at 4000: those at 0, 800 and so on to 4000 are six, or
  // 24 rows.
  expect(mounted()).toHaveLength(24);

  screen.rerender(list({ window: { offset: 60_000, height: 800 } }));
  expect(mounted()).toEqual([...Array(8).keys()].map((row) => 300 + row));
  settle();
  expect(mounted()).toEqual(expect.arrayContaining([290, 320]));
  expect(mounted()).not.toContain(0);
  // Rows 288 to 323 lie near the second window; these 36 and the first 24 make 60.
  expect(rendered.size).toBeLessThan(70);
});

it('goes on at the view when a fling has overtaken it', () => {
  render(list({}));
  screen.rerender(list({ window: { offset: 800, height: 800 } }));
  act(() => jest.runOnlyPendingTimers());
  expect(mounted().at(-1)).toBe(11);

  // Row 11 ends at 2384, more than a view above 4000, so the held span is dropped and mounting
  // starts again at row 20.
  screen.rerender(list({ window: { offset: 4000, height: 800 } }));
  expect(mounted()).toContain(20);
  expect(rendered).not.toContain(12);
});

it('keeps the last rows of a list that stands under a tall head', () => {
  const sections = [{ key: 'all', items: rows(0, 16) }];
  render(list({ sections }));
  settle();
  // The list ends at 3184, above the offset, but its last chunk is held already and nothing near
  // follows it, so the span is kept.
  screen.rerender(list({ sections, window: { offset: 4000, height: 800 } }));
  settle();
  expect(mounted()).toEqual(expect.arrayContaining([8, 15]));
});

it('can begin with fewer rows than are measured together', () => {
  // The first chunk is cut to two rows until the first timer has set a held span.
  render(list({ firstRows: 2 }));
  expect(mounted()).toEqual([0, 1]);
  settle();
  expect(mounted()).toEqual([...Array(24).keys()]);
});

it('begins anew after it was away, and keeps its place through a refresh', () => {
  const window = { offset: 60_000, height: 800 };
  render(list({ window }));
  settle();
  const before = mounted();
  screen.rerender(list({ window }));
  expect(mounted()).toEqual(before);

  // Without items or a header the list returns null, which unmounts `Sections` and drops its
  // state.
  screen.rerender(list({ window, sections: [{ key: 'all', items: [] }] }));
  screen.rerender(list({}));
  expect(mounted()).toHaveLength(8);
});

it('waits at the target of a jump while the view is on its way', () => {
  const sections = [0, 100, 200].map((from) => ({ key: `from ${from}`, items: rows(from, 100) }));
  const jump = { id: 1, section: 'from 200', follow: jest.fn() };
  render(list({ sections, jump }));
  screen.rerender(list({ sections, jump, window: { offset: 20_000, height: 800 } }));
  settle();
  expect(jump.follow).toHaveBeenCalledTimes(1);
  expect(mounted()).toContain(200);
  // The window stands at the target, not at 20,000. Three views above it are 2400, or twelve rows,
  // so drawing starts at about row 188.
  expect(Math.min(...rendered)).toBeGreaterThan(170);
});
