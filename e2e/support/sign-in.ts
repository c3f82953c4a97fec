/*
 * Signs in through the app's own form: the address is sent, the code step appears, and the code is
 * entered. `signIn` runs it all from `/account`; tests that check one stage can call the parts.
 */
import { expect, type Page } from '@playwright/test';

/** Opens any account of the local backend. */
export const CODE = '123456';

export async function askForCode(page: Page, email: string) {
  await page.goto('/account');
  await enterEmail(page, email);
}

/** On the Account tab, where the app has led a visitor. */
export async function enterEmail(page: Page, email: string) {
  await page.getByTestId('account-continue-email').click();
  await page.getByTestId('account-email-input').fill(email);
  await page.getByTestId('account-email-input').press('Enter');
  await expect(page.getByTestId('account-code-step')).toContainText(email.trim().toLowerCase());
}

/**
 * Does not wait for the outcome, so a refused code can be tried too.
 */
export async function enterCode(page: Page, code: string) {
  await page.getByTestId('account-code-input').fill(code);
  await page.getByTestId('account-verify-code').click();
}

export async function signIn(page: Page, email = 'ana@coast.example') {
  await askForCode(page, email);
  await enterCode(page, CODE);
  await expect(page.getByTestId('account-signed-in')).toBeVisible();
}
