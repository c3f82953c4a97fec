import { type Ref } from 'react';
import { Text, type TextProps } from 'react-native';

import { useLiveRegion } from '@/platform/accessibility/live-region';

interface LiveTextProps extends TextProps {
  ref?: Ref<Text>;
  children: string;
}

/** A text that the screen reader says by itself when it appears or changes. */
export function LiveText({ children, ...text }: LiveTextProps) {
  useLiveRegion(children);
  return (
    // On a text, Android ignores `aria-live`.
    <Text accessibilityLiveRegion="polite" aria-live="polite" {...text}>
      {children}
    </Text>
  );
}
