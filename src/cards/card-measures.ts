import { FEED_WELL_SIZE } from '@/cards/art/feed-art';
import { Spacing } from '@/design/tokens';

/** What event cards share with their loading placeholders and neighbours, so that all line up. */

export const CARD_PADDING = Spacing.three - Spacing.one;

/** The name beside a mark's pill is cut short, and takes the next line where too little would be left. */
export const MARK_NAME = { flexBasis: 56, flexGrow: 1 } as const;

export const CARD_TOP_MIN_HEIGHT = CARD_PADDING + FEED_WELL_SIZE + Spacing.two;
