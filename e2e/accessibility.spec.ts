/*
 * Visits each screen that routeVisits yields and makes one test of it, which runs axe on the page
 * and fails on violations of serious or critical impact. The backend and the page's date are set
 * to the same NOW first, and sign-in comes before the path is looked up.
 */
import { AxeBuilder } from '@axe-core/playwright';

import { GULFPORT, NOW, routeVisits } from '../test/route-visits';
import { ROUTES } from '../test/routes';
import { shiftDate } from './support/shift-date';
import { signIn } from './support/sign-in';
import { expect, test } from './support/test';

/** The brand's colours and the spoken labels are chosen as they are. */
const CHOSEN = ['color-contrast', 'label-content-name-mismatch'];

test.use({ permissions: ['geolocation'], geolocation: GULFPORT });

for (const { name, email, testID, findPath } of routeVisits(ROUTES)) {
  test(`a screen reader can use ${name}`, async ({ page, backend }) => {
    await backend.reset(NOW);
    await shiftDate(page, NOW);
    if (email) await signIn(page, email);
    await page.goto(await findPath(backend));
    // Both waits come before axe, which would otherwise judge a half-drawn page or the splash.
    const own = page.getByTestId(testID ?? 'tab-bar').filter({ visible: true });
    await expect(own.first()).toBeVisible();
    await expect(page.getByTestId('animated-splash-overlay')).toHaveCount(0);

    const { violations } = await new AxeBuilder({ page })
      .options({ resultTypes: ['violations'] })
      .disableRules(CHOSEN)
      .analyze();
    const found = violations
      .filter(({ impact }) => impact === 'serious' || impact === 'critical')
      .flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html}`));
    expect(found).toEqual([]);
  });
}
