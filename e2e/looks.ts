import type { Page } from '@playwright/test';
import axe from 'axe-core';

/** What shuts somebody out: a screen reader, the keyboard, weak eyes. */
export async function barriers(page: Page): Promise<string[]> {
  // Once for each start of the app: reading it takes longer than running it.
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(axe.source);
  return page.evaluate(async () => {
    const { violations } = await (window as unknown as { axe: typeof axe }).axe.run(document, {
      resultTypes: ['violations'],
    });
    const live = ':is([aria-live=polite], [aria-live=assertive])';
    const twice = [...document.querySelectorAll(`${live} ${live}`)];
    return [
      ...violations.map(({ id, nodes }) =>
        [id, ...nodes.map(({ html, failureSummary }) => `${html.slice(0, 300)}\n    ${failureSummary}`)].join(
          '\n  ',
        ),
      ),
      ...twice.map(({ textContent }) => `announced twice: ${textContent}`),
    ];
  });
}

/**
 * Texts that run out of a narrow phone at the right or into the one before, and words, dates, amounts and percentages
 * broken in two.
 */
export function misfits(page: Page): Promise<string[]> {
  return page.evaluate(() => {
    const found = new Set<string>();
    const scrollsSideways = (element: Element | null): boolean =>
      element !== null &&
      (/auto|scroll/.test(getComputedStyle(element).overflowX) || scrollsSideways(element.parentElement));
    const whole = [
      /[\p{L}\p{N}]{2,}/gu,
      /\d{1,2}(er)?\s(jan|f[eé]v|mar|a[pv]r|ma[iy]|jui|ju[ln]|ao[uû]|aug|sep|oct|nov|d[eé]c)\p{L}*\.?(\s\d{4})?/giu,
      /\d[\d\s,.]*\sFCFA/g,
      /\d\s%/g,
    ];
    const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    const range = document.createRange();
    const scroller = (element: Element | null): Element | null =>
      element && /auto|scroll/.test(getComputedStyle(element).overflowY)
        ? element
        : element && scroller(element.parentElement);
    let before: { text: string; lines: DOMRect[]; within: Element | null } | undefined;
    for (let node = texts.nextNode(); node; node = texts.nextNode()) {
      const { parentElement: holder, data } = node as Text;
      if (!holder?.checkVisibility({ visibilityProperty: true }) || holder.closest('[aria-hidden=true]'))
        continue;
      // For screen readers alone.
      if (holder.getBoundingClientRect().width <= 1) continue;
      range.selectNodeContents(node);
      // A text cut short goes on unseen.
      const { bottom } = holder.getBoundingClientRect();
      const lines = [...range.getClientRects()].filter(({ top }) => top < bottom - 1);
      const now = { text: data, lines, within: scroller(holder) };
      const meets = (one: DOMRect, other: DOMRect) =>
        Math.min(one.right, other.right) - Math.max(one.left, other.left) > 1 &&
        Math.min(one.bottom, other.bottom) - Math.max(one.top, other.top) > one.height / 2;
      // What stands outside of the scrolled part may lie above it.
      if (
        before?.within === now.within &&
        now.lines.some((line) => before?.lines.some((other) => meets(line, other)))
      )
        found.add(`on one another: ${before.text} | ${data}`);
      before = now;
      for (const { 0: word, index } of whole.flatMap((pattern) => [...data.matchAll(pattern)])) {
        // No phone has room for a checksum in one line.
        if (word.length >= 64) continue;
        range.setStart(node, index);
        range.setEnd(node, index + word.length);
        const lines = [...range.getClientRects()];
        if (new Set(lines.map(({ top }) => Math.round(top))).size > 1) found.add(`broken: ${word}`);
        const runsOut = lines.some(({ right }) => right > innerWidth + 1);
        if (runsOut && !scrollsSideways(holder)) found.add(`beyond the edge: ${word}`);
      }
    }
    return [...found];
  });
}

/** Gives the browser larger letters, as the person's settings would. */
export async function enlarge(page: Page, scale: number) {
  const browser = await page.context().newCDPSession(page);
  await browser.send('Page.setFontSizes', { fontSizes: { standard: Math.round(16 * scale) } });
}

/** More letters than this are somebody's own words, of which a list shows the beginning. */
const PREVIEW = 50;

/** Names and labels that end in an ellipsis. */
export const cutOff = (page: Page): Promise<string[]> =>
  page.evaluate(
    (longest) =>
      [...document.querySelectorAll('div[dir=auto]')]
        .filter((text) => text.checkVisibility({ visibilityProperty: true }))
        .filter(
          (text) => !text.closest('[aria-hidden=true]') && getComputedStyle(text).overflow !== 'visible',
        )
        .filter(
          ({ scrollWidth, clientWidth, scrollHeight, clientHeight }) =>
            scrollWidth > clientWidth + 1 || scrollHeight > clientHeight + 1,
        )
        .map(({ textContent }) => textContent)
        .filter((text) => text.length < longest)
        .map((text) => `cut off: ${text}`),
    PREVIEW,
  );
