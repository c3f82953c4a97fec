/*
 * Holds the bundled picture for each tile and their common shape; the Record type rejects a mode
 * that has no picture.
 */
import { type ImageRequireSource } from 'react-native';

import { type DiscoveryMode } from '@/discovery/modes/discovery-modes';

/** Width over height of the mode pictures. */
export const MODE_ICON_RATIO = 7 / 6;

export const MODE_ICONS: Record<DiscoveryMode | 'more', ImageRequireSource> = {
  'high-tides': require('@assets/discovery/mode-high-tides.svg'),
  'going-out': require('@assets/discovery/mode-going-out.svg'),
  family: require('@assets/discovery/mode-family.svg'),
  more: require('@assets/discovery/mode-more.svg'),
};
