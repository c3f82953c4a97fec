/*
 * Holds the route table to the pages on disk, then opens each page as a visitor and as a member,
 * on the local backend.
 */
import { appFiles, routeVisits } from '@test/route-visits';
import { ROUTES } from '@test/routes';

import { comeToRest, keepSignedIn, launch, shown } from './app';
import { backend } from './network';

test('every page of src/app/ has its entry in test/routes.ts', () => {
  const pages = appFiles()
    .map((file) => file.replace(/\.tsx?$/, ''))
    .filter((file) => !/(^|\/)(_layout|\+native-intent)$/.test(file));
  expect(Object.keys(ROUTES).sort()).toEqual(pages.sort());
});

test.each(routeVisits(ROUTES))('opens $name', async ({ email, testID, findPath }) => {
  if (email) await keepSignedIn(email);
  launch(await findPath(backend));
  // A page without a test id has only to come to rest.
  if (testID) await shown(testID);
  await comeToRest();
});
