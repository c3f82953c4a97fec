/*
 * Checks which texts are taken for a Vaduvodu link, how a path is encoded and what copying
 * reports. The tables vary one valid token and its web address; the clipboard is a mock.
 */
import { setStringAsync } from 'expo-clipboard';

import {
  copyVaduvoduLink,
  vaduvoduAppPath,
  vaduvoduTokenOfLink,
  vaduvoduUrl,
} from '@/vaduvodu/vaduvodu-links';

jest.mock('expo-clipboard', () => ({ setStringAsync: jest.fn() }));

/**
 * Starts with one of each kind of character a token may hold, then fills up to the required 43.
 */
const TOKEN = 'Aa0_-'.padEnd(43, 'x');
const WEB = vaduvoduUrl(TOKEN);

it.each([
  WEB,
  WEB.replace('.example', '.example:443'),
  `${WEB}/`,
  `${WEB}/calendar.ics?v=2`,
  `${WEB}#day-2`,
  `zoruderudavidu://vaduvodu/${TOKEN}`,
  `zoruderudavidu-dev:///vaduvodu/${TOKEN}/`,
  `zoruderudavidu-vaduvodu://vaduvodu/${TOKEN}?from=a`,
])('%s is a Vaduvodu link', (link) => expect(vaduvoduTokenOfLink(link)).toBe(TOKEN));

// Near misses, such as tokens of 42 and 44 characters or a calendar file on an app link, which
// only web links may have. %j makes spaces and line breaks visible in the test names.
it.each([
  WEB.replace('https', 'http'),
  WEB.replace('saltmere', 'Saltmere'),
  WEB.replace('saltmere.example', 'saltmere-example'),
  WEB.replace('.example', '.example.org'),
  WEB.replace('.example', '.example:8443'),
  WEB.slice(0, -1),
  `${WEB}x`,
  `${WEB}/more`,
  `${WEB}/calendar.ics/`,
  `${WEB}?a=\n1`,
  ` ${WEB}`,
  `${WEB} `,
  WEB.replace('Aa0_-', 'Aa0+/'),
  `zoruderudavidu-other://vaduvodu/${TOKEN}`,
  `zoruderudavidu://vaduvodu/${TOKEN}/calendar.ics`,
])('%j is none', (link) => expect(vaduvoduTokenOfLink(link)).toBeNull());

it('encodes what is no token', () => {
  expect(vaduvoduAppPath('a b/c')).toBe('/vaduvodu/a%20b%2Fc');
});

it('says whether the link reached the clipboard', async () => {
  jest.mocked(setStringAsync).mockResolvedValueOnce(true).mockRejectedValueOnce(new Error('shut'));
  expect([await copyVaduvoduLink(WEB), await copyVaduvoduLink(WEB)]).toEqual([true, false]);
});
