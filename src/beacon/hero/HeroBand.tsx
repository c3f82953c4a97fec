import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ContentColumn, SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface HeroBandProps {
  /** Lies behind the content, as wide as the band. */
  backdrop?: ReactNode;
  contentStyle?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
}

/** The dark band at the top of the Vedude screen. What reaches past it is cut off. */
export function HeroBand({ backdrop, contentStyle, testID, children }: HeroBandProps) {
  const { anchor } = useSaltmereColors();
  const { top, left, right } = useSafeAreaInsets();
  return (
    <View
      style={[
        styles.band,
        { backgroundColor: anchor, paddingTop: top, paddingLeft: left, paddingRight: right },
      ]}
      testID={testID}
    >
      {backdrop}
      <View style={[styles.content, contentStyle]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    overflow: 'hidden',
    borderBottomLeftRadius: SaltmereRadius.card + Spacing.two,
    borderBottomRightRadius: SaltmereRadius.card + Spacing.two,
  },
  content: {
    ...ContentColumn,
    padding: Spacing.three,
    gap: Spacing.three,
  },
});
