/*
 * Puts the map screen together: masthead, mode row, a note on unplaced events, the map, and the
 * cards that lie over it. The session's events are grouped by venue and given live states, and the
 * resulting markers feed the counts, the pins and the selected card alike. The only state held
 * here is the selected venue's id: a press on a pin or halo sets it, and a press on the bare map
 * or closing the card clears it.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { BottomTabInset, Spacing } from '@/design/tokens';
import { useVeryLargeText } from '@/design/useLargeText';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { discoveryDayLabel } from '@/discovery/day-words';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { AreaEmptyState } from '@/discovery/location/AreaEmptyState';
import { needsLocationRecovery } from '@/discovery/location/location-words';
import { LocationRecovery } from '@/discovery/location/LocationRecovery';
import { DiscoveryModeRow } from '@/discovery/modes/DiscoveryModeRow';
import { regionForArea } from '@/explore/map/map-region';
import { unplacedNote } from '@/explore/map/map-words';
import { MapCard, MapDock } from '@/explore/map/MapCard';
import { MapMasthead } from '@/explore/map/MapMasthead';
import {
  groupEventsByVenue,
  liveNowCount,
  unplacedEventCount,
  withLiveStates,
} from '@/explore/map/venue-markers';
import { VenueMap } from '@/explore/map/VenueMap';
import { VenuePreviewCard } from '@/explore/map/VenuePreviewCard';
import { useNow } from '@/shell/now';

/**
 * Each callback may be left out. Without onOpenList the note on unplaced events still shows, but
 * without its link.
 */
interface MapScreenProps {
  onOpenEvent?: (eventId: string) => void;
  onOpenVenue?: (venueId: string) => void;
  onSpotEvent?: () => void;
  onOpenList?: () => void;
}

/** The feed's day and categories, as pins. It loads nothing of its own. */
export function MapScreen({ onOpenEvent, onOpenVenue, onSpotEvent, onOpenList }: MapScreenProps) {
  const colors = useSaltmereColors();
  // The map and the docked cards get the same inset, so both end above the tab bar and the safe
  // area.
  const bottomInset = useSafeAreaInsets().bottom + BottomTabInset;
  const now = useNow();
  const session = useDiscoverySession();
  const { area, events } = session;
  // Outlasts other days and areas: the card is back whenever its venue is.
  const [selectedId, select] = useState<string | null>(null);

  // Missing events become an empty list, so while nothing is loaded there are no markers and the
  // counts are 0.
  const groups = useMemo(() => groupEventsByVenue(events ?? []), [events]);
  // Kept apart from the grouping so that a new time redoes only the live states. The venues inside
  // the groups stay the same objects, which the memoised pins rely on.
  const markers = useMemo(() => withLiveStates(groups, now), [groups, now]);
  // Looked up by id on each render, because the markers are rebuilt as time passes and a stored
  // one would go stale. It is undefined when the venue has no marker on the chosen day.
  const selected = markers.find(({ venue }) => venue.id === selectedId);
  const unplaced = unplacedEventCount(events ?? []);
  const note = unplacedNote(unplaced, markers.length);
  // The hook has to stand first: behind the && it would be skipped whenever nothing is selected,
  // and React needs the same hooks on every render. With very large text the note gives up its
  // place to the open card.
  const cardNeedsRoom = useVeryLargeText() && selected !== undefined;
  const dayLabel = discoveryDayLabel(session.selectedDay);

  // The state setter goes to the map as it is, because its identity never changes; an inline arrow
  // there would redraw every pin. The empty card asks for exactly 0, so a week whose count is not
  // known yet doesn't show it. Docks come after the map so that they lie over it.
  return (
    <View style={[styles.fill, { backgroundColor: colors.background }]} testID="map-screen">
      <MapMasthead live={liveNowCount(markers)} unplaced={unplaced} venues={markers.length} />
      <View style={styles.modes}>
        <DiscoveryModeRow />
      </View>
      {note && !cardNeedsRoom ? (
        <View style={styles.note} testID="map-unplaced">
          <Text color="textMuted" style={styles.fill} type="caption">
            {note}
          </Text>
          {onOpenList && (
            <ButtonFrame
              accessibilityLabel={`See the list for ${dayLabel}`}
              hitSlop={16}
              onPress={onOpenList}
              testID="map-open-list"
            >
              <Text color="accentText" type="label">
                See the list
              </Text>
            </ButtonFrame>
          )}
        </View>
      ) : null}
      <View style={styles.fill}>
        {area && (
          <VenueMap
            bottomInset={bottomInset}
            markers={markers}
            onClearSelection={() => select(null)}
            onSelectVenue={select}
            region={regionForArea(area)}
            selectedVenueId={selected?.venue.id ?? null}
          />
        )}
        {needsLocationRecovery(session) && (
          <MapDock bottomInset={bottomInset} edge="top">
            <MapCard>
              <LocationRecovery />
            </MapCard>
          </MapDock>
        )}
        {session.weekEventCount === 0 && (
          <MapDock bottomInset={bottomInset} edge="top">
            <MapCard>
              <AreaEmptyState onSpotEvent={onSpotEvent} />
            </MapCard>
          </MapDock>
        )}
        {selected && (
          <MapDock bottomInset={bottomInset} edge="bottom">
            <VenuePreviewCard
              dayLabel={dayLabel}
              marker={selected}
              now={now}
              onClose={() => select(null)}
              onOpenEvent={onOpenEvent}
              onOpenVenue={onOpenVenue}
            />
          </MapDock>
        )}
      </View>
    </View>
  );
}

/**
 * The root, the map's area and the note's text share fill. In the note it takes the spare width,
 * which pushes the link to the far edge.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  modes: { paddingVertical: Spacing.one },
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.two,
    paddingHorizontal: Spacing.three,
    paddingBottom: Spacing.two,
  },
});
