import { StyleSheet, View } from 'react-native';

import { GoingToggle } from '@/cards/going/GoingToggle';
import { ThumbsUpToggle } from '@/cards/thumbs-up/ThumbsUpToggle';
import { type Event } from '@/data/event';
import { isCommunityBeacon } from '@/data/event-traits';
import { MaxContentWidth, Spacing } from '@/design/tokens';
import { About } from '@/event-page/About';
import { CostAndDeals } from '@/event-page/CostAndDeals';
import { EventInformation } from '@/event-page/EventInformation';
import { EventTags } from '@/event-page/EventTags';
import { Field } from '@/event-page/Field';
import { NearbySection } from '@/event-page/nearby/NearbySection';
import { Section } from '@/event-page/Section';
import { SourcePreview } from '@/event-page/sources/SourcePreview';
import { useEventSources } from '@/event-page/sources/useEventSources';
import { ticketLinkOf } from '@/event-page/tickets/ticket-links';
import { TicketAction } from '@/event-page/tickets/TicketAction';
import { useTicketSaleNote } from '@/event-page/tickets/useTicketSaleNote';
import { WhenRow } from '@/event-page/WhenRow';
import { WhereRow } from '@/event-page/WhereRow';
import { EventWeather } from '@/feed/weather/EventWeather';

interface EventBodyProps {
  event: Event;
  /** The event has just been read, and is no list's copy. */
  fresh: boolean;
  upcoming: boolean;
}

/** Everything below the heading; each section shows only when the event has something for it. */
export function EventBody({ event, fresh, upcoming }: EventBodyProps) {
  const mentions = useEventSources(event.id);
  const ticketLink = upcoming ? ticketLinkOf(event.ticketUrl) : null;
  const saleNote = useTicketSaleNote(ticketLink ? event.id : null);
  return (
    <View style={styles.body} testID="event-body">
      <View style={styles.whenAndWhere}>
        <WhenRow event={event}>
          <EventWeather event={event} />
        </WhenRow>
        <WhereRow event={event} />
      </View>
      {ticketLink && (
        <View style={styles.tickets}>
          <TicketAction link={ticketLink} saleNote={saleNote} />
        </View>
      )}
      <View style={styles.actions} testID="event-secondary-actions">
        <ThumbsUpToggle eventId={event.id} />
        <GoingToggle event={event} fresh={fresh} />
      </View>
      <CostAndDeals event={event} />
      {event.description ? (
        <Section>
          <Field label="About">
            <About description={event.description} />
          </Field>
        </Section>
      ) : null}
      <EventTags tags={event.tags} />
      {isCommunityBeacon(event) ? null : <SourcePreview event={event} mentions={mentions} />}
      <EventInformation event={event} />
      <NearbySection event={event} />
    </View>
  );
}

const styles = StyleSheet.create({
  body: {
    width: '100%',
    maxWidth: MaxContentWidth,
    alignSelf: 'center',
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
