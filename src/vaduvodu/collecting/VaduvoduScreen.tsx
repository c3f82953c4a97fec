/*
 * Shows the Vaduvodu being collected and, once it has a link, the panel for that link. The draft
 * comes from its provider, and `useDraftEvents` turns its ids into events, notices and hidden ids;
 * most of what is rendered is derived from those two. The page is in one of three modes: a ready
 * link, a sent link, or collecting, where the name, the kind and the send controls appear.
 * `useLinkMaking` gets the same reading of the events, and its result feeds the send controls and
 * both link panels.
 */
import { useEffect, useRef, useState } from 'react';
import { type ScrollView } from 'react-native';

import { useAuth } from '@/auth/AuthProvider';
import { useContributionCapabilities } from '@/auth/useContributionCapabilities';
import { type ContributionCapabilities } from '@/data/community/contribution-capabilities';
import { type VaduvoduRepository } from '@/data/vaduvodus/vaduvodu-repository-type';
import { Button } from '@/design/buttons/Button';
import { TextLink } from '@/design/buttons/TextLink';
import { DestinationPage } from '@/design/destination/DestinationPage';
import { NewsInSight } from '@/design/scrolling/NewsInSight';
import {
  VADUVODU_ADD_MORE,
  VADUVODU_ADD_MORE_HINT,
  VADUVODU_CHANGED_NOTE,
  vaduvoduPrunedNote,
} from '@/vaduvodu/collecting/collecting-words';
import { CollectingMasthead } from '@/vaduvodu/collecting/CollectingMasthead';
import { DraftDetails } from '@/vaduvodu/collecting/DraftDetails';
import { DraftItinerary, DraftProgress } from '@/vaduvodu/collecting/DraftItinerary';
import {
  DraftEmpty,
  DraftIntro,
  DraftLoadFailed,
  DraftLoading,
} from '@/vaduvodu/collecting/DraftStates';
import { UndoBar } from '@/vaduvodu/collecting/UndoBar';
import { useDraftEvents } from '@/vaduvodu/collecting/useDraftEvents';
import { useRemoval } from '@/vaduvodu/collecting/useRemoval';
import { useVaduvoduDraft } from '@/vaduvodu/draft/VaduvoduDraftProvider';
import { kindToSend } from '@/vaduvodu/link/link-rules';
import {
  MY_VADUVODUS_HINT,
  OPEN_MY_VADUVODUS_LABEL,
  VADUVODU_SENT_GONE_NOTE,
} from '@/vaduvodu/link/link-words';
import { LinkNote, NotABooking } from '@/vaduvodu/link/LinkPanel';
import { ReadyPanel, type ReadyPanelChoices } from '@/vaduvodu/link/ReadyPanel';
import { type MyVaduvodus } from '@/vaduvodu/link/saved-vaduvodu';
import { SendControls, SendProblem } from '@/vaduvodu/link/SendControls';
import { SentPanel } from '@/vaduvodu/link/SentPanel';
import { useLinkMaking } from '@/vaduvodu/link/useLinkMaking';
import { useSavedVaduvodu } from '@/vaduvodu/link/useSavedVaduvodu';
import { useSentStanding } from '@/vaduvodu/link/useSentStanding';
import { VaduvoduEventPicker } from '@/vaduvodu/picker/VaduvoduEventPicker';
import { presentShareSheet } from '@/vaduvodu/share-sheet';
import { useVaduvoduRepository } from '@/vaduvodu/useVaduvoduRepository';
import { PLUS_ICON } from '@/vaduvodu/vaduvodu-icons';

/**
 * Whatever is inherited from `ReadyPanelChoices` is gathered into `panel` and spread onto
 * `ReadyPanel`; `SentPanel` and the link at the foot of the page take single handlers from it.
 */
export interface VaduvoduScreenProps extends ReadyPanelChoices {
  onOpenEvent?: (eventId: string) => void;
  onBack: () => void;
  onSignIn?: () => void;
  /** After the Vaduvodu has been finished; `onBack` without it. */
  onDone?: () => void;
  /**
   * A new value marks another visit to the screen: it changes the `visit` given to
   * `useDraftEvents` and clears the wait for sign-in.
   */
  refocusToken?: number;
  vaduvoduRepository?: VaduvoduRepository | null;
  /**
   * Left out, it falls back to the Vaduvodu repository; null is kept as null.
   */
  myVaduvodus?: MyVaduvodus | null;
  /** In place of the phone's share sheet: false when it could not open. */
  share?: (url: string) => Promise<boolean>;
  /**
   * Takes precedence over the capabilities the screen looks up itself.
   */
  capabilities?: ContributionCapabilities;
}

/** The Vaduvodu that is being collected: its itinerary, and the way to its link. */
export function VaduvoduScreen({
  onOpenEvent,
  onBack,
  onSignIn,
  onDone,
  refocusToken,
  vaduvoduRepository,
  myVaduvodus,
  share,
  capabilities,
  ...panel
}: VaduvoduScreenProps) {
  // May be absent, hence the optional chaining below: without a draft the count is 0, and neither
  // the picker nor the button to find events is offered.
  const draft = useVaduvoduDraft();
  const { status, user } = useAuth();
  const signedIn = status === 'signed-in';
  // Called even when `capabilities` is passed in, because a hook has to run on each render.
  const ownCapabilities = useContributionCapabilities(refocusToken);
  const hasKinds = (capabilities ?? ownCapabilities).vaduvoduKinds;
  const repository = useVaduvoduRepository(vaduvoduRepository);
  // Compares with undefined instead of using `??`, which would turn an explicit null back into the
  // repository.
  const mine = myVaduvodus === undefined ? repository : myVaduvodus;

  const page = useRef<ScrollView>(null);
  const [pickerOpen, setPickerOpen] = useState(false);
  // While the picker is open the hook starts no read for a changed draft. Adding three events
  // there therefore leads to one read after it closes, not three along the way.
  const review = useDraftEvents({ paused: pickerOpen, visit: `${user?.id}|${refocusToken}` });
  const removal = useRemoval();
  const saved = useSavedVaduvodu(mine);
  const making = useLinkMaking({
    repository,
    review,
    hasKinds,
    share: share ?? presentShareSheet,
    onStart: removal.withdrawOffer,
    onMade: saved.find,
    onSignIn,
  });

  const { state, events, notices, hiddenIds } = review;
  const count = draft?.count ?? 0;
  const hasEvents = events.length > 0;
  // Notices and hidden events have rows too. A draft whose two events are both cancelled has no
  // events but two notices, so it keeps its intro and the button to add more, and the empty state
  // stays away.
  const hasRows = hasEvents || notices.length > 0 || hiddenIds.length > 0;
  // A link whose events are all cancelled has no panel, and must not lock the plan either.
  const ready = (hasEvents && draft?.ready) || null;
  // A ready link wins over a sent one, so the two panels can't appear together. Like `ready`, this
  // needs at least one listed event.
  const sent = (hasEvents && !ready && draft?.sent) || null;
  // The effect below depends on the address and not on the `ready` object, so a new object with
  // the same address does not scroll the page again.
  const readyUrl = ready?.url;
  useEffect(() => {
    // The button stood below the events, and the link stands above them.
    if (readyUrl) page.current?.scrollTo({ y: 0, animated: false });
  }, [readyUrl]);
  // Also true when a link exists but none of its events is listed, since `ready` and `sent` are
  // then both null. That is what leaves the plan open to changes.
  const collecting = !ready && !sent;
  // Uses the draft's own count and not `events.length`, which is 0 until the first read has
  // answered and leaves out cancelled events.
  const kind = kindToSend(hasKinds, draft?.kind, count);
  // With no `remove`, the rows can't be taken out while a ready link is shown; a sent link leaves
  // removal in place.
  const remove = ready ? undefined : removal.remove;
  // Undefined unless signed in, which also drops the text link at the foot of the page.
  const onOpenMyVaduvodus = signedIn ? panel.onOpenMyVaduvodus : undefined;
  const { standing, gone } = useSentStanding(mine, sent, refocusToken);

  // Whoever gave up signing in stays where they are when they sign in another time.
  const setAwaitingSignIn = draft?.setAwaitingSignIn;
  // Runs on mount and at each new `refocusToken`. It depends on the setter alone, not on the whole
  // draft, so editing the draft is no reason to run it.
  useEffect(() => setAwaitingSignIn?.(false), [setAwaitingSignIn, refocusToken]);

  const openPicker = () => setPickerOpen(true);

  // Passed to both link panels. The undo offer and the typed name belong to the draft being
  // finished, so they go before it does, and leaving comes last.
  function done() {
    removal.withdrawOffer();
    making.dropName();
    draft?.finish();
    (onDone ?? onBack)();
  }

  return (
    <NewsInSight page={page}>
      <DestinationPage
        masthead={<CollectingMasthead count={count} onBack={onBack} review={review} />}
        scrollProps={{ automaticallyAdjustKeyboardInsets: true }}
        scrollRef={page}
        testID="vaduvodu-screen"
      >
        {hasRows && collecting && (
          <DraftIntro onlyOnPhone={!draft?.changedSinceShared && !draft?.sent} />
        )}
        {review.prunedCount > 0 && (
          <LinkNote testID="vaduvodu-pruned-note" text={vaduvoduPrunedNote(review.prunedCount)} />
        )}
        <UndoBar removal={removal} />
        {state === 'failed' && <DraftLoadFailed onRetry={review.retry} />}
        {state === 'loading' && !hasEvents && <DraftLoading count={count} />}
        {making.problem === 'nothing' && !hasEvents && <SendProblem problem="nothing" />}

        {ready && (
          <ReadyPanel
            {...panel}
            key={ready.url}
            onDone={done}
            onOpenMyVaduvodus={onOpenMyVaduvodus}
            onShare={making.offerLink}
            ready={ready}
            reloadToken={refocusToken}
            repository={mine}
            saved={saved}
          />
        )}
        {sent && (
          <SentPanel
            making={making}
            onDone={done}
            onOpenMyVaduvodus={onOpenMyVaduvodus}
            onOpenVaduvodu={panel.onOpenVaduvodu}
            sent={sent}
            standing={standing}
          />
        )}
        {hasEvents && collecting && gone && (
          <LinkNote testID="vaduvodu-sent-gone" text={VADUVODU_SENT_GONE_NOTE} />
        )}
        {hasEvents && draft?.changedSinceShared && (
          <LinkNote testID="vaduvodu-changed-note" text={VADUVODU_CHANGED_NOTE} />
        )}

        {state === 'ready' && !hasRows && (
          <DraftEmpty onBrowse={onBack} onFind={draft ? openPicker : undefined} />
        )}
        {state !== 'failed' && <DraftProgress events={events} kind={kind} remove={remove} />}
        <DraftItinerary
          events={events}
          kind={kind}
          hiddenIds={hiddenIds}
          notices={notices}
          onOpenEvent={onOpenEvent}
          remove={remove}
        />
        {hasRows && !ready && (
          <Button
            accessibilityHint={VADUVODU_ADD_MORE_HINT}
            icon={PLUS_ICON}
            label={VADUVODU_ADD_MORE}
            onPress={openPicker}
            testID="vaduvodu-add-more"
            variant="secondary"
          />
        )}

        {hasEvents && collecting && (
          <>
            <DraftDetails
              kind={kind}
              name={making.nameText}
              onChangeName={making.editName}
              onChooseKind={hasKinds ? draft?.setKind : undefined}
              onKeepName={making.keepName}
            />
            <SendControls making={making} />
            {making.canSend && <NotABooking />}
          </>
        )}
        {onOpenMyVaduvodus && collecting && state !== 'loading' && (
          <TextLink
            accessibilityHint={MY_VADUVODUS_HINT}
            centered
            label={OPEN_MY_VADUVODUS_LABEL}
            onPress={onOpenMyVaduvodus}
            onWorkspace
            testID="vaduvodu-open-mine"
          />
        )}
      </DestinationPage>
      {draft && (
        <VaduvoduEventPicker
          onClose={() => setPickerOpen(false)}
          planEvents={events}
          target={{ kind: 'draft' }}
          visible={pickerOpen}
        />
      )}
    </NewsInSight>
  );
}
