/*
 * Checks the sample table against the lookups built from it, then the lookups with odd input, then
 * how site addresses become hosts.
 */
import { isUuid } from '@/common/uuid';
import { officialSiteOf } from '@/performers/catalog/official-site';
import {
  appearanceIds,
  performerByKey,
  performerFor,
} from '@/performers/catalog/performer-catalog';
import { PERFORMER_KEY } from '@/performers/catalog/performer-entry';
import { PERFORMER_MEDIA_CATALOG } from '@/performers/catalog/performer-table';
import { isYouTubeVideoId } from '@/performers/video/youtube';

test('every row of the table is sound, and found by its key and its events', () => {
  for (const entry of PERFORMER_MEDIA_CATALOG) {
    expect(entry.key).toMatch(PERFORMER_KEY);
    expect(performerByKey(entry.key)).toBe(entry);
    // An "official-link" row has no video, so its undefined id has to count as invalid.
    expect(isYouTubeVideoId(entry.youtube?.videoId)).toBe(entry.kind === 'youtube');
    expect(officialSiteOf(entry.officialSiteUrl)).not.toBeNull();
    expect(entry.appearances).not.toEqual([]);
  }
  const ids = PERFORMER_MEDIA_CATALOG.flatMap(appearanceIds);
  // Equality with the untouched list proves three things at once: the ids are lower case, unique
  // across all acts, and UUIDs.
  expect([...new Set(ids.map((id) => id.toLowerCase()))].filter(isUuid)).toEqual(ids);
  expect(ids.filter((id) => !appearanceIds(performerFor(id)!).includes(id))).toEqual([]);
});

// A plain object would find something under "constructor" and would turn the array into its string
// key. The lookups must do neither.
test.each([undefined, '', 'constructor', '__proto__', ['channel-marker-choir']])(
  '%j names nobody',
  (value) => expect([performerByKey(value), performerFor(value)]).toEqual([null, null]),
);

test.each([
  ['https://WWW.Band.example:8443/', 'band.example'],
  ['https://www.www.band.example', 'www.band.example'],
  ['http://band.example', null],
  ['https://band.example@evil.example', null],
  [undefined, null],
])('the site %s is shown as %s', (url, host) => {
  expect(officialSiteOf(url)).toEqual(host && { url, host });
});
