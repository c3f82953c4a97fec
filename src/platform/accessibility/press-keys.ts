import { type AccessibilityRole } from 'react-native';

/** Lets the keyboard press a pressable of this role. Phones see to it themselves. */
export function pressKeys(_role: AccessibilityRole): object | undefined {
  return undefined;
}
