/*
 * Follows support cases from the customer's side: one that is opened from a claim and runs until
 * it is closed, and one that starts from a search without results and is made urgent. The first
 * test reads the claim's reference from the form and uses it to recognise the case on each later
 * screen. The last test sends a report from the header of a tab and checks the request itself. It
 * signs in without a language and so takes its labels from the English words.
 */
import { en } from '../src/i18n/en';
import { expect, test } from './app';
import { pick } from './fields';
import { LANGUAGES } from './words';

for (const [language, words] of LANGUAGES) {
  test(`a case about a claim is answered, gets a file and is closed (${language})`, async ({ app, page }) => {
    const button = (name: string) => page.getByRole('button', { name, exact: true });
    await app.signIn('aminata', { language });
    await app.open('/claim/claim-bumper');
    await button(words.contactSupport).click();
    const subject = page.getByRole('textbox', { name: words.supportSubject });
    // The form opens with the claim's reference and a dash, ready for the customer to go on
    // typing.
    await expect(subject).toHaveValue(/^SIN-\d{4}-\d+ — $/);
    // The last three characters are the space, the dash and the space, so "SIN-2027-15 — " gives
    // "SIN-2027-15".
    const reference = (await subject.inputValue()).slice(0, -3);
    const note = words.supportLinkedClaim.replace('{ref}', reference);
    await expect(page.getByText(note)).toBeVisible();
    // The claim already links the case, so the form must not ask for a policy as well.
    await expect(page.getByRole('combobox', { name: words.supportRelatedPolicy })).toHaveCount(0);
    const create = button(words.supportCreate);
    await subject.fill(`${reference} — Réparation`);
    await page.getByRole('textbox', { name: words.supportDescribe }).fill('Le garage attend');
    await expect(create).toBeEnabled();
    await create.click();

    await expect(page.getByText(`[${note}]`).first()).toBeVisible();
    // The team's answer takes time to come. Moving on by 15 seconds brings the case to the state
    // in which it waits for the customer.
    await app.advance(15_000);
    await button(words.back).click();
    await app.open('/support');
    // Reference and status must stand in the name of the same button, so another case with that
    // status cannot match. The reference holds only capitals, digits and hyphens, and needs no
    // escaping in the pattern.
    await page
      .getByRole('button', { name: new RegExp(`${reference} — .*${words.supportStatus_WAITING_CUSTOMER}`) })
      .click();
    await expect(page.getByText(words.supportTeam)).toBeVisible();

    // The wait starts before the press, since the chooser may open before the click returns.
    const chooser = page.waitForEvent('filechooser');
    await button(words.supportAttach).click();
    await (await chooser).setFiles({
      name: 'devis.pdf',
      mimeType: 'application/pdf',
      buffer: Buffer.from('%PDF-1.4'),
    });
    await expect(page.getByText(words.supportAttached)).toBeVisible();
    await expect(page.getByText('devis.pdf')).toBeVisible();

    const reply = page.getByRole('textbox', { name: words.supportReply });
    // Spaces alone do not count as a reply.
    await reply.fill('  ');
    await expect(button(words.supportAddReply)).toBeDisabled();
    await reply.fill('C’est réglé, merci');
    await button(words.supportAddReply).click();
    await expect(page.getByText(words.supportClosed)).toBeVisible();
    // A closed case takes no more replies, so the whole field has to go, not just its button.
    await expect(reply).toHaveCount(0);
  });

  test(`an unanswered question becomes an urgent case (${language})`, async ({ app, page }) => {
    await app.signIn('paul', { language });
    await app.open('/support/faq');
    // No question matches this, and the screen then offers to open a case instead.
    await page.getByRole('textbox', { name: words.faqSearch }).fill('zzz');
    await expect(page.getByText(words.faqNoResults)).toBeVisible();
    await page.getByRole('button', { name: words.supportNewTicket }).click();
    await pick(page, words.supportCategory, words.supportCategory_DELIVERY);
    await page.getByRole('textbox', { name: words.supportSubject }).fill('Vignette');
    await page.getByRole('textbox', { name: words.supportDescribe }).fill('Je l’attends depuis un mois');
    await page.getByRole('button', { name: words.supportCreate }).click();
    await page.getByRole('button', { name: words.supportEscalate }).click();
    await expect(page.getByText(words.priority_HIGH).first()).toBeVisible();
    // A case can be made urgent only once: the button goes when the priority is high.
    await expect(page.getByRole('button', { name: words.supportEscalate })).toHaveCount(0);
  });
}

test('what is wrong with a tab is told from its header', async ({ app, page }) => {
  // On a screen this small, the button in the header must still be within reach.
  await page.setViewportSize({ width: 360, height: 640 });
  await app.signIn('aminata');
  await page.getByRole('tab', { name: en.claims, exact: true }).click();
  await page.getByRole('button', { name: en.reportOpen }).click();
  await page.getByRole('textbox', { name: en.reportWhat }).fill('The list stays empty.');
  await page.getByRole('button', { name: en.reportSend }).click();
  await expect(page.getByText(en.reportThanks)).toBeVisible();
  const [report] = await app.requests('/mobile/issue-reports', 'POST');
  // The customer types only the note; the app adds the route of the tab. Had no report been sent,
  // the empty text would make JSON.parse throw and the test fail.
  expect(JSON.parse(report?.body ?? '')).toMatchObject({ route: '/claims', note: 'The list stays empty.' });
});
