import { Text, type TextProps } from '@/design/Text';

/** A small, muted line. */
export function Aside(text: TextProps) {
  return <Text color="textMuted" type="meta" {...text} />;
}
