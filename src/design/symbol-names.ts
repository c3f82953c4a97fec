/*
 * Pairs an iOS symbol name with the one that Android and the web share, for `Symbol` to draw.
 */
import { type SymbolNames } from '@/design/Symbol';

/** The browser draws Android's symbols. */
export const icon = (ios: SymbolNames['ios'], elsewhere: SymbolNames['android']): SymbolNames => ({
  ios,
  android: elsewhere,
  web: elsewhere,
});

export const UNFOLD_ICON = icon('chevron.down', 'expand_more');
export const FOLD_ICON = icon('chevron.up', 'expand_less');
