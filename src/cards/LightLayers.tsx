import { StyleSheet, View } from 'react-native';

import { gradient } from '@/design/gradient';

interface LightLayersProps {
  eventId: string;
  /** Gradients by name, from the lowest up. */
  layers: Readonly<Record<string, string>>;
  testIdPrefix?: string;
}

/** The lights of generated art, one over the other. */
export function LightLayers({ eventId, layers, testIdPrefix = '' }: LightLayersProps) {
  return Object.entries(layers).map(([name, image]) => (
    <View
      key={name}
      pointerEvents="none"
      style={[StyleSheet.absoluteFill, gradient(image)]}
      testID={`${testIdPrefix}feed-editorial-${name}-${eventId}`}
    />
  ));
}
