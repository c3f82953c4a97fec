import type * as MapLibre from 'maplibre-gl';
import { createContext } from 'react';

import { MAP_STYLE_URL } from '@/common/settings';
import { type MapRegion } from '@/platform/map/map-types';

const DEFAULT_STYLE_URL = 'https://tiles.openfreemap.org/styles/liberty';

export const STYLE_CREDIT = MAP_STYLE_URL ? undefined : '© OpenMapTiles';

export interface BrowserMap {
  library: typeof MapLibre;
  map: MapLibre.Map;
}

export const BrowserMapContext = createContext<BrowserMap | null>(null);

/** MapLibre is a chunk of its own, fetched for the first map. */
export async function fetchMapLibrary(): Promise<typeof MapLibre> {
  return import('maplibre-gl');
}

const withinPoles = (latitude: number) => Math.max(-85, Math.min(85, latitude));

/** Throws without WebGL. */
export function makeMap(
  library: typeof MapLibre,
  container: HTMLElement,
  { latitude, longitude, latitudeDelta, longitudeDelta }: MapRegion,
  bottomInset: number,
): MapLibre.Map {
  const map = new library.Map({
    container,
    style: MAP_STYLE_URL ?? DEFAULT_STYLE_URL,
    bounds: [
      [longitude - longitudeDelta / 2, withinPoles(latitude - latitudeDelta / 2)],
      [longitude + longitudeDelta / 2, withinPoles(latitude + latitudeDelta / 2)],
    ],
    fitBoundsOptions: { padding: { top: 0, right: 0, bottom: bottomInset, left: 0 } },
    attributionControl: false,
    boxZoom: false,
    dragRotate: false,
    touchPitch: false,
  });
  map.touchZoomRotate.disableRotation();
  map.keyboard.disableRotation();
  // Pins work without a ground, and MapLibre would log each file that it misses.
  map.on('error', () => {});

  // All that is needed of MapLibre's style sheet, which the app's first page would have to load.
  Object.assign(map.getCanvas().style, { position: 'absolute', top: 0, left: 0 });
  Object.assign(map.getCanvasContainer().style, { touchAction: 'none', cursor: 'grab' });
  return map;
}
