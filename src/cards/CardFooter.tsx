import { type ReactNode } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';

import { CARD_PADDING } from '@/cards/card-measures';
import { CategoryPill } from '@/cards/CategoryPill';
import { offerChipDisplay, offerChipLabel } from '@/cards/event-words';
import { useOfferPlacement } from '@/cards/useOfferPlacement';
import { type Event } from '@/data/events/event';
import { Text } from '@/design/Text';
import { SaltmereRadius, SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface CardFooterProps {
  event: Event;
  /** The card's background. */
  ground: string;
  /** The buttons for what can be done with the event, if any. */
  actions: ReactNode;
}

/** What kind of event it is, what it costs, and what can be done with it. */
export function CardFooter({ event, ground, actions }: CardFooterProps) {
  const label = offerChipLabel(event);
  const offer = label?.trim() ? offerChipDisplay(label) : null;
  const placement = useOfferPlacement(offer);
  const besideCategory = offer !== null && !placement.below;
  return (
    <View style={styles.footer} testID={`card-actions-${event.id}`}>
      <View
        onLayout={placement.measureRow}
        style={[styles.row, placement.below && styles.rowAlone]}
        testID={`footer-top-${event.id}`}
      >
        <View
          style={[
            styles.context,
            // Gives way to the actions down to the category itself: the offer wraps before they do.
            besideCategory && { flexBasis: 0, minWidth: placement.categoryWidth },
          ]}
          testID={`footer-context-${event.id}`}
        >
          <CategoryPill
            category={event.category}
            lines={1}
            onLayout={placement.measureCategory}
            style={{
              backgroundColor: ground,
              maxWidth: placement.rowWidth || (offer === null ? '100%' : undefined),
            }}
            testID={`footer-category-${event.id}`}
          />
          {besideCategory && (
            <OfferChip
              offer={offer}
              onLayout={placement.measureOffer}
              testID={`footer-offer-${event.id}`}
            />
          )}
        </View>
        {actions && (
          <View
            onLayout={placement.measureActions}
            style={styles.actions}
            testID={`footer-actions-${event.id}`}
          >
            {actions}
          </View>
        )}
      </View>
      {offer !== null && placement.below && (
        <OfferChip
          offer={offer}
          onLayout={placement.measureOffer}
          testID={`footer-offer-below-${event.id}`}
        />
      )}
    </View>
  );
}

interface OfferChipProps {
  offer: string;
  onLayout: (event: LayoutChangeEvent) => void;
  testID: string;
}

function OfferChip({ offer, onLayout, testID }: OfferChipProps) {
  const colors = useSaltmereColors();
  return (
    <View
      onLayout={onLayout}
      style={[styles.offer, { backgroundColor: colors.accentSurface }]}
      testID={testID}
    >
      <Text lines={1} style={styles.offerText}>
        {offer}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  footer: {
    gap: 6,
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: CARD_PADDING,
    paddingVertical: Spacing.two,
  },
  row: {
    alignItems: 'center',
    columnGap: Spacing.two,
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: 6,
  },
  rowAlone: { minHeight: 32 },
  context: {
    alignItems: 'center',
    columnGap: Spacing.two,
    flexDirection: 'row',
    flexGrow: 1,
    flexWrap: 'wrap',
    rowGap: 6,
  },
  offer: {
    alignSelf: 'flex-start',
    borderRadius: SaltmereRadius.card,
    maxWidth: '100%',
    paddingHorizontal: 10,
    paddingVertical: 5,
  },
  offerText: { ...SaltmereType.caption, fontSize: 12, fontWeight: '800' },
  actions: {
    borderRadius: SaltmereRadius.pill,
    flexDirection: 'row',
    gap: Spacing.one,
    marginLeft: 'auto',
  },
});
