import { appendFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { expect, type Locator, type Page } from '@playwright/test';
import { createSandbox } from '../sandbox/sandbox';
import { shiftDate, startToday } from '../scripts/today.cjs';

const API = 'https://api.velmora.test';

const ahead = startToday();

/** A small phone beside the computer that runs this. */
export const SLOWER = 6;

/** Adds a row to the table of results. */
export const note = (what: string, found: string | number) =>
  appendFileSync(process.env.TABLE ?? '', `| ${what} | ${found} |\n`);

/**
 * The backend answers at once and from outside the page, so that only the app's own work is measured. The app
 * takes no address without https: its requests are sent on to this machine on their way.
 */
export async function answerFromOutside(page: Page) {
  await page.addInitScript(shiftDate, ahead);
  const sandbox = createSandbox();
  const server = createServer(async (request, response) => {
    const body: Buffer[] = [];
    for await (const part of request) body.push(part);
    const answer = await sandbox.fetch(
      new Request(API + request.url, {
        method: request.method,
        headers: Object.entries(request.headers).map(([name, value]): [string, string] => [
          name,
          String(value),
        ]),
        body: body.length > 0 ? Buffer.concat(body) : undefined,
      }),
    );
    response.writeHead(answer.status, {
      ...Object.fromEntries(answer.headers),
      'Access-Control-Allow-Origin': '*',
    });
    response.end(await answer.text());
  });
  await new Promise<void>((ready) => server.listen(0, ready));
  page.on('close', () => server.close());
  await page.addInitScript(
    ([api, here]) => {
      const send = globalThis.fetch;
      globalThis.fetch = (to, init) => send(String(to).replace(api, here), init);
    },
    [API, `http://localhost:${(server.address() as AddressInfo).port}`] as const,
  );
  return sandbox;
}

interface Watched {
  pressedAt: number;
  seenAt: number;
  changedAt: number;
  lookFor: (text: string) => void;
}

/** Runs in the page: notes when it was pressed, when a text came in sight, and when anything moved last. */
export function watchScreens() {
  const page = globalThis as unknown as Watched;
  page.changedAt = 0;
  const notePress = (event: Event) => {
    page.pressedAt = event.timeStamp;
  };
  addEventListener('click', notePress, true);
  const noteChange = () => {
    page.changedAt = performance.now();
  };
  new MutationObserver(noteChange).observe(document, {
    attributes: true,
    characterData: true,
    childList: true,
    subtree: true,
  });

  /** Left screens stay in the page, beneath the one that is seen. */
  const isInSight = (wanted: RegExp) => {
    const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    while (texts.nextNode()) {
      const { data, parentElement: holder } = texts.currentNode as Text;
      if (!holder || !wanted.test(data)) continue;
      const { left, top, width, height } = holder.getBoundingClientRect();
      const there = document.elementFromPoint(left + width / 2, top + height / 2);
      if (there && (holder.contains(there) || there.contains(holder))) return true;
    }
    return false;
  };
  page.lookFor = (text) => {
    page.seenAt = 0;
    page.pressedAt = 0;
    const wanted = new RegExp(text);
    const look = () => {
      if (page.pressedAt && isInSight(wanted)) page.seenAt = performance.now();
      else requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
  };
}

const STILL_MS = 1_500;

/** How long after a press the text was in sight, and after how long all was drawn and nothing moved any more. */
export async function press(page: Page, target: Locator, text: string) {
  await target.scrollIntoViewIfNeeded();
  // What was drawn for the screen before has come to rest.
  await page.waitForTimeout(300);
  const box = await target.boundingBox();
  if (!box) throw new Error('Nothing to press');
  await page.evaluate((wanted) => (globalThis as unknown as Watched).lookFor(wanted), text);
  await page.touchscreen.tap(box.x + box.width / 2, box.y + box.height / 2);
  // Each question would take time from the app.
  await page.waitForTimeout(STILL_MS);
  const times = () =>
    page.evaluate(() => {
      const { pressedAt, seenAt, changedAt } = globalThis as unknown as Watched;
      const still = performance.now() - changedAt;
      return { seen: seenAt && seenAt - pressedAt, drawn: changedAt - pressedAt, still };
    });
  const isDone = async () => {
    const { seen, still } = await times();
    return seen > 0 && still > STILL_MS;
  };
  await expect.poll(isDone, { timeout: 20_000 }).toBe(true);
  const { seen, drawn } = await times();
  return `${Math.round(seen)} ms, all drawn ${Math.round(drawn)} ms`;
}
