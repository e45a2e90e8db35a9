/*
 * Drives the question controls of two gallery pages, `#questions` and `#lists`, and finds them by
 * role and accessible name, as a screen reader would announce them. A single-choice field carries
 * its answer after a colon in that name, so the same lookup proves that the answer was kept. Each
 * test loads its own page and depends on no other test. Together they cover keyboard use, search,
 * typed answers, the time of day, repeated groups and long lists.
 */
import { expect, test } from './app';
import { pick } from './fields';

test('a list is opened, left and answered with the keyboard alone', async ({ page }) => {
  await page.goto('/gallery#questions');
  const field = page.getByRole('combobox', { name: 'How is the vehicle used?' });
  await field.focus();
  await page.keyboard.press('Enter');
  await expect(page.getByRole('dialog', { name: 'How is the vehicle used?' })).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toBeHidden();
  // The next Enter goes to whatever holds the focus, so the list reopens only if Escape has handed
  // the focus back to the field.
  await expect(field).toBeFocused();

  await page.keyboard.press('Enter');
  await expect(page.getByRole('button', { name: 'Close' }).first()).toBeFocused();
  // The count starts from the Close button, so anything focusable that is added between it and
  // Taxi breaks these two steps.
  await page.keyboard.press('Tab');
  await page.keyboard.press('Tab');
  await expect(page.getByRole('radio', { name: 'Taxi' })).toBeFocused();
  await page.keyboard.press('Enter');
  // One Enter both chooses and closes: the answer is now part of the name, and the focus is on the
  // field again.
  await expect(page.getByRole('combobox', { name: 'How is the vehicle used?: Taxi' })).toBeFocused();
});

test('a misspelt town is found, and one that is missing is typed', async ({ page }) => {
  await page.goto('/gallery#questions?language=fr');
  const search = page.getByRole('textbox', { name: 'Rechercher' });

  await page.getByRole('combobox', { name: /^Ville/ }).tap();
  // "dualla" is not a substring of Douala, so a plain text filter would leave nothing to tap here.
  await search.fill('dualla');
  await page.getByRole('radio', { name: 'Douala' }).tap();
  await expect(page.getByRole('combobox', { name: 'Ville: Douala' })).toBeVisible();
  await expect(search).toBeHidden();

  await page.getByRole('combobox', { name: /^Professions/ }).tap();
  // Ticking a box leaves the sheet open, unlike the single choice above, so the search goes on
  // without opening it again.
  await page.getByRole('checkbox', { name: 'Médecin' }).tap();
  await search.fill('fleuriste');
  await page.getByRole('checkbox', { name: 'Autre / absent de la liste' }).tap();
  await page.getByRole('textbox', { name: 'Réponse absente de la liste' }).fill(' Fleuriste ');
  await page.getByRole('button', { name: 'Utiliser cette réponse' }).tap();
  // The text after this label changes with the answers. Matching only its start lets one locator
  // serve before and after each change.
  const professions = page.getByRole('combobox', { name: /^Professions/ });
  // The typed answer counts as one choice next to Médecin, which makes 2.
  await expect(professions).toContainText('2 choix · Médecin, Autre / absent de la liste: Fleuriste');

  await professions.tap();
  await page.getByRole('checkbox', { name: 'Autre / absent de la liste' }).tap();
  await page.getByRole('button', { name: 'Retirer' }).tap();
  await page.getByRole('button', { name: 'Terminé' }).tap();
  // `toHaveText` compares the whole text, so the "2 choix ·" in front has to go once a single
  // answer is left.
  await expect(professions).toHaveText('Médecin');
});

// The two zones lie on either side of Cameroon. At the fixed moment it is 12:30 on 1 January in
// Auckland and 15:30 on 31 December in Los Angeles, so using the phone's own zone would show in
// both runs.
for (const timezoneId of ['Pacific/Auckland', 'America/Los_Angeles']) {
  test.describe(`on a phone set to ${timezoneId}`, () => {
    test.use({ timezoneId });

    test('a moment is shown and chosen in the time of Cameroon, and never ahead', async ({ page }) => {
      // Cameroon is one hour ahead of UTC, so this is 00:30 on 1 January 2027 there: another day
      // and another year than in UTC.
      await page.clock.setFixedTime('2026-12-31T23:30:00Z');
      await page.goto('/gallery#questions');
      const press = (name: string) => page.getByRole('button', { name, exact: true }).tap();

      await page.getByRole('radio', { name: 'Today' }).tap();
      await expect(page.getByText(/Friday,?\s1\sJanuary\s2027/)).toBeVisible();
      await expect(page.getByLabel('00:30')).toBeVisible();
      // The chosen time equals the present, so even five minutes more would lie in the future.
      await expect(page.getByRole('button', { name: 'Later 5 minutes' })).toBeDisabled();

      // One hour before 00:30 is 23:30 of the day before, so the date and the checked day must
      // both follow without a tap on Yesterday.
      await press('Earlier hour');
      await expect(page.getByText(/Thursday,?\s31\sDecember\s2026/)).toBeVisible();
      await expect(page.getByLabel('23:30')).toBeVisible();
      await expect(page.getByRole('radio', { name: 'Yesterday' })).toBeChecked();
    });
  });
}

test('people are added and removed, and their shares must add up', async ({ page }) => {
  await page.goto('/gallery#questions');
  // The number is a position and not an identity: once the first person is removed, Paul answers
  // to Beneficiary 1.
  const person = (number: number) => page.getByRole('group', { name: `Beneficiary ${number}`, exact: true });
  const add = page.getByRole('button', { name: 'Add', exact: true });

  await page.getByRole('button', { name: 'Continue' }).tap();
  await expect(page.getByText('Add at least 1.')).toBeVisible();

  // Paul's share is typed with stray spaces and a percent sign and must still be read as 50, since
  // 60 + 50 gives the 110% expected below.
  for (const [index, [name, share]] of [
    ['Aminata', '60'],
    ['Paul', '5 0 %'],
  ].entries()) {
    await add.tap();
    await person(index + 1)
      .getByRole('textbox', { name: 'Full name' })
      .fill(name ?? '');
    await person(index + 1)
      .getByRole('textbox', { name: 'Share' })
      .fill(share ?? '');
    await pick(person(index + 1), 'Relationship', 'Child');
  }
  await expect(page.getByText('Total: 110% of 100%')).toBeVisible();
  await expect(page.getByText(/must total 100%/)).toBeVisible();

  await person(1).getByRole('button', { name: 'Remove' }).tap();
  await expect(person(1).getByRole('textbox', { name: 'Full name' })).toHaveValue('Paul');
  await person(1).getByRole('textbox', { name: 'Share' }).fill('100');
  await expect(page.getByText(/must total 100%/)).toBeHidden();
  // Paul is still there, so two more make three people, and at that number the button goes away.
  await add.tap();
  await add.tap();
  await expect(add).toBeHidden();
});

test('a list of hundreds draws only what is in sight, and any of them is found', async ({ page }) => {
  await page.goto('/gallery#lists');
  for (const name of ['Street', 'Corner']) {
    await page.getByRole('combobox', { name }).tap();
    const rows = page.getByRole('dialog', { name }).getByRole('radio');
    // `count()` does not wait. Without the visible row before it, a list not yet drawn would count
    // 0 and pass.
    await expect(rows.first()).toBeVisible();
    expect(await rows.count()).toBeLessThan(100);
    // The search has to ignore case and match inside a word, because "ANDA 800" is the tail of
    // "Bépanda 800".
    await page.getByRole('dialog', { name }).getByRole('textbox', { name: 'Search' }).fill('ANDA 800');
    await rows.getByText('Bépanda 800').tap();
    await expect(page.getByRole('combobox', { name: `${name}: Bépanda 800` })).toBeVisible();
  }
});
