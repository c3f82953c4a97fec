/*
 * Draws a standalone pill button that saves or unsaves one event, with any sign-in or failure note
 * under it. All state comes from a single control object: the button reads it and calls its press,
 * and the notes read the same object, so the two cannot disagree.
 */
import { StyleSheet, View } from 'react-native';

import { FavoriteNotes } from '@/cards/saved/FavoriteNotes';
import { useFavoriteControl } from '@/cards/saved/useFavorites';
import { type FavoritesRepository } from '@/data/marks/favorites-repository';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { ButtonSpinner } from '@/design/buttons/ButtonSpinner';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface FavoriteToggleProps {
  eventId: string;
  /** The member's own by default. */
  repository?: FavoritesRepository | null;
}

/** A save button that stands by itself, with its notes beneath. */
export function FavoriteToggle({ eventId, repository }: FavoriteToggleProps) {
  const colors = useSaltmereColors();
  // Leaving the repository out picks the signed-in member's own, while null means there is none; a
  // press then shows the sign-in note instead of sending anything.
  const control = useFavoriteControl(eventId, repository);
  const { isSaved, busy } = control;
  // Serves both as the text color name and as a key into the palette for the spinner, so it must
  // name a color that exists in both.
  const ink = isSaved ? 'onAccentSurface' : 'text';
  return (
    <View style={styles.column}>
      <ButtonFrame
        accessibilityLabel={isSaved ? 'Saved' : 'Save this event'}
        aria-busy={busy}
        onPress={control.press}
        selected={isSaved}
        style={[
          styles.button,
          isSaved
            ? { backgroundColor: colors.accentSurface, borderColor: colors.accentStrong }
            : { backgroundColor: colors.surface, borderColor: colors.border },
        ]}
        testID="favorite-toggle"
      >
        {busy ? (
          <ButtonSpinner color={colors[ink]} testID="favorite-toggle-busy" />
        ) : (
          <Text color={ink} type="label">
            {isSaved ? '♥' : '♡'}
          </Text>
        )}
        <Text color={ink} type="label">
          {isSaved ? 'Saved' : 'Save'}
        </Text>
      </ButtonFrame>
      <FavoriteNotes control={control} />
    </View>
  );
}

/**
 * The border width stays at 1 in both states and only its color changes, so saving does not shift
 * the layout.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'flex-start', gap: Spacing.two },
  button: {
    alignItems: 'center',
    borderRadius: SaltmereRadius.pill,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 6,
    minHeight: 44,
    paddingHorizontal: Spacing.three,
  },
});
