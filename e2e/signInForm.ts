/*
 * Fills in the sign-in and sign-up forms by the labels that people see, so a test in another
 * language must pass that language's words. Both functions end with the press of the button and do
 * not wait for what follows, which is left to the caller to check.
 */
import type { Page } from '@playwright/test';
import { accounts, password } from '../sandbox/accounts.json';
import { en } from '../src/i18n/en';
import type { Account } from './app';

/** As people type it, without the country's code. */
export const phoneOf = (account: Account) => accounts.find(({ id }) => id === account)?.phone.slice(4) ?? '';

/** Signs in with what the form on screen asks for. */
export async function fillSignIn(
  page: Page,
  account: Account,
  words: Readonly<Record<'mobileNumber' | 'password' | 'signIn', string>> = en,
) {
  // phoneOf cuts the first four characters, so +237677100204 is typed as 677100204. An account
  // that is not in the list gives an empty number here, not an error.
  await page.getByRole('textbox', { name: words.mobileNumber, exact: true }).fill(phoneOf(account));
  await page.getByRole('textbox', { name: words.password, exact: true }).fill(password);
  await page.getByRole('button', { name: words.signIn, exact: true }).click();
}

/** Opens an account with what the form on screen asks for. */
export async function signUp(
  page: Page,
  { name, phone, email = '' }: { readonly name: string; readonly phone: string; readonly email?: string },
  words: Readonly<Record<keyof typeof en, string>> = en,
) {
  const field = (key: keyof typeof en) => page.getByRole('textbox', { name: words[key], exact: true });
  await field('fullName').fill(name);
  await field('mobileNumber').fill(phone);
  await field('emailOptional').fill(email);
  await field('passwordMinPlaceholder').fill(password);
  await field('confirmPassword').fill(password);
  // Without an email the form keeps the choice that it opened with.
  if (email) await page.getByRole('radio', { name: 'Email' }).click();
  await page.getByRole('checkbox').click();
  await page.getByRole('button', { name: words.createAccount, exact: true }).click();
}
