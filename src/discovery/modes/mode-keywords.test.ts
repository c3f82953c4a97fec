/*
 * Checks that landmarks match inside longer venue names, while a name sharing just one word does
 * not.
 */
import { LANDMARK_VENUE_WORDS } from '@/discovery/modes/mode-keywords';

it.each([
  ['harrah’s gulf coast', true],
  ['biloxi town green', true],
  ['little anchor playhouse', false],
  ['breakwater green', false],
])('knows the coast’s real landmarks only: %s', (venue, isLandmark) => {
  expect(LANDMARK_VENUE_WORDS.test(venue)).toBe(isLandmark);
});
