/*
 * Shows the discovery area as a small button that opens the area chooser. Both of its wordings
 * come from one reading of the session: `chipLabel` makes the short text on the chip, and
 * `spokenLabel` builds that text into a full sentence for screen readers. Until there is an
 * origin, the chip tells whether one is being looked for or has to be set.
 */
import { StyleSheet } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { FittingText } from '@/design/FittingText';
import { SymbolIcon } from '@/design/Symbol';
import { icon } from '@/design/symbol-names';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { type DiscoverySession, useDiscoverySession } from '@/discovery/DiscoverySession';
import { originChipLabel, originDistancePhrase } from '@/discovery/location/discovery-origin';

const PIN_ICON = icon('mappin.and.ellipse', 'location_on');
/** The chip can’t widen, so larger letters would only hide the town’s name. */
const LABEL_MAX_SCALE = 1.35;
/**
 * The chip is at least 30 high, so 8 above and 8 below make 46 to press.
 */
const TOUCH_MARGIN = { top: 8, bottom: 8, left: 4, right: 4 };

/** Names the area in use, on the dark band of the mastheads; opens the choice of another. */
export function LocationChip({ testID = 'location-chip' }: { testID?: string }) {
  const colors = useSaltmereColors();
  const session = useDiscoverySession();
  const label = chipLabel(session);
  return (
    <ButtonFrame
      accessibilityLabel={spokenLabel(session, label)}
      hitSlop={TOUCH_MARGIN}
      onPress={session.openAreaChooser}
      style={[styles.chip, { borderColor: colors.onAnchorMuted }]}
      testID={testID}
    >
      <SymbolIcon color={colors.onAnchor} names={PIN_ICON} size={14} weight="semibold" />
      <FittingText
        maxFontSizeMultiplier={LABEL_MAX_SCALE}
        minimumFontScale={0.7}
        numberOfLines={1}
        style={[styles.label, { color: colors.onAnchor }]}
      >
        {label}
      </FittingText>
    </ButtonFrame>
  );
}

/**
 * An origin wins over both statuses, so a search that is still running doesn't hide the area in
 * use.
 */
function chipLabel({ origin, originStatus, locationStatus }: DiscoverySession): string {
  if (origin) return originChipLabel(origin);
  // 'idle' counts as looking too, so 'Set location' appears only once the location status has
  // moved on and nothing is being restored.
  const isLooking =
    originStatus === 'restoring' || locationStatus === 'idle' || locationStatus === 'locating';
  return isLooking ? 'Locating…' : 'Set location';
}

function spokenLabel({ origin }: DiscoverySession, label: string): string {
  if (!origin) return `Discovery location: ${label}. Change location`;
  // Only an origin from the device gets the distance phrase, with the label in brackets. A chosen
  // place with the label 'Biloxi' and 25 miles reads 'Showing events within 25 miles of Biloxi.
  // Change location'.
  const place = origin.source === 'device' ? `${originDistancePhrase(origin)} (${label})` : label;
  return `Showing events within ${origin.radiusMiles} miles of ${place}. Change location`;
}

/**
 * React Native doesn't shrink children by default: `flexShrink` on the chip and on the label lets
 * a long name give way.
 */
const styles = StyleSheet.create({
  chip: {
    maxWidth: 168,
    minHeight: 30,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.one,
    borderWidth: 1,
    borderRadius: SaltmereRadius.pill,
    paddingHorizontal: Spacing.two + Spacing.half,
    paddingVertical: Spacing.one,
  },
  label: { flexShrink: 1, fontSize: 13, lineHeight: 18, fontWeight: '600' },
});
