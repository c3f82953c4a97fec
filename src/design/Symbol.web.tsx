import { StyleSheet, Text, View } from 'react-native';

import { type SymbolIconProps } from '@/design/Symbol';
import { SYMBOL_FONTS } from '@/design/symbol-fonts';
import { SYMBOL_GLYPHS } from '@/design/symbol-glyph';

// The project's DOM types leave out what makes it a set.
const pageFonts = document.fonts as unknown as Set<FontFace>;
for (const [family, address] of Object.entries(SYMBOL_FONTS)) {
  pageFonts.add(new FontFace(family, `url("${address}")`, { display: 'block' }));
}

/** The browser waits for a font by itself; `SymbolView` would mount empty and draw a second time. */
export function SymbolIcon({
  names,
  size,
  color,
  weight = 'regular',
  style,
  testID,
}: SymbolIconProps) {
  const font = weight === 'regular' ? styles.regular : styles.heavy;
  return (
    <View aria-hidden style={[{ width: size, height: size }, style]} testID={testID}>
      <Text style={[font, { color, fontSize: size, lineHeight: size }]}>
        {String.fromCodePoint(SYMBOL_GLYPHS[names.web])}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  regular: { fontFamily: 'SymbolsRegular' },
  heavy: { fontFamily: 'SymbolsSemibold' },
});
