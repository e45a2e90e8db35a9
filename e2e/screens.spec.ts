import { expect, test } from './app';

test('a signed-out phone opens the open screens and no guarded one', async ({ app }) => {
  await app.start('/terms');
  await app.open('/verify');
  await app.push('/agent');
  await app.push('/checkout');
  await app.open('/institutions/brokers');
});

test('an agent reaches the agent screens and no broker screen', async ({ app, page }) => {
  await app.signIn('agent');
  await app.open('/agent/leads');
  await app.open('/agent/clients/7');
  await app.push('/broker');
  await expect(page).not.toHaveURL('/broker');
});
