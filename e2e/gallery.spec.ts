/*
 * Opens each gallery page in two looks, plain English and enlarged high-contrast French, and
 * expects an empty list of barriers in both.
 */
import { readdirSync } from 'node:fs';
import { expect, test } from './app';
import { barriers } from './looks';

const pages = readdirSync('gallery/pages').map((file) => file.replace('.tsx', '').toLowerCase());

for (const page of pages) {
  test(`no component shuts out a screen reader, the keyboard or weak eyes (${page})`, async ({
    page: tab,
  }) => {
    for (const look of ['language=en', 'language=fr&scale=1.6&contrast=high']) {
      await tab.goto(`/gallery#${page}?${look}`);
      await expect(tab.getByRole('heading', { level: 1 }).first()).toBeVisible();
      await expect(tab.getByRole('heading', { name: 'Gallery', exact: true })).toBeHidden();
      // A soft failure lets the second look run too, and the message names the look.
      expect.soft(await barriers(tab), look).toEqual([]);
    }
  });
}
