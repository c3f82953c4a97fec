import { FEED_WELL_SIZE } from '@/cards/art/feed-art';
import { Spacing } from '@/design/tokens';

/** What event cards share with their loading placeholders and neighbours, so that all line up. */

export const CARD_PADDING = Spacing.three - Spacing.one;

export const CARD_TOP_MIN_HEIGHT = CARD_PADDING + FEED_WELL_SIZE + Spacing.two;
