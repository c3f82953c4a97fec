import { ids } from '../backend/ids';
import { FRIDAY, GULFPORT } from '../test/route-visits';
import { signIn } from './support/sign-in';
import { press } from './support/steps';
import { expect, test } from './support/test';

const FRY = ids.event('friday-fish-fry', '2026-05-01');

test.use({ permissions: ['geolocation'], geolocation: GULFPORT });

test.beforeEach(async ({ page, backend }) => {
  await backend.reset(FRIDAY);
  await page.clock.setFixedTime(FRIDAY);
});

test('opens links and ticks boxes, once each', async ({ page, context }) => {
  await signIn(page, 'new@coast.example');
  await page.goto(`/event/${FRY}`);
  await page.getByTestId('community-composer-input').fill('Parking is free');
  await press(page, 'community-post');

  const opened: unknown[] = [];
  context.on('page', (terms) => opened.push(terms));
  await page.getByTestId('terms-read').focus();
  await page.keyboard.press('Control+Enter');
  const terms = context.waitForEvent('page');
  await page.keyboard.down('Enter');
  await page.keyboard.down('Enter');
  await (await terms).close();
  await page.keyboard.up('Enter');

  const box = page.getByTestId('terms-agree');
  for (const [key, checked] of [
    ['Space', 'true'],
    ['Enter', 'false'],
    ['Space', 'true'],
  ] as const) {
    await box.press(key);
    await expect(box).toHaveAttribute('aria-checked', checked);
  }
  await page.getByTestId('terms-accept').press('Enter');
  await expect(page.getByTestId('terms-sheet')).toBeHidden();
  expect(opened).toHaveLength(1);

  await page.getByTestId('tab-map').press('Space');
  await expect(page).toHaveURL(/\/map$/);
  await expect(page.getByTestId('tab-map')).toBeFocused();
});
