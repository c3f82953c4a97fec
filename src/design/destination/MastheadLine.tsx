/*
 * Draws one muted line of text and, while its live region is on, also hands its words to
 * useLiveRegion.
 */
import { Children, type ReactNode } from 'react';
import { Text } from 'react-native';

import { useSaltmereColors } from '@/design/useSaltmereColors';
import { useLiveRegion } from '@/platform/accessibility/live-region';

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
  const live = (spoken.accessibilityLiveRegion ?? 'none') !== 'none';
  useLiveRegion(live ? (spoken.accessibilityLabel ?? wordsOf(children)) : null);
  return (
    <Text {...spoken} style={[MASTHEAD_LINE_TYPE, { color: colors.onAnchorMuted }]}>
      {children}
    </Text>
  );
}

/**
 * React gives `{3} events` as two children, 3 and " events", joined here to "3 events". Elements
 * are objects and are dropped with their text, so a live line built from them needs an
 * accessibilityLabel.
 */
function wordsOf(children: ReactNode): string {
  return Children.toArray(children)
    .filter((child) => typeof child !== 'object')
    .join('');
}
