import { use } from 'react';
import { Platform } from 'react-native';

import { type MapMarkerProps } from '@/platform/map/map-types';
import { nativeMaps } from '@/platform/map/native-maps';
import { SpokenMarkersContext } from '@/platform/map/spoken-markers';
import { useFreezeAfterFirstDraw } from '@/platform/map/useFreezeAfterFirstDraw';

/** A picture at a point of the `MapView` that holds it. */
export function MapMarker({ look, spokenAs, ...marker }: MapMarkerProps) {
  // Android reads the stacking level only when a marker is made.
  const key = Platform.OS === 'android' ? `${look}:${marker.zIndex}` : look;
  const title = use(SpokenMarkersContext) ? (marker.accessibilityLabel ?? spokenAs) : undefined;
  // iOS keeps a title that is taken away as an empty one, and still opens its callout.
  return <FrozenMarker key={title ? `${key}:titled` : key} {...marker} title={title} />;
}

type FrozenMarkerProps = Omit<MapMarkerProps, 'look'> & { title?: string };

function FrozenMarker({ children, selected, onPress, ...marker }: FrozenMarkerProps) {
  const { tracksViewChanges, onLayout } = useFreezeAfterFirstDraw();
  const { Marker } = nativeMaps();
  return (
    <Marker
      {...marker}
      // The marker is no `View`, which is what turns `aria-selected` into this.
      accessibilityState={selected === undefined ? undefined : { selected }}
      onPress={() => onPress()}
      tracksViewChanges={tracksViewChanges}
    >
      {children(onLayout)}
    </Marker>
  );
}
