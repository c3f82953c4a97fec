/*
 * Builds the community rows for a list of cards and handles their presses. The hook reads the
 * signals of the community events once, then returns a lookup that gives each card its row by
 * event id. A press to spot goes through the terms check, a choice of source and the picker, and
 * the photo ends in list.spot. All the cards share one message slot, owned by the current user id,
 * so a message said on one card replaces that of another.
 */
import { useAuth } from '@/auth/AuthProvider';
import { useTerms } from '@/auth/terms/terms-context';
import {
  canSpot,
  COMMUNITY_ACCOUNT_NOTE,
  COMMUNITY_REPORT_FAILED_NOTE,
  PICK_NOTES,
  sightingNote,
} from '@/cards/community/community-words';
import { useCommunityList, useCommunityRepository } from '@/cards/community/useCommunity';
import { useOneAtATime } from '@/common/hooks/useOneAtATime';
import { useOwnedState } from '@/common/hooks/useOwnedState';
import { type createDefaultCommunityRepository } from '@/data/community/community-repository';
import { type Event } from '@/data/events/event';
import { isCommunityBeacon } from '@/data/events/event-traits';
import { choose } from '@/platform/dialogs/dialogs';
import { type PhotoPicker, type PickOutcome, systemPicker } from '@/platform/photos/photo-picker';

/** One card's community row. */
export interface CardCommunity {
  spotted: number;
  notHappening: number;
  /** Visitors can too: a press tells them what it needs. */
  canSpot: boolean;
  sending: boolean;
  /** The member said that it is not happening. */
  reported: boolean;
  reporting: boolean;
  note: string | null;
  onSpot: () => void;
  onToggleNotHappening: () => void;
}

/**
 * Either callback may stay uncalled, and then nothing is picked or sent.
 */
type OfferChoices = (onTake: () => void, onChoose: () => void) => void | Promise<void>;

interface CardCommunityOptions {
  picker?: PhotoPicker;
  createRepository?: typeof createDefaultCommunityRepository;
  offerChoices?: OfferChoices;
}

export async function offerSpotChoices(onTake: () => void, onChoose: () => void): Promise<void> {
  const choice = await choose({
    title: 'Spot this too',
    message: 'Send a photo showing you saw this event. It counts once Saltmere takes it in.',
    choices: [
      { label: 'Take Photo', testID: 'spot-take-photo' },
      { label: 'Choose Photo', testID: 'spot-choose-photo' },
    ],
  });
  // The index follows the order of choices above: 0 takes a photo, 1 chooses one. Any other answer
  // calls neither.
  if (choice === 0) onTake();
  if (choice === 1) onChoose();
}

/** The community rows of a whole list, from one reading. Only events posted by members have one. */
export function useCardCommunity(
  events: readonly Event[] | null | undefined,
  refresh: unknown,
  {
    picker = systemPicker,
    createRepository,
    offerChoices = offerSpotChoices,
  }: CardCommunityOptions = {},
): (eventId: string) => CardCommunity | undefined {
  const { status, user } = useAuth();
  const signedIn = status === 'signed-in';
  const { ensureAccepted } = useTerms();
  const repository = useCommunityRepository(createRepository);
  // Missing events count as an empty list. An event that is not a community beacon is never asked
  // about, so its card gets no row.
  const ids = (events ?? []).filter(isCommunityBeacon).map(({ id }) => id);
  const list = useCommunityList(repository, ids, refresh);
  /** What was said last beside the answers, on the one card that it is about. */
  const [said, say] = useOwnedState<{ eventId: string; text: string } | null>(user?.id, null);
  const choosing = useOneAtATime();

  async function pick(eventId: string, open: () => Promise<PickOutcome>) {
    // Clears the shared slot before the picker opens, so an earlier problem does not stand beside
    // a new attempt.
    say(null);
    const outcome = await open();
    // An outcome that has no words here ends silently, unless it is a photo.
    const problem = PICK_NOTES[outcome.kind];
    if (outcome.kind === 'photo') list.spot(eventId, outcome.photo);
    else if (problem) say({ eventId, text: problem });
  }

  function offerPhoto(eventId: string) {
    // Terms come first, so that nobody picks a photo before accepting them.
    if (!ensureAccepted()) return;
    // The picks are started but not awaited: with offerSpotChoices, the run ends once the choice
    // is made, even while the picker is still open.
    void choosing.run(async () =>
      offerChoices(
        () => void pick(eventId, () => picker.takePhoto()),
        () => void pick(eventId, () => picker.choosePhoto()),
      ),
    );
  }

  return (eventId) => {
    const signals = list.of(eventId);
    // Null until a reading holds this event, and the card then shows no row.
    if (!signals) return undefined;
    const spotState = list.spotState(eventId);
    const reported = signals.iReportedNotHappening;
    const askForAccount = () => say({ eventId, text: COMMUNITY_ACCOUNT_NOTE });
    const note = () => {
      // The order decides what is seen: the last message hides a failed report, which hides the
      // sighting words. The id check keeps the message off the other cards.
      if (said?.eventId === eventId) return said.text;
      if (list.reportFailed(eventId)) return COMMUNITY_REPORT_FAILED_NOTE;
      return sightingNote(signals, spotState);
    };
    return {
      spotted: signals.spotted,
      notHappening: signals.notHappening,
      canSpot: !signedIn || canSpot(signals, spotState, true),
      sending: spotState === 'sending',
      reported,
      reporting: list.reporting(eventId),
      note: note(),
      onSpot: () => (signedIn ? offerPhoto(eventId) : askForAccount()),
      onToggleNotHappening: () => {
        if (!signedIn) return askForAccount();
        // Else it would hide a failure of what begins now.
        say(null);
        // Sends the opposite of what the last reading said: false sends true, and true takes the
        // report back.
        list.setNotHappening(eventId, !reported);
      },
    };
  };
}
