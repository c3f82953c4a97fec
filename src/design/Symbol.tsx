import { type AndroidSymbol, type SFSymbol, SymbolView } from 'expo-symbols';
import { type ColorValue, Platform, type StyleProp, View, type ViewStyle } from 'react-native';

/** One icon, named once per platform. */
export interface SymbolNames {
  ios: SFSymbol;
  android: AndroidSymbol;
  web: AndroidSymbol;
}

interface SymbolProps {
  names: SymbolNames;
  size: number;
  color: ColorValue;
  weight?: 'regular' | 'semibold' | 'bold';
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A decorative platform icon: what it means is said by the control that holds it. */
export function Symbol({ names, size, color, weight = 'regular', style, testID }: SymbolProps) {
  return (
    <View
      accessible={false}
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[{ width: size, height: size }, style]}
      testID={testID}
    >
      <SymbolView
        name={names}
        size={size}
        tintColor={color}
        weight={Platform.OS === 'ios' ? weight : undefined}
      />
    </View>
  );
}
