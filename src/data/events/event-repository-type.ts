import { type Event } from '@/data/events/event';
import { type EventQuery } from '@/data/events/event-query';
import { type EventStatusNotice } from '@/data/events/event-status-notice';

export interface EventRepository {
  /** In discovery order. */
  listEvents(query: EventQuery): Promise<Event[]>;
  getEvent(id: string): Promise<Event | null>;
  getEvents(ids: readonly string[]): Promise<Event[]>;
  /** What became of events that are no longer listed. Only a backend can tell. */
  listEventStatusNotices?(ids: readonly string[]): Promise<EventStatusNotice[]>;
  /** Of events that the member did not get, those that a visitor does: they hid their poster. */
  listHiddenEventIds?(ids: readonly string[]): Promise<string[]>;
}
