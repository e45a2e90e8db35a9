/*
 * Takes customers through the identity check: a number, photos of the document, submission, and
 * the decision. The helpers save one number or one photo and wait for the confirmation, so each
 * later step starts from a saved state. The long tests use the sandbox's own decisions and move
 * its time forward; the last three replace single answers to reach conflicts and refused scans.
 * Whether the submit button is enabled tells at each point if something is missing or unsaved.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './app';
import { pick } from './fields';
import { LANGUAGES } from './words';

const PHOTO = { name: 'card.jpg', mimeType: 'image/jpeg', buffer: Buffer.from('photo') };
/**
 * Moving the sandbox on by this much after a submission is enough for its decision to be there at
 * the next opening.
 */
const DECISION_MS = 20_000;

for (const [language, words] of LANGUAGES) {
  const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

  const addNumber = async (page: Page, number: string, document: string) => {
    await page.getByRole('radio', { name: document }).click();
    const label = language === 'fr' ? 'Numéro du document' : 'Document number';
    await page.getByRole('textbox', { name: label }).fill(number);
    await button(page, words.kycSaveIdentifier).click();
    await expect(page.getByText(words.kycIdentifierSaved)).toBeVisible();
  };

  const addPhoto = async (page: Page, purpose: string) => {
    // The wait begins before the click. Begun after it, the chooser could already have opened
    // unnoticed and the test would hang.
    const chooser = page.waitForEvent('filechooser');
    await button(page, words.kycTakePhoto).click();
    await (await chooser).setFiles(PHOTO);
    await page.getByRole('radio', { name: purpose, exact: true }).click();
    await button(page, words.kycSaveDocument).click();
    await expect(page.getByText(words.kycDocumentAdded)).toBeVisible();
    // A photo that has just been saved is listed under its purpose with its scan still pending, so
    // being added does not yet mean being accepted.
    await expect(page.getByText(`${purpose} · ${words.scan_PENDING}`)).toBeVisible();
  };

  test(`an identity check is refused, sent again and approved (${language})`, async ({ app, page }) => {
    await app.signIn('paul', { language });
    await app.open('/onboarding/kyc');
    await expect(page.getByText(words.kycStatus_NOT_STARTED)).toBeVisible();
    await expect(button(page, words.kycSubmit)).toBeDisabled();

    // The submission with this number comes back rejected below, and the one with 110200301 is
    // approved. The two must not be swapped.
    await addNumber(page, '110200302', words.idType_NATIONAL_ID);
    await addPhoto(page, words.kycPurpose_ID_FRONT);
    // An identity card has two sides, so a number and the front alone are not enough to submit.
    await expect(button(page, words.kycSubmit)).toBeDisabled();
    await addPhoto(page, words.kycPurpose_ID_BACK);
    await button(page, words.kycSubmit).click();
    await expect(page.getByText(words.kycPhase_in_review)).toBeVisible();
    // While the documents are under review no photo can be added, so the button is gone and not
    // merely disabled.
    await expect(button(page, words.kycTakePhoto)).toHaveCount(0);

    await app.advance(DECISION_MS);
    // Leaving and opening the screen again makes it read the decision that has fallen in the
    // meantime.
    await button(page, words.back).click();
    await app.open('/onboarding/kyc');
    await expect(page.getByText(words.kycStatus_REJECTED)).toBeVisible();
    // After the refusal no photo counts as accepted any longer, and a renewal needs a new number
    // and new photos before it can be sent.
    await expect(page.getByText(words.scan_CLEAN)).toHaveCount(0);
    await expect(button(page, words.kycRenew)).toBeDisabled();

    // With another document, whose two sides are named after it.
    const document = words.idType_RESIDENCE_PERMIT;
    await addNumber(page, '110200301', document);
    // The purpose is put together as the app does it: the document's name takes the place of
    // {document} in the translated phrase.
    await addPhoto(page, words.kycFrontOf.replace('{document}', document));
    await addPhoto(page, words.kycBackOf.replace('{document}', document));
    await button(page, words.kycSubmit).click();
    await expect(page.getByText(words.kycPhase_in_review)).toBeVisible();
    await app.advance(DECISION_MS);
    await button(page, words.back).click();
    await app.open('/onboarding/kyc');
    await expect(page.getByText(words.kycPhase_approved)).toBeVisible();
  });

  test(`nothing is submitted while a correction waits to be saved (${language})`, async ({ app, page }) => {
    const number = page.getByRole('textbox', {
      name: language === 'fr' ? 'Numéro du document' : 'Document number',
    });
    const submit = button(page, words.kycSubmit);
    const saveFirst = page.getByText(words.kycSaveFirst);
    await app.signIn('paul', { language });
    await app.open('/onboarding/kyc');
    await addNumber(page, '110200302', words.idType_NATIONAL_ID);
    await addPhoto(page, words.kycPurpose_ID_FRONT);
    await addPhoto(page, words.kycPurpose_ID_BACK);
    await expect(submit).toBeEnabled();

    // A half-typed number counts as an unsaved correction although the saved one is still valid.
    // Emptying the field withdraws the correction, and the saved number stands again.
    await number.fill('110200');
    await expect(saveFirst).toBeVisible();
    await expect(submit).toBeDisabled();
    await number.fill('');
    await expect(submit).toBeEnabled();

    // Cards run for ten years.
    await pick(page, `${words.dateYear}:`, String(new Date().getFullYear() + 10));
    await expect(saveFirst).toBeVisible();
    await expect(submit).toBeDisabled();
    await pick(page, `${words.dateYear}:`, words.dateNone);
    await expect(submit).toBeEnabled();

    // Takes a list so that it can also hand over nothing: an empty list clears the earlier choice,
    // and with it the reason to hold back the submission.
    const choose = async (files: (typeof PHOTO)[]) => {
      const chooser = page.waitForEvent('filechooser');
      await button(page, words.evidenceFromLibrary).click();
      await (await chooser).setFiles(files);
    };
    await choose([PHOTO]);
    await expect(saveFirst).toBeVisible();
    await expect(submit).toBeDisabled();
    // Chosen by mistake.
    await choose([]);
    await expect(submit).toBeEnabled();
    // This time the photo is saved instead of withdrawn, which is the other way to free the
    // button.
    await choose([PHOTO]);
    await page.getByRole('radio', { name: words.kycPurpose_ID_FRONT, exact: true }).click();
    await button(page, words.kycSaveDocument).click();
    await expect(submit).toBeEnabled();

    await addNumber(page, '110200301', words.idType_NATIONAL_ID);
    await expect(saveFirst).toBeHidden();
    await submit.click();
    await expect(page.getByText(words.kycPhase_in_review)).toBeVisible();
    // Only the end of the number is shown, and 0301 instead of 0302 proves that the correction is
    // what was submitted.
    await expect(page.getByText(/· .*0301$/)).toBeVisible();
    const sent = await app.requests('/mobile/kyc/');
    // Reads are left out, and the last two writes are compared in order. The corrected number must
    // reach the server before the submission, or the old one would be reviewed.
    expect(
      sent
        .filter(({ method }) => method !== 'GET')
        .map(({ path }) => path)
        .slice(-2),
    ).toEqual(['/mobile/kyc/profile', '/mobile/kyc/submission']);
  });
}

test('a photo whose sending fails waits to be sent again', async ({ app, page }) => {
  await app.signIn('aminata');
  await app.open('/onboarding/kyc');
  // Why it cannot be submitted: number and photos are there, and one paper is not.
  await expect(page.getByText('Still needed: Proof of address')).toHaveCount(2);
  await page.getByRole('button', { name: 'Complete', exact: true }).click();
  // The button leads straight to what is missing: the right purpose is already chosen and scrolled
  // into view.
  await expect(page.getByRole('radio', { name: 'Proof of address', checked: true })).toBeInViewport();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Choose from gallery' }).click();
  await (await chooser).setFiles(PHOTO);
  // Set after the screen has loaded and the photo is chosen, so that it meets the sending. The
  // second press goes through without choosing the photo again.
  await app.fail({
    path: '/mobile/kyc/documents',
    kind: 'fail',
    status: 409,
    code: 'KYC_REVIEW_IN_PROGRESS',
  });
  const send = page.getByRole('button', { name: 'Upload the document' });
  await send.click();
  await expect(page.getByRole('alert')).toContainText('already under review');
  await send.click();
  await expect(page.getByText('Proof of address · Document being checked')).toBeVisible();
});

test('a number that comes after the review has begun on another phone shows the review', async ({
  app,
  page,
}) => {
  await app.signIn('paul');
  await app.open('/onboarding/kyc');
  await page.getByRole('radio', { name: 'Document: Passport' }).click();
  await page.getByRole('textbox', { name: 'Document number' }).fill('110200302');
  const path = '/mobile/kyc/profile';
  // Two answers for one path, told apart by method: saving the number meets a conflict, and
  // reading the profile afterwards tells of the review. Both are set after the form is open, since
  // an earlier read would have shown the review at once.
  await app.fail({ path, method: 'PATCH', kind: 'fail', status: 409, code: 'KYC_REVIEW_IN_PROGRESS' });
  await app.fail({ path, method: 'GET', body: { data: { submission: { status: 'UNDER_REVIEW' } } } });
  await page.getByRole('button', { name: 'Save document number' }).click();
  await expect(page.getByText('Your documents are being reviewed.', { exact: false })).toBeVisible();
});

test('a side of the card that was refused is named as missing', async ({ app, page }) => {
  await app.signIn('paul');
  const document = (purpose: string, scan_status: string) => ({ id: purpose, purpose, scan_status });
  const requirement = { requirement_code: 'NATIONAL_ID', mandatory: true, satisfied: false };
  // Both sides are there, but the front was refused by the scan. The server names only the card as
  // a whole as missing, so the screen has to work out from the documents which side it is.
  const submission = {
    status: 'DRAFT',
    documents: [document('ID_FRONT', 'INFECTED'), document('ID_BACK', 'CLEAN')],
    requirements: [requirement],
    missing_requirements: ['NATIONAL_ID'],
  };
  const identifiers = [{ type: 'NATIONAL_ID', masked_value: '••0302' }];
  // Given for several reads, so that a repeated request does not fall back to the sandbox's own
  // profile and change the picture.
  await app.fail({ path: '/mobile/kyc/profile', body: { data: { identifiers, submission } }, times: 5 });
  await app.open('/onboarding/kyc');
  await expect(page.getByText('ID card — front · Document refused')).toBeVisible();
  await expect(page.getByText('Still needed: ID card — front', { exact: true })).toHaveCount(2);
});
