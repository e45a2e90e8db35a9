/*
 * Checks the lists and the payment screens from two sides: the page shows what the customer sees,
 * while direct calls and the record of requests show what really reached the server. The first
 * test compares scroll positions before and after visiting another screen. The others run once per
 * language after a fresh sign-in and cover retrying, refunding and the yearly total. Their
 * expected names and sums are worked out from the server's answers, so they follow the sandbox
 * data.
 */
import type { Page } from '@playwright/test';
import { type App, expect, test } from './app';
import { pick } from './fields';
import { LANGUAGES } from './words';

interface Payment {
  id: string;
  proposal_id: string;
  status: string;
  /**
   * In hundredths: the yearly total divides by 100 before it is compared with the screen.
   */
  amount_minor: number;
  created_at: string;
}

const onPage = (app: App, page: number) =>
  app.call('GET', `/api/v1/mobile/payments?page=${page}`) as Promise<Payment[]>;

const retries = async (app: App) =>
  (await app.requests('/mobile/payments/', 'POST')).filter(({ path }) => path.endsWith('/retry'));

test('back from a screen, every list stands where it was left, with all its pages', async ({ app, page }) => {
  await app.signIn('aminata');
  const lists = ['/payments', '/quotes', '/policies', '/claims', '/notifications', '/institutions/brokers'];
  for (const list of lists) {
    await app.open(list);
    const rows = page.getByRole('main').getByRole('button');
    await expect(rows.nth(8)).toBeVisible();
    await page.mouse.move(200, 400);
    // Each round turns the wheel by 600. Four rounds reach 2,400 at most, which is not yet greater
    // than 2,400, so at least five are needed and a list must have enough rows for that.
    await expect(async () => {
      await page.mouse.wheel(0, 600);
      // Lists that come page by page go on by themselves.
      expect(await scrolledBy(page)).toBeGreaterThan(2_400);
    }).toPass();
    // Rows that come into sight may still find their height.
    let left = -1;
    // Two equal readings in a row count as standing still. The starting value of -1 is no scroll
    // position, so the first round fails and a second reading is always taken.
    await expect(async () => {
      const before = left;
      left = await scrolledBy(page);
      expect(left).toBe(before);
    }).toPass();

    await app.open('/support');
    await page.goBack();
    await expect(page).toHaveURL(list);
    // A fixed wait, not a poll: a poll would pass as soon as the position was right once, even if
    // the list jumped away afterwards.
    await page.waitForTimeout(800);
    expect(await scrolledBy(page), list).toBe(left);
  }
});

/** How far the list in sight has been scrolled. */
const scrolledBy = (page: Page) =>
  page.evaluate(() =>
    Math.max(
      ...[...document.querySelectorAll('[role=main] *')]
        .filter((part) => part.getClientRects().length > 0)
        .map((part) => part.scrollTop),
    ),
  );

for (const [language, words] of LANGUAGES) {
  test.describe(language, () => {
    test.beforeEach(({ app }) => app.signIn('aminata', { language }));

    const button = ({ page }: App, key: keyof typeof words) =>
      page.getByRole('button', { name: words[key], exact: true });
    const text = ({ page }: App, key: keyof typeof words) =>
      page.getByRole('main').getByText(words[key], { exact: true }).first();

    test('a failed payment is tried again once, though the first answer is lost', async ({ app, page }) => {
      // Relies on the newest entry of the first page being the failed payment; the address and the
      // count of tries below are checked against it.
      const [failed] = await onPage(app, 1);
      // What it was for is known by its application only.
      const inLanguage = { 'Accept-Language': language };
      // Asked in the language of the test, because the product's name is compared with the text on
      // the page.
      const path = `/api/v1/proposals/${failed?.proposal_id}`;
      const application = await app.call('GET', path, undefined, inLanguage);
      const { product_name, carrier_name } = application as Record<string, string>;
      const task = page.getByRole('button', { name: new RegExp(`^${words.prioPaymentFailed}`) });
      await expect(task).toContainText(`${product_name} · ${carrier_name}`);
      await app.open('/payments');
      await page
        .getByRole('button', {
          name: new RegExp(`^${product_name}, ${carrier_name}, .*${words.paymentStatus_FAILED}$`),
        })
        .first()
        .click();
      await expect(page).toHaveURL(`/payments/${failed?.id}`);

      // The operator takes its time, however slow this machine is.
      await page.clock.install();
      await page.clock.pauseAt(Date.now() + 2_000);
      await app.fail({ path: '/mobile/payments', method: 'POST', kind: 'lose', times: 2 });
      await button(app, 'pmRetry').click();
      // With the clock paused, timers in the page move only through runFor. Each round gives them
      // 200 ms, then looks for the alert for up to half a second of real time.
      await expect(async () => {
        await page.clock.runFor(200);
        await expect(page.getByRole('alert')).toHaveText(words.errNetworkUnavailable, { timeout: 500 });
      }).toPass();
      await button(app, 'pmRetry').click();
      await expect(text(app, 'pmPendingBody')).toBeVisible();

      // One distinct key means that the repeated requests count as the same attempt. It also
      // proves that at least one was sent, since an empty set would have size 0.
      expect(new Set((await retries(app)).map(({ headers }) => headers['idempotency-key'])).size).toBe(1);
      const tries = (await onPage(app, 1)).filter(({ proposal_id }) => proposal_id === failed?.proposal_id);
      // The failed payment and a single new one; a retry carried out twice would make three.
      expect(tries).toHaveLength(2);

      // It is the new payment that is followed from here on, by itself.
      await expect(text(app, 'pmProvider')).toBeVisible();
      await app.advance(5_000);
      await page.clock.runFor(10_000);
      await expect(text(app, 'pmFailedBody')).toBeVisible();
    });

    test('what was paid in the end is not paid again', async ({ app }) => {
      await app.open('/payments/payment-family-try-1');
      await button(app, 'pmRetry').click();
      await expect(text(app, 'pmSuccessBody')).toBeVisible();
      expect(await retries(app)).toEqual([]);
    });

    test('money is asked back once, with a security code', async ({ app, page }) => {
      const reason = page.getByRole('textbox', { name: words.rfTellMore });
      await app.open('/payments/payment-corolla');
      await button(app, 'pmRefund').click();
      await pick(page, words.rfReason, words.refundReason_DUPLICATE_PAYMENT);
      await reason.fill('Payé deux fois');
      await button(app, 'rfSubmit').click();
      await page.getByRole('textbox', { name: words.suCode }).fill('123456');
      await button(app, 'suVerify').click();
      await expect(page.getByText(words.suOnePressMissing)).toBeInViewport();
      await expect(button(app, 'rfSubmit')).toBeInViewport();
      // The code alone sends nothing. The form comes back with its button in sight, and only the
      // second press asks for the refund.
      expect(await app.requests('/mobile/payments/payment-corolla/refunds')).toEqual([]);
      await button(app, 'rfSubmit').click();
      await expect(page.getByRole('heading', { name: words.rfReceived })).toBeVisible();

      await button(app, 'rfBack').click();
      await expect(page).toHaveURL('/payments/payment-corolla');
      await expect(text(app, 'paymentStatus_REFUND_PENDING')).toBeVisible();
      await expect(button(app, 'pmRefund')).toBeHidden();
      // One step back from the payment leads home, so the refund form is no longer in the history
      // and cannot be reached again this way.
      await page.goBack();
      await expect(page).toHaveURL('/');
    });

    test('all pages count for the year', async ({ app, page }) => {
      const year = new Date().getFullYear() - 1;
      const all = (await Promise.all([1, 2, 3].map((number) => onPage(app, number)))).flat();
      // Shifts the time by one hour before taking the UTC year: 23:30 UTC on 31 December becomes
      // 00:30 on 1 January and counts for the new year.
      const inDouala = (date: string) => new Date(Date.parse(date) + 3_600_000).getUTCFullYear();
      const paid = all.filter(
        ({ status, created_at }) => status === 'SUCCEEDED' && inDouala(created_at) === year,
      );
      const total = paid.reduce((sum, { amount_minor }) => sum + amount_minor / 100, 0);

      // Moves the page into last year before the list opens, so that "this year" on the screen is
      // the year summed above.
      await page.clock.install({ time: new Date(`${year}-12-28T12:00:00Z`) });
      await app.open('/payments');
      await page.getByPlaceholder(words.fltSearchPayments).fill('a');
      const panel = page.getByLabel(`${words.phPaidThisYear.replace('{year}', String(year))}: `);
      await expect(panel).toBeVisible();
      // Takes what follows the last colon, which leaves out the year in the label, then drops all
      // but digits: "1,250,000 FCFA" becomes "1250000".
      expect((await panel.getAttribute('aria-label'))?.split(':').at(-1)?.replace(/\D/g, '')).toBe(
        String(total),
      );
    });
  });
}
