/*
 * Lays out the screen on which an area is chosen: the current origin, the radius, the device's
 * location, a fixed coastal area and a search for places. A choice of the fixed area or a found
 * place becomes a manual origin carrying the radius in force and goes out through `onChoose`; the
 * device and radius controls call their own handlers instead. Nothing chosen is stored here, so
 * the parent has to pass the new origin and radius back in for the screen to show them.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { TextLink } from '@/design/buttons/TextLink';
import { GroupHeading } from '@/design/destination/GroupHeading';
import { icon } from '@/design/symbol-names';
import { Text } from '@/design/Text';
import { ContentColumn, SaltmereType, Spacing } from '@/design/tokens';
import { AreaChoice } from '@/discovery/area-chooser/AreaChoice';
import { PlaceFinder } from '@/discovery/area-chooser/PlaceFinder';
import { type RecentPlaces } from '@/discovery/area-chooser/useRecentPlaces';
import { useSearchRoom } from '@/discovery/area-chooser/useSearchRoom';
import {
  DISCOVERY_RADII_MILES,
  type DiscoveryOrigin,
  discoveryRadius,
  type ManualOrigin,
  manualOrigin,
  originChipLabel,
} from '@/discovery/location/discovery-origin';
import { type DeviceLocationAction, originStatusLine } from '@/discovery/location/location-words';
import {
  type DiscoveryPlace,
  GULF_COAST,
  placeFromUsPlace,
} from '@/discovery/places/discovery-place';
import { type PlaceResult } from '@/discovery/places/place-results';
import { findPlaceZone } from '@/discovery/places/place-zone';
import { SelectorChip } from '@/discovery/SelectorChip';

const PIN_ICON = icon('location.fill', 'location_on');
const WAVES_ICON = icon('water.waves', 'waves');

interface AreaChooserProps {
  /**
   * Null while no area is set; the cancel link then reads "Not now" instead of naming the place
   * that would be kept.
   */
  current: DiscoveryOrigin | null;
  onChoose: (origin: ManualOrigin) => void;
  /**
   * Without it no cancel link is drawn, which suits a caller that needs an area before going on.
   */
  onCancel?: () => void;
  /**
   * Leaving it out removes the device button and the problem line together; a null `problem` hides
   * just the line.
   */
  device?: { problem: string | null; action: DeviceLocationAction };
  /** The radius in force and the way to change it; without it, the current origin's stays. */
  radius?: { miles: number; onChange: (miles: number) => void };
  recent?: RecentPlaces;
}

/** Where to look for events, and how far. */
export function AreaChooser({
  current,
  onChoose,
  onCancel,
  device,
  radius,
  recent,
}: AreaChooserProps) {
  // Shared by the scroll view and the search hook, so it must stay attached to the view below for
  // the hook to reach it.
  const scrollRef = useRef<ScrollView>(null);
  const search = useSearchRoom(scrollRef);
  // The caller's radius comes first. With `radius.miles` at 25 and a current origin of 10, the
  // heading, the coastal choice and any new origin all use 25; without `radius`, the current
  // origin's 10 goes through `discoveryRadius`. With neither, that function receives undefined.
  const radiusMiles = radius?.miles ?? discoveryRadius(current?.radiusMiles);

  // Copies just the fields an origin needs, and is the one way to `onChoose`, so both kinds of
  // choice get the radius in the same manner.
  function choose({ latitude, longitude, label, timeZone }: DiscoveryPlace) {
    onChoose(manualOrigin({ latitude, longitude, label, timeZone, radiusMiles }));
  }

  // The place is remembered before the time zone is looked up, so a slow or failed lookup cannot
  // lose it from the recent ones. A zone the place already has skips the lookup. If the lookup
  // fails, the zone becomes null and the place is still chosen; `timeZone` stands after the spread
  // so that this result wins.
  async function pick({ place, twin }: PlaceResult) {
    recent?.remember(place, twin);
    const timeZone = place.timeZone ?? (await findPlaceZone(place).catch(() => null));
    choose({ ...placeFromUsPlace(place), timeZone });
  }

  // With "handled", a tap on a result while the keyboard is up presses that result instead of
  // merely closing the keyboard. `search.room` comes after the column style and may therefore
  // override it. A radius that matches none of the offered distances leaves every chip unselected,
  // though the heading still states it.
  return (
    <ScrollView
      contentContainerStyle={[styles.column, search.room]}
      keyboardShouldPersistTaps="handled"
      ref={scrollRef}
      testID="area-chooser"
    >
      <View style={styles.heading}>
        <Text accessibilityRole="header" type="title">
          Discovery location
        </Text>
        <Text color="textMuted" testID="location-status" type="body">
          {originStatusLine(current)}
        </Text>
      </View>

      <Text style={styles.radius} testID="location-radius">
        {`Within ${radiusMiles} miles`}
      </Text>
      {radius && (
        <View style={styles.radii} testID="location-radius-options">
          {DISCOVERY_RADII_MILES.map((miles) => (
            <SelectorChip
              accessibilityLabel={`Within ${miles} miles`}
              isSelected={miles === radiusMiles}
              key={miles}
              label={`${miles} mi`}
              onPress={() => radius.onChange(miles)}
              testID={`location-radius-${miles}`}
              variant="category"
            />
          ))}
        </View>
      )}

      {device?.problem != null && (
        <Text color="textMuted" live testID="location-problem" type="meta">
          {device.problem}
        </Text>
      )}
      {device && (
        <AreaChoice
          detail="Approximate location, only while Saltmere is open"
          disabled={device.action.disabled}
          icon={PIN_ICON}
          label={device.action.label}
          onPress={device.action.onPress}
          testID="location-device-action"
        />
      )}

      <GroupHeading label="Or choose a place" style={styles.section} />
      <AreaChoice
        accessibilityLabel={`${GULF_COAST.title}, within ${radiusMiles} miles of ${GULF_COAST.name}`}
        detail={`Within ${radiusMiles} miles of ${GULF_COAST.name}`}
        icon={WAVES_ICON}
        label={GULF_COAST.title}
        onPress={() => choose(GULF_COAST)}
        testID="area-choose-gulf-coast"
      />
      <View onLayout={search.onFieldLayout} style={styles.finder}>
        <PlaceFinder
          isUsed={search.isUsed}
          onFirstLetter={search.onFirstLetter}
          onFocus={search.onFieldFocus}
          onPick={pick}
          recent={recent}
        />
      </View>

      {onCancel && (
        <TextLink
          label={current ? `Keep ${originChipLabel(current)}` : 'Not now'}
          onPress={onCancel}
          testID="area-chooser-cancel"
        />
      )}
      <Text color="textMuted" type="caption">
        Places: U.S. Census Bureau Gazetteer.
      </Text>
    </ScrollView>
  );
}

/**
 * `ContentColumn` is spread first so that the gap and padding given here take precedence over any
 * it brings.
 */
const styles = StyleSheet.create({
  column: {
    ...ContentColumn,
    gap: Spacing.three - Spacing.one,
    padding: Spacing.three,
  },
  heading: { gap: Spacing.one },
  radius: { ...SaltmereType.heading, marginTop: Spacing.two },
  radii: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two },
  section: { marginTop: Spacing.three },
  finder: { gap: Spacing.three - Spacing.one },
});
