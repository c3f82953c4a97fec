import { useMemo } from 'react';

import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import {
  createDefaultEventSourcesRepository,
  type EventSourceLink,
  type EventSourcesRepository,
} from '@/data/events/event-sources-repository';

const NO_SOURCES: readonly EventSourceLink[] = [];

const createFromSettings = () => createDefaultEventSourcesRepository();

/** The places that mention an event; none until they are known, or when they can't be read. */
export function useEventSources(
  eventId: string | null,
  createRepository: () => EventSourcesRepository = createFromSettings,
): readonly EventSourceLink[] {
  const repository = useMemo(() => createRepository(), [createRepository]);
  const { value } = useKeyedLoad(
    { owner: repository, key: eventId, read: () => repository.findForEvent(eventId!) },
    { newKey: 'clear' },
  );
  return value ?? NO_SOURCES;
}
