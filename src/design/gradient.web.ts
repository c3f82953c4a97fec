/*
 * Hands the gradient to the browser through the CSS backgroundImage property.
 */
import { type ViewStyle } from 'react-native';

export function gradient(image: string): ViewStyle {
  return { backgroundImage: image } as ViewStyle;
}
