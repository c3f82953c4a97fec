import { type NativeMethods, type ScrollView } from 'react-native';

import { type Sight } from '@/design/scrolling/bring-into-sight';
import { Spacing } from '@/design/tokens';

/** The browser knows what it has put over the page itself, such as its keyboard. */
export function bringIntoSight(
  _page: ScrollView | null,
  part: NativeMethods,
  { top, bottom, animated }: Sight,
): void {
  const text = part as unknown as HTMLElement;
  text.style.scrollMarginBlock = `${top + Spacing.two}px ${bottom + Spacing.two}px`;
  text.scrollIntoView({ block: 'nearest', behavior: animated ? 'smooth' : 'instant' });
}
