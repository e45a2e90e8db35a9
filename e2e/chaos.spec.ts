/*
 * Plays a customer who pays while requests fail and the clock jumps, one test for each seed. The
 * customer signs in, makes two applications and then takes ten steps. A step may set a fault on
 * the payments path, moves the clock, may sign in again, reload or retry, and then either presses
 * on from the payment screen or opens a checkout and pays. The draws come from the one object made
 * by dice(seed), which is also handed down to the paying helpers. After each step the screen is
 * held against the server's payments, and at the end no double charge may be found.
 */
import type { Locator } from '@playwright/test';
import { type Dice, dice } from '../sandbox/chaos/dice';
import type { Fault } from '../sandbox/controls';
import { en } from '../src/i18n/en';
import { type App, expect, test } from './app';
import { applyFor } from './application';
import { fillPayForm, payButton } from './payForm';

/**
 * Unset, zero or unreadable values fall back to 1. CHAOS_SEED=7 with CHAOS_JOURNEYS=3 makes three
 * tests, for the seeds 7, 8 and 9.
 */
const RUNS = Number(process.env.CHAOS_JOURNEYS) || 1;
const FIRST_SEED = Number(process.env.CHAOS_SEED) || 1;
const STEPS = 10;

const life = { insured_age: 35, cover_amount_minor: 1_000_000_000 };

interface Payment {
  id: string;
  proposal_id: string;
  status: string;
}

const button = (app: App, name: string) => app.page.getByRole('button', { name, exact: true });

/** Until then the button turns. */
const isAnswered = (pressed: Locator) =>
  expect(pressed.and(pressed.page().locator('[aria-busy=true]'))).toHaveCount(0, { timeout: 20_000 });

/** The two policies are not the same, and only the person knows. */
async function sayOther(app: App, pressed: Locator) {
  const other = button(app, en.mpOther);
  // isVisible does not wait, so the press must have been answered before this is called. The
  // question may come back after an answer, hence a loop.
  while (await other.isVisible()) {
    await other.click();
    await isAnswered(pressed);
  }
}

async function pay(app: App, number: string, { chance, pick }: Dice) {
  const { page } = app;
  await page.getByRole('radio', { name: pick([en.rrMtn, en.rrOrange]) }).click();
  await fillPayForm(page, number);
  // A double click is two presses on the same payment, which must still not charge twice.
  if (chance(0.4)) await payButton(page).dblclick();
  else await payButton(page).click();
  await isAnswered(payButton(page));
  await sayOther(app, payButton(page));
}

/** What the phone remembers may be older than the payment: then the form goes under the press, and nothing is due. */
async function payWhatIsDue(app: App, number: string, luck: Dice) {
  const { page } = app;
  try {
    await pay(app, number, luck);
  } catch (error) {
    const id = new URL(page.url()).searchParams.get('proposalId');
    const { status } = (await app.call('GET', `/api/v1/proposals/${id}`)) as { status: string };
    // The error is swallowed only when the server calls the proposal paid or issued and the pay
    // button has gone. In any other state the failure is real and goes on to the test.
    if (!/^(PAID|ISSUED)$/.test(status) || (await payButton(page).isVisible())) throw error;
  }
}

for (let seed = FIRST_SEED; seed < FIRST_SEED + RUNS; seed += 1) {
  test(`somebody pays in bad luck: CHAOS_SEED=${seed}`, async ({ app, page }) => {
    test.setTimeout(180_000);
    page.setDefaultTimeout(20_000);
    // Zero lifts the limit for navigations, which would otherwise take the 20 seconds set above.
    page.setDefaultNavigationTimeout(0);
    const luck = dice(seed);
    const { chance, pick, below } = luck;
    await app.signIn('paul');
    const applyForLife = (purpose: string) => applyFor(app, 'customer-paul', 'LIFE', { ...life, purpose });
    const applications = [await applyForLife('EDUCATION'), await applyForLife('SAVINGS')] as const;

    const openCheckout = async () => {
      const { id, proposal_number } = pick(applications);
      await app.open(`/checkout?proposalId=${id}`);
      // Waiting for this proposal's own number keeps the next press from landing on the checkout
      // that was open before.
      await expect(page.getByRole('main').getByText(`${en.sumApplication} ${proposal_number}`)).toBeVisible();
    };
    const signInAgain = async () => {
      await app.open('/access-denied');
      await button(app, en.adSignOut).click();
      await expect(page).toHaveURL(/sign-in|welcome|session-expired/);
      await app.signIn('paul');
    };
    /** A payment is only shown as failed when no money has gone, and none is on its way. */
    const expectHonesty = async () => {
      const isFailed = await page.getByRole('heading', { name: en.payNotCompleted }).isVisible();
      const id = new URL(page.url()).searchParams.get('proposalId');
      const payments = (await app.call('GET', '/api/v1/mobile/payments')) as Payment[];
      const gone = payments.filter(
        ({ proposal_id, status }) => proposal_id === id && /SUCCEEDED|PROCESSING|PENDING/.test(status),
      );
      if (isFailed) expect(gone).toEqual([]);
    };

    /** From the page of a payment that has failed, which may be old by now. */
    const retry = async () => {
      const payments = (await app.call('GET', '/api/v1/mobile/payments')) as Payment[];
      // Without a failed payment there is nothing to retry, and the step goes on without a press.
      const failed = payments.find(({ status }) => status === 'FAILED');
      if (!failed) return;
      await app.open(`/payments/${failed.id}`);
      const again = button(app, en.pmRetry);
      if (chance(0.4)) await again.dblclick();
      else await again.click();
      await isAnswered(again);
      await sayOther(app, again);
    };

    for (let step = 0; step < STEPS; step += 1) {
      // Two of the five entries are undefined, so a step can also pass without a new fault.
      const trouble = pick<Fault['kind']>(['lose', 'drop', 'fail', undefined, undefined]);
      if (trouble) await app.fail({ path: '/payments', kind: trouble, status: 502, times: 1 + below(3) });
      await app.advance(below(20_000));
      // Only 0 to 3 stand for a mishap; with any other number the step goes straight to paying.
      const mishap = below(8);
      if (mishap === 0) await signInAgain();
      if (mishap === 1) await page.goto('/').then(() => app.pastSplash());

      if (mishap === 2) await retry();
      // As on a phone that the person has only just signed in on.
      if (mishap === 3) {
        await page.evaluate(() => {
          for (const key of Object.keys(localStorage)) if (/payment/.test(key)) localStorage.removeItem(key);
        });
        await page.goto('/').then(() => app.pastSplash());
      }

      const { pathname } = new URL(page.url());
      if (pathname === '/payment' && chance(0.6)) {
        // Paid by now, the screen may have moved on by itself.
        const next = button(app, en.ppCompleted).or(button(app, en.payTryAgain));
        // The button may never come, so the wait is 3 seconds instead of 20 and a miss is no
        // failure.
        await next.click({ timeout: 3_000 }).catch(() => {});
      } else {
        await openCheckout();
        // A proposal that is already paid may offer no button, and then only the honesty check is
        // left.
        if (await payButton(page).isVisible())
          await payWhatIsDue(app, `+23767710020${pick([0, 0, 1, 2])}`, luck);
      }
      await expectHonesty();
    }

    // Faults go first, so that payments still under way can settle undisturbed while the clock
    // moves on.
    await app.call('DELETE', '/sandbox/faults');
    await app.advance(130_000);
    expect(await app.call('GET', '/sandbox/double-charges')).toEqual([]);
  });
}
