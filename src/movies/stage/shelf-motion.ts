import { type ViewStyle } from 'react-native';

export const HAS_NATIVE_DRIVER: boolean = true;

/** Phones snap by `snapToInterval`. */
export const SNAP_STYLES: { shelf?: ViewStyle; point?: ViewStyle } = {};
