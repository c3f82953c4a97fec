/*
 * Shows cards for imported events that have been published to the development catalog. It picks
 * the event ids from the import items, reads those events from the repository, and renders nothing
 * until at least one has come back. A press passes the event's id and the catalog to the parent.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { Aside } from '@/business-connections/kit/Aside';
import { importStyles } from '@/business-connections/kit/import-styles';
import { IMPORTS_COPY as COPY } from '@/business-connections/words/imports-words';
import { EventCard } from '@/cards/EventCard';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { type BusinessConnectionsRepository } from '@/data/business/connections-repository';
import { type ImportItem, type ImportsCatalog } from '@/data/business/imports-records';
import { toEvent } from '@/data/events/to-event';
import { SectionHeading } from '@/design/parts/SectionHeading';
import { useOptionalNow } from '@/shell/now';

const MOST_CARDS = 5;

export type OpenImportedEvent = (eventId: string, catalog: ImportsCatalog) => void;

interface ImportedEventCardsProps {
  items: readonly ImportItem[];
  catalog: ImportsCatalog;
  repository: BusinessConnectionsRepository;
  onOpenEvent?: OpenImportedEvent;
  testID?: string;
}

/** Events of the development catalog are in no list of the app, so their cards show here. */
export function ImportedEventCards({
  items,
  catalog,
  repository,
  onOpenEvent,
  testID,
}: ImportedEventCardsProps) {
  const minute = useOptionalNow();
  // Taken once, when the component mounts, so the cards keep one time of reference while `minute`
  // moves on. The device's clock stands in when the hook has no time to give.
  const [now] = useState(() => minute ?? new Date());
  // The limit applies after the filter, so items that are unpublished or lack an event id don't
  // use up the five places.
  const ids = items
    .flatMap(({ status, eventId }) => (status === 'published' && eventId ? [eventId] : []))
    .slice(0, MOST_CARDS);
  // There is no key for another catalog or an empty list of ids. Otherwise the key is the ids in
  // order, so it changes when a different event enters the first five.
  const { value: events = [] } = useKeyedLoad({
    owner: repository,
    key: catalog === 'development' && ids.length > 0 ? ids.join(' ') : null,
    read: async () => {
      // The events are asked for at the same time, yet `Promise.all` keeps the order of `ids`. An
      // answer that failed, or that `toEvent` can't turn into an event, drops only its own card.
      const answers = await Promise.all(ids.map((id) => repository.importedEvent(id)));
      return answers.flatMap((answer) => (answer.ok && toEvent(answer.value)) || []);
    },
  });
  // Also covers the time before the first answer and the case where every event failed, so the
  // heading never stands over an empty list.
  if (events.length === 0) return null;

  return (
    <View style={importStyles.section} testID={testID}>
      <SectionHeading>{COPY.inSaltmereHeading}</SectionHeading>
      <Aside testID={testID && `${testID}-note`}>{COPY.inSaltmerePreviewNote}</Aside>
      {events.map((event) => (
        <EventCard
          event={event}
          key={event.id}
          now={now}
          onPress={onOpenEvent && (() => onOpenEvent(event.id, catalog))}
        />
      ))}
    </View>
  );
}
