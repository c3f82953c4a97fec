/*
 * Draws the mark as an SVG of stacked paths. The tone and the active flag select a table of tints,
 * whose entries name both the layers to draw and their colour roles; the roles become colours at
 * render. A new look therefore needs only a new table, not new drawing code.
 */
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { type ColorRole } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/** Its height over its width. */
export const VADUVODU_MARK_ASPECT = 0.75;

/**
 * Each outline starts with its own M and closes with Z, so two of them can be joined into one path
 * string and stay separate shapes.
 */
const OUTSIDE =
  'M1 20C1 12 8 7 16 5.5C21 4.5 24 2 31 2C41 2 47 9 47 17C47 27 38 34 25 34C12 34 1 29 1 20Z';
const INSIDE =
  'M4 20C4 14 9.5 9.8 16.6 8.4C22.2 7.3 24.8 5 31 5C39.2 5 44 10.6 44 17C44 25 36.6 31 25 31C13.2 31 4 27 4 20Z';
const WATER =
  'M9.5 20C9.5 16.5 13.5 14 18.5 13.2C23.5 12.4 26 10.2 30.5 10.2C35.5 10.2 38.5 13.5 38.5 17.3C38.5 22.3 33 26 24.8 26C16.5 26 9.5 24 9.5 20Z';
const WATER_INSIDE =
  'M11.5 20C11.5 17.8 14.6 15.9 18.8 15.2C24.2 14.3 26.6 12.2 30.5 12.2C34.4 12.2 36.5 14.7 36.5 17.3C36.5 20.9 32.2 24 24.8 24C17.3 24 11.5 22.5 11.5 20Z';

/** A tide pool seen from above, in a frame of 48 by 36. A second outline cuts a hole. */
const LAYERS = {
  rim: OUTSIDE + INSIDE,
  shore: OUTSIDE,
  basin: WATER,
  edge: WATER + WATER_INSIDE,
};

/**
 * Partial, because a look names just the layers it draws; one left out is not rendered.
 */
type Tints = Partial<Record<keyof typeof LAYERS, ColorRole>>;

/** From the bottom layer to the top one. */
const LOOKS: Record<'onDark' | 'onLight', Record<'active' | 'idle', Tints>> = {
  onDark: {
    active: { shore: 'accentStrong', basin: 'anchor', rim: 'onAnchor' },
    idle: { rim: 'onAnchor', edge: 'onAnchor' },
  },
  onLight: {
    active: { shore: 'accentStrong', basin: 'accentText', rim: 'accentText' },
    idle: { basin: 'border', rim: 'textMuted', edge: 'textMuted' },
  },
};

interface VaduvoduMarkProps {
  /** Its width. */
  size: number;
  /** Filled, where it is otherwise an outline. */
  active: boolean;
  tone: keyof typeof LOOKS;
  testID?: string;
}

export function VaduvoduMark({ size, active, tone, testID }: VaduvoduMarkProps) {
  const colors = useSaltmereColors();
  // Rounded to whole points: a width of 24 gives a height of 18, and 34 gives 25.5 and so 26.
  const box = { width: size, height: Math.round(size * VADUVODU_MARK_ASPECT) };
  // Object.entries keeps the order in which these keys were written, and a later path is painted
  // over an earlier one. Sorting the keys of a look would change the picture.
  const layers = Object.entries(LOOKS[tone][active ? 'active' : 'idle']);
  return (
    <View aria-hidden aria-selected={active} style={box} testID={testID}>
      <Svg {...box} viewBox="0 0 48 36">
        {layers.map(([name, tint]) => (
          <Path
            d={LAYERS[name as keyof Tints]}
            fill={colors[tint]}
            fillRule="evenodd"
            key={name}
            testID={testID && `${testID}-${name}`}
          />
        ))}
      </Svg>
    </View>
  );
}
