/*
 * Feeds links to the function that turns what the phone hands over into a path of the app. Known
 * links must give their page, others must come back unchanged, and the app's config must claim the
 * matching schemes and web paths.
 */
import { redirectSystemPath } from '@/shell/root/redirect-system-path';

import config from '../../../app.config';

/**
 * Five characters filled up to 43; the same token with one more is refused below.
 */
const TOKEN = 'Aa0_-'.padEnd(43, 'x');
/**
 * In capitals, while EVENT has small letters, so the tests also show that the id is lowered.
 */
const ID = '0F8FAD5B-D9CB-469F-A165-70867728950E';
const EVENT = `/event/${ID.toLowerCase()}`;

it.each([
  ['a sign-in return', 'dezevovavidaru-dev://auth/callback?code=1', '/account'],
  [
    'a sign-in return in the form of an event link',
    `https://saltmere.example/event/${ID}?next=auth/callback`,
    '/account',
  ],
  [
    'a Vaduvodu’s calendar file',
    `https://saltmere.example/vaduvodu/${TOKEN}/calendar.ics`,
    `/vaduvodu/${TOKEN}`,
  ],
  ['a Vaduvodu app link', `zoruderudavidu-vaduvodu:///vaduvodu/${TOKEN}?a=1`, `/vaduvodu/${TOKEN}`],
  ['an event’s web link', `HTTPS://Saltmere.example:443/event/${ID}/#top`, EVENT],
  ['an event’s app link', `zoruderudavidu://event/${ID}`, EVENT],
  [
    'a connected Page',
    'zoruderudavidu://business/facebook/done?result=no_pages',
    '/account/business-connections?result=no_pages',
  ],
])('%s opens its page', (_, path, opened) => {
  expect(redirectSystemPath({ path })).toBe(opened);
});

it.each([
  `https://saltmere.example/vaduvodu/${TOKEN}x`,
  `zoruderudavidu-vaduvodu://event/${ID}`,
  `https://elsewhere.example/event/${ID}`,
  `http://saltmere.example/event/${ID}`,
  EVENT,
  'not a link: %E0%A4%A',
  '',
  null,
  undefined,
])('%s stays as it is', (path) => {
  // toBe tells null, undefined and '' apart, so each has to come back as itself.
  expect(redirectSystemPath({ path })).toBe(path);
});

it('lets the phone open the app by its own links and by those of the web domain', () => {
  expect(config.scheme).toEqual(
    expect.arrayContaining([
      'zoruderudavidu',
      'zoruderudavidu-dev',
      'zoruderudavidu-vaduvodu',
      'dezevovavidaru-dev',
    ]),
  );
  expect(config.ios?.associatedDomains).toEqual(['applinks:saltmere.example']);
  const opened = config.android?.intentFilters?.[0]?.data;
  // `flat` lets the config give one entry or a list of them.
  expect([opened].flat().map((link) => `${link?.host}${link?.pathPrefix}`)).toEqual([
    'saltmere.example/event/',
    'saltmere.example/vaduvodu/',
  ]);
});
