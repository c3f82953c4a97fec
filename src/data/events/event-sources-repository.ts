/*
 * Asks the backend function `event_sources` which places mention an event and turns its untyped
 * rows into links. The default factory picks the implementation: without a backend configuration
 * it answers every event with an empty list and sends nothing. An empty list thus stands for no
 * sources, while other failures reject.
 */
import {
  builtInSupabaseEnv,
  readSupabaseConfig,
  type SupabaseConfig,
  type SupabaseEnv,
} from '@/data/backend/backend-config';
import { callBackendFunction, type HttpClient, platformHttp } from '@/data/backend/backend-request';

export const EVENT_SOURCE_KINDS = [
  'venue',
  'organizer',
  'social',
  'ticketing',
  'listing',
  'community-beacon',
] as const;

type EventSourceKind = (typeof EVENT_SOURCE_KINDS)[number];

/** One place that mentions an event. */
export interface EventSourceLink {
  label: string;
  name: string;
  /** Always http or https. */
  url: string | null;
  kind: EventSourceKind;
  primary: boolean;
}

export interface EventSourcesRepository {
  findForEvent(eventId: string): Promise<EventSourceLink[]>;
}

export function createDefaultEventSourcesRepository(
  env: SupabaseEnv = builtInSupabaseEnv(),
): EventSourcesRepository {
  const config = readSupabaseConfig(env);
  return config ? createSupabaseEventSourcesRepository(config) : { findForEvent: async () => [] };
}

export function createSupabaseEventSourcesRepository(
  config: SupabaseConfig,
  request: HttpClient = platformHttp,
): EventSourcesRepository {
  return {
    async findForEvent(eventId) {
      const answer = await callBackendFunction(config, request, 'event_sources', {
        event: eventId,
      });
      // Has to come before the `ok` check, which would make these two statuses throw. A 503 goes
      // on to the throw.
      if (answer.status === 404 || answer.status === 400) return [];
      if (!answer.ok) throw new Error(`Event sources request failed: ${answer.status}`);
      const rows: unknown = await answer.json();
      // `flatMap` with `?? []` makes a rejected row vanish instead of leaving a null in the list.
      // A body that is no array counts as no sources.
      return Array.isArray(rows) ? rows.flatMap((row) => toEventSourceLink(row) ?? []) : [];
    },
  };
}

const isFilled = (value: unknown): value is string =>
  typeof value === 'string' && value.trim() !== '';

function toEventSourceLink(row: unknown): EventSourceLink | null {
  // Null can't be destructured, hence the empty object. A bare string gets through here, but has
  // no `label` and is turned away below.
  const { label, name, url, kind, is_primary } = (row ?? {}) as Record<string, unknown>;
  // `find` gives back the typed constant, so the kind needs no cast; an unlisted kind such as
  // "press" drops the row.
  const knownKind = EVENT_SOURCE_KINDS.find((known) => known === kind);
  if (!isFilled(label) || !isFilled(name) || !knownKind) return null;
  return {
    label,
    name,
    url: typeof url === 'string' && /^https?:\/\/[^\s/]/i.test(url) ? url : null,
    kind: knownKind,
    primary: is_primary === true,
  };
}
