/*
 * Keeps one flag, raised when the logo fails to load, and returns either the plate or what the
 * caller gave to stand in its place.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

import { ArtPicture } from '@/cards/art/ArtPicture';
import { type EventVenue } from '@/data/events/event';
import { SaltmereColors } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface VenueLogoPlateProps {
  venue: EventVenue;
  /**
   * The outer side. Border and padding lie within it, so 44 leaves 34 for the logo, and the
   * corners get a radius of 11.
   */
  size?: number;
  fades?: boolean;
  /** Shown where there is no logo, or it can't be loaded. */
  fallback?: ReactNode;
}

/** The venue's logo on a small white plate. */
export function VenueLogoPlate({
  venue,
  size = 44,
  fades = false,
  fallback = null,
}: VenueLogoPlateProps) {
  // Needed for the border only: the plate's ground comes from the light palette whatever the
  // theme.
  const colors = useSaltmereColors();
  const [failed, setFailed] = useState(false);
  // Stays below the hooks, which must run on every render. The fallback is returned bare, without
  // the plate around it.
  if (!venue.logoUrl || failed) return fallback;
  return (
    <View
      accessible
      accessibilityLabel={`${venue.name} logo`}
      accessibilityRole="image"
      style={{
        backgroundColor: SaltmereColors.light.logoPlate,
        borderColor: colors.border,
        borderRadius: size / 4,
        borderWidth: 1,
        height: size,
        overflow: 'hidden',
        padding: 4,
        width: size,
      }}
      testID={`venue-logo-plate-${venue.id}`}
    >
      <ArtPicture
        fades={fades}
        fit="contain"
        onError={() => setFailed(true)}
        recyclingKey={`${venue.logoUrl}-logo`}
        style={{ flex: 1 }}
        uri={venue.logoUrl}
      />
    </View>
  );
}
