import { Text, type TextProps } from 'react-native';

import { useLiveRegion } from '@/platform/live-region';

interface LiveTextProps extends Pick<TextProps, 'style' | 'testID'> {
  children: string;
}

/** A text that the screen reader says by itself when it appears or changes. */
export function LiveText({ children, ...text }: LiveTextProps) {
  useLiveRegion(children);
  return (
    <Text aria-live="polite" {...text}>
      {children}
    </Text>
  );
}
