import { type ViewStyle } from 'react-native';

/** Fills a view with a gradient, written as in CSS. */
export function gradient(image: string): ViewStyle {
  return { experimental_backgroundImage: image };
}
