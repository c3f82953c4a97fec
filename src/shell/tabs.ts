import { type ImageRequireSource } from 'react-native';

import { type SymbolNames } from '@/design/Symbol';
import { icon } from '@/design/symbol-names';

export interface Tab {
  /** The directory or file of the route tree that the tab shows. */
  route: '(feed)' | 'map' | 'beacon' | 'account';
  label: string;
  /** Spoken in place of the label. */
  accessibilityLabel?: string;
  symbol: SymbolNames;
  /** Stands in place of the symbol wherever the phone has none like it. */
  image?: ImageRequireSource;
  /** Lit like a lantern when selected, not in the accent. */
  lantern?: boolean;
  testID: string;
}

/** The bar at the bottom, on phones and in the browser. */
export const TABS: readonly Tab[] = [
  {
    route: '(feed)',
    label: 'Feed',
    symbol: icon('list.bullet', 'list'),
    testID: 'tab-feed',
  },
  {
    route: 'map',
    label: 'Map',
    symbol: icon('map', 'map'),
    testID: 'tab-map',
  },
  {
    route: 'beacon',
    label: 'Diru Durevi',
    accessibilityLabel: 'Drop a Vedude',
    symbol: icon('light.beacon.max', 'flare'),
    image: require('@assets/images/beacon-tab.png'),
    lantern: true,
    testID: 'tab-beacon',
  },
  {
    route: 'account',
    label: 'Account',
    symbol: icon('person.crop.circle', 'account_circle'),
    testID: 'tab-account',
  },
];

/** Where a path belongs: the route of its tab, and the page's path within that tab. */
export function tabOfPath(path: string): { route: Tab['route']; page: string } {
  const [first, ...rest] = path.split('/').filter(Boolean);
  const tab = TABS.find(({ route }) => route === first);
  const page = tab ? rest : [first, ...rest].filter(Boolean);
  return { route: tab?.route ?? '(feed)', page: page.join('/') || 'index' };
}
