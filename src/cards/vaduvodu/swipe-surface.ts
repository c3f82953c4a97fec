import { type ViewStyle } from 'react-native';

/** What a view needs to be swiped sideways: on phones, nothing. */
export const SWIPE_SURFACE: ViewStyle = {};
