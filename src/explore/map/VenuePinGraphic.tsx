/*
 * Draws the picture of a pin: a drop-shaped head, a dot in the category's colour and, if there is
 * a count to show, a badge in the corner. The parts are placed absolutely in a box measured by
 * pinGeometry, which also gives VenueMap the marker's anchor, so shape and anchor have to change
 * together.
 */
import { StyleSheet, View } from 'react-native';

import { type EventCategory } from '@/data/events/event';
import { Text } from '@/design/Text';
import { categoryTint } from '@/design/tokens';
import { PIN_PALETTE, pinColors, pinCountLabel, pinGeometry } from '@/explore/map/pin-style';

interface VenuePinGraphicProps {
  venueId: string;
  category: EventCategory;
  eventCount: number;
  isSelected: boolean;
  onLayout?: () => void;
}

export function VenuePinGraphic({
  venueId,
  category,
  eventCount,
  isSelected,
  onLayout,
}: VenuePinGraphicProps) {
  const { head, stroke, width, height, headLeft, headTop } = pinGeometry(isSelected);
  const colors = pinColors(isSelected);
  // An empty label means no badge is drawn.
  const count = pinCountLabel(eventCount);
  // For a head of 30 this is 11.4, rounded to 11; the dot then sits 9.5 in from the head's left
  // and top, which centres it.
  const dot = Math.round(head * 0.38);
  // Without collapsable set to false, Android may flatten a plain wrapping view out of the native
  // tree. Later children lie on top: head, dot, badge.
  return (
    <View
      collapsable={false}
      onLayout={onLayout}
      style={{ width, height }}
      testID={`pin-graphic-${venueId}`}
    >
      <View
        style={[
          styles.head,
          {
            left: headLeft,
            top: headTop,
            width: head,
            height: head,
            borderTopLeftRadius: head / 2,
            borderTopRightRadius: head / 2,
            borderBottomLeftRadius: head / 2,
            borderWidth: stroke,
            borderColor: colors.stroke,
            backgroundColor: colors.fill,
          },
        ]}
      />
      <View
        style={[
          styles.dot,
          {
            left: headLeft + (head - dot) / 2,
            top: headTop + (head - dot) / 2,
            width: dot,
            height: dot,
            borderRadius: dot / 2,
            backgroundColor: categoryTint(category),
          },
        ]}
        testID={`pin-dot-${venueId}`}
      />
      {count ? (
        <View style={styles.badge} testID={`pin-count-${venueId}`}>
          <Text allowFontScaling={false} style={styles.count}>
            {count}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

/**
 * The head rounds three corners and leaves the bottom right one square. Turned by 45 degrees, that
 * corner points straight down and becomes the tip: for a head of 30 it reaches about 21 below the
 * centre. The badge is at least as wide as it is high, so a single digit sits in a circle and
 * longer labels stretch it into a pill.
 */
const styles = StyleSheet.create({
  head: { position: 'absolute', transform: [{ rotate: '45deg' }] },
  dot: { position: 'absolute', borderWidth: 2, borderColor: PIN_PALETTE.background },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    height: 16,
    minWidth: 16,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 3,
    borderRadius: 8,
    borderWidth: 1.5,
    borderColor: PIN_PALETTE.anchor,
    backgroundColor: PIN_PALETTE.background,
  },
  count: { fontSize: 10, lineHeight: 12, fontWeight: '800', color: PIN_PALETTE.anchor },
});
