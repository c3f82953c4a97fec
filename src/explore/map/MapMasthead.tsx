/*
 * Draws the band at the top of the map screen: badge, title, location chip, a summary in words and
 * the day selector. The counts come from the caller, while load state, day and categories come
 * from the discovery session, and the summary joins the two. It checks the session step by step
 * and shows the counts only once there are events to count.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { HarborBadge } from '@/design/brand/HarborBadge';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useLargeText } from '@/design/useLargeText';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { discoveryDayLabel } from '@/discovery/day-words';
import { DaySelector } from '@/discovery/DaySelector';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { needsLocationRecovery } from '@/discovery/location/location-words';
import { LocationChip } from '@/discovery/location/LocationChip';
import { mapSummary } from '@/explore/map/map-words';

/**
 * MapScreen derives venues and live from its markers. The unplaced count is one of events, not of
 * venues.
 */
interface MapCounts {
  venues: number;
  live: number;
  unplaced: number;
}

export function MapMasthead(counts: MapCounts) {
  const colors = useSaltmereColors();
  // The top inset goes into the padding rather than a margin, so the band's colour also fills the
  // strip behind the status bar.
  const { top, left, right } = useSafeAreaInsets();
  return (
    <View
      style={[
        styles.band,
        {
          backgroundColor: colors.anchor,
          paddingTop: top + Spacing.two,
          paddingLeft: left,
          paddingRight: right,
        },
      ]}
    >
      <View style={styles.titleRow}>
        <HarborBadge accessibilityLabel="Saltmere" size={42} />
        <View style={styles.words}>
          <View style={styles.titleLine}>
            <Text accessibilityRole="header" color="onAnchor" type="title">
              Map
            </Text>
            <LocationChip testID="map-location-chip" />
          </View>
          <Summary {...counts} />
        </View>
      </View>
      <DaySelector tone="onDark" />
    </View>
  );
}

/**
 * The order of the checks matters. A failed load is told first, whatever else the session still
 * holds, because it is the one state that offers a retry. The checks for origin and events have to
 * come before the counts: MapScreen treats missing events as an empty list, so an unfinished load
 * would otherwise read as a finished one with 0 venues.
 */
function Summary({ venues, live, unplaced }: MapCounts) {
  const session = useDiscoverySession();
  const { origin, events, selectedDay, selectedCategories } = session;
  if (session.loadFailed) {
    return (
      <ButtonFrame
        accessibilityLabel="Couldn't load events. Try again"
        hitSlop={16}
        style={styles.retry}
        onPress={session.reload}
        testID="map-retry"
      >
        <SummaryLine text="Couldn't load events · Tap to try again" />
      </ButtonFrame>
    );
  }
  // Without an origin the words tell a wait from a dead end. When needsLocationRecovery holds,
  // MapScreen also lays its recovery card over the map.
  if (!origin) {
    const text = needsLocationRecovery(session) ? 'No location yet' : 'Finding what’s on near you…';
    return <SummaryLine text={text} />;
  }
  // Only missing events count as still loading. An empty list is truthy and goes on to the summary
  // with its zero counts.
  if (!events) return <SummaryLine text="Looking for what’s on…" />;
  const day = discoveryDayLabel(selectedDay);
  return <SummaryLine text={mapSummary(venues, day, selectedCategories, live, unplaced)} />;
}

/**
 * Large text gets a second line before it is cut off.
 */
function SummaryLine({ text }: { text: string }) {
  const wraps = useLargeText();
  return (
    <Text color="onAnchorMuted" numberOfLines={wraps ? 2 : 1} testID="map-summary" type="meta">
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  band: {
    overflow: 'hidden',
    gap: Spacing.three - Spacing.one,
    paddingBottom: Spacing.three - Spacing.one,
    borderBottomLeftRadius: SaltmereRadius.card + Spacing.two,
    borderBottomRightRadius: SaltmereRadius.card + Spacing.two,
  },
  // Its touch area must not lie over the chip's.
  retry: { zIndex: -1 },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.two,
    paddingHorizontal: Spacing.three,
  },
  // The summary runs on under the chip: beside it, it would lose its day and its live count.
  words: { flex: 1, gap: Spacing.half },
  titleLine: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Spacing.two,
  },
});
