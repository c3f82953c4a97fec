import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useColorScheme } from 'react-native';

import { onAppActiveChange } from '@/platform/app-state';
import {
  type BrowserMap,
  BrowserMapContext,
  fetchMapLibrary,
  makeMap,
  STYLE_CREDIT,
} from '@/platform/map/browser-map';
import { type MapViewProps } from '@/platform/map/map-types';

export function MapView({
  initialRegion,
  bottomInset,
  onPress,
  children,
  renderCredit,
  fallback,
  testID,
}: MapViewProps) {
  const container = useRef<HTMLDivElement>(null);
  const [made, setMade] = useState<BrowserMap | 'unfetched' | 'failed' | null>(null);
  const [busy, setBusy] = useState(true);
  const isDark = useColorScheme() === 'dark';

  const press = useEffectEvent(onPress);
  const make = useEffectEvent((library: BrowserMap['library'], element: HTMLElement) =>
    makeMap(library, element, initialRegion, bottomInset),
  );

  // The network may be back by the time that the person is.
  useFocusEffect(
    useCallback(() => {
      const tryAgain = () => setMade((now) => (now === 'unfetched' ? null : now));
      tryAgain();
      return onAppActiveChange((active) => active && tryAgain());
    }, []),
  );

  const wanted = made !== 'unfetched';
  useEffect(() => {
    if (!wanted) return;
    const element = container.current!;
    let map: BrowserMap['map'] | undefined;
    let sizes: ResizeObserver | undefined;
    let gone = false;
    let fetched = false;
    fetchMapLibrary()
      .then(
        (library) =>
          new Promise<BrowserMap['library']>((resolve) => {
            fetched = true;
            if (gone) return;
            // A tab that is hidden has no size for the region to be fitted into.
            sizes = new ResizeObserver(() => {
              // MapLibre's own observer, begun within this one's turn, would be reported as a loop.
              if (element.clientHeight > 0) setTimeout(() => resolve(library));
            });
            sizes.observe(element);
          }),
      )
      .then((library) => {
        if (gone) return;
        sizes?.disconnect();
        map = make(library, element);
        map.on('click', ({ originalEvent }) => {
          if (originalEvent.target instanceof HTMLCanvasElement) press();
        });
        map.once('idle', () => setBusy(false));
        map.once('error', () => setBusy(false));
        setMade({ library, map });
      })
      .catch(() => setMade(fetched ? 'failed' : 'unfetched'));
    return () => {
      gone = true;
      sizes?.disconnect();
      map?.remove();
    };
  }, [wanted]);

  useEffect(() => {
    // A style has one set of colours: at night its lightness is turned over, and its hues kept.
    const canvas = typeof made === 'object' ? made?.map.getCanvas() : undefined;
    canvas?.style.setProperty('filter', isDark ? NIGHT : 'none');
  }, [made, isDark]);

  if (typeof made === 'string') return fallback;
  return (
    <>
      <div aria-busy={busy} data-testid={testID} ref={container} style={CONTAINER} />
      {made && <BrowserMapContext value={made}>{children}</BrowserMapContext>}
      {renderCredit(STYLE_CREDIT)}
    </>
  );
}

const NIGHT = 'invert(0.9) hue-rotate(180deg) saturate(1.3) brightness(1.35) opacity(0.75)';

const CONTAINER = {
  position: 'absolute',
  inset: 0,
  // Unlike "hidden", does not scroll when the keyboard's focus goes to a marker out of sight.
  overflow: 'clip',
  // Keeps the markers' stacking levels from lifting them above what is drawn over the map.
  isolation: 'isolate',
} as const;
