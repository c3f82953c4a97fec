import { httpsSiteOf, plainHttpsHostOf } from '@/common/web-addresses';

/** Which ticket addresses get a button, whose name it carries, and where it leads. */

export interface TicketLink {
  url: string;
  /** The seller's name, as shown. */
  provider: string;
}

export interface OutboundTicket {
  url: string;
  /** It earns Saltmere a commission. */
  affiliate: boolean;
}

export const TICKET_URL_TOKEN = '{url}';

const TICKETMASTER = 'ticketmaster.com';
export const AFFILIATE_TICKET_HOSTS = [TICKETMASTER];
export const TICKETMASTER_HOSTS = [TICKETMASTER, 'ticketmaster.ca'];

/** Each country's domain by name: under any other ending the site could be anybody's. */
const EVENTBRITE_ENDINGS =
  'com|at|be|ca|ch|cl|co|de|dk|es|fi|fr|hk|ie|it|nl|pt|se|sg|co\\.nz|co\\.uk|com\\.ar|com\\.au|com\\.br|com\\.mx|com\\.pe';

const TICKET_PROVIDERS = [
  { name: 'TicketWeb', host: /(?:^|\.)ticketweb\.com$/ },
  { name: 'Eventbrite', host: new RegExp(`(?:^|\\.)eventbrite\\.(?:${EVENTBRITE_ENDINGS})$`) },
];

/** An affiliate network's link: the seller's page stands in the parameter `u`. */
const TRACKING_LINK = /^https:\/\/[^/?#]+\/c\/\d+\/\d+\/\d+\?([^#]*)/i;

function isHostAmong(sites: readonly string[], host: string): boolean {
  const name = host.toLowerCase();
  return sites.some((site) => name === site || name.endsWith(`.${site}`));
}

export function isAffiliateTicketHost(host: string): boolean {
  return isHostAmong(AFFILIATE_TICKET_HOSTS, host);
}

export function isTicketmasterHost(host: string): boolean {
  return isHostAmong(TICKETMASTER_HOSTS, host);
}

/** The template itself when links can be made with it. */
export function validAffiliateTemplate(template: string | null | undefined): string | null {
  if (!template) return null;
  const host = plainHttpsHostOf(template);
  if (!host || isTicketmasterHost(host)) return null;
  const query = /^[^?#]*\?([^#]*)/.exec(template)?.[1];
  const isTokenOnce = template.split(TICKET_URL_TOKEN).length === 2;
  return isTokenOnce && query?.includes(TICKET_URL_TOKEN) ? template : null;
}

/** The address to which a tracking link leads. */
function trackedAddress(url: string): string | null {
  const parameters = TRACKING_LINK.exec(url)?.[1]?.split('&') ?? [];
  const encoded = parameters
    .filter((parameter) => /^u=./i.test(parameter))
    .at(-1)
    ?.slice(2);
  try {
    return encoded ? decodeURIComponent(encoded) : null;
  } catch {
    return null;
  }
}

function isAffiliateTicketPage(url: string): boolean {
  const host = plainHttpsHostOf(url);
  return host !== null && isAffiliateTicketHost(host);
}

/** The affiliate seller's page to which a tracking link leads, where that can be opened itself. */
export function trackedTicketDestination(url: string): string | null {
  const address = trackedAddress(url);
  return address && isAffiliateTicketPage(address) ? address : null;
}

/** Nothing for an address that gets no ticket button. */
export function ticketLinkOf(url: string | null | undefined): TicketLink | null {
  const site = url ? httpsSiteOf(url) : null;
  if (!url || !site) return null;
  // The seller is named only where `outboundTicketUrl` unwraps the link and leads to it.
  if (trackedTicketDestination(url)) return { url, provider: TICKETMASTER };
  const known = TICKET_PROVIDERS.find(({ host }) => host.test(site));
  return { url, provider: known?.name ?? site };
}

/** The address that a ticket button opens: the affiliate seller's pages through the template. */
export function outboundTicketUrl(
  url: string,
  template: string | null | undefined,
): OutboundTicket {
  const unchanged = { url, affiliate: false };
  if (!ticketLinkOf(url)) return unchanged;

  const valid = validAffiliateTemplate(template);
  const [before, after] = (valid ?? '').split(TICKET_URL_TOKEN) as [string, string];

  const destination = trackedTicketDestination(url);
  if (destination) {
    return valid && url.startsWith(before)
      ? { url, affiliate: true }
      : outboundTicketUrl(destination, template);
  }

  if (!valid || !isAffiliateTicketPage(url)) return unchanged;
  try {
    return { url: before + encodeURIComponent(url) + after, affiliate: true };
  } catch {
    return unchanged;
  }
}
