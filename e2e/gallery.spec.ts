import AxeBuilder from '@axe-core/playwright';
import { expect, type Page, test } from '@playwright/test';

async function pageNames(page: Page): Promise<string[]> {
  await page.goto('/gallery');
  const rows = page.getByRole('main').locator('[role=button][aria-label], button[aria-label]');
  await expect(rows.first()).toBeVisible();
  return rows.evaluateAll((all) => all.map((row) => row.getAttribute('aria-label') ?? ''));
}

for (const look of ['language=en', 'language=fr&scale=1.6&contrast=high']) {
  test(`no component shuts out a screen reader or the keyboard (${look})`, async ({ page }) => {
    // One look at every page takes a while on a busy machine.
    test.setTimeout(240_000);
    for (const name of await pageNames(page)) {
      await page.goto(`/gallery#${name}?${look}`);
      await expect(page.getByRole('heading', { level: 1 }).first()).toBeVisible();
      // The design sets the colours, and with them their contrast.
      const { violations } = await new AxeBuilder({ page }).disableRules(['color-contrast']).analyze();
      const found = violations.map(
        ({ id, nodes }) => `${id}: ${nodes.map((node) => node.html.slice(0, 300)).join('\n')}`,
      );
      expect.soft(found, name).toEqual([]);
    }
  });
}
