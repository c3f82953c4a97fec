/*
 * Lays out the event page below its heading, from when and where down to what is nearby. It loads
 * the event's sources and the ticket sale note itself and hands the event on to the sections, most
 * of which decide for themselves whether to show. What it decides here is whether tickets are
 * offered, whether the member's marks show, and whether a member or outside sources are named as
 * the origin.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GoingToggle } from '@/cards/going/GoingToggle';
import { ThumbsUpToggle } from '@/cards/thumbs-up/ThumbsUpToggle';
import { type Event } from '@/data/events/event';
import { type EventSourcesRepository } from '@/data/events/event-sources-repository';
import { isCommunityBeacon } from '@/data/events/event-traits';
import { ContentColumn, Spacing } from '@/design/tokens';
import { EventWeather } from '@/discovery/weather/EventWeather';
import { About } from '@/event-page/About';
import {
  Confirmation,
  LocalNotes,
  MembersTime,
  PostedByMember,
} from '@/event-page/community/community-sections';
import { type PageCommunity } from '@/event-page/community/page-community';
import { CostAndDeals } from '@/event-page/facts/CostAndDeals';
import { EventTags } from '@/event-page/facts/EventTags';
import { WhenRow } from '@/event-page/facts/WhenRow';
import { WhereRow } from '@/event-page/facts/WhereRow';
import { FilmScreeningLink } from '@/event-page/FilmScreeningLink';
import { EventInformation } from '@/event-page/information/EventInformation';
import { Field } from '@/event-page/information/Field';
import { NearbySection } from '@/event-page/nearby/NearbySection';
import { Section } from '@/event-page/Section';
import { SourcePreview } from '@/event-page/sources/SourcePreview';
import { useEventSources } from '@/event-page/sources/useEventSources';
import { ticketLinkOf } from '@/event-page/tickets/ticket-links';
import { TicketAction } from '@/event-page/tickets/TicketAction';
import { useTicketSaleNote } from '@/event-page/tickets/useTicketSaleNote';

interface EventBodyProps {
  event: Event;
  /**
   * Passed to the community sections; its `unpublished` also hides the marks and `plan`.
   */
  community: PageCommunity;
  /** The event has just been read, and is no list's copy. */
  fresh: boolean;
  /**
   * Without it no ticket link is worked out, even if the event has a ticket address.
   */
  upcoming: boolean;
  /** Stands under when and where. */
  performance?: ReactNode;
  /** Stands under the member's own marks. */
  plan?: ReactNode;
  /**
   * Goes to the going toggle and to the section about the posting member.
   */
  reloadToken?: number;
  onOpenVenue?: (venueId: string) => void;
  onOpenMovies?: () => void;
  /**
   * Replaces the way the sources repository is made; left out, the choice is up to
   * `useEventSources`.
   */
  createEventSourcesRepository?: () => EventSourcesRepository;
}

/** Everything below the heading; each section shows only when the event has something for it. */
export function EventBody({
  event,
  community,
  fresh,
  upcoming,
  performance,
  plan,
  reloadToken,
  onOpenVenue,
  onOpenMovies,
  createEventSourcesRepository,
}: EventBodyProps) {
  // Called for each event, as a hook can't depend on a condition, though a community beacon never
  // shows the result.
  const mentions = useEventSources(event.id, createEventSourcesRepository);
  const ticketLink = upcoming ? ticketLinkOf(event.ticketUrl) : null;
  // The null id stands for no ticket to sell, so the hook still runs in the same order on every
  // render.
  const saleNote = useTicketSaleNote(ticketLink ? event.id : null);
  // An unpublished event gets no thumbs-up, no going mark and no plan, since all three sit in the
  // same branch. Further down, a community beacon names the member who posted it, while any other
  // event shows its sources, with the confirmation note inside that preview. The description is
  // tested here because its section and label would otherwise stand empty.
  return (
    <View style={styles.body} testID="event-body">
      <View style={styles.whenAndWhere}>
        <WhenRow event={event}>
          <MembersTime community={community} event={event} />
          <EventWeather event={event} />
        </WhenRow>
        <WhereRow event={event} onOpenVenue={onOpenVenue} />
      </View>
      {performance}
      <FilmScreeningLink event={event} onOpenMovies={onOpenMovies} />
      {ticketLink && (
        <View style={styles.tickets}>
          <TicketAction link={ticketLink} saleNote={saleNote} />
        </View>
      )}
      {community.unpublished ? null : (
        <>
          <View style={styles.actions} testID="event-secondary-actions">
            <ThumbsUpToggle eventId={event.id} />
            <GoingToggle event={event} fresh={fresh} reloadToken={reloadToken} />
          </View>
          {plan}
        </>
      )}
      <CostAndDeals event={event} />
      {event.description ? (
        <Section>
          <Field label="About">
            <About description={event.description} />
          </Field>
        </Section>
      ) : null}
      <EventTags tags={event.tags} />
      {isCommunityBeacon(event) ? (
        <PostedByMember community={community} event={event} reloadToken={reloadToken} />
      ) : (
        <SourcePreview event={event} mentions={mentions}>
          <Confirmation community={community} event={event} part="note" />
        </SourcePreview>
      )}
      <LocalNotes community={community} event={event} />
      <EventInformation event={event} />
      <NearbySection event={event} />
    </View>
  );
}

/**
 * The marks wrap onto a second row when they don't fit side by side, with a smaller gap between
 * rows than between columns.
 */
const styles = StyleSheet.create({
  body: {
    ...ContentColumn,
    paddingHorizontal: Spacing.three,
    paddingTop: Spacing.three,
  },
  whenAndWhere: { gap: Spacing.two },
  tickets: { marginTop: Spacing.three },
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: Spacing.four,
    rowGap: Spacing.one,
    marginTop: Spacing.two,
  },
});
