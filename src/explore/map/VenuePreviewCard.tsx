/*
 * Shows one selected map marker as a card: the venue's name and place line, a close button and,
 * under a thin rule, its first events of the day. What it displays comes from the props, while
 * helpers in venue-markers cap the rows and decide whether the link to the venue's page appears.
 * The card holds no selection of its own, so closing it or opening an event or venue is left to
 * the parent's callbacks.
 */
import { StyleSheet, View } from 'react-native';

import { isApproximatePlace } from '@/data/events/event-place';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { TextLink } from '@/design/buttons/TextLink';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useVeryLargeText } from '@/design/useLargeText';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { eventCountLabel } from '@/explore/map/map-words';
import { MapCard } from '@/explore/map/MapCard';
import { PreviewEventRow } from '@/explore/map/PreviewEventRow';
import { hasPlacePage, previewEvents, type VenueMarker } from '@/explore/map/venue-markers';
import { VenueMark } from '@/explore/map/VenueMark';

interface VenuePreviewCardProps {
  marker: VenueMarker;
  /**
   * Printed as given, after the city and any approximate note; the card does no date formatting.
   */
  dayLabel: string;
  now: Date;
  onClose: () => void;
  /**
   * When absent, the rows receive undefined as their onPress instead of a handler that would call
   * nothing.
   */
  onOpenEvent?: (eventId: string) => void;
  /**
   * The link needs both this callback and a marker that passes hasPlacePage; without either it is
   * left out.
   */
  onOpenVenue?: (venueId: string) => void;
}

/** The selected venue, and the first of its events that day. */
export function VenuePreviewCard({
  marker,
  dayLabel,
  now,
  onClose,
  onOpenEvent,
  onOpenVenue,
}: VenuePreviewCardProps) {
  const colors = useSaltmereColors();
  // At very large text the venue's mark is dropped to give the name its width, and the line
  // beneath may wrap, so the count pill can move to a row of its own.
  const isCramped = useVeryLargeText();
  const { venue, events } = marker;
  // The default limit of 3 applies: five events give three rows and "+2 more", while three or
  // fewer give a hiddenCount of 0 and no such line. The rows are the earliest ones only because
  // groupEventsByVenue has already sorted the events.
  const { shown, hiddenCount } = previewEvents(marker);
  // Brings its own leading separator, so the line reads "Gulfport · Approximate area · Today", and
  // the empty string leaves "Gulfport · Today" without a doubled dot.
  const approximate = isApproximatePlace(venue) ? ' · Approximate area' : '';
  return (
    <MapCard testID="map-preview">
      <View style={[styles.strip, { backgroundColor: colors.accentStrong }]} />
      <View style={styles.identity}>
        {!isCramped && <VenueMark venue={venue} />}
        <View style={styles.heading}>
          <Text accessibilityRole="header" lines={2} type="heading">
            {venue.name}
          </Text>
          <View style={[styles.subheading, isCramped && styles.wrapping]}>
            <Text color="textMuted" lines={1} style={styles.where} type="meta">
              {`${venue.city}${approximate} · ${dayLabel}`}
            </Text>
            {events.length > 1 && (
              <View style={[styles.count, { backgroundColor: colors.accentSurface }]}>
                <Text color="onAccentSurface" style={styles.bold} type="caption">
                  {eventCountLabel(events.length)}
                </Text>
              </View>
            )}
          </View>
        </View>
        <ButtonFrame
          accessibilityLabel="Close venue preview"
          hitSlop={8}
          onPress={onClose}
          style={[styles.close, { backgroundColor: colors.background }]}
          testID="map-preview-close"
        >
          <Text allowFontScaling={false} color="textMuted" type="label">
            ✕
          </Text>
        </ButtonFrame>
      </View>
      <View style={[styles.events, { borderTopColor: colors.border }]}>
        {shown.map((event) => (
          <PreviewEventRow
            event={event}
            key={event.id}
            now={now}
            onPress={onOpenEvent && (() => onOpenEvent(event.id))}
          />
        ))}
        {hiddenCount > 0 && (
          <Text color="textMuted" style={styles.more} type="meta">{`+${hiddenCount} more`}</Text>
        )}
        {onOpenVenue && hasPlacePage(marker) && (
          <TextLink
            accessibilityHint="Shows everything coming up at this place"
            accessibilityLabel={`More at ${venue.name}`}
            label={`More at ${venue.name} ›`}
            onPress={() => onOpenVenue(venue.id)}
            testID="map-preview-venue"
          />
        )}
      </View>
    </MapCard>
  );
}

/**
 * The close button is a circle because its radius is half its side of 30. In the subheading, only
 * the place text is allowed to shrink, so a long city name is cut before the count pill is
 * squeezed.
 */
const styles = StyleSheet.create({
  strip: { height: 3 },
  identity: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.three - Spacing.one,
    paddingHorizontal: Spacing.three,
    paddingVertical: Spacing.three - Spacing.one,
  },
  heading: { flex: 1, gap: Spacing.half },
  subheading: { flexDirection: 'row', alignItems: 'center', gap: Spacing.two },
  wrapping: { flexWrap: 'wrap', rowGap: Spacing.half },
  where: { flexShrink: 1 },
  count: { paddingHorizontal: Spacing.two, paddingVertical: 1, borderRadius: SaltmereRadius.pill },
  bold: { fontWeight: '700' },
  close: {
    width: 30,
    height: 30,
    alignSelf: 'flex-start',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
  },
  events: {
    paddingHorizontal: Spacing.three,
    paddingVertical: Spacing.one,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  more: { paddingVertical: Spacing.one },
});
