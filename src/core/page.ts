import { isRecord, type JsonRecord, type SentList, unwrapped } from './domain/json';
import { num } from './domain/num';

/** One page of a list that the server gives page by page. */
export interface PageEnvelope<T> {
  readonly items: readonly T[];
  readonly info: PageInfo;
}

export interface PageInfo {
  readonly page: number;
  readonly lastPage: number;
  /** Null while more pages follow and the server gave no total. */
  readonly total: number | null;
  readonly hasMore: boolean;
}

/** Reads a page in any of the server's three forms: a bare list, `{data, meta}`, or that inside `data`. */
export function unwrapPage<T>(body: unknown): PageEnvelope<T> {
  if (Array.isArray(body)) return pageOf(body);
  const holder = unwrapped(body);
  if (!Array.isArray(holder.data)) return pageOf([]);
  return pageOf(holder.data, isRecord(holder.meta) ? holder.meta : holder);
}

function pageOf<T>(items: readonly T[], paging: JsonRecord = {}): PageEnvelope<T> {
  const page = num(paging.current_page) ?? 1;
  const lastPage = num(paging.last_page) ?? page;
  const next = paging.next_page_url;
  const hasMore = typeof next === 'string' ? next !== '' : page < lastPage;
  const total = num(paging.total) ?? (hasMore ? null : items.length);
  return { items, info: { page, lastPage, total, hasMore } };
}

/** The records of all pages, up to a last one that is asked for. When a page fails, all do. */
export async function allPages<T>(
  load: (page: number) => Promise<PageEnvelope<T>>,
  maxPages: number,
): Promise<T[]> {
  const records: T[] = [];
  for (let page = 1; page <= maxPages; page += 1) {
    const { items, info } = await load(page);
    records.push(...items);
    if (!info.hasMore) break;
  }
  return records;
}

/** Joins a further page on. A record that moved down while the person read is not shown twice. */
export function mergePages<T extends { readonly id: unknown }>(
  held: readonly T[],
  further: readonly T[],
): T[] {
  const ids = new Set(held.map((record) => record.id));
  return [...held, ...further.filter((record) => !ids.has(record.id))];
}

/** The list in an answer that is either a list or an object around one. */
export function rows<T>(list: SentList<T> | undefined): T[];
export function rows<T>(answer: unknown): T[];
export function rows(answer: unknown): unknown[] {
  if (Array.isArray(answer)) return answer;
  return isRecord(answer) && Array.isArray(answer.data) ? answer.data : [];
}
