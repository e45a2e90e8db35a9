/*
 * Drives the broker's side of the app: commissions, leads, claims, quotes, staff, clients,
 * publications and closed modules. The tests inside the loop run once per language and take their
 * labels from that language's words; the last two run once, with English labels. A test signs in
 * first, opens a page by path or tab, acts, and then checks what the page shows or which requests
 * were made. Where several people are involved, they take turns on the same page through a fresh
 * sign-in, so anything read from one person's screen must be kept before the next signs in.
 */
import { copyText } from '../src/i18n/copyText';
import { type App, expect, test } from './app';
import { LANGUAGES } from './words';

/** "605 250 FCFA" in whichever blanks the language sets. */
const francs = (text: string) => Number(text.replace(/\D/g, ''));

for (const [language, words] of LANGUAGES) {
  const button = ({ page }: App, key: keyof typeof words) =>
    page.getByRole('button', { name: words[key], exact: true });

  test.describe(language, () => {
    test('the ledger adds up over both pages of payments, and a statement opens', async ({ app, page }) => {
      await app.signIn('broker', { language });
      // The amount is part of the button's name, so the pattern fixes only the beginning.
      const figure = page.getByRole('button', { name: new RegExp(`^${words.kpiCommissionOutstanding}`) });
      const outstanding = francs((await figure.textContent()) ?? '');
      await page.getByRole('tab', { name: words.portalTab_Earnings }).tap();
      const card = (key: 'pcEarned' | 'pcUnpaid' | 'pcPaid') =>
        page.getByRole('button', { name: new RegExp(`^${words[key]}.*FCFA`) });
      await expect(card('pcEarned')).toBeVisible();
      // The card is read afresh on each call, so a later call shows whether a tap changed it. The
      // card's text must hold no digits besides the amount, because francs joins them all into one
      // number.
      const sum = async (key: Parameters<typeof card>[0]) => francs((await card(key).textContent()) ?? '');
      // Without this check, the sum below would also hold if the cards showed nothing but zeros.
      expect(await sum('pcPaid')).toBeGreaterThan(0);
      expect((await sum('pcPaid')) + (await sum('pcUnpaid'))).toBe(await sum('pcEarned'));
      expect(await sum('pcUnpaid')).toBe(outstanding);
      // More than one request shows that the rows came in several pages, so the totals above are
      // not those of a single page.
      expect((await app.requests('/mobile/broker/commission-accruals')).length).toBeGreaterThan(1);

      // The cards choose among the rows and stay as they are.
      const earned = await sum('pcEarned');
      for (const key of ['pcUnpaid', 'pcPaid'] as const) {
        await card(key).tap();
        // Removing the placeholder leaves the fixed wording, which finds the total whatever its
        // amount.
        const total = page.getByText(words.pcShownTotal.replace('{amount}', '')).first();
        // The total may still be that of the previous choice just after the tap, so reading and
        // comparing are retried together. Only the part after the last "·" counts: from "3 · 605
        // 250 FCFA" the whole text would give 3605250, the last part 605250.
        await expect(async () =>
          expect(francs(((await total.textContent()) ?? '').split('·').at(-1) ?? '')).toBe(await sum(key)),
        ).toPass();
      }
      // The loop ends on pcPaid, so the rows still listed are the paid ones.
      await expect(page.getByRole('button', { name: new RegExp(words.pcStage_estimated) })).toHaveCount(0);
      await expect(page.getByText(words.pcStage_paid, { exact: true }).first()).toBeVisible();
      expect(await sum('pcEarned')).toBe(earned);

      await page.getByRole('button', { name: /^REL-/ }).first().tap();
      await button(app, 'pcStatementPdf').tap();
      await expect(page.locator('iframe[title^="REL-"]')).toBeVisible();
    });

    test('a lead goes to a colleague, with the reason', async ({ app, page }) => {
      await app.signIn('broker', { language });
      await app.open('/broker/leads');
      await page.getByRole('textbox', { name: words.brSearchLeads }).fill('Manyu');
      await page.getByRole('textbox', { name: words.brSearchLeads }).press('Enter');
      // The search must have taken the other lead off the list before a row is tapped.
      await expect(page.getByRole('button', { name: /Clinique des Palmiers/ })).toHaveCount(0);
      await page.getByRole('button', { name: /Transports Manyu/ }).tap();

      await page.getByRole('radio', { name: 'Grace Ebai' }).tap();
      // A chosen colleague alone is not enough. The button is checked before the reason is filled
      // in, because afterwards it is expected to work.
      await expect(button(app, 'brLeadAssign')).toBeDisabled();
      await page.getByRole('textbox', { name: words.brAssignReason }).fill('Elle connaît la flotte.');
      await button(app, 'brLeadAssign').tap();
      await expect(page.getByText(words.brAssigned)).toBeVisible();
      await expect(page.getByText(words.brAssignedTo.replace('{name}', 'Grace Ebai'))).toBeVisible();
    });

    test('a claim is filed for the very client whose policy was open', async ({ app, page }) => {
      await app.signIn('broker', { language });
      await app.open('/broker/policies?q=Gisèle Tabi');
      await page.getByRole('button', { name: /Gisèle Tabi/ }).tap();
      await button(app, 'pdAssistClaim').tap();
      // The name may occur more than once on the page, hence the last match.
      await expect(page.getByText('Gisèle Tabi', { exact: true }).last()).toBeVisible();
      // Of forty-five clients only hers were asked for.
      expect(await app.requests('/mobile/broker/clients')).toHaveLength(1);

      await page.getByRole('textbox', { name: words.pdWhatHappened }).fill('Dégât des eaux dans la réserve.');
      await page.getByRole('button', { name: words.pdFileClaimForCustomer }).tap();
      await expect(page).toHaveURL(/\/broker\/claims\/claim-/);
      await expect(page.getByText(/Gisèle Tabi/).last()).toBeVisible();

      // Without a client in mind, everybody's policies are offered. What the link above searched is forgotten.
      await app.open('/broker');
      await page.getByRole('tab', { name: words.portalTab_Policies }).tap();
      await expect(page.getByRole('button', { name: /Irène Tabi/ })).toBeVisible();
      await page.getByRole('tab', { name: words.portalTab_Claims }).tap();
      await button(app, 'brReportClaim').tap();
      await page.getByRole('combobox', { name: new RegExp(words.brPickPolicy) }).tap();
      await expect(page.getByText(/· Irène Tabi$/)).toBeVisible();
      await expect(page.getByText(/· Irène Mbida$/)).toBeVisible();
      // The search text has neither capitals nor accent and must still find "Irène Tabi". Irène
      // Mbida shares the first name, so her row disappearing shows that the surname counts too.
      // That is checked first, because the wanted row was visible before the search as well.
      await page.getByRole('textbox', { name: words.mdSearch }).fill('irene tabi');
      await expect(page.getByText(/· Irène Mbida$/)).toBeHidden();
      await expect(page.getByText(/· Irène Tabi$/)).toBeVisible();
      // Still the one request from the first half: neither opening the picker nor searching in it
      // asked for clients again.
      expect(await app.requests('/mobile/broker/clients')).toHaveLength(1);
    });

    test('a quote that is turned down waits for no insurer any more', async ({ app, page }) => {
      await app.signIn('broker', { language });
      await app.open('/broker/quotes/quote-brewery');
      const sent = page.getByRole('heading', { name: words.qwSentTitle });
      // The quote has to be seen as sent first; otherwise the missing waiting text at the end
      // would prove nothing.
      await expect(sent).toBeVisible();
      await button(app, 'qwDecline').tap();
      await page.getByRole('combobox').tap();
      await page.getByRole('radio', { name: words.qwDeclineReason_PRICE_TOO_HIGH }).tap();
      await button(app, 'qwDeclineConfirm').tap();
      await expect(page.getByText(words.qwDeclinedTitle)).toBeVisible();
      // The wording is cut before its first placeholder, because the page would show a filled-in
      // value there and never the braces.
      await expect(page.getByText(words.qwSentWaiting.split(' {')[0] ?? '')).toHaveCount(0);
    });

    test('a colleague joins with the code, and loses the access again', async ({ app, page }) => {
      await app.signIn('broker', { language });
      await app.open('/broker/staff');
      // A whole number, from the contacts, behind the "+237" of the open field.
      await page.getByRole('textbox', { name: words.brStaffPhone }).fill('+237\u202a+237 677 10 00 12\u202c');
      await button(app, 'brInviteAsStaff').tap();
      const shown = page.getByText(/^[0-9a-f]{64}$/);
      // A ratio of 1 demands that the whole element is on screen, so none of the 64 characters is
      // cut off by the viewport.
      await expect(shown).toBeInViewport({ ratio: 1 });
      const code = (await shown.textContent()) ?? '';

      await app.signIn('roger', { language });
      await app.open('/invitation');
      // The whole invitation message goes into the code field, not the bare code, so the field has
      // to cope with the text around it.
      const message = copyText(language, 'brInviteShareMessage', { code });
      await page.getByRole('textbox', { name: words.invCode }).fill(message);
      await button(app, 'invAccept').tap();
      await expect(page).toHaveURL('/broker');
      await app.open('/broker/staff');
      // Membership gives access to the broker pages but not the right to invite, which the broker
      // account used before.
      await expect(page.getByText(words.brOnlyAdminInvites)).toBeVisible();

      await app.signIn('broker', { language });
      await app.open('/broker/staff');
      await page.getByRole('button', { name: /Didier Fotso/ }).tap();
      await expect(page.getByText(words.stSecTitle)).toBeVisible();
      // The section title is awaited first, since a count of zero would also hold while the
      // section is still loading.
      await expect(button(app, 'stSecReauth')).toHaveCount(0);
      await button(app, 'back').tap();

      await page.getByRole('button', { name: /Roger Ndi/ }).tap();
      await page.getByRole('textbox', { name: words.stSecReason }).fill('A quitté le cabinet');
      // The handler is set before the tap that raises the question. Playwright dismisses a dialog
      // nobody listens for, and the suspension would then not be confirmed.
      page.once('dialog', (dialog) => dialog.accept());
      await button(app, 'stSecSuspend').tap();
      // Of the account as of the membership.
      await expect(page.getByText(words.stSecState_SUSPENDED, { exact: true })).toHaveCount(2);
      await expect(button(app, 'stSecSuspend')).toHaveCount(0);

      await app.signIn('roger', { language });
      // Signing in still goes through here, but it must no longer end on the broker's home page.
      await expect(page).not.toHaveURL('/broker');
    });
  });
}

test('a client is registered, and a product leaves the marketplace after a question', async ({
  app,
  page,
}) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await app.signIn('broker');
  await app.open('/broker/clients/new');
  for (const [name, text] of [
    ['Full name', 'Ange Bikoro'],
    ['Client phone', '+237 6 99 12 34 56'],
    ['City', 'NGAOUNDERE'],
    ['Consent reference (signed form or recording)', 'F-118'],
  ] as const) {
    await page.getByRole('textbox', { name }).fill(text);
  }
  await page.getByRole('checkbox').tap();
  await button('Create protected client').tap();
  // The entries come back normalised: "+237 6 99 12 34 56" without its blanks and "NGAOUNDERE" as
  // "Ngaoundéré".
  await expect(page.getByText(/\+237699123456\s· Ngaoundéré/)).toBeVisible();
  await app.open('/broker/clients');
  // The number is grouped differently from the way it was registered, so the search must not
  // depend on the blanks.
  await page.getByRole('main').getByRole('textbox').last().fill('+237 699 12 34 56');
  await expect(page.getByText('1 result', { exact: true })).toBeVisible();
  await expect(page.getByRole('button', { name: /Ange Bikoro/ })).toBeVisible();

  await app.open('/broker/publications');
  // Each handler serves one dialog and is therefore registered anew before each tap. Dismissing
  // leaves three buttons; accepting leaves two.
  page.once('dialog', (dialog) => dialog.dismiss());
  await button('Unpublish').first().tap();
  await expect(button('Unpublish')).toHaveCount(3);
  page.once('dialog', (dialog) => dialog.accept());
  await button('Unpublish').first().tap();
  await expect(button('Unpublish')).toHaveCount(2);
});

test('a module that is closed to a broker leaves no button that leads into it', async ({ app, page }) => {
  const closed = { view: false, actions: [] };
  await app.signIn('broker');
  // The rights are narrowed while the broker is already signed in, so the app is left and
  // re-entered before the pages are opened.
  await app.call('PATCH', '/sandbox/people/broker', { capabilities: { claims: closed, leads: closed } });
  await app.leave();
  await app.comeBack();
  await app.open('/broker/clients');
  // A button that stays allowed is awaited first, so that the missing one is not merely a page
  // that has yet to render.
  await expect(page.getByRole('button', { name: 'Register a client' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'New lead' })).toHaveCount(0);

  await app.open('/broker/policies?q=Gisèle Tabi');
  await page.getByRole('button', { name: /Gisèle Tabi/ }).tap();
  await expect(page.getByText('No claims on this policy.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Help report a claim' })).toHaveCount(0);
});
