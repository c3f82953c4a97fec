/*
 * Draws the top band of the movies page, with its title, back button and an optional line saying
 * that the films are national, and separately a badge for development data. Neither part loads
 * anything; the parent chooses what to show.
 */
import { StyleSheet, View } from 'react-native';

import { DestinationMasthead } from '@/design/destination/DestinationMasthead';
import { MastheadTitle } from '@/design/destination/MastheadTitle';
import { SymbolIcon } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { FEED_DESTINATION_ICONS } from '@/feed/masthead/feed-destinations';
import { NOW_PLAYING_HEADING } from '@/movies/films/film-words';
import { MOVIE_ICONS } from '@/movies/movie-icons';
import { CONSOLE_FONT_CAP } from '@/movies/stage/stage-layout';

/**
 * With showScope false the rule and the scope line both go, leaving just the title, which suits a
 * page without a film list.
 */
export function MoviesMasthead({ showScope, onBack }: { showScope: boolean; onBack: () => void }) {
  const colors = useSaltmereColors();
  // The scope line is shown in capitals but spoken from the original words, since some screen
  // readers spell out capitals as letters.
  return (
    <DestinationMasthead compact onBack={onBack} style={styles.band} testID="movies-masthead">
      <MastheadTitle icon={FEED_DESTINATION_ICONS.movies}>Movies</MastheadTitle>
      {showScope && (
        <View style={styles.scope}>
          <View style={[styles.rule, { backgroundColor: colors.accentStrong }]} />
          <Text
            accessibilityLabel={NOW_PLAYING_HEADING}
            accessibilityRole="header"
            color="onAnchorMuted"
            maxFontSizeMultiplier={CONSOLE_FONT_CAP}
            style={styles.scopeText}
            testID="movies-now-playing-heading"
          >
            {NOW_PLAYING_HEADING.toUpperCase()}
          </Text>
        </View>
      )}
    </DestinationMasthead>
  );
}

/**
 * Tells whoever is looking that the films are fixtures and not live data. It has no condition of
 * its own, so the caller must draw it only when fixtures are in use.
 */
export function FixtureBadge() {
  const colors = useSaltmereColors();
  return (
    <View
      style={[styles.badge, { backgroundColor: colors.anchorSurface }]}
      testID="movies-fixture-badge"
    >
      <SymbolIcon color={colors.lantern} names={MOVIE_ICONS.fixture} size={12} />
      <Text color="onAnchorMuted" style={styles.badgeText}>
        Development fixtures active · Not live TMDB
      </Text>
    </View>
  );
}

/**
 * Spacing.three is the larger step, so the band's bottom margin is negative and what follows is
 * drawn up against it; the square lower corners let the two meet. The flexShrink on both texts
 * lets them wrap within their row beside the rule or the icon.
 */
const styles = StyleSheet.create({
  band: {
    marginBottom: Spacing.one - Spacing.three,
    borderBottomLeftRadius: 0,
    borderBottomRightRadius: 0,
  },
  scope: { flexDirection: 'row', alignItems: 'center', gap: Spacing.two },
  rule: { width: 20, height: 2, borderRadius: 1 },
  scopeText: { flexShrink: 1, fontSize: 11, lineHeight: 14, fontWeight: '800', letterSpacing: 1 },
  badge: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    marginHorizontal: Spacing.two,
    paddingHorizontal: Spacing.two + Spacing.half,
    paddingVertical: Spacing.one,
    borderRadius: SaltmereRadius.pill,
  },
  badgeText: { flexShrink: 1, fontSize: 11, lineHeight: 14, fontWeight: '600' },
});
