import { type Ref } from 'react';
import {
  Text as NativeText,
  type TextProps as NativeTextProps,
  useWindowDimensions,
} from 'react-native';

import { type ColorRole, SaltmereType } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { LiveText } from '@/platform/accessibility/LiveText';

type TextType = keyof typeof SaltmereType;

type Content =
  | {
      live?: false;
      /** Like `numberOfLines`, but larger text gets more of them, so that it loses no more words. */
      lines?: number;
    }
  | { live: true; children: string; lines?: never };

export type TextProps = NativeTextProps & {
  ref?: Ref<NativeText>;
  /** Without one, the size comes from `style` or from the enclosing text. */
  type?: TextType;
  color?: ColorRole;
} & Content;

/** Text in a style of the type scale and a colour role. A `live` one is read out as it changes. */
export function Text({ type, color = 'text', style, lines, ...text }: TextProps) {
  const colors = useSaltmereColors();
  const look = [type && SaltmereType[type], { color: colors[color] }, style];
  if (lines && !text.live) return <LimitedText {...text} lines={lines} style={look} />;
  if (!text.live) return <NativeText {...text} style={look} />;
  const { live: _live, ...liveText } = text;
  return <LiveText {...liveText} style={look} />;
}

function LimitedText({ lines, ...text }: NativeTextProps & { lines: number }) {
  const { fontScale } = useWindowDimensions();
  return <NativeText {...text} numberOfLines={Math.ceil(lines * Math.max(1, fontScale))} />;
}
