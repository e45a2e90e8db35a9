import { expect, test } from './app';

test('a signed-out phone opens the open screens and no guarded one', async ({ app, page }) => {
  await app.start('/terms');
  await expect(page.getByText('/terms', { exact: true }).first()).toBeVisible();
  await app.open('/agent');
  await expect(page).toHaveURL('/');
});

test('an agent reaches the agent screens', async ({ app, page }) => {
  await app.signIn('agent');
  await app.open('/agent/leads');
  await expect(page).toHaveURL('/agent/leads');
  await app.open('/agent/clients/7');
  await expect(page).toHaveURL('/agent/clients/7');
});
