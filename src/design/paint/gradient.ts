import { type ViewStyle } from 'react-native';

/** Fills a view with a linear gradient, written as in CSS. */
export function gradient(linear: string): ViewStyle {
  return { experimental_backgroundImage: linear };
}

export interface Circle {
  /** Two make an ellipse, each in points or as a share of the view. */
  radius: number | { x: number | string; y: number | string };
  /** The centre, in points or as a share of the view such as "50%". */
  x: number | string;
  y: number | string;
}

export interface ColorStop {
  color: string;
  /** Per cent of the way from the centre to the rim. */
  at: number;
}

/** Fills a view with a round gradient. Phones misread one that is written as in CSS. */
export function radialGradient({ radius, x, y }: Circle, stops: readonly ColorStop[]): ViewStyle {
  const isRound = typeof radius === 'number';
  return {
    experimental_backgroundImage: [
      {
        type: 'radial-gradient',
        shape: isRound ? 'circle' : 'ellipse',
        size: isRound ? { x: radius, y: radius } : radius,
        position: { left: x, top: y },
        colorStops: stops.map(({ color, at }) => ({ color, positions: [`${at}%`] })),
      },
    ],
  };
}
