/*
 * Reads a Vaduvodu by id, then the events it lists, and returns the state of that load. An answer
 * other than 'found' is passed on without reading events. When it is 'not-found', an effect has
 * the draft forget what was sent under this id.
 */
import { useEffect, useEffectEvent, useMemo } from 'react';

import { type EventRepository } from '@/data/events/event-repository-type';
import { type VaduvoduRepository } from '@/data/vaduvodus/vaduvodu-repository-type';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { useVaduvoduDraft } from '@/vaduvodu/draft/VaduvoduDraftProvider';
import { readEventsById, useOutcomeLoad } from '@/vaduvodu/useOutcomeLoad';

/** One of the member's Vaduvodus, with its events. */
async function readMyVaduvodu(
  repository: VaduvoduRepository,
  eventRepository: EventRepository,
  id: string,
) {
  const answer = await repository.getMyVaduvodu(id);
  if (answer.outcome !== 'found') return answer;
  return { ...answer, events: await readEventsById(eventRepository, answer.vaduvodu.eventIds) };
}

/** Reads it for its owner's page, and again on each return. */
export function useMyVaduvodu(
  repository: VaduvoduRepository | null,
  id: string,
  reloadToken: number,
) {
  const draft = useVaduvoduDraft();
  const eventRepository = useDiscoverySession().repository;
  // Memoised so that its identity changes with the repository or the token, not with each render.
  const refresh = useMemo(() => ({ eventRepository, reloadToken }), [eventRepository, reloadToken]);
  const load = useOutcomeLoad({
    repository,
    key: id,
    refresh,
    read: (mine) => readMyVaduvodu(mine, eventRepository, id),
  });
  const isMissing = load.answer?.outcome === 'not-found';
  // An effect event sees the current draft and id without making the effect run again when they
  // change.
  const forget = useEffectEvent(() => draft?.forgetSent([], id));
  useEffect(() => {
    if (isMissing) forget();
  }, [isMissing]);
  return load;
}
