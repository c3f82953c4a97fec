import { httpsSiteOf, plainHttpsHostOf, sourceLinkFor } from '@/common/web-addresses';

it.each([
  ['HTTPS://Tickets.Example:8443/a?b#c', 'tickets.example'],
  ['https://tickets.example', 'tickets.example'],
  ['https://tickets.example?next=/a@b', 'tickets.example'],
  ['http://tickets.example', null],
  ['https://me@tickets.example', null],
  ['https://tickets.example/a\\b', null],
  ['https://tickets.example/a b', null],
  ['https://tickets', null],
  ['https://tickets.example.', null],
  ['https://-tickets.example', null],
  ['https://tick_ets.example', null],
  ['https://tickets.example:123456', null],
  [`https://${'a'.repeat(64)}.example`, null],
  ['https://', null],
])('%s has the plain host %s', (url, host) => expect(plainHttpsHostOf(url)).toBe(host));

describe('what an https address is shown as', () => {
  it.each([
    ['HTTPS://WWW.Some_Hall.Example:443/a\\b@c', 'some_hall.example'],
    ['https://www.example#top', 'example'],
  ])('%s: %s', (url, site) => expect(httpsSiteOf(url)).toBe(site));

  it.each([
    'http://hall.example',
    'ftp://hall.example',
    'javascript:alert(1)//hall.example',
    'https:/hall.example',
    'https:///hall.example',
    'https://other.example\\.hall.example/',
    'https://other.example\\@hall.example',
    'https://hall.example@other.example',
    'https://hall.example:443@other.example',
    'https://hall.example:other.example/',
    'https://other.example%2F.hall.example',
    'https://hаll.example', // with a Cyrillic letter
    'https://other.example／.hall.example',
    'https://hall.example/a b',
    'https://hall.example\t.other.example',
    ' https://hall.example',
    'https://:443/',
    'https://',
  ])('%j is refused', (url) => expect(httpsSiteOf(url)).toBeNull());
});

it.each([
  [' http://WWW.Hall.Example:8080/on?x#y ', 'hall.example'],
  ['https://127.0.0.1', '127.0.0.1'],
])('%j is a source at %s', (text, host) => {
  expect(sourceLinkFor(text)).toEqual({ url: text.trim(), host });
});

it.each([
  undefined,
  ' ',
  'hall.example',
  'https://hall',
  'https://hall.example.',
  'https://me@hall.example',
  'https://hall.example/a b',
  'https://hall.example\\other',
  'https://hállo.example',
  'mailto:me@hall.example',
])('%j is no source', (text) => expect(sourceLinkFor(text)).toBeNull());
