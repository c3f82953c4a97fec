/*
 * Browser tests for choosing a place and for what the feed shows afterwards. The first two hold
 * backend and page at an instant that falls on different days in the two places used, so a change
 * of place also changes which day is today. The last test makes the fetch of the places fail and
 * then lets it through.
 */
import { type Page } from '@playwright/test';

import { shown } from '../support/steps';
import { expect, test } from '../support/test';

/** Half past midnight on the coast, still Saturday evening in Arizona. */
const SUNDAY = new Date('2026-05-03T05:30:00Z');
const TABLE = /us-places.*\.js/;

const chip = (page: Page) => shown(page, 'location-chip');
const field = (page: Page) => page.getByLabel('Search U.S. towns and cities');

async function chooseCoast(page: Page) {
  await chip(page).click();
  await page.getByTestId('area-choose-gulf-coast').click();
  await expect(chip(page)).toContainText('Gulfport');
}

test('finds a town in another time zone, and the feed follows', async ({ page, backend }) => {
  await backend.reset(SUNDAY);
  await page.clock.setFixedTime(SUNDAY);
  // Collects requests for the script with the places, to show below that neither the feed nor the
  // opened chooser fetches it before something is typed.
  const asked: string[] = [];
  page.on('request', (request) => {
    if (TABLE.test(request.url())) asked.push(request.url());
  });

  await page.goto('/');
  await chooseCoast(page);
  // Both conditions must hold for one button. 05:30 UTC is 00:30 on May 3 in Gulfport but 22:30 on
  // May 2 in Flagstaff, so this matches nothing until the town changes.
  const saturday = page
    .getByRole('button', { name: 'Today, has events' })
    .and(page.getByTestId('day-chip-2026-05-02'));
  await expect(page.getByTestId('day-chip-2026-05-03')).toBeVisible();
  await expect(saturday).toHaveCount(0);

  await chip(page).click();
  expect(asked).toEqual([]);
  await field(page).pressSequentially('flagst');
  await page.getByRole('button', { name: 'Flagstaff, AZ, City' }).click();

  await expect(chip(page)).toContainText('Flagstaff');
  await expect(saturday).toHaveAttribute('aria-pressed', 'true');
  await expect(page.getByText('Ponderosa Saturday Night Dance').first()).toBeVisible();
});

test('offers a place again after a reload', async ({ page, backend }) => {
  await backend.reset(SUNDAY);
  await page.clock.setFixedTime(SUNDAY);
  await page.goto('/');
  await chip(page).click();
  await field(page).fill('Flagstaff, AZ');
  await field(page).press('Enter');
  await page.getByRole('button', { name: 'Flagstaff, AZ, City' }).click();
  await chooseCoast(page);

  await page.reload();
  await expect(chip(page)).toContainText('Gulfport');
  await chip(page).click();
  // Looks inside the recent places alone, so a search result of the same name can't satisfy it.
  await page
    .getByTestId('area-recent')
    .getByRole('button', { name: /^Flagstaff, AZ/ })
    .click();
  await expect(chip(page)).toContainText('Flagstaff');
  await expect(page.getByText('Ponderosa Saturday Night Dance').first()).toBeVisible();
});

test('tries again when the places could not be fetched', async ({ page }) => {
  await page.route(TABLE, (route) => route.abort());
  await page.goto('/');
  await chip(page).click();
  await field(page).fill('Biloxi');
  await expect(page.getByTestId('area-places-failed')).toContainText("Couldn't load places");

  // The route would go on failing the request, so it has to go before the second try.
  await page.unroute(TABLE);
  await page.getByTestId('area-places-try-again').click();
  await expect(page.getByRole('button', { name: 'Biloxi, MS, City' })).toBeVisible();
});
