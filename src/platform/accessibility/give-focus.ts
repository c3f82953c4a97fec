import { type View } from 'react-native';

/** Takes the keyboard along to another part of the app. Phones see to it themselves. */
export function giveFocus(_part: View | HTMLElement): void {}

/** Whether what has just taken the focus was given it. */
export const isFocusGiven = () => false;
