/*
 * Walks through the places to explore, the page of a venue and the way between a venue and its
 * events. Backend and browser share one fixed moment, and the device stands in Gulfport, which
 * sets the distances and the town that comes first. Several checks count pages or look at the
 * address, since moving back and forth must not pile up copies of a page.
 */
import { ids } from '../../backend/ids';
import { GULFPORT, NOW, TODAY } from '../../test/route-visits';
import { shown } from '../support/steps';
import { expect, test } from '../support/test';

test.use({ permissions: ['geolocation'], geolocation: GULFPORT });
test.beforeEach(async ({ page, backend }) => {
  await backend.reset(NOW);
  await page.clock.setFixedTime(NOW);
});

test('lists places by distance and by town, and opens one', async ({ page }) => {
  await page.goto('/explore');
  const near = page.getByTestId('explore-section-near').getByTestId(/^explore-place-/);
  // The section starts with ten places; the eleventh, at index 10, appears after the press below.
  await expect(near).toHaveCount(10);
  await page.getByTestId('explore-show-all-near').click();
  await expect(near.nth(10)).toBeVisible();
  // Reads the whole miles out of each card, so "12 mi away" gives 12. A card without a distance
  // makes the test fail here.
  const miles = (await near.allInnerTexts()).map((text) => Number(/(\d+) mi away/.exec(text)![1]));
  // Sorting works in place, hence the copy. The comparison is by number, since plain sorting would
  // put 12 before 3.
  expect(miles).toEqual([...miles].sort((a, b) => a - b));

  await page.getByTestId('explore-view-town').click();
  await expect(page.getByTestId(/^explore-section-/).first()).toContainText('Gulfport, MS');
  await page
    .getByTestId('explore-section-town:biloxi|ms')
    .getByTestId(/^explore-place-/)
    .first()
    .click();
  await expect(shown(page, 'venue-page')).toContainText('Biloxi');
  // This venue was reached from the list, so no event may be marked as the way in.
  await expect(page.getByText('You came from this event')).toHaveCount(0);

  await page.getByTestId('venue-explore-places').click();
  await expect(shown(page, 'explore-view-town')).toHaveAttribute('aria-pressed', 'true');
  // Returns to the page left earlier, with the choice of towns intact, and puts no second one on
  // top.
  await expect(page.getByTestId('explore-page')).toHaveCount(1);
});

test('leads from an event to its venue, which marks where the person came from', async ({
  page,
}) => {
  const today = ids.event('salt-cypress-light', TODAY);
  const tomorrow = ids.event('salt-cypress-light', '2026-03-12');
  // Matches whichever event carries the mark, so the attribute checks below tell which one it is.
  const mark = shown(page, /^venue-event-came-from-/);
  await page.goto(`/event/${today}`);
  await shown(page, 'event-more-at-venue').click();
  await expect(mark).toHaveAttribute('data-testid', `venue-event-came-from-${today}`);
  await expect(shown(page, 'event-get-there')).toBeVisible();

  await page.getByTestId(`venue-event-${tomorrow}`).click();
  await shown(page, 'event-more-at-venue').click();
  await expect(mark).toHaveAttribute('data-testid', `venue-event-came-from-${tomorrow}`);
  // The second visit reuses the venue page and moves its mark. One step back then leads to the
  // first event.
  await expect(page.getByTestId('venue-page')).toHaveCount(1);
  await shown(page, 'masthead-back').click();
  await expect(page).toHaveURL(new RegExp(`/event/${today}`));
});

test('answers a venue id that is none without asking for it', async ({ page, backend }) => {
  await page.goto('/venue/nowhere');
  await expect(page.getByText('Nothing listed here')).toBeVisible();
  // Checked after the message is visible, when a request would already have been recorded.
  expect((await backend.requests()).filter(({ query }) => query.includes('nowhere'))).toEqual([]);
});
