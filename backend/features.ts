import { type Feature } from './feature';

/** In the order in which their rows are made. */
export const FEATURES: readonly Feature[] = [];
