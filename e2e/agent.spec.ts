/*
 * Takes an agent through her work in the browser, once for each language: leads, clients
 * registered without a network, assisted sales, withdrawals of earnings and the number these are
 * paid to. Much of it is about doing things once: answers get lost, buttons are pressed again, and
 * the tests then count requests, idempotency keys or rows. The app fixture signs in, opens paths,
 * arranges failures, moves time on and tells which requests were made. A failure has to be
 * arranged before the press that is to meet it.
 */
import type { Page } from '@playwright/test';
import { CODE } from '../sandbox/codes';
import type { WithdrawalRecord } from '../src/core/api/agent';
import type { PartnerPolicy } from '../src/core/api/partnerBook';
import { type App, expect, test } from './app';
import { pick } from './fields';
import { LANGUAGES } from './words';

/** What a press asks, and the answer to it. */
async function answer(page: Page, reply: 'accept' | 'dismiss', press: () => Promise<unknown>) {
  // The listener is set before the press and replies by itself, because an open dialog holds up
  // the page and the press might not return until it is answered. If no question comes, the wait
  // runs out and the test fails, so each use also proves that the app asked.
  const asked = page.waitForEvent('dialog').then(async (dialog) => {
    await dialog[reply]();
    return dialog.message();
  });
  await press();
  return asked;
}

for (const [language, words] of LANGUAGES) {
  // The names come from the texts of the language under test. With exact, a button whose label
  // merely contains the word isn't taken for it.
  const button = ({ page }: App, key: keyof typeof words) =>
    page.getByRole('button', { name: words[key], exact: true });
  const chip = ({ page }: App, key: keyof typeof words) =>
    page.getByRole('radio', { name: words[key], exact: true });

  test.describe(language, () => {
    test('a lead is called, moved on and becomes a client who has agreed', async ({ app, page }) => {
      await app.signIn('agent', { language });
      await page.getByRole('tab', { name: words.portalTab_Leads }).tap();
      await page.getByRole('button', { name: /Josiane Mvondo/ }).tap();

      await chip(app, 'activity_CALL').tap();
      await page.getByRole('textbox', { name: words.agActivityBody }).fill('Rappeler après le marché');
      await chip(app, 'fuTomorrow').tap();
      await button(app, 'agAddActivity').tap();
      await expect(page.getByText('Rappeler après le marché', { exact: true })).toBeVisible();
      // The date's placeholder is cut out and the rest has to be followed by the hour, written
      // 9:00 or 09:00 as the language has it. The follow-up was set with the chip for tomorrow,
      // without a time being typed.
      await expect(
        page.getByText(new RegExp(`${words.agFollowUpDue.replace('{date}', '')}.*0?9:00`)),
      ).toBeVisible();

      // One stage at a time: the progress bar has to name the new stage before the next one is
      // chosen, or the second move could start while the first is still under way.
      for (const stage of ['leadStatus_CONTACTED', 'leadStatus_QUALIFIED'] as const) {
        await chip(app, stage).tap();
        await button(app, 'agLeadMoveTo').tap();
        await expect(page.getByRole('progressbar', { name: words[stage] })).toBeVisible();
      }
      // The lead is already qualified here, so what still holds the button back is the consent,
      // which is ticked next.
      await expect(button(app, 'agConvertProtected')).toBeDisabled();
      await page.getByRole('checkbox', { name: words.agClientConsent }).tap();
      await button(app, 'agConvertProtected').tap();

      await expect(page).toHaveURL(/\/agent\/clients\//);
      await expect(page.getByRole('heading', { name: 'Josiane Mvondo' })).toBeVisible();
      // Back leads to the list of leads, not to the lead that has just become a client. toBeHidden
      // also passes when the row is gone altogether.
      await button(app, 'back').tap();
      await expect(page.getByRole('heading', { name: words.portalTab_Leads, exact: true })).toBeVisible();
      await expect(page.getByRole('button', { name: /Josiane Mvondo/ })).toBeHidden();
    });

    test('a client registered without a network is sent once, and one who is refused says why', async ({
      app,
      page,
      context,
    }) => {
      await app.signIn('agent', { language });
      // A browser fetches each screen when it is first opened; the phone has them all.
      await app.open('/sync');
      await app.open('/agent/clients');
      await button(app, 'agRegisterClient').tap();
      const name = page.getByRole('textbox', { name: words.fullName });
      await name.fill('Rose Eyenga');
      await page.getByRole('textbox', { name: words.agClientPhone }).fill('+237 699 00 01 11');
      await page.getByRole('textbox', { name: words.city }).fill('Kribi');
      await page.getByRole('checkbox', { name: words.agClientConsent }).tap();

      await context.setOffline(true);
      // Three presses for two clients: Rose is sent twice with the same entries, then Paule once.
      // Dismissing the dialog leaves the form open, so it can be pressed again or filled in anew,
      // and accepting it leads to the list of what waits.
      for (const answer of ['dismiss', 'dismiss', 'accept'] as const) {
        if (answer === 'accept') {
          await name.fill('Paule Essono');
          // A broker's client.
          await page.getByRole('textbox', { name: words.agClientPhone }).fill('+237 699 30 00 19');
        }
        // The tap is awaited before the dialog is answered, unlike in answer(). That works as long
        // as the question comes after the tap has returned.
        const dialog = page.waitForEvent('dialog');
        await button(app, 'agCreateProtectedClient').tap();
        const asked = await dialog;
        expect(asked.message()).toContain(words.agSavedForSync);
        await asked[answer]();
      }
      await expect(page).toHaveURL('/sync');
      const waiting = page.getByText(words.agConsentedRegistration).filter({ visible: true });
      // Two, not three: Rose's second press added no second entry, and dismissing the dialog
      // didn't take back her first.
      await expect(waiting).toHaveCount(2);

      await context.setOffline(false);
      // Back on the network the app sends by itself, without a press. Rose's entry goes through
      // and leaves the list, while Paule's stays with the reason for its refusal.
      await expect(waiting).toHaveCount(1, { timeout: 20_000 });
      await expect(page.getByRole('main').getByText('Paule Essono', { exact: true })).toBeVisible();
      await expect(page.getByRole('main').getByText(/another partner|un autre partenaire/)).toBeVisible();
      // One request for each client, so neither the repeated press nor the refusal led to another.
      expect(await app.requests('/mobile/sync/operations')).toHaveLength(2);
      // Two steps back: from the waiting list to the form, and from there to the clients.
      await button(app, 'back').tap();
      await button(app, 'back').tap();
      await expect(page.getByRole('button', { name: /Rose Eyenga/ })).toBeVisible();
      await app.open('/agent');
      const refused = new RegExp(words.syncRefused.replace('{count}', '1'));
      await expect(page.getByRole('button', { name: refused })).toBeVisible();
    });

    test('a client pays on their own phone, asked once although the first answer was lost', async ({
      app,
      page,
    }) => {
      test.slow();
      await app.signIn('agent', { language });
      await app.open('/agent/policies/policy-moussa-travel');
      await button(app, 'pdStartRenewal').tap();
      const phone = page.getByRole('textbox', { name: words.agClientPaymentPhone });
      // The payment number and the kind of insurance are filled in from the policy being renewed.
      await expect(phone).toHaveValue('+237699200029');
      await expect(page.getByRole('radio', { name: words.catTravel })).toBeChecked();
      await button(app, 'agCreateQuoteReview').tap();

      // The slash at the end limits this to requests beneath a sale, such as the one to pay. The
      // POST that creates the sale goes to the path without it.
      await app.fail({ path: '/mobile/agent/sales/', method: 'POST', kind: 'lose', times: 2 });
      await button(app, 'agSendPaymentRequest').tap();
      const keys = async () =>
        (await app.requests('/mobile/agent/sales/', 'POST')).map(({ headers }) => headers['idempotency-key']);
      // The button was tapped once, so the second POST is the app's own repeat. Both have to carry
      // the same idempotency key, by which a server can tell a repeat from a second request to
      // pay.
      await expect.poll(keys, { timeout: 30_000 }).toHaveLength(2);
      expect(new Set(await keys()).size).toBe(1);

      await app.advance(60_000);
      await button(app, 'refresh').tap();
      const issued = page.getByText(words.saleStatus_ISSUED, { exact: true }).filter({ visible: true });
      await expect(issued.first()).toBeVisible();
      await button(app, 'pcLedger').tap();
      await expect(page.getByRole('button', { name: /Moussa Abdou/ }).first()).toBeVisible();

      // She has no car, and Moussa's is known from his policy.
      await app.open('/agent/sales/new?customerId=customer-rosine');
      await button(app, 'agCreateQuoteReview').tap();
      await expect(page.getByText(new RegExp(words.myAssets))).toBeVisible();
      // This number's operator is not set up.
      await page.getByRole('radio', { name: words.catHealth }).tap();
      // An earlier sale's field can still be in the page, so the last one is filled.
      await phone.last().fill('+237 677 10 02 05');
      await button(app, 'agCreateQuoteReview').tap();
      await button(app, 'agSendPaymentRequest').tap();
      await expect(page.getByText(words.payNotAvailableBody)).toBeVisible();
      await app.open('/agent/sales/new');
      await page.getByRole('radio', { name: /Moussa Abdou/ }).tap();
      // This number pays, but its insurer does not get to the policy.
      await phone.fill('+237 677 10 02 07');
      // His car is insured already.
      expect(await answer(page, 'accept', () => button(app, 'agCreateQuoteReview').tap())).toContain(
        words.slCoveredTitle,
      );
      await button(app, 'agSendPaymentRequest').tap();
      await app.advance(60_000);
      await button(app, 'refresh').tap();
      await expect(page.getByText(words.slIssuancePendingBody)).toBeVisible();
      // No method is given here, as it is the reading of the sale that is to fail. Two failures
      // cover the request and its repeat, so that the error reaches the screen.
      await app.fail({ path: '/mobile/agent/sales/', kind: 'drop', times: 2 });
      await button(app, 'refresh').tap();
      await expect(page.getByText(words.errNetworkUnavailable)).toBeVisible();
    });

    test('a sale that was left leads back, and the same again asks first', async ({ app, page }) => {
      test.slow();
      await app.signIn('agent', { language });
      const startSale = async () => {
        await app.open('/agent/sales/new?customerId=customer-rosine');
        const phone = page.getByRole('textbox', { name: words.agClientPaymentPhone });
        // Waits for her registered number first. A number typed before that one arrived could be
        // overwritten by it.
        await expect(phone).toHaveValue('+237699200019');
        await phone.fill('+237 677 10 02 03');
        await page.getByRole('radio', { name: words.catTravel }).tap();
      };
      const left = page.getByRole('button', { name: `Rosine Tchamba · ${words.catTravel}` });
      await startSale();
      await button(app, 'agCreateQuoteReview').tap();
      await button(app, 'agSendPaymentRequest').tap();
      await expect(page.getByText(words.paymentStatus_PENDING_CLIENT, { exact: true })).toBeVisible();

      // Signing out and in again must not lose the sale: the client's page still has to offer the
      // way back to it.
      await app.open('/access-denied');
      await button(app, 'adSignOut').tap();
      await expect(page).toHaveURL(/sign-in|welcome/);
      await app.signIn('agent', { language });
      await app.open('/agent/clients/customer-rosine');
      await expect(left).toBeVisible();

      await startSale();
      expect(await answer(page, 'dismiss', () => button(app, 'agCreateQuoteReview').tap())).toContain(
        words.slSecondBody,
      );
      // The question was dismissed, so no sale may have been sent.
      expect(await app.requests('/mobile/agent/sales', 'POST')).toEqual([]);

      // Long enough for the payment to fail instead of waiting on. The sale can then be given up,
      // which leads to a new one and takes the old entry away.
      await app.advance(200_000);
      await left.last().tap();
      await expect(page.getByText(words.slPaymentFailedBody)).toBeVisible();
      // Set before the tap, since giving up asks for confirmation and the dialog would hold up the
      // page.
      page.once('dialog', (dialog) => dialog.accept());
      await button(app, 'slGiveUp').tap();
      await expect(page).toHaveURL(/sales\/new/);
      await expect(left).toHaveCount(0);
    });

    test('a client whose policy was renewed is not sold another renewal unasked', async ({ app, page }) => {
      test.slow();
      await app.signIn('agent', { language });
      // Returns the promise of the tap, so that it can be handed to answer() as the press that
      // brings up the question.
      const sell = () => button(app, 'agCreateQuoteReview').last().tap();
      const renew = async () => {
        await app.open('/agent/policies/policy-moussa-travel');
        await button(app, 'pdStartRenewal').last().tap();
      };
      await renew();
      await sell();
      await button(app, 'agSendPaymentRequest').tap();
      await expect(page.getByText(words.paymentStatus_PENDING_CLIENT, { exact: true })).toBeVisible();
      const left = page.getByRole('button', { name: `Moussa Abdou · ${words.catTravel}` });
      await app.open('/agent/clients/customer-moussa');
      await expect(left).toBeVisible();

      // He pays when she has gone on: his policy is issued, and the sale needs her no more.
      await app.advance(60_000);
      // The same steps as before, but now the first renewal is paid and issued: the unfinished
      // sale is no longer offered, and the question that comes is about the renewal.
      await renew();
      await expect(page.getByRole('heading', { name: words.agAssistedSale })).toBeVisible();
      await expect(left).toBeHidden();
      // Keeps the words before the date, as the date itself depends on the day of the run.
      const [renewed] = words.slRenewedTitle.split('{date}');
      // Counted before the two questions below, so that the last line can show that dismissing
      // them sent nothing.
      const before = (await app.requests('/mobile/agent/sales', 'POST')).length;
      // The policy number is asked of the backend, not written down here. The s flag lets the dot
      // run over line breaks, so the number may stand on a later line of the message than the
      // title.
      const book = (await app.call('GET', '/api/v1/mobile/partner/agent/policies')) as PartnerPolicy[];
      const due = book.find(({ id }) => id === 'policy-moussa-travel');
      // It names the policy that she renews.
      expect(await answer(page, 'dismiss', sell)).toMatch(
        new RegExp(`^${renewed}.*${due?.policy_number}`, 's'),
      );
      // Another client and another product on the same form: the question now has to be about
      // cover that he already has, not about the renewal.
      await page
        .getByRole('radio', { name: /Serge Kamdem/ })
        .last()
        .tap();
      await page.getByRole('radio', { name: words.agMotorThirdParty }).last().tap();
      expect(await answer(page, 'dismiss', sell)).toContain(words.slCoveredTitle);
      expect(await app.requests('/mobile/agent/sales', 'POST')).toHaveLength(before);
    });

    test('earnings leave once, with a code, and never more than there are', async ({ app, page }) => {
      test.slow();
      await app.signIn('agent', { language });
      const pending = page.getByRole('button', { name: new RegExp(`^${words.kpiCommissionPending}`) });
      // Leaves just the digits, so that labels with different words and separators can be
      // compared: '45 000 FCFA' becomes '45000'.
      const digits = (text?: string | null) => text?.replace(/\D/g, '');
      const figure = digits(await pending.getAttribute('aria-label'));
      await pending.tap();
      const tile = page.getByRole('button', { name: new RegExp(`^${words.ernPending}`) });
      // The overview and the earnings screen have to show the same pending amount.
      expect(digits(await tile.getAttribute('aria-label'))).toBe(figure);
      await button(app, 'ernRequestWithdrawal').tap();
      const amount = page.getByRole('textbox', { name: words.mdAmountFcfa });
      await amount.fill('900.000 FCFA');
      await expect(amount).toHaveValue('900000');
      // Her own number is MTN's.
      const phone = page.getByRole('textbox', { name: words.ernWdPhone });
      await expect(phone).toHaveValue(/^677/);
      // The number belongs to the other operator, so changing the operator empties the field and
      // doesn't keep a number that can't be paid there.
      await pick(page, words.ernWdProvider, 'Orange Money');
      await expect(phone).toHaveValue('');
      await phone.fill('699 10 00 03');
      await button(app, 'ernRequestWithdrawal').tap();
      await page.getByRole('textbox', { name: words.suCode }).fill(CODE);
      await button(app, 'suVerify').tap();

      // The code alone sends no order: one more press is needed, and the amount has to be still
      // there for it. That press is then refused, since 900,000 is more than she has.
      await expect(page.getByText(words.suOnePressMissing)).toBeVisible();
      await expect(amount).toHaveValue('900000');
      await button(app, 'ernRequestWithdrawal').tap();
      await expect(page.getByRole('alert')).toBeVisible();

      // One tap makes two tries, so two lost answers are needed before the error shows. The next
      // tap repeats the same order, and the single row of 5,000 further down proves that it wasn't
      // carried out twice.
      await app.fail({ path: '/mobile/agent/withdrawals', method: 'POST', kind: 'lose', times: 2 });
      await amount.fill('5000');
      await button(app, 'ernRequestWithdrawal').tap();
      await expect(page.getByText(words.errNetworkUnavailable)).toBeVisible();
      await button(app, 'ernRequestWithdrawal').tap();
      await expect(page.getByRole('heading', { name: words.ernWdSubmitted })).toBeVisible();

      await app.advance(40_000);
      await button(app, 'ernWdBack').tap();
      // The dot stands for whatever the language puts between the thousands. Without the ^ the row
      // of 105,000 would match too.
      const withdrawn = page.getByRole('button', { name: /^5.000 FCFA/ });
      await expect(withdrawn).toHaveCount(1);
      // What the figure counts is what it shows.
      const paidThisMonth = page.getByRole('button', {
        name: new RegExp(`^${words.ernPaidMonth}.*5.000 FCFA`),
      });
      // Pressing the figure narrows the list to what it counts: the 5,000 just paid stays, and the
      // row of 105,000 goes. A second press follows before the test moves on.
      await paidThisMonth.tap();
      await expect(page.getByRole('button', { name: /^105.000 FCFA/ })).toBeHidden();
      await expect(withdrawn).toHaveCount(1);
      await paidThisMonth.tap();

      // An order whose answer was lost is not ordered a second time unasked, before she has opened it.
      const order = async () => {
        await button(app, 'ernRequestWithdrawal').tap();
        await amount.fill('5000');
        await button(app, 'ernRequestWithdrawal').tap();
      };
      // This time she leaves the form after the error and doesn't press again. The second row in
      // the list shows that the order had arrived although its answer was lost.
      await app.fail({ path: '/mobile/agent/withdrawals', method: 'POST', kind: 'lose', times: 2 });
      await order();
      await expect(page.getByText(words.errNetworkUnavailable)).toBeVisible();
      await button(app, 'back').tap();
      await expect(withdrawn).toHaveCount(2);
      const question = await answer(page, 'dismiss', order);
      // It moves on every ten seconds.
      const states = [
        words.withdrawalSt_requested,
        words.withdrawalSt_under_review,
        words.withdrawalSt_processing,
      ];
      // The question names the amount, then something in between, then the state. Any of the three
      // states will do, as the order may have moved on by the time it is asked.
      expect(question).toMatch(new RegExp(`5.000 FCFA · .* · (${states.join('|')})`));
      expect(question).toContain(words.ernWdAnotherBody);
      // Takes the words after the amount. The amount is matched on its own, because its separator
      // differs between languages.
      const [, underWay = ''] = words.ernWdUnderWay.split('{amount}');
      await expect(page.getByText(new RegExp(`5.000.FCFA${underWay}`)).last()).toBeVisible();
      // Finds a text that is nothing but an amount: '45 000 FCFA' matches, while a sentence
      // containing it doesn't. It is kept to be compared with the tile on the earnings screen.
      const available = await page
        .getByText(/^\d[\d\s]*FCFA$/)
        .last()
        .innerText();
      await button(app, 'back').tap();
      await expect(withdrawn).toHaveCount(2);
      // The form and the earnings screen have to agree on what is available. The tile is polled,
      // as it may still be loading after the step back.
      const availableTile = page.getByRole('button', { name: new RegExp(`^${words.ernAvailable}`) });
      await expect
        .poll(async () => digits(await availableTile.getAttribute('aria-label')))
        .toBe(digits(available));
      // Opening the order is what ends the question: she has now seen what became of it, and the
      // same amount may be ordered again.
      await withdrawn.first().tap();
      await expect(page.getByText(words.ernWdStatusTimeline, { exact: true })).toBeVisible();
      await button(app, 'back').tap();
      // No listener is set here. Playwright dismisses a dialog that nobody listens for, so if the
      // app still asked, the order wouldn't be sent and the count of three would fail.
      await order();
      await button(app, 'ernWdBack').tap();
      await expect(withdrawn).toHaveCount(3);

      // A phone that is full could not tell a repeat from another order after a restart.
      await page.evaluate(() => {
        // Makes every later write to the storage fail in this page. The order then has to end in a
        // message within her view, not somewhere she would have to scroll to.
        Storage.prototype.setItem = () => {
          throw new Error('QuotaExceededError');
        };
      });
      await order();
      await expect(page.getByText(words.errNotStored)).toBeInViewport();
    });

    test('an agent whose list of policies is closed to her sells, and the same again asks first', async ({
      app,
      page,
    }) => {
      test.slow();
      await app.signIn('agent', { language });
      // Opens the form anew, so that it can serve both as the first sale and as the press inside
      // answer(). It waits for her number, which shows that her details have loaded.
      const sell = async () => {
        await app.open('/agent/sales/new?customerId=customer-rosine');
        await page.getByRole('radio', { name: words.catTravel }).last().tap();
        await expect(page.getByRole('textbox', { name: words.agClientPaymentPhone }).last()).toHaveValue(
          '+237699200019',
        );
        await button(app, 'agCreateQuoteReview').last().tap();
      };
      // Set high enough to last through the test, so the app can't learn from the list of policies
      // that she is covered. It still has to ask, this time because of the sale made before.
      await app.fail({ path: '/mobile/partner/agent/policies', kind: 'fail', status: 403, times: 20 });
      await sell();
      await button(app, 'agSendPaymentRequest').tap();
      await app.advance(60_000);
      await button(app, 'refresh').tap();
      const issued = page.getByText(words.saleStatus_ISSUED, { exact: true }).filter({ visible: true });
      await expect(issued.first()).toBeVisible();

      expect(await answer(page, 'dismiss', sell)).toContain(words.slSecondTitle);
      // One sale, and one request to pay.
      expect(await app.requests('/mobile/agent/sales', 'POST')).toHaveLength(2);
    });

    test('earnings go to the registered number, and to no other while that is unknown', async ({
      app,
      page,
    }) => {
      test.slow();
      await app.signIn('agent', { language });
      await app.open('/agent/onboarding');
      // The number is typed without its country code and comes back further down as +237699000002,
      // the form in which the orders carry it.
      await page.getByRole('textbox', { name: words.agCommissionMomo }).fill('699 00 00 02');
      await button(app, 'agSaveVerification').tap();
      await page.getByRole('textbox', { name: words.suCode }).fill(CODE);
      await button(app, 'suVerify').tap();
      await expect(page.getByText(words.profileSaved)).toBeVisible();

      // The number can't be read at first. Although an amount is entered, the field stays empty
      // and the button disabled, so nothing can be sent to an unknown number. Trying again brings
      // both back.
      await app.fail({ path: '/mobile/agent/profile', kind: 'fail', status: 500 });
      await app.open('/agent/withdrawal');
      const amount = page.getByRole('textbox', { name: words.mdAmountFcfa });
      const payout = page.getByRole('textbox', { name: words.ernWdPhone });
      await amount.fill('5000');
      await expect(page.getByText(words.loadErrorShort)).toBeVisible();
      await expect(payout).toHaveValue('');
      await expect(button(app, 'ernRequestWithdrawal')).toBeDisabled();
      await button(app, 'retry').tap();
      await expect(payout).toHaveValue('+237699000002');

      await button(app, 'ernRequestWithdrawal').tap();
      await page.getByRole('textbox', { name: words.suCode }).fill(CODE);
      await button(app, 'suVerify').tap();
      await expect(page.getByText(words.suOnePressMissing)).toBeVisible();
      const orders = '/mobile/agent/withdrawals';
      await app.fail({ path: orders, method: 'POST', kind: 'lose', times: 2 });
      await button(app, 'ernRequestWithdrawal').tap();
      await expect(page.getByText(words.errNetworkUnavailable)).toBeVisible();

      // It has failed meanwhile, and the server tells little of it: that ends it all the same.
      const [sent] = (await app.call('GET', `/api/v1${orders}`)) as WithdrawalRecord[];
      // Just the id, the amount and the state: the app has to recognise the end of the order
      // without the other fields.
      const failed = { id: sent?.id, amount_minor: sent?.amount_minor, status: 'FAILED' };
      // The next press of the same order is answered with the failed record, and the list tells
      // the same. The app then has to open that withdrawal and not report a new one.
      await app.fail({ path: orders, method: 'POST', body: { data: failed } });
      await app.fail({ path: orders, method: 'GET', body: { data: [failed] }, times: 20 });
      await button(app, 'ernRequestWithdrawal').tap();
      // Cuts '/mobile' off the API's path, which leaves the app's own: '/agent/withdrawals/' and
      // the id.
      await expect(page).toHaveURL(`${orders.slice('/mobile'.length)}/${sent?.id}`);
      await expect(page.getByText(words.ernWdFailedBody)).toBeVisible();
      await app.open('/agent/withdrawal');
      // The same amount again, but the earlier order is over: this one goes through as a new
      // order.
      await amount.fill('5000');
      await button(app, 'ernRequestWithdrawal').tap();
      await expect(page.getByRole('heading', { name: words.ernWdSubmitted })).toBeVisible();
      const sentOrders = await app.requests(orders, 'POST');
      // Two keys in all: one for the order that failed, however often it was sent, and one for the
      // order after it. As this rules out an empty list, the check of every body below can't pass
      // for want of requests.
      expect(new Set(sentOrders.map(({ headers }) => headers['idempotency-key'])).size).toBe(2);
      expect(sentOrders.every(({ body }) => body.includes('+237699000002'))).toBe(true);
    });

    test('only another number for the earnings takes a code', async ({ app, page }) => {
      await app.signIn('agent', { language });
      await app.open('/agent/onboarding');
      // Changes just the name, and the profile is saved without a code being asked for. That sets
      // it apart from the change of number that follows.
      await page.getByRole('textbox', { name: words.agFullLegalName }).fill('Estelle Mbarga Ngo');
      await button(app, 'agSaveVerification').tap();
      await expect(page.getByText(words.profileSaved)).toBeVisible();

      const payout = page.getByRole('textbox', { name: words.agCommissionMomo });
      await payout.fill('699 00 00 08');
      await button(app, 'agSaveVerification').tap();
      await page.getByRole('textbox', { name: words.suCode }).fill(CODE);
      // Here the right code saves at once, whereas a withdrawal needs another press after it.
      await button(app, 'suVerify').tap();
      await expect(page.getByText(words.profileSaved)).toBeVisible();
      await expect(payout).toHaveValue('+237699000008');
    });
  });
}
