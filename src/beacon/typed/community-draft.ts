import { type ContributionDetails } from '@/beacon/contribution/contribution-details';
import { type Clock, isClockEmpty, NO_CLOCK, timeOfClock } from '@/beacon/when/clock';
import { type EventCategory } from '@/data/events/event';
import { newClientKey } from '@/platform/crypto/client-key';

export const COMMUNITY_TITLE_MAX = 200;
export const COMMUNITY_DESCRIPTION_MAX = 500;
export const COMMUNITY_LINK_MAX = 500;

/** What the member enters, as typed. */
export interface CommunityFields {
  title: string;
  date: string | null;
  start: Clock;
  /** Or the name of the chosen venue. */
  place: string;
  venueId: string | null;
  description: string;
  category: EventCategory;
  link: string;
}

/** An event being typed by hand. */
export interface CommunityDraft extends CommunityFields {
  /** Sent with every post of this draft, so that a repeat makes no second event. */
  clientKey: string;
  /** The member said that it is none of the events listed at the venue that day. */
  distinctFromListed: boolean;
  /** It stands on the preview page, and reopens there. */
  reviewing: boolean;
  /** The backend holds it as possibly listed already, and the member has yet to answer. */
  submitted: boolean;
  /** It went out and no answer came: the backend may hold it as it was then. */
  sent: boolean;
}

export function emptyCommunityDraft(): CommunityDraft {
  return {
    clientKey: newClientKey(),
    title: '',
    date: null,
    start: NO_CLOCK,
    place: '',
    venueId: null,
    description: '',
    category: 'other',
    link: '',
    distinctFromListed: false,
    reviewing: false,
    submitted: false,
    sent: false,
  };
}

export function communityDraftHasContent(draft: CommunityDraft): boolean {
  const { title, date, start, place, description, category, link } = draft;
  return (
    [title, place, description, link].some((text) => text.trim() !== '') ||
    date !== null ||
    !isClockEmpty(start) ||
    category !== 'other'
  );
}

/** Another day or place has other events, which the member has not been asked about. */
export function withFields(
  draft: CommunityDraft,
  fields: Partial<CommunityFields>,
): CommunityDraft {
  const moved = 'date' in fields || 'place' in fields || 'venueId' in fields;
  return { ...draft, ...fields, distinctFromListed: draft.distinctFromListed && !moved };
}

export function cleanCommunityText(text: string): string {
  return text.trim().replace(/\s+/g, ' ');
}

export function normalizeCommunityLink(text: string): string {
  const link = text.trim();
  return link === '' || /^[a-z][a-z\d+.-]*:\/\//i.test(link) ? link : `https://${link}`;
}

export function communityEventDetails(draft: CommunityDraft): ContributionDetails {
  return {
    title: cleanCommunityText(draft.title),
    date: draft.date ?? '',
    startTime: timeOfClock(draft.start),
    endTime: null,
    place: cleanCommunityText(draft.place),
  };
}
