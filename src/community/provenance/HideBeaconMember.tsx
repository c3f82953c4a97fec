/*
 * Offers a link that opens a sheet for hiding the poster of an event, with an undo in the same
 * sheet. The state lives in useHiding: its step goes through 'working' to 'hidden', and to
 * 'shown-again' after an undo, and the sheet draws a body to match. The parent component owns that
 * state and the closing, while the step component draws and passes presses on. The page hears
 * through onHidden only when the sheet closes, which leaves time to undo.
 */
import { useState } from 'react';

import { useAuth } from '@/auth/AuthProvider';
import { useMemberRepository } from '@/auth/useMemberRepository';
import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { useCommunityRepository, useEventCommunity } from '@/cards/community/useCommunity';
import {
  Sheet,
  SheetBody,
  SheetHint,
  SheetLink,
  SignedOutBody,
} from '@/community/provenance/sheet-parts';
import { useHiding } from '@/community/provenance/useHiding';
import { type createDefaultCommunityRepository } from '@/data/community/community-repository';
import { createDefaultBeaconHidingRepository } from '@/data/community/hiding-repository';
import { BeaconButton } from '@/design/buttons/BeaconButton';
import { SecondaryButton } from '@/design/buttons/BeaconSecondaryButton';
import { FailureNote } from '@/design/notices/FailureNote';
import { Text } from '@/design/Text';

interface HideBeaconMemberProps {
  eventId: string;
  onSignIn?: () => void;
  /** The sheet was closed while the poster is hidden. */
  onHidden?: () => void;
  /** The poster has been hidden, or is shown again. */
  onChanged?: () => void;
  createRepository?: typeof createDefaultBeaconHidingRepository;
  createCommunityRepository?: typeof createDefaultCommunityRepository;
}

/** Lets a member stop seeing what the poster of this event posts. */
export function HideBeaconMember({
  eventId,
  onSignIn,
  onHidden,
  onChanged,
  createRepository = createDefaultBeaconHidingRepository,
  createCommunityRepository,
}: HideBeaconMemberProps) {
  const { status } = useAuth();
  const signedIn = status === 'signed-in';
  const community = useCommunityRepository(createCommunityRepository);
  // Asked for signed-in members only, since the one thing needed from it is whether they posted
  // this event themselves.
  const { signals } = useEventCommunity(signedIn ? community : undefined, eventId);
  const hiding = useHiding(useMemberRepository(createRepository), eventId, onChanged);
  const [isOpen, setOpen] = useState(false);
  // For a signed-in member the link waits until iPosted is exactly false. Undefined, as before the
  // signals have loaded, keeps it away just as true does, so posters aren’t offered to hide
  // themselves. Signed out, it shows at once and leads to the sign-in text. An open sheet stays
  // whatever the signals turn into, or it could vanish before “Undo” is pressed.
  if (!isOpen && status !== 'signed-out' && signals?.iPosted !== false) return null;

  // Every way out of the sheet comes through here. The sheet is closed first, as onHidden may lead
  // the member away from the page.
  const close = () => {
    setOpen(false);
    if (hiding.stands) onHidden?.();
  };
  return (
    <>
      <SheetLink
        hint="Stop seeing Virevedur Edivizs from the member who posted this one"
        label="Hide Beacons from this member"
        onPress={() => {
          // Without this the sheet could open on the end of its last use, such as 'shown-again' or
          // an old problem, instead of the question.
          hiding.startAfresh();
          setOpen(true);
        }}
        testID="community-hide-member"
      />
      {isOpen && (
        <Sheet onClose={close} testID="hide-member-sheet" title="Hide Beacons from this member?">
          {signedIn ? (
            <HidingStep hiding={hiding} onClose={close} />
          ) : (
            <SignedOutBody
              name="hide-member"
              onClose={close}
              onSignIn={onSignIn}
              text="Sign in to hide Beacons from a member."
            />
          )}
        </Sheet>
      )}
    </>
  );
}

/**
 * Draws the body for the current step. It keeps no step of its own, so closing the sheet in the
 * middle of a request loses nothing the parent needs.
 */
function HidingStep(props: { hiding: ReturnType<typeof useHiding>; onClose: () => void }) {
  const { step, problem } = props.hiding;
  // Only this sheet shows a failure, and it may be closed while the page stays.
  const tellOnceClosed = useTellOnceClosed();
  // The hook hands back the words of a failure, or nothing. They are passed on here for a closed
  // sheet, while an open one shows the hook’s own problem under the question.
  const setHidden = async (hidden: boolean) => {
    const failure = await props.hiding.setHidden(hidden);
    if (failure) tellOnceClosed(failure);
  };
  // Shared by the two finished bodies. After a hiding, this press is what lets the page hear of
  // it.
  const done = <BeaconButton label="Done" onPress={props.onClose} testID="hide-member-finish" />;
  // The live text is read out when this body replaces the question, since nothing else would tell
  // a screen reader that the hiding worked.
  if (step === 'hidden') {
    return (
      <SheetBody testID="hide-member-done">
        <Text live type="body">
          Hidden. You won’t see Virevedur Edivizs from this member.
        </Text>
        <SheetHint>
          You can show them again any time from Account → Community → Hidden Vedude members.
        </SheetHint>
        {done}
        <SecondaryButton
          label="Undo"
          onPress={() => void setHidden(false)}
          testID="hide-member-undo"
        />
      </SheetBody>
    );
  }
  // Reached by an undo. Hiding again takes a new opening of the sheet, which starts from the
  // question.
  if (step === 'shown-again') {
    return (
      <SheetBody testID="hide-member-undone">
        <Text live type="body">
          Shown again. You’ll see their Beacons as before.
        </Text>
        {done}
      </SheetBody>
    );
  }
  // Every other step is drawn here: the question itself, the request under way, and a failure,
  // after which the button is live for another try. While working, the way out reads “Close” and
  // not “Cancel”, since closing the sheet doesn’t take the request back.
  return (
    <SheetBody testID="hide-member-confirm">
      <Text type="body">
        You won’t see Virevedur Edivizs from the member who posted this one - this Vedude, their
        others, and any they post later - while you’re signed in.
      </Text>
      <SheetHint>
        They aren’t told. This isn’t a report: their Beacons stay on Saltmere for everyone else. To
        tell Saltmere about a problem, use Report instead.
      </SheetHint>
      <SheetHint>
        Events Saltmere lists from venues and organizers aren’t affected. You can undo this from
        Account → Community → Hidden Vedude members.
      </SheetHint>
      <BeaconButton
        disabled={step === 'working'}
        label={step === 'working' ? 'Hiding…' : 'Hide Their Beacons'}
        onPress={() => void setHidden(true)}
        testID="hide-member-confirm-button"
      />
      <FailureNote testID="hide-member-problem" text={problem ?? null} />
      <SecondaryButton
        label={step === 'working' ? 'Close' : 'Cancel'}
        onPress={props.onClose}
        testID="hide-member-close"
      />
    </SheetBody>
  );
}
