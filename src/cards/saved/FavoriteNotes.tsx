import {
  FAVORITE_ACCOUNT_NOTE,
  FAVORITE_FAILED_NOTE,
  type FavoriteControl,
} from '@/cards/saved/useFavorites';
import { SaltmereType } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { LiveText } from '@/platform/LiveText';

/** What a save control has to say, read out as it appears. */
export function FavoriteNotes({ control }: { control: FavoriteControl }) {
  const colors = useSaltmereColors();
  return (
    <>
      {control.showSignIn && (
        <LiveText
          style={[SaltmereType.meta, { color: colors.textMuted }]}
          testID="favorite-sign-in-prompt"
        >
          {FAVORITE_ACCOUNT_NOTE}
        </LiveText>
      )}
      {control.showFailed && (
        <LiveText
          style={[SaltmereType.meta, { color: colors.onUrgentSurface }]}
          testID="favorite-error"
        >
          {FAVORITE_FAILED_NOTE}
        </LiveText>
      )}
    </>
  );
}
