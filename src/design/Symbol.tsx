import { type SFSymbol, SymbolView } from 'expo-symbols';
import {
  type ColorValue,
  Platform,
  type StyleProp,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';

import { SYMBOL_FONTS } from '@/design/symbol-fonts';
import { type SymbolGlyph } from '@/design/symbol-glyph';

const REGULAR = { name: 'SymbolsRegular', font: SYMBOL_FONTS.SymbolsRegular };
const SEMIBOLD = { name: 'SymbolsSemibold', font: SYMBOL_FONTS.SymbolsSemibold };

/** One icon, named once per platform. */
export interface SymbolNames {
  ios: SFSymbol;
  android: SymbolGlyph;
  web: SymbolGlyph;
}

export interface SymbolIconProps {
  names: SymbolNames;
  size: number;
  color: ColorValue;
  /** Android and the browser draw both heavier weights as semibold. */
  weight?: 'regular' | 'semibold' | 'bold';
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/**
 * A decorative platform icon: what it means is said by the control that holds it.
 * Never named plain `Symbol`: compiled components call the language's own of that name.
 */
export function SymbolIcon({
  names,
  size,
  color,
  weight = 'regular',
  style,
  testID,
}: SymbolIconProps) {
  const { fontScale } = useWindowDimensions();
  const heavy = weight !== 'regular';

  return (
    <View aria-hidden style={[{ width: size, height: size }, style]} testID={testID}>
      <SymbolView
        // The font of a weight is loaded only when the view appears.
        key={heavy ? 'heavy' : 'regular'}
        name={names}
        // On Android the icon is a letter, which the system's text size would enlarge out of its box.
        size={Platform.OS === 'android' ? size / fontScale : size}
        style={{ width: size, height: size }}
        tintColor={color}
        weight={{ ios: weight, android: heavy ? SEMIBOLD : REGULAR }}
      />
    </View>
  );
}
