/*
 * Loads an event by its id and shows either the full page or a notice inside one scroll view. The
 * exported component only sets a key; the inner one holds the lookup, the scroll position and the
 * refs. Scrolling feeds two readers: an animated value for the ground behind the status bar, and a
 * listener that belongs to bringing answers into sight.
 */
import { useState } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { type EventSourcesRepository } from '@/data/events/event-sources-repository';
import { KeyboardRoom } from '@/design/scrolling/KeyboardRoom';
import { OverscrollBand } from '@/design/scrolling/OverscrollBand';
import { StatusBarGround } from '@/design/scrolling/StatusBarGround';
import { whileShown } from '@/design/scrolling/while-shown';
import { BottomTabInset, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { type CommunitySettings } from '@/event-page/community/page-community';
import { useAnswerInSight } from '@/event-page/community/useAnswerInSight';
import { type NotesFocus, useNotesScroll } from '@/event-page/community/useNotesScroll';
import { EventDetail } from '@/event-page/EventDetail';
import { EventNotice } from '@/event-page/EventNotice';
import { type ShareEvent } from '@/event-page/sharing/useEventShare';
import { useEvent } from '@/event-page/useEvent';
import { type PerformerActions } from '@/performers/preview/PerformerLinks';

/**
 * The whole props object is also handed on as the community settings and to the notes scroll,
 * which is why those interfaces are extended here instead of being nested.
 */
interface EventDetailScreenProps extends CommunitySettings, NotesFocus, PerformerActions {
  eventId?: string;
  onOpenVaduvodu?: () => void;
  onOpenVenue?: (venueId: string) => void;
  onOpenMovies?: () => void;
  /** Rises when the page regains focus: what it shows may have changed elsewhere. */
  reloadToken?: number;
  /** In place of the phone's share sheet. */
  share?: ShareEvent;
  createEventSourcesRepository?: () => EventSourcesRepository;
}

/** One event in full. Another event is another page: nothing is carried over. */
export function EventDetailScreen(props: EventDetailScreenProps) {
  // A new id changes the key, so React discards the old screen with its state, refs and scroll
  // position and mounts a new one. A change of `reloadToken` alone keeps the key, and the page
  // stays where the reader left it.
  return <EventScreen key={props.eventId ?? ''} {...props} />;
}

function EventScreen(props: EventDetailScreenProps) {
  const colors = useSaltmereColors();
  const { bottom } = useSafeAreaInsets();
  const lookup = useEvent(props.eventId, props.reloadToken);
  // Checking the status here also narrows `lookup`, which lets the found branch pass it to the
  // detail and the other branch use its `retry` and `status`.
  const found = lookup.status === 'found';
  // Made once in a lazy initial state, so the same animated value survives each render. A new one
  // per render would cut the status bar's ground off from the scroll position.
  const [scrolled] = useState(() => new Animated.Value(0));
  // This comes before the notes scroll because it supplies the `page` ref that the next hook
  // needs. The same ref goes onto the scroll view, so both hooks act on one scroller.
  const { page, onScroll, showEnd } = useAnswerInSight();
  const { contentRef, scrollProps, notes } = useNotesScroll(page, props);
  // `scrollProps` is spread first, so the props written after it win where names clash. The native
  // driver is left out on web, which has none. `collapsable={false}` keeps a real native view
  // behind `contentRef`; Android could otherwise flatten the wrapper away. The status bar's ground
  // gets the scroll value only once an event is found, since the notice has no art to scroll past.
  return (
    <KeyboardRoom enabled style={[styles.screen, { backgroundColor: colors.background }]}>
      <Animated.ScrollView
        {...scrollProps}
        automaticallyAdjustKeyboardInsets
        contentContainerStyle={{ paddingBottom: bottom + BottomTabInset + Spacing.four }}
        keyboardShouldPersistTaps="handled"
        onScroll={whileShown(
          Animated.event([{ nativeEvent: { contentOffset: { y: scrolled } } }], {
            listener: onScroll,
            useNativeDriver: Platform.OS !== 'web',
          }),
        )}
        ref={page}
        testID="event-detail-scroll"
      >
        {found ? (
          <>
            <OverscrollBand />
            <View collapsable={false} ref={contentRef}>
              <EventDetail
                communitySettings={props}
                createEventSourcesRepository={props.createEventSourcesRepository}
                lookup={lookup}
                notesScroll={notes}
                onAnswer={showEnd}
                onBack={props.onBack}
                reloadToken={props.reloadToken}
                onOpenEvent={props.onOpenEvent}
                onOpenPerformer={props.onOpenPerformer}
                onOpenVaduvodu={props.onOpenVaduvodu}
                onOpenMovies={props.onOpenMovies}
                onOpenVenue={props.onOpenVenue}
                share={props.share}
              />
            </View>
          </>
        ) : (
          <EventNotice onBack={props.onBack} onRetry={lookup.retry} status={lookup.status} />
        )}
      </Animated.ScrollView>
      <StatusBarGround scrolled={found ? scrolled : undefined} />
    </KeyboardRoom>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
