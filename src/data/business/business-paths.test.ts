/*
 * Checks that ids with reserved characters stay inside their own path segment or query value.
 */
import {
  composerPath,
  editPath,
  facebookPagesPath,
  publicPagePath,
  setupPath,
} from '@/data/business/business-paths';

const ID = 'a/b?c&d';

test.each([
  [editPath(ID), '/account/business/ID/edit'],
  [publicPagePath(ID), '/business/ID'],
  [composerPath('account', ID, { event: ID, draft: 'x' }), '/account/business/ID/event?event=ID'],
  [composerPath('beacon', ID, { draft: ID }), '/beacon/business/ID/event?draft=ID'],
  [setupPath(ID), '/account/business/setup?connection=ID'],
  [facebookPagesPath(ID), '/account/business/facebook?business=ID'],
])('an id from a link can’t change where %s leads', (path, form) => {
  // 'a/b?c&d' has to arrive as 'a%2Fb%3Fc%26d' wherever the expected form says ID, twice in the
  // composer's paths.
  expect(path).toBe(form.replaceAll('ID', 'a%2Fb%3Fc%26d'));
});
