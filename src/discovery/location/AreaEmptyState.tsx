/*
 * Offers ways on from an area without events: reporting one, looking within a wider radius or
 * choosing another place. The origin and the last two actions come from the discovery session, so
 * a press there changes shared state and nothing is kept here. Reporting is left to the parent
 * through `onSpotEvent`. The surface beneath decides the colour roles of the plain text and the
 * links.
 */
import { StyleSheet, View } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { type ColorRole, SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { originDistancePhrase } from '@/discovery/location/discovery-origin';
import { areaEmptyTitle, widerRadii } from '@/discovery/location/location-words';

/**
 * The same line for every origin, so it must be edited by hand when the coverage changes.
 */
const COVERED_MARKETS_LINE =
  'Saltmere covers the Mississippi Gulf Coast, Mobile and Baldwin counties, the Pensacola area and Tupelo.';

interface AreaEmptyStateProps {
  /** Without it the button is disabled. */
  onSpotEvent?: () => void;
  /** Stands on the feed's canvas. */
  onCanvas?: boolean;
}

/** Stands where no day of the area has an event. */
export function AreaEmptyState({ onSpotEvent, onCanvas = false }: AreaEmptyStateProps) {
  const colors = useSaltmereColors();
  const { origin, setRadius, openAreaChooser } = useDiscoverySession();
  // Must stay below the hooks, which React needs to run in the same order at each render. From
  // here on the origin is set, as the title, the radii and the spoken labels require.
  if (!origin) return null;

  // Muted text and links each have a role for the canvas, so both must follow the flag together.
  const muted = onCanvas ? 'canvasMuted' : 'textMuted';
  const linkColor = onCanvas ? 'canvasLink' : 'accentText';
  // Worked out from the origin's own radius at each render. The row below is guarded by `length >
  // 0` and not by `length`, because a bare 0 would be rendered outside a `Text`, which React
  // Native rejects.
  const wider = widerRadii(origin.radiusMiles);
  return (
    <View style={styles.state} testID="area-empty">
      <Text accessibilityRole="header" style={styles.title} type="heading">
        {areaEmptyTitle(origin)}
      </Text>
      <Text color={muted} style={styles.centered} testID="area-empty-body" type="body">
        {"Know about something we're missing?"}
      </Text>
      <ButtonFrame
        onPress={onSpotEvent}
        style={[styles.spot, { backgroundColor: colors.beaconContainer }]}
        testID="area-empty-spot-event"
      >
        <Text color="beaconAction" style={styles.spotLabel}>
          Spot an Event
        </Text>
      </ButtonFrame>
      {wider.length > 0 && (
        <View style={styles.wider} testID="area-empty-wider">
          {wider.map((miles) => (
            <Link
              accessibilityLabel={`Look within ${miles} miles of ${originDistancePhrase(origin)}`}
              color={linkColor}
              key={miles}
              label={`Look within ${miles} miles`}
              onPress={() => setRadius(miles)}
              testID={`area-empty-radius-${miles}`}
            />
          ))}
        </View>
      )}
      <Link
        color={linkColor}
        label="Choose a place"
        onPress={openAreaChooser}
        testID="area-empty-choose-place"
      />
      <Text color={muted} style={styles.markets} testID="area-empty-markets" type="caption">
        {COVERED_MARKETS_LINE}
      </Text>
    </View>
  );
}

interface LinkProps {
  label: string;
  /**
   * Falls back to `label`. The radius links pass a fuller one that adds the place, since the miles
   * alone don't tell a listener where they are measured from.
   */
  accessibilityLabel?: string;
  color: ColorRole;
  onPress: () => void;
  testID: string;
}

/**
 * Shared by the radius links and the place link. The frame carries the press, the test id and the
 * spoken label; the inner `Text` carries only the look.
 */
function Link({ label, accessibilityLabel = label, color, onPress, testID }: LinkProps) {
  return (
    <ButtonFrame
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      style={styles.link}
      testID={testID}
    >
      <Text color={color} style={styles.linkLabel}>
        {label}
      </Text>
    </ButtonFrame>
  );
}

/**
 * `link` is at least 44 high around a line of 20, which leaves room for a finger. `wider` sets
 * only a `columnGap`, so links that wrap onto another row rely on that height for their distance.
 */
const styles = StyleSheet.create({
  state: {
    alignItems: 'center',
    gap: Spacing.two,
    paddingHorizontal: Spacing.four,
    paddingVertical: Spacing.five,
  },
  title: { maxWidth: 360, textAlign: 'center' },
  centered: { textAlign: 'center' },
  spot: {
    minHeight: 48,
    justifyContent: 'center',
    borderRadius: SaltmereRadius.pill,
    paddingHorizontal: Spacing.four,
    marginVertical: Spacing.one,
  },
  spotLabel: { fontSize: 15, lineHeight: 20, fontWeight: '700' },
  wider: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: Spacing.three,
  },
  link: { minHeight: 44, justifyContent: 'center', paddingHorizontal: Spacing.one },
  linkLabel: { fontSize: 14, lineHeight: 20, fontWeight: '700', textAlign: 'center' },
  markets: { maxWidth: 340, textAlign: 'center' },
});
