/*
 * Draws a map marker in the browser by joining React to MapLibre. Each marker has one div, which
 * the library positions on the map and a portal fills with the pressable content. Layout effects
 * carry later changes of place and stacking to that same div, and unmounting takes it off the map.
 */
import { use, useLayoutEffect, useState } from 'react';
import { createPortal } from 'react-dom';
import { Pressable } from 'react-native';

import { BrowserMapContext } from '@/platform/map/browser-map';
import { type MapMarkerProps } from '@/platform/map/map-types';

function markerElement(): HTMLElement {
  const element = document.createElement('div');
  // Else MapLibre makes it a button named "Map marker".
  element.setAttribute('role', 'none');
  // Even an empty label counts as present. It is needed only until addTo has run, and is removed
  // after that.
  element.setAttribute('aria-label', '');
  Object.assign(element.style, { position: 'absolute', top: 0, left: 0 });
  return element;
}

/** Keeps its element through every change of look, and with it the keyboard's focus. */
export function MapMarker({
  coordinate: { latitude, longitude },
  centerOffset: { x, y } = { x: 0, y: 0 },
  zIndex,
  accessibilityLabel,
  selected,
  onPress,
  children,
  testID,
}: MapMarkerProps) {
  const { library, map } = use(BrowserMapContext)!;
  const [element] = useState(markerElement);
  const [marker] = useState(() => new library.Marker({ element, anchor: 'center' }));

  // Must stay ahead of the effect that adds the marker: effects run in order, and MapLibre needs a
  // position by then. It takes longitude first.
  useLayoutEffect(() => {
    marker.setLngLat([longitude, latitude]).setOffset([x, y]);
    element.style.setProperty('z-index', String(zIndex));
  }, [marker, element, latitude, longitude, x, y, zIndex]);

  useLayoutEffect(() => {
    marker.addTo(map);
    element.removeAttribute('aria-label');
    return () => void marker.remove();
  }, [marker, element, map]);

  // A marker without a label is hidden from screen readers and passed over by the Tab key.
  const isButton = accessibilityLabel !== undefined;
  return createPortal(
    <Pressable
      aria-hidden={!isButton}
      aria-label={accessibilityLabel}
      aria-pressed={selected}
      onPress={onPress}
      role={isButton ? 'button' : undefined}
      tabIndex={isButton ? 0 : -1}
      testID={testID}
    >
      {children()}
    </Pressable>,
    element,
  );
}
