/** Ways to pick events by the kind of outing they are. */
export const DISCOVERY_MODES = ['high-tides', 'going-out', 'family'] as const;
export type DiscoveryMode = (typeof DISCOVERY_MODES)[number];

/** A mode, or the member's own categories. */
export type DiscoveryLens = DiscoveryMode | 'categories';

export const DEFAULT_LENS: DiscoveryLens = 'high-tides';

export const DISCOVERY_MODE_LABELS: Record<DiscoveryMode, string> = {
  'high-tides': 'High Tides',
  'going-out': 'Going Out',
  family: 'Family',
};

export const DISCOVERY_MODE_HINTS: Record<DiscoveryMode, string> = {
  'high-tides': "Saltmere's standout picks across every kind of event",
  'going-out': 'Music, shows, food and drink, nights out',
  family: 'Things to do together, all ages',
};

export function isDiscoveryMode(lens: DiscoveryLens): lens is DiscoveryMode {
  return lens !== 'categories';
}
