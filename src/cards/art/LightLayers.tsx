import { StyleSheet, View, type ViewStyle } from 'react-native';

interface LightLayersProps {
  eventId: string;
  /** Gradients by name, from the lowest up. */
  layers: Readonly<Record<string, ViewStyle>>;
  testIdPrefix?: string;
}

/** The lights of generated art, one over the other. */
export function LightLayers({
  eventId,
  layers,
  testIdPrefix = 'feed-editorial',
}: LightLayersProps) {
  return Object.entries(layers).map(([name, light]) => (
    <View
      key={name}
      pointerEvents="none"
      style={[StyleSheet.absoluteFill, light]}
      testID={`${testIdPrefix}-${name}-${eventId}`}
    />
  ));
}
