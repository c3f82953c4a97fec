/*
 * Builds gradient styles for the browser as CSS background images. radialGradient words its shape,
 * centre and stops as text and hands the result to gradient.
 */
import { type ViewStyle } from 'react-native';

import { type Circle, type ColorStop } from '@/design/paint/gradient';

export function gradient(image: string): ViewStyle {
  return { backgroundImage: image } as ViewStyle;
}

/**
 * 40 becomes "40px", while "50%" passes unchanged.
 */
const length = (value: number | string) => (typeof value === 'number' ? `${value}px` : value);

export function radialGradient({ radius, x, y }: Circle, stops: readonly ColorStop[]): ViewStyle {
  const colors = stops.map(({ color, at }) => `${color} ${at}%`).join(', ');
  const shape =
    typeof radius === 'number'
      ? `circle ${radius}px`
      : `ellipse ${length(radius.x)} ${length(radius.y)}`;
  return gradient(`radial-gradient(${shape} at ${length(x)} ${length(y)}, ${colors})`);
}
