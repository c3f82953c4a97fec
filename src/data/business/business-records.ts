import { type BusinessCategory } from '@/data/business/business-categories';
import { type EventCategory } from '@/data/events/event';

/** What the business functions take and answer. They speak camelCase, so nothing is renamed. */

export interface BusinessSummary {
  id: string;
  name: string;
  category: string;
}

/** The business that a connected Facebook Page belongs to. */
export interface ConnectionBusiness {
  id: string;
  name: string;
  slug: string;
  /** By the signed-in member. */
  managedHere: boolean;
}

export type BusinessPresence = 'place' | 'multiple' | 'service_area';

/** Texts by their labels. A line that the owner typed has the label "Hours". */
export type BusinessHours = Record<string, string>;

export interface BusinessPlaceMatch {
  venue_id: string;
  name: string;
  address: string | null;
  city: string | null;
  state: string | null;
}

/** An update changes only the keys that it holds. */
export interface BusinessFields {
  name?: string;
  category?: BusinessCategory;
  presence?: BusinessPresence;
  description?: string | null;
  phone?: string | null;
  website?: string | null;
  hours?: BusinessHours | null;
  serviceArea?: string | null;
  place?: { venueId: string } | { name: string; street?: string; city: string } | null;
  street?: string | null;
  city?: string | null;
  logoUrl?: string | null;
  coverUrl?: string | null;
  facebookUrl?: string | null;
  region?: string | null;
  postalCode?: string | null;
  country?: string | null;
}

interface BusinessDetails extends BusinessSummary {
  description: string | null;
  phone: string | null;
  website: string | null;
  street: string | null;
  city: string | null;
  logoUrl: string | null;
  coverUrl: string | null;
  hours: BusinessHours | null;
}

type Address = Pick<BusinessPlaceMatch, 'address' | 'city' | 'state'>;

export interface BusinessPage extends BusinessDetails {
  presence: BusinessPresence;
  region: string | null;
  usualPlace: (Address & { latitude: number | null; longitude: number | null }) | null;
  serviceArea: string | null;
  facebookUrl: string | null;
  canManage: boolean;
  /** In the order to show. */
  upcomingEventIds: string[];
  pastEventIds: string[];
}

/** Its date and times are those on the clocks of its place. */
export interface BusinessEventFields {
  title: string;
  date?: string;
  noSetTime?: true;
  startTime?: string;
  endTime?: string;
  category: EventCategory;
  description: string;
  price: string;
  ticketUrl: string;
  /** Without it, a new event is at the usual place and an edited one stays where it is. */
  place?: { venueId?: string; name?: string; city?: string };
}

export interface PublishAnswer {
  /** "published" or "already-listed". Any other: published earlier, then cancelled or removed. */
  status: string;
  eventId: string;
}

export type BusinessEventStatus = 'cancelled' | 'postponed' | 'removed';

export interface UsualPlace extends Address {
  venueId: string;
  name: string;
}

export interface DashboardEvent {
  eventId: string;
  title: string;
  /** Begins with the day key. */
  localDate: string;
  venueName: string | null;
  fromFacebook: boolean;
  when: 'upcoming' | 'past' | 'postponed' | 'cancelled';
  going: number;
  likes: number;
  saves: number;
  comments: number;
  startTimeKnown: boolean;
  startsAt: string;
}

export const listedDay = ({ localDate }: Pick<DashboardEvent, 'localDate'>) =>
  String(localDate).slice(0, 10);

export interface DashboardFacebook {
  connectionId: string;
  pageName: string;
  needsReconnect: boolean;
  paused: boolean;
  importsOn: boolean;
}

/** An announcement from the Facebook Page that lacks a detail. */
interface AttentionItem {
  itemId: string;
  connectionId: string;
  title: string | null;
  missing: string[];
}

export interface EventDraft {
  id: string;
  clientKey: string;
  fields: Partial<BusinessEventFields>;
}

export interface BusinessDashboard {
  business: BusinessDetails & { slug: string; usualPlace: UsualPlace | null };
  facebook: DashboardFacebook | null;
  attention: AttentionItem[];
  drafts: EventDraft[];
  /** Latest start first. */
  events: DashboardEvent[];
}
