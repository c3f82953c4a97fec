/*
 * Lays out the brand at the left and up to three action buttons at the right of one row of fixed
 * height. The window's width picks one of two sizes for the lockup and the buttons together. Each
 * action in the table names the prop that handles it, so a button appears just when the caller
 * passes that handler, and a press leads back to the same prop.
 */
import { Image } from 'expo-image';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';

import { MASTHEAD_LOCKUP, sizeFor } from '@/design/brand/brand-images';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { SymbolIcon, type SymbolNames } from '@/design/Symbol';
import { icon } from '@/design/symbol-names';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/**
 * The row does not grow with its content; the actions need 50 of it, 44 for the buttons below a
 * margin of 6.
 */
export const MASTHEAD_IDENTITY_HEIGHT = 56;
export const MASTHEAD_LOCKUP_HEIGHT = 46;
export const MASTHEAD_LOCKUP_HEIGHT_NARROW = 40;
/**
 * The first width that counts as wide: 399 is narrow, 400 is not.
 */
export const MASTHEAD_NARROW_WIDTH = 400;
/**
 * Keeps a label inside its 44 point button: icon 20, gap 3 and a line of 14 × 1.3 = 18.2 make
 * 41.2.
 */
export const ACTION_LABEL_MAX_SCALE = 1.3;

interface MastheadBrandProps {
  onOpenTideWatch?: () => void;
  onOpenForecast?: () => void;
  onOpenSearch?: () => void;
}

interface MastheadAction {
  /**
   * Typed by the props' keys, so that renaming a handler breaks the table at compile time.
   */
  handler: keyof MastheadBrandProps;
  testID: string;
  label: string;
  /**
   * Replaces the visible label for screen readers, so it can say more than fits under the icon.
   */
  spoken: string;
  hint: string;
  icon: SymbolNames;
}

/**
 * The order here is the order on screen. `testID` also serves as the React key and must stay
 * unique.
 */
const ACTIONS: readonly MastheadAction[] = [
  {
    handler: 'onOpenTideWatch',
    testID: 'tide-watch-button',
    label: 'Tide Watch',
    spoken: 'Tide Watch',
    hint: 'Shows the events getting the most thumbs up',
    icon: icon('water.waves', 'waves'),
  },
  {
    handler: 'onOpenForecast',
    testID: 'forecast-button',
    label: 'Forecast',
    spoken: 'Extended Forecast',
    hint: "Shows what's coming up after this week",
    icon: icon('calendar', 'calendar_month'),
  },
  {
    handler: 'onOpenSearch',
    testID: 'search-button',
    label: 'Search',
    spoken: 'Search',
    hint: 'Finds events by name, venue, city or category',
    icon: icon('magnifyingglass', 'search'),
  },
];

/** The top row of the Feed's masthead: the brand, and the ways to the feed's companions. */
export function MastheadBrand(handlers: MastheadBrandProps) {
  const { width } = useWindowDimensions();
  const narrow = width < MASTHEAD_NARROW_WIDTH;
  const lockup = sizeFor(
    MASTHEAD_LOCKUP,
    narrow ? MASTHEAD_LOCKUP_HEIGHT_NARROW : MASTHEAD_LOCKUP_HEIGHT,
  );
  // With no handler at all the list is empty, and the container for the actions is left out too.
  const actions = ACTIONS.filter((action) => handlers[action.handler]);

  return (
    <View style={styles.brand} testID="masthead-brand">
      <View
        accessibilityLabel="Saltmere"
        accessibilityRole="header"
        accessible
        style={styles.lockup}
        testID="masthead-lockup"
      >
        <Image
          accessibilityLabel=""
          accessible={false}
          cachePolicy="memory-disk"
          contentFit="contain"
          contentPosition="left"
          source={MASTHEAD_LOCKUP.source}
          style={[lockup, styles.art]}
          testID="masthead-lockup-art"
        />
      </View>
      {actions.length > 0 ? (
        <View style={styles.actions} testID="feed-product-actions">
          {actions.map((action) => (
            <ActionButton
              action={action}
              key={action.testID}
              narrow={narrow}
              onPress={() => handlers[action.handler]?.()}
            />
          ))}
        </View>
      ) : null}
    </View>
  );
}

interface ActionButtonProps {
  action: MastheadAction;
  narrow: boolean;
  onPress: () => void;
}

/**
 * Icon and text both take the `onAnchor` colour, since the button sets no background here.
 */
function ActionButton({ action, narrow, onPress }: ActionButtonProps) {
  const colors = useSaltmereColors();
  return (
    <ButtonFrame
      accessibilityHint={action.hint}
      accessibilityLabel={action.spoken}
      onPress={onPress}
      style={[styles.action, narrow ? styles.narrowAction : styles.wideAction]}
      testID={action.testID}
    >
      <SymbolIcon color={colors.onAnchor} names={action.icon} size={20} weight="semibold" />
      <Text
        maxFontSizeMultiplier={ACTION_LABEL_MAX_SCALE}
        numberOfLines={1}
        style={[styles.actionLabel, { color: colors.onAnchor }]}
      >
        {action.label}
      </Text>
    </ButtonFrame>
  );
}

/**
 * `marginLeft: 'auto'` pushes the actions to the right edge, however much room the lockup leaves.
 * The minimum widths let a longer label widen its button.
 */
const styles = StyleSheet.create({
  brand: { width: '100%', height: MASTHEAD_IDENTITY_HEIGHT, flexDirection: 'row' },
  // Gives way to the actions on the smallest phones and under large text.
  lockup: { flexShrink: 1, justifyContent: 'center', marginRight: Spacing.one },
  art: { maxWidth: '100%' },
  actions: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.one,
    marginTop: 6,
    marginLeft: 'auto',
  },
  action: { height: 44, alignItems: 'center', justifyContent: 'center', gap: 3 },
  wideAction: { minWidth: 66, paddingHorizontal: Spacing.one },
  narrowAction: { minWidth: 58, paddingHorizontal: Spacing.half },
  actionLabel: { fontSize: 11, lineHeight: 14, fontWeight: '700', letterSpacing: 0.2 },
});
