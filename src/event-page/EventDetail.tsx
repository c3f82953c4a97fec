/*
 * Puts together the page of an event that has been found: the art with its controls on top, and
 * below it a sheet with the heading and the body. The saved state, calendar, sharing and
 * conversation are set up here and handed down, because controls in one part have their results
 * shown in another. A press on a button over the art, for instance, is answered in the heading.
 * Sharing can also start from the plan section, which shows its own failure.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFavoriteControl } from '@/cards/saved/useFavorites';
import { CommunityJump } from '@/community/notes/CommunityJump';
import { useEventConversation } from '@/community/notes/useEventConversation';

import { type EventSourcesRepository } from '@/data/events/event-sources-repository';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { CalendarControl } from '@/event-page/calendar/CalendarControl';
import { useDetailCalendar } from '@/event-page/calendar/useDetailCalendar';
import { type CommunitySettings } from '@/event-page/community/page-community';
import { type NotesScroll } from '@/event-page/community/useNotesScroll';
import { EventBody } from '@/event-page/EventBody';
import { EventHeading } from '@/event-page/EventHeading';
import { EventHero } from '@/event-page/hero/EventHero';
import { SHEET_OVERLAP } from '@/event-page/hero/hero-layout';
import { SaveControl, ShareControl } from '@/event-page/hero/HeroControls';
import { PlanSection } from '@/event-page/PlanSection';
import { canShareEvent, type ShareEvent, useEventShare } from '@/event-page/sharing/useEventShare';
import { type EventLookup } from '@/event-page/useEvent';
import { PerformancePreview } from '@/performers/preview/PerformancePreview';
import { type PerformerActions } from '@/performers/preview/PerformerLinks';
import { isUpcomingOrCurrent } from '@/shell/live-state';
import { useNow } from '@/shell/now';

interface EventDetailProps extends PerformerActions {
  /**
   * Narrowed to the found case, so the event can be read below without a check. The caller has to
   * test the status before it renders this.
   */
  lookup: Extract<EventLookup, { status: 'found' }>;
  communitySettings: CommunitySettings;
  notesScroll: NotesScroll;
  /** A button over the art was answered at the end of that view. */
  onAnswer: (view: View) => void;
  onBack: () => void;
  reloadToken?: number;
  onOpenVaduvodu?: () => void;
  onOpenVenue?: (venueId: string) => void;
  onOpenMovies?: () => void;
  /** In place of the phone's share sheet. */
  share?: ShareEvent;
  /**
   * Passed through to the body untouched, so a test can supply its own repository.
   */
  createEventSourcesRepository?: () => EventSourcesRepository;
}

export function EventDetail({
  lookup,
  communitySettings,
  notesScroll,
  onAnswer,
  onBack,
  reloadToken,
  onOpenEvent,
  onOpenPerformer,
  onOpenVaduvodu,
  onOpenVenue,
  onOpenMovies,
  share,
  createEventSourcesRepository,
}: EventDetailProps) {
  // `readFailed` decides whether the heading is given `refresh` as its retry. `seeded` reaches the
  // body turned round, as `fresh`.
  const { event, seeded, readFailed, refresh } = lookup;
  const colors = useSaltmereColors();
  // One reading of the clock serves the upcoming check, the sharing and the heading, so they can't
  // disagree about the time within a render.
  const now = useNow();
  // Decides whether the calendar is offered at all: once this is false, both the control over the
  // art and the choices in the heading go. The save control stays either way.
  const upcoming = isUpcomingOrCurrent(event, now);
  // The `undefined` skips the second parameter so that the reload token lands in the third.
  const favorite = useFavoriteControl(event.id, undefined, reloadToken);
  const calendar = useDetailCalendar(event);
  // `failedFrom` names the button whose share failed, so the note appears near the one that was
  // pressed. If `startShare('plan')` fails, `failedFrom` is 'plan': the plan section shows the
  // note and the heading doesn't.
  const { failedFrom, startShare } = useEventShare(event, now, share);
  // Set by the hero through `onFlyerLens` and read by the performance preview. The two are in
  // separate branches of the page, so the state has to live in their common parent.
  const [covered, setCovered] = useState(false);
  // Governs both ways to share: without it the hero has no share control and the plan section gets
  // no `onShare`.
  const shareable = canShareEvent(event);
  // Held here rather than in the body because the jump in the heading needs the comments too. With
  // one conversation for both, they work from the same thread.
  const conversation = useEventConversation(
    event.id,
    communitySettings.createEventCommentsRepository,
    reloadToken,
  );

  return (
    <>
      <EventHero
        controls={
          <>
            <SaveControl favorite={favorite} />
            {upcoming && <CalendarControl calendar={calendar} />}
            {shareable && <ShareControl onPress={() => void startShare('hero')} />}
          </>
        }
        event={event}
        onBack={onBack}
        onFlyerLens={setCovered}
      />
      <View style={[styles.sheet, { backgroundColor: colors.background }]} testID="event-sheet">
        <EventHeading
          calendar={upcoming ? calendar : undefined}
          event={event}
          favorite={favorite}
          jump={
            notesScroll.jump && (
              <CommunityJump comments={conversation.thread.comments} onPress={notesScroll.jump} />
            )
          }
          now={now}
          onAnswer={onAnswer}
          onRetry={readFailed ? refresh : undefined}
          shareFailed={failedFrom === 'hero'}
        />
        <EventBody
          community={{
            ...communitySettings,
            conversation,
            notesScroll,
          }}
          createEventSourcesRepository={createEventSourcesRepository}
          event={event}
          fresh={!seeded}
          reloadToken={reloadToken}
          onOpenMovies={onOpenMovies}
          onOpenVenue={onOpenVenue}
          performance={
            <PerformancePreview
              covered={covered}
              eventId={event.id}
              onOpenEvent={onOpenEvent}
              onOpenPerformer={onOpenPerformer}
            />
          }
          plan={
            <PlanSection
              event={event}
              onOpenVaduvodu={onOpenVaduvodu}
              onShare={shareable ? () => void startShare('plan') : undefined}
              shareFailed={failedFrom === 'plan'}
              upcoming={upcoming}
            />
          }
          upcoming={upcoming}
        />
      </View>
    </>
  );
}

/**
 * The negative margin pulls the sheet up over the lower edge of the art, which is what makes its
 * rounded corners visible against the picture. The overlap comes from the hero's own layout
 * constants, so change it there and not here.
 */
const styles = StyleSheet.create({
  sheet: {
    marginTop: -SHEET_OVERLAP,
    borderTopLeftRadius: SaltmereRadius.card + Spacing.two,
    borderTopRightRadius: SaltmereRadius.card + Spacing.two,
  },
});
