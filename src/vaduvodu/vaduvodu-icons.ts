/*
 * Pairs two symbol names for each of the shared icons.
 */
import { icon } from '@/design/symbol-names';

export const PLUS_ICON = icon('plus', 'add');
export const SHARE_ICON = icon('square.and.arrow.up', 'share');
export const LIST_ICON = icon('list.bullet', 'list');
