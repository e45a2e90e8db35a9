/*
 * Times the presses on the way from signing in, through the tabs, to a payment for travel
 * insurance, all in one page. The helper to() slows the processor, lets press() do the timing,
 * writes a row and restores the speed, so that filling in fields between the presses runs
 * unslowed. The steps build on each other: each starts from the screen that the one before has
 * left.
 */
import { type Locator, test } from '@playwright/test';
import { pickDate } from '../e2e/fields';
import { accounts, password } from '../sandbox/accounts.json';
import { answerFromOutside, note, press, SLOWER, watchScreens } from './measure';

const customer = accounts[0];
/**
 * August of next year lies ahead in whatever month this runs, so the journey's dates don't run
 * out.
 */
const nextYear = String(new Date().getFullYear() + 1);

/** From signing in to a payment. Between the presses that count the processor has its full speed. */
test('from a press to the screen', async ({ page }) => {
  await answerFromOutside(page);
  // press() calls lookFor, which this script puts on the page, so it has to be added before goto.
  await page.addInitScript(watchScreens);
  await page.addInitScript(() => {
    localStorage.setItem('velmora.language_choice.v1', 'en');
    localStorage.setItem('velmora.onboarding_seen', '1');
  });
  await page.goto('/');

  const devtools = await page.context().newCDPSession(page);
  const slowDown = (rate: number) => devtools.send('Emulation.setCPUThrottlingRate', { rate });
  // The text becomes a regular expression that is tested against single text nodes: '^Pay ' needs
  // a node that begins so, and 'insurer.*answered' needs both words in one node.
  const to = async (screen: string, target: Locator, text: string) => {
    await slowDown(SLOWER);
    note(`press to ${screen}`, await press(page, target, text));
    await slowDown(1);
  };
  // Screens that were left stay in the page, so the last match is taken.
  const button = (name: string | RegExp) => page.getByRole('button', { name }).last();
  const tab = (name: string) => page.getByRole('tab', { name, exact: true });
  const field = (name: string) => page.getByRole('textbox', { name, exact: true });
  const date = (name: string) => page.getByRole('group', { name, exact: true });

  // Drops the first four characters, the country code: '+237677100201' would give '677100201'.
  await field('Mobile number').fill(customer?.phone.slice(4) ?? '');
  await field('Password').fill(password);
  await to('home after signing in', button(/^Sign in$/), 'Your protection');
  await to('policies tab', tab('Policies'), 'POL-');
  await to('a policy', button(/^Sahel H/), 'Total premium');
  await page.goBack();
  await to('claims tab', tab('Claims'), 'SIN-');
  await to('explore tab', tab('Explore'), 'Sahel Assurances');
  await to('profile tab', tab('Profile'), 'Aminata');
  await tab('Home').click();

  await to('products', button(/^Travel/), 'Travel insurance');
  await to('whom it covers', button(/^Continue/), 'Who should');
  await page.getByRole('main').getByRole('radio').first().click();
  await to('the journey', button(/^Next/), 'Destination');
  await page.getByLabel('Destination').fill('Gabon');
  await pickDate(date('Departure'), ['12', 'Aug', nextYear], 'en');
  await pickDate(date('Return'), ['20', 'Aug', nextYear], 'en');
  await page.getByLabel(/^Travellers/).fill('1');
  await to('offers', button('Get live offers'), 'insurer.*answered');
  await to('an application', button('Select Offer'), 'Review terms and pay');
  await to('its terms', button('Review terms and pay'), 'Accept declarations');
  await page.getByRole('checkbox', { name: 'Accept declarations' }).click();
  await to('checkout', button('Continue to payment'), '^Pay ');
  await field('Mobile Money Number').fill('+237677100201');
  // all() doesn't wait, but the field filled above shows that the checkout is there. check()
  // leaves a ticked box ticked, where a click would clear it.
  for (const box of await page.getByRole('checkbox').all()) await box.check();
  await to('the payment', button(/^Pay /), 'Awaiting Confirmation');
});
