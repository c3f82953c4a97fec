/*
 * Turns a business record into what its public page may show: links to press, a line about the
 * place, and events in order. Each link is built by a helper that returns null for what can't be
 * used, and contactActions and elsewhereLink leave those out, so the screen needs no checks of its
 * own. All of it is computed from the arguments, without state.
 */
import { joined } from '@/business/kit/joined';
import { trimmedText } from '@/data/backend/row-fields';
import { type BusinessPage } from '@/data/business/business-records';
import { type Event } from '@/data/events/event';
import { formatCoordinate, MAPS_DIRECTIONS } from '@/event-page/get-there/directions';

export interface ContactAction {
  key: string;
  label: string;
  url: string;
}

/** Owners type these, and the phone would hand any other scheme to whichever app takes it. */
function webAddress(text: string | null): string | null {
  const url = trimmedText(text);
  return url && /^https?:\/\/\S+$/i.test(url) ? url : null;
}

/** With or without its area code; or one abroad, which begins with + or 0. */
const PHONE_NUMBER =
  /(?:^|\D)((?!0)(?:(?:\+?1[^a-z\d+]*)?\d{3}[^a-z\d+]*)?\d{3}[^a-z\d+]*\d{4}|[+0](?:[\s().-]*\d){8,14})(?!\d)/i;

/** Owners add an extension or a second number, which would be dialled along. */
function phoneLink(text: string | null): string | null {
  // Group 1 leaves out the character before the number. Text that doesn't match is used whole, so
  // "Dial 911" still gives tel:911.
  const number = PHONE_NUMBER.exec(text ?? '')?.[1] ?? text;
  const digits = number?.replace(/[^\d+]/g, '');
  return digits ? `tel:${digits}` : null;
}

function directionsTo(place: BusinessPage['usualPlace']): string | null {
  // Testing for a number, not for truth, keeps a coordinate of 0 valid.
  if (typeof place?.latitude !== 'number' || typeof place.longitude !== 'number') return null;
  return `${MAPS_DIRECTIONS}${formatCoordinate(place.latitude)},${formatCoordinate(place.longitude)}`;
}

export function contactActions(page: BusinessPage): ContactAction[] {
  return [
    { key: 'website', label: 'Website', url: webAddress(page.website) },
    { key: 'phone', label: 'Call', url: phoneLink(page.phone) },
    { key: 'facebook', label: 'Facebook', url: webAddress(page.facebookUrl) },
    { key: 'directions', label: 'Directions', url: directionsTo(page.usualPlace) },
  ].filter((action): action is ContactAction => action.url !== null);
}

/** Where to look while nothing is coming up here. */
export function elsewhereLink({ name, website, facebookUrl }: BusinessPage) {
  // The order is the preference: Facebook is offered only if the website is unusable, and
  // undefined means neither is.
  return [
    {
      label: 'Visit their website',
      spoken: `Visit the website for ${name}`,
      url: webAddress(website),
    },
    {
      label: 'See their Facebook Page',
      spoken: `See the Facebook Page for ${name}`,
      url: webAddress(facebookUrl),
    },
  ].find(({ url }) => url !== null);
}

export function placeLine(page: BusinessPage): string {
  const { presence, usualPlace, serviceArea } = page;
  if (presence === 'multiple') return 'Events at different places';
  if (presence === 'service_area') return serviceArea ? `Serves ${serviceArea}` : '';
  // A usual place replaces the page's own address as a whole; the two are not mixed.
  return joined(
    usualPlace
      ? [usualPlace.address, usualPlace.city, usualPlace.state]
      : [page.street, page.city, page.region],
  );
}

export function inOrderOf(ids: readonly string[], events: readonly Event[]): Event[] {
  // Sorts a copy, as the caller's list is readonly. For the ids b, gone, a, the events a and b
  // rank 2 and 0, so b comes first.
  return [...events].sort((a, b) => ids.indexOf(a.id) - ids.indexOf(b.id));
}
