/*
 * Draws one place as a pressable card with its picture, names, distance, count and the event to
 * feature at the moment. Most of the words are prepared before rendering and used twice: as
 * visible text, and joined into one label for screen readers. The time comes from useNow, so the
 * featured event can change while the place stays the same.
 */
import { StyleSheet, View } from 'react-native';

import { ArtPicture } from '@/cards/art/ArtPicture';
import { formatEventWhen, keepTimesWhole } from '@/cards/event-words';
import { isApproximatePlace, placeSecondaryLine } from '@/data/events/event-place';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { SymbolIcon } from '@/design/Symbol';
import { icon } from '@/design/symbol-names';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { type DiscoveryOrigin } from '@/discovery/location/discovery-origin';
import { type ExplorePlace, nextAtPlace } from '@/explore/places/explore-places';
import { PLACE_MARK_SIZE, placeCardStyles } from '@/explore/places/place-card-styles';
import { distanceLabel, NEXT_LABELS, upcomingCountLabel } from '@/explore/places/place-words';
import { PlacePhoto } from '@/explore/venue/PlacePhoto';
import { type PlacePicture, usePlacePicture } from '@/explore/venue/usePlacePicture';
import { useNow } from '@/shell/now';

interface PlaceCardProps {
  /**
   * The event nextAtPlace picks from its upcoming list is used without a check for none, so a
   * place is expected to have at least one.
   */
  place: ExplorePlace;
  origin: DiscoveryOrigin;
  onOpenVenue?: (venueId: string) => void;
}

export function PlaceCard({ place, origin, onOpenVenue }: PlaceCardProps) {
  const colors = useSaltmereColors();
  const now = useNow();
  const { venue, upcoming } = place;
  // A photo, a logo or null, which selects the picture, the plated mark or the icon. When an image
  // fails to load the hook moves on to the next, so the card only renders what it is given.
  const picture = usePlacePicture(venue);
  const { event, kind } = nextAtPlace(upcoming, now);
  // The label takes this text as it is; only the visible line goes through keepTimesWhole.
  const when = formatEventWhen(event, now, 'short');
  // Dropping empty strings avoids a blank row on the card and a stray comma in the label. The
  // lines also serve as React keys, so they must differ from each other.
  const lines = [
    placeSecondaryLine(venue),
    isApproximatePlace(venue) ? 'Approximate area' : '',
  ].filter(Boolean);
  const facts = [distanceLabel(place, origin), upcomingCountLabel(upcoming.length)];
  // This label stands for the whole card, so a fact added to the layout must be added here to be
  // heard. It runs in the card's order: "Pier, 14 Pier Road, Gulfport, Under 1 mi from Gulfport, 1
  // upcoming, On now: Brass", then the time.
  const spoken = [venue.name, ...lines, ...facts, `${NEXT_LABELS[kind]}: ${event.title}`, when];

  return (
    <ButtonFrame
      accessibilityHint="Opens this place's page"
      accessibilityLabel={spoken.join(', ')}
      onPress={onOpenVenue && (() => onOpenVenue(venue.id))}
      style={[
        placeCardStyles.card,
        { backgroundColor: colors.surface, borderColor: colors.border },
      ]}
      testID={`explore-place-${venue.id}`}
    >
      {picture?.kind === 'photo' && (
        <PlacePhoto name={venue.name} picture={picture} testID={`explore-photo-${venue.id}`} />
      )}
      <View style={placeCardStyles.body}>
        <View style={placeCardStyles.identity}>
          {picture?.kind !== 'photo' && <PlaceMark logo={picture} venueId={venue.id} />}
          <View style={styles.names}>
            <Text lines={2} type="eventTitle">
              {venue.name}
            </Text>
            {lines.map((line) => (
              <Text color="textMuted" key={line} lines={2} type="meta">
                {line}
              </Text>
            ))}
          </View>
        </View>
        <Text color="accentText" type="label">
          {facts.join(' · ')}
        </Text>
        <View style={[placeCardStyles.next, styles.next, { borderTopColor: colors.border }]}>
          <Text
            color={kind === 'on-now' ? 'accentText' : 'textMuted'}
            style={styles.kind}
            type="caption"
          >
            {NEXT_LABELS[kind]}
          </Text>
          <Text lines={2} style={styles.title} type="body">
            {event.title}
          </Text>
          <Text color="textMuted" lines={2} type="meta">
            {keepTimesWhole(when)}
          </Text>
        </View>
      </View>
    </ButtonFrame>
  );
}

/**
 * The type of `logo` would admit a photo, but PlaceCard mounts this only when the picture is not
 * one. Null brings the icon, which is hidden from screen readers because it adds nothing to the
 * card's label.
 */
function PlaceMark({ logo, venueId }: { logo: PlacePicture | null; venueId: string }) {
  const colors = useSaltmereColors();
  return logo ? (
    <View
      style={[
        styles.mark,
        styles.plate,
        { backgroundColor: colors.logoPlate, borderColor: colors.border },
      ]}
    >
      <ArtPicture {...logo.image} style={styles.logo} testID={`explore-logo-${venueId}`} />
    </View>
  ) : (
    <View
      aria-hidden
      style={[styles.mark, styles.well, { backgroundColor: colors.accentSurface }]}
      testID={`explore-icon-${venueId}`}
    >
      <SymbolIcon
        color={colors.onAccentSurface}
        names={icon('building.2', 'storefront')}
        size={26}
      />
    </View>
  );
}

/**
 * Logo and icon share the size and corners of `mark`, so falling back from one to the other does
 * not move the names beside it.
 */
const styles = StyleSheet.create({
  mark: { width: PLACE_MARK_SIZE, height: PLACE_MARK_SIZE, borderRadius: SaltmereRadius.tile },
  plate: { padding: Spacing.one, borderWidth: 1 },
  logo: { flex: 1 },
  well: { alignItems: 'center', justifyContent: 'center' },
  names: { flex: 1, gap: Spacing.half },
  next: { gap: Spacing.half },
  kind: { fontWeight: '800', letterSpacing: 0.6, textTransform: 'uppercase' },
  title: { fontWeight: '700' },
});
