/*
 * Checks, by tables of addresses, what becomes of a ticket link: whether it gets a button, whose
 * name that carries and which address then opens. `track` and `own` build the two kinds of tracked
 * link from a plain page, so a case can go in as one and be expected as the other.
 */
import {
  outboundTicketUrl,
  ticketLinkOf,
  validAffiliateTemplate,
} from '@/event-page/tickets/ticket-links';

const TEMPLATE = 'https://go.example/c/1/2/3?u={url}&utm_medium=affiliate';
const PAGE = 'https://www.ticketmaster.com/event/1?a=b&c=d';

const track = (destination: string, network = 'https://other.example/c/4/5/6') =>
  `${network}?x=1&u=${encodeURIComponent(destination)}`;
const own = (destination: string) => TEMPLATE.replace('{url}', encodeURIComponent(destination));

// Where `u` is given twice the last one counts: here it leads to pier-hall.example, no affiliate
// seller, so the tracking site is named.
it.each([
  ['https://shop.ticketweb.com/1', 'TicketWeb'],
  ['https://notticketweb.com/1', 'notticketweb.com'],
  ['https://www.eventbrite.com/e/1', 'Eventbrite'],
  ['https://EVENTBRITE.co.uk:443/e/1', 'Eventbrite'],
  // Anybody can have such a site.
  ['https://eventbrite.other.example/e/1', 'eventbrite.other.example'],
  ['HTTPS://WWW.Pier-Hall.Example:8443/x@y', 'pier-hall.example'],
  [PAGE, 'ticketmaster.com'],
  [track(PAGE), 'ticketmaster.com'],
  // Only an https destination is unwrapped: here the tracking site is what opens.
  [track('http://www.ticketmaster.com/event'), 'other.example'],
  [track('https://www.ticketmaster.ca/1'), 'other.example'],
  [`${track(PAGE)}&u=https%3A%2F%2Fpier-hall.example`, 'other.example'],
])('%s is sold by %s', (url, provider) => {
  expect(ticketLinkOf(url)).toEqual({ url, provider });
});

// URL parsers read a backslash as a slash and whatever precedes `@` as a user name, so both
// Eventbrite look-alikes lead to pier-hall.example.
it.each([
  undefined,
  '',
  'http://pier-hall.example',
  'https://pier-hall.example\\.eventbrite.com/e/1',
  'https://eventbrite.com@pier-hall.example',
  'https://pier-hall.example/a b',
])('%j gets no ticket button', (url) => expect(ticketLinkOf(url)).toBeNull());

describe('the address that opens', () => {
  // Our own link begins with all that precedes `{url}` in the template, so it is not wrapped
  // again. The link tracked twice takes two rounds: the first finds a ticketmaster.com address
  // that is itself a tracking link, the second finds `PAGE`.
  it.each<[string, string, string | undefined, string, boolean]>([
    ['a seller’s page', PAGE, TEMPLATE, own(PAGE), true],
    ['one without a template', PAGE, undefined, PAGE, false],
    ['one with a useless template', PAGE, 'https://go.example/{url}', PAGE, false],
    ['our own tracking link', own(PAGE), TEMPLATE, own(PAGE), true],
    ['another’s tracking link', track(PAGE), TEMPLATE, own(PAGE), true],
    ['another’s, without a template', track(PAGE), undefined, PAGE, false],
    [
      'a link tracked twice',
      track(track(PAGE, 'https://www.ticketmaster.com/c/7/8/9')),
      TEMPLATE,
      own(PAGE),
      true,
    ],
  ])('%s', (_, url, template, opened, affiliate) => {
    expect(outboundTicketUrl(url, template)).toEqual({ url: opened, affiliate });
  });

  // decodeURIComponent throws on the broken escape in `%E0%A4%A`, and encodeURIComponent on a lone
  // surrogate; neither error may reach the caller.
  it.each([
    'https://www.ticketmaster.ca/1',
    'https://www.ticketmaster.com.other.example/1',
    'https://notticketmaster.com/1',
    'https://pier-hall.example/$&',
    track('https://pier-hall.example'),
    track(PAGE.replace('https', 'http')),
    'https://other.example/c/4/5/6?u=%E0%A4%A',
    `${PAGE}\ud800`,
    'no address',
  ])('%j stays as it is', (url) => {
    expect(outboundTicketUrl(url, TEMPLATE)).toEqual({ url, affiliate: false });
  });

  it('keeps signs that mean something in a replacement', () => {
    const url = `${PAGE}&price=$&$1`;
    expect(outboundTicketUrl(url, TEMPLATE).url).toContain(encodeURIComponent(url));
  });
});

// `{url}` has to stand once, and in the query: two of them split the template into three parts,
// and a `?` after `#` begins no query.
it.each([
  'https://go.example/c?u=1',
  'https://go.example/c?u={url}&v={url}',
  'https://go.example/{url}?u=1',
  'https://go.example/c?u=1#{url}',
  'https://go.example/c#a?u={url}',
  'https://www.ticketmaster.ca/c?u={url}',
  'http://go.example/c?u={url}',
  'https://me@go.example/c?u={url}',
  'https://go.example/c?u={url} ',
])('%s is no template', (template) => expect(validAffiliateTemplate(template)).toBeNull());
