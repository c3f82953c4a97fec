/*
 * Fills the intro's hero with the ways to share, according to who is looking. A visitor sees the
 * photo choices, but both lead to signing in; a ready member gets the real ones once photos are
 * allowed. Someone who is neither gets the hero without choices.
 */
import { useAuth } from '@/auth/AuthProvider';
import { useTerms } from '@/auth/terms/terms-context';
import { BeaconIntroHero } from '@/beacon/hero/BeaconIntroHero';
import { BeaconShareChoices } from '@/beacon/hero/BeaconShareChoices';
import { INTRO } from '@/beacon/screen/screen-state';
import { usePhotosAllowed } from '@/beacon/views/usePhotosAllowed';
import { type ViewProps } from '@/beacon/views/view-props';

interface IntroHeaderProps extends Pick<ViewProps<'intro'>, 'flow' | 'ways'> {
  /** A member is signed in, and there is a backend to send to. */
  ready: boolean;
}

export function IntroHeader({ flow, ways, ready }: IntroHeaderProps) {
  const isVisitor = useAuth().status === 'signed-out';
  const { standing } = useTerms();
  const photosAllowed = usePhotosAllowed();
  const signIn = { onTake: ways.onSignIn, onChoose: ways.onSignIn };
  // Both calls hand over `INTRO` as the state the pick starts from.
  const pick = { onTake: () => flow.takePhoto(INTRO), onChoose: () => flow.choosePhoto(INTRO) };

  // For a member whose photos aren't allowed, `photos` is null while the business and
  // typed-details ways are still passed on. The note about the terms depends on their standing
  // alone.
  return (
    <BeaconIntroHero>
      {(isVisitor || ready) && (
        <BeaconShareChoices
          onBusinessEvent={ways.onBusinessEvent}
          onEnterDetails={ways.onEnterDetails}
          photoNote={
            standing === 'needed' ? 'To use a photo, accept the Terms of Use below.' : undefined
          }
          photos={isVisitor ? signIn : photosAllowed ? pick : null}
        />
      )}
    </BeaconIntroHero>
  );
}
