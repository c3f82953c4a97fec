/*
 * Drives the hook through the events a scroll view would send, with heights chosen to put the
 * threshold at 99. The cases cover when the compact header appears, and how a choice made in it
 * holds it open until a drag or a return to the top. The scroll view is a stub, so scrollTo is
 * recorded but moves nothing; a test sends the resulting offsets itself.
 */
import { act, renderHook } from '@testing-library/react-native';
import { type LayoutChangeEvent, type ScrollView } from 'react-native';

import { useCompactHeader } from '@/feed/masthead/useCompactHeader';

const laidOut = (height: number) => ({ nativeEvent: { layout: { height } } }) as LayoutChangeEvent;
const scrolled = (y: number) => ({ nativeEvent: { contentOffset: { y } } }) as never;

/** Under a status bar of 47 points: the header takes over at 250 - (47 + 44 + 50 + 10) = 99. */
function openFeed() {
  const { result, rerender } = renderHook(
    ({ origin }: { origin: string | null }) => useCompactHeader(47, origin),
    { initialProps: { origin: 'biloxi' as string | null } },
  );
  const scrollTo = jest.fn();
  // Nothing is rendered that could fill the ref, so the stub is put in by hand.
  result.current.scrollView.ref.current = { scrollTo } as Partial<ScrollView> as ScrollView;
  // Reads result.current at each call, since the handlers close over the threshold of the render
  // that made them; a stored header would judge by an old one.
  const on = (change: (header: typeof result.current) => void) => act(() => change(result.current));
  return {
    header: () => result.current,
    scrollTo,
    on,
    // Until the masthead's height is in, the threshold is null and nothing shows.
    measure: () => {
      on((header) => header.onMastheadLayout(laidOut(250)));
      on((header) => header.onWeekLayout(laidOut(50)));
      on((header) => header.scrollView.onLayout(laidOut(700)));
    },
    scroll: (y: number) => on((header) => header.scrollView.onScroll(scrolled(y))),
    moveTo: (origin: string | null) => rerender({ origin }),
  };
}

describe('the compact header', () => {
  it('stands in when the masthead is as short as it, and not before that is known', () => {
    const feed = openFeed();
    feed.scroll(500);
    expect(feed.header().shown).toBe(false);
    feed.measure();
    feed.scroll(98);
    expect(feed.header().shown).toBe(false);
    feed.scroll(99);
    expect(feed.header()).toMatchObject({ shown: true, minContentHeight: 99 + 700 });

    // Less than half a point away from 250, so the known height stays and 99 is still enough.
    feed.on((header) => header.onMastheadLayout(laidOut(250.4)));
    feed.scroll(99);
    expect(feed.header().shown).toBe(true);
    // Content of 790 in a viewport of 700 can scroll no further than 90, which is below 99.
    feed.on((header) => header.scrollView.onContentSizeChange(390, 790));
    expect(feed.header().shown).toBe(false);
  });

  it('never shows at the top, however short the masthead', () => {
    const feed = openFeed();
    feed.measure();
    // 120 - 151 is negative, so the threshold becomes its minimum of 1.
    feed.on((header) => header.onMastheadLayout(laidOut(120)));
    feed.scroll(0);
    expect(feed.header().shown).toBe(false);
    feed.scroll(1);
    expect(feed.header().shown).toBe(true);
  });

  it('stays after a choice made in it, until the list is dragged', () => {
    const feed = openFeed();
    feed.measure();
    feed.scroll(400);
    feed.on((header) => header.pin());
    expect(feed.scrollTo).toHaveBeenLastCalledWith({ y: 99, animated: false });
    // Below the threshold, as when a shorter list pulls the offset back; the pin alone keeps the
    // header.
    feed.scroll(60);
    expect(feed.header().shown).toBe(true);

    feed.on((header) => header.scrollView.onScrollBeginDrag());
    expect(feed.header().shown).toBe(false);
  });

  it('gives way to the masthead when the phone scrolls to the top', () => {
    const feed = openFeed();
    feed.measure();
    feed.scroll(400);
    feed.on((header) => header.pin());
    // Reaching 0 releases the pin without any drag.
    feed.scroll(0);
    expect(feed.header().shown).toBe(false);
  });

  it('stays when another place is chosen in it, each time', () => {
    const feed = openFeed();
    feed.measure();
    // At the top the compact header isn't shown, so a new place neither pins nor scrolls.
    feed.moveTo('mobile');
    expect(feed.scrollTo).not.toHaveBeenCalled();

    feed.scroll(400);
    feed.moveTo('gulfport');
    // Already pinned at the same threshold, so only the count of changes makes the effect scroll a
    // second time.
    feed.moveTo('biloxi');
    expect(feed.scrollTo).toHaveBeenCalledTimes(2);
    feed.scroll(60);
    expect(feed.header().shown).toBe(true);

    feed.on((header) => header.scrollView.onScrollBeginDrag());
    feed.scroll(400);
    // Losing the place, or getting one after having none, is no choice made in the header, so
    // neither step scrolls.
    feed.moveTo(null);
    feed.moveTo('mobile');
    expect(feed.scrollTo).toHaveBeenCalledTimes(2);
  });
});
