/*
 * Turns venue markers into pins and halos on a map, and shows a sentence in its place where there
 * is no map. Each marker yields a halo and a pin as separate memoised components, so a new live
 * tier or selection redraws only the marks whose own props differ. A press on either reports the
 * venue's id, and a press on the map asks to clear the selection. The caller holds the selection
 * and passes it back in.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { type EventCategory, type EventVenue } from '@/data/events/event';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { haloLabel, MAP_UNAVAILABLE, pinLabel } from '@/explore/map/map-words';
import { MapAttribution } from '@/explore/map/MapAttribution';
import { haloFor, markerZIndex, pinCategory, pinGeometry } from '@/explore/map/pin-style';
import { type VenueMarker } from '@/explore/map/venue-markers';
import { VenuePinGraphic } from '@/explore/map/VenuePinGraphic';
import { type MapRegion } from '@/platform/map/map-types';
import { MapMarker } from '@/platform/map/MapMarker';
import { MapView } from '@/platform/map/MapView';
import { type LiveTier } from '@/shell/live-state';

interface VenueMapProps {
  markers: readonly VenueMarker[];
  selectedVenueId: string | null;
  /** Keep its identity: a new function redraws every pin. */
  onSelectVenue: (venueId: string) => void;
  /**
   * May be a new function each time, since it goes to the map alone and not to the memoised marks.
   */
  onClearSelection: () => void;
  bottomInset: number;
  /**
   * Read as the starting region only. A later one takes effect because its values form the map's
   * key, and a new key mounts a new map.
   */
  region: MapRegion;
}

/** Only another region makes the map anew: all else leaves it as the person has moved it. */
export function VenueMap({
  markers,
  selectedVenueId,
  onSelectVenue,
  onClearSelection,
  bottomInset,
  region,
}: VenueMapProps) {
  // The key is built from numbers, so an equal region in a new object leaves the map alone. The
  // fallback gets the bottom inset as padding, which centres its sentence in the part that stays
  // in view.
  return (
    <MapView
      bottomInset={bottomInset}
      fallback={
        <View style={[styles.unavailable, { paddingBottom: bottomInset }]}>
          <Text color="textMuted" style={styles.sentence} testID="map-unavailable" type="body">
            {MAP_UNAVAILABLE}
          </Text>
        </View>
      }
      initialRegion={region}
      key={`${region.latitude}:${region.longitude}:${region.latitudeDelta}`}
      onPress={onClearSelection}
      renderCredit={(styleCredit) => <MapAttribution styleCredit={styleCredit} />}
      testID="venue-map"
    >
      {markers.flatMap((marker) => {
        // Both marks belong to one venue, so their keys need the endings to stay distinct among
        // siblings. The stacking levels depend on tier and selection together, so a new tier can
        // redraw the pin too, although the pin is never given the tier itself.
        const { venue, live, events } = marker;
        const isSelected = venue.id === selectedVenueId;
        const levels = markerZIndex(live.tier, isSelected);
        return [
          <VenueHalo
            key={`${venue.id}:halo`}
            onSelect={onSelectVenue}
            tier={live.tier}
            venue={venue}
            zIndex={levels.halo}
          />,
          <VenuePin
            category={pinCategory(marker)}
            eventCount={events.length}
            isSelected={isSelected}
            key={`${venue.id}:pin`}
            onSelect={onSelectVenue}
            venue={venue}
            zIndex={levels.pin}
          />,
        ];
      })}
    </MapView>
  );
}

/** No `VenueMarker` among them: those are new each minute, and would redraw every pin. */
interface MarkProps {
  /**
   * Compared by identity in memo, so it must stay the same object for as long as the events do.
   */
  venue: EventVenue;
  zIndex: number;
  onSelect: (venueId: string) => void;
}

const pointOf = ({ latitude, longitude }: EventVenue) => ({ latitude, longitude });

/**
 * The look names all that changes the picture: selection, category and count, so 4 events and 5
 * events are different looks. A new look makes the marker anew, whereas a new zIndex only updates
 * it, which is why zIndex is left out of it. The graphic hands its onLayout back to the marker,
 * which stops tracking view changes once the picture has been laid out.
 */
const VenuePin = memo(function VenuePin({
  venue,
  zIndex,
  onSelect,
  category,
  eventCount,
  isSelected,
}: MarkProps & { category: EventCategory; eventCount: number; isSelected: boolean }) {
  // Anchor and offset follow the selection, because the graphic takes its own measurements from
  // the same geometry.
  const { anchor, centerOffset } = pinGeometry(isSelected);
  return (
    <MapMarker
      accessibilityLabel={pinLabel(venue, eventCount)}
      anchor={anchor}
      centerOffset={centerOffset}
      coordinate={pointOf(venue)}
      identifier={venue.id}
      look={`${isSelected ? 'selected' : 'idle'}:${category}:${eventCount}`}
      onPress={() => onSelect(venue.id)}
      selected={isSelected}
      testID={`map-pin-${venue.id}`}
      zIndex={zIndex}
    >
      {(onLayout) => (
        <VenuePinGraphic
          category={category}
          eventCount={eventCount}
          isSelected={isSelected}
          onLayout={onLayout}
          venueId={venue.id}
        />
      )}
    </MapMarker>
  );
});

/**
 * The anchor at 0.5 on both axes puts the middle of the ring on the venue's point. The tier alone
 * serves as the look, since size, border and fill all follow from it.
 */
const VenueHalo = memo(function VenueHalo({
  venue,
  zIndex,
  onSelect,
  tier,
}: MarkProps & { tier: LiveTier }) {
  // A tier without a halo puts no marker on the map at all, so the halo is mounted when its tier
  // begins and removed when it ends.
  const halo = haloFor(tier);
  if (!halo) return null;
  return (
    <MapMarker
      accessibilityValue={{ text: tier }}
      anchor={{ x: 0.5, y: 0.5 }}
      coordinate={pointOf(venue)}
      look={tier}
      onPress={() => onSelect(venue.id)}
      spokenAs={haloLabel(venue, tier)}
      testID={`map-halo-${venue.id}`}
      zIndex={zIndex}
    >
      {(onLayout) => (
        <View
          onLayout={onLayout}
          style={{
            width: halo.size,
            height: halo.size,
            borderRadius: halo.size / 2,
            borderWidth: halo.borderWidth,
            borderColor: halo.border,
            backgroundColor: halo.fill,
          }}
        />
      )}
    </MapMarker>
  );
});

const styles = StyleSheet.create({
  unavailable: { flex: 1, justifyContent: 'center', paddingHorizontal: Spacing.five },
  sentence: { textAlign: 'center' },
});
