import { StyleSheet, View } from 'react-native';

import { LoadingPlaceholder } from '@/design/destination/LoadingPlaceholder';
import { SkeletonBlock } from '@/design/destination/SkeletonBlock';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { PLACE_MARK_SIZE, placeCardStyles } from '@/explore/places/place-card-styles';

/**
 * Fixed, as the number of places is not known while loading.
 */
const PLACE_SKELETON_CARDS = 3;

export function ExploreSkeleton() {
  return (
    <LoadingPlaceholder accessibilityLabel="Finding places" testID="explore-skeleton">
      <View style={styles.bars}>
        <SkeletonBlock height={17} width="62%" />
        <SkeletonBlock height={12} tone="quiet" width="48%" />
      </View>
      {Array.from({ length: PLACE_SKELETON_CARDS }, (_, index) => (
        <PlaceCardSkeleton key={index} />
      ))}
    </LoadingPlaceholder>
  );
}

/**
 * Follows PlaceCard's layout without a photo: mark beside names, a line of facts, then the
 * ruled-off next event. Change the two together, or the content will jump when the places arrive.
 */
function PlaceCardSkeleton() {
  const colors = useSaltmereColors();
  return (
    <View
      style={[
        placeCardStyles.card,
        placeCardStyles.body,
        { backgroundColor: colors.surface, borderColor: colors.border },
      ]}
    >
      <View style={placeCardStyles.identity}>
        <SkeletonBlock
          height={PLACE_MARK_SIZE}
          radius={SaltmereRadius.tile}
          width={PLACE_MARK_SIZE}
        />
        <View style={[styles.bars, styles.names]}>
          <SkeletonBlock height={17} width="70%" />
          <SkeletonBlock height={12} tone="quiet" width="54%" />
        </View>
      </View>
      <SkeletonBlock height={13} width="44%" />
      <View style={[placeCardStyles.next, styles.bars, { borderTopColor: colors.border }]}>
        <SkeletonBlock height={11} tone="quiet" width="24%" />
        <SkeletonBlock height={15} width="66%" />
        <SkeletonBlock height={12} tone="quiet" width="50%" />
      </View>
    </View>
  );
}

/**
 * The bars beside the mark have widths in percent, so their column needs flex to give them the
 * rest of the row to measure against.
 */
const styles = StyleSheet.create({ bars: { gap: Spacing.two }, names: { flex: 1 } });
