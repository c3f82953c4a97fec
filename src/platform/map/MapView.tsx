import { useIsFocused } from 'expo-router';
import { Children, type ReactElement, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';

import { ANDROID_MAPS_KEY } from '@/common/settings';
import { useScreenReaderOn } from '@/platform/accessibility/announcements';
import { type MapRegion, type MapViewProps } from '@/platform/map/map-types';
import { nativeMaps } from '@/platform/map/native-maps';
import { SpokenMarkersContext } from '@/platform/map/spoken-markers';

/** The phone's own map, filling the view that holds it. */
export function MapView(props: MapViewProps) {
  if (Platform.OS !== 'android') return <PhoneMap {...props} />;
  // Android's map view crashes the app when the manifest holds no key.
  return ANDROID_MAPS_KEY ? <AndroidMap {...props} /> : props.fallback;
}

/**
 * On Android, react-native-maps 1.27 loses count of its markers when one is inserted before
 * another, or removed while the map's tab is hidden. A marker that then changes its place among
 * the children leaves a copy behind, and a return to the tab drops some pins and revives others.
 * So markers keep one order, and a hidden map is let go and opened again where it was left.
 */
function AndroidMap({ initialRegion, children, ...props }: MapViewProps) {
  const [region, setRegion] = useState(initialRegion);
  if (!useIsFocused()) return null;
  const markers = Children.toArray(children) as ReactElement[];
  return (
    <PhoneMap {...props} initialRegion={region} onMoved={setRegion}>
      {markers.sort((a, b) => (a.key! < b.key! ? -1 : 1))}
    </PhoneMap>
  );
}

function PhoneMap({
  initialRegion,
  bottomInset,
  onPress,
  onMoved,
  children,
  renderCredit,
  testID,
}: MapViewProps & { onMoved?: (region: MapRegion) => void }) {
  const NativeMap = nativeMaps().default;
  const screenReaderOn = useScreenReaderOn();
  return (
    <SpokenMarkersContext value={screenReaderOn}>
      <NativeMap
        initialRegion={initialRegion}
        mapPadding={{ top: 0, right: 0, bottom: bottomInset, left: 0 }}
        onPress={({ nativeEvent }) => {
          if (nativeEvent.action !== 'marker-press') onPress();
        }}
        onRegionChangeComplete={(region) => onMoved?.(region)}
        style={StyleSheet.absoluteFill}
        testID={testID}
        toolbarEnabled={false}
      >
        {children}
      </NativeMap>
      {renderCredit()}
    </SpokenMarkersContext>
  );
}
