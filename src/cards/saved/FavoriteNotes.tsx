/*
 * Shows the sign-in prompt and the failure message of a save control, each under its own flag, so
 * both, one or neither can appear.
 */
import {
  FAVORITE_ACCOUNT_NOTE,
  FAVORITE_FAILED_NOTE,
  type FavoriteControl,
} from '@/cards/saved/useFavorites';
import { Text } from '@/design/Text';

/** What a save control has to say, read out as it appears. */
export function FavoriteNotes({ control }: { control: FavoriteControl }) {
  // With both flags false the fragment is empty and adds no element to the parent.
  return (
    <>
      {control.showSignIn && (
        <Text color="textMuted" live testID="favorite-sign-in-prompt" type="meta">
          {FAVORITE_ACCOUNT_NOTE}
        </Text>
      )}
      {control.showFailed && (
        <Text color="onUrgentSurface" live testID="favorite-error" type="meta">
          {FAVORITE_FAILED_NOTE}
        </Text>
      )}
    </>
  );
}
