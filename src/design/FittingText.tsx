import { Text, type TextProps } from 'react-native';

export interface FittingTextProps extends TextProps {
  numberOfLines: number;
  /** How far the letters may shrink to fit, as a share of their size. */
  minimumFontScale: number;
}

/** Text that is drawn smaller rather than cut off. */
export function FittingText(props: FittingTextProps) {
  return <Text adjustsFontSizeToFit {...props} />;
}
