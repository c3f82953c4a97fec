import { type ReactNode } from 'react';
import { Text } from 'react-native';

import { useSaltmereColors } from '@/design/useSaltmereColors';

export const MASTHEAD_LINE_TYPE = { fontSize: 14, lineHeight: 19, fontWeight: '600' } as const;

interface MastheadLineProps {
  children?: ReactNode;
  testID?: string;
  /** Spoken instead of the text. */
  accessibilityLabel?: string;
  accessibilityLiveRegion?: 'none' | 'polite' | 'assertive';
}

export function MastheadLine({ children, ...spoken }: MastheadLineProps) {
  const colors = useSaltmereColors();
  return (
    <Text {...spoken} style={[MASTHEAD_LINE_TYPE, { color: colors.onAnchorMuted }]}>
      {children}
    </Text>
  );
}
