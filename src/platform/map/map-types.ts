import { type ReactNode } from 'react';

import { type Point } from '@/common/geography';

/** A centre and the full spans around it, in degrees. */
export interface MapRegion extends Point {
  latitudeDelta: number;
  longitudeDelta: number;
}

export interface MapViewProps {
  /** Read once: to show another region, make the view anew with a key. */
  initialRegion: MapRegion;
  /** Points at the foot of the map that lie under the tab bar. */
  bottomInset: number;
  /** A press on the map itself, never one on a marker. */
  onPress: () => void;
  /** The `MapMarker`s. */
  children?: ReactNode;
  /** Drawn over the map. Given what the map's style wants named beside the source of its data. */
  renderCredit: (styleCredit?: string) => ReactNode;
  /** Stands in the map's place where there can be none. */
  fallback: ReactNode;
  testID?: string;
}

export interface MapMarkerProps {
  coordinate: Point;
  /** Names all that decides the picture: phones draw it once, and again only under another name. */
  look: string;
  /** One placement in two forms: as fractions of the picture, and as its centre's shift in points. */
  anchor: { x: number; y: number };
  centerOffset?: { x: number; y: number };
  zIndex: number;
  identifier?: string;
  /** Without one the marker is no button. */
  accessibilityLabel?: string;
  /** Names a marker that is no button on phones, whose maps can hide none from a screen reader. */
  spokenAs?: string;
  accessibilityValue?: { text: string };
  selected?: boolean;
  onPress: () => void;
  /** The picture. It has a fixed size and draws nothing outside it, which Android would clip. */
  children: (onLayout?: () => void) => ReactNode;
  testID?: string;
}
