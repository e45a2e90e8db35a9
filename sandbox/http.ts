import type { Context } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import type { WorkspaceMembership } from '@/core/sessionTypes';
import type { Box } from './box';
import type { User } from './people';
import type { Text } from './text';

export interface Env {
  Variables: {
    box: Box;
    user: User;
    workspace: WorkspaceMembership;
    /** The backend asks itself, as the person who asks it. */
    call: (method: string, path: string, body: unknown) => Promise<Response>;
  };
}
export type Call = Context<Env>;

/** Thrown by a handler, answered as the server answers a refusal. */
export class Refusal extends Error {
  constructor(
    readonly status: ContentfulStatusCode,
    readonly code: string,
    /** People read it: in one text for each language where they may well meet it. */
    readonly detail?: string | Text,
    readonly fields?: Readonly<Record<string, readonly (string | Text)[]>>,
    readonly headers?: Readonly<Record<string, string>>,
  ) {
    super(code);
  }
}

export const notFound = (what = 'Record') => new Refusal(404, 'NOT_FOUND', `${what} not found.`);

export function found<T>(record: T | undefined | null, what?: string): T {
  if (record === undefined || record === null) throw notFound(what);
  return record;
}

export const byId = <T extends { readonly id: string }>(
  records: readonly T[],
  id: string | undefined,
  what?: string,
): T =>
  found(
    records.find((record) => record.id === id),
    what,
  );

const PAGE_SIZE = 15;
const LARGEST_PAGE = 100;

/** The four paged lists of the server answer this way; all others come whole. */
export function page<T>(call: Call, records: readonly T[]) {
  const size = Math.min(LARGEST_PAGE, Number(call.req.query('per_page')) || PAGE_SIZE);
  const last = Math.max(1, Math.ceil(records.length / size));
  const current = Math.max(1, Number(call.req.query('page')) || 1);
  return call.json({
    data: records.slice((current - 1) * size, current * size),
    meta: { current_page: current, last_page: last, total: records.length },
  });
}
