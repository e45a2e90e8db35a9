/**
 * What every area of the stand-in backend works with. `state` is plain JSON, so that it can be kept
 * over a reload; each area holds its own slice of it.
 */
export interface Box {
  state: Record<string, unknown>;
  /** Milliseconds since 1970, moved by the clock control. */
  now(): number;
  /** The same moment as the server writes it, `after` milliseconds later. */
  time(after?: number): string;
  /** A new readable id, `quote-17`. */
  id(kind: string): string;
  /** The full address of something that the server itself serves. */
  url(path: string): string;
}

export const API_BASE = 'https://api.velmora.test/api/v1';

export function createBox(
  state: Record<string, unknown> = {},
  clock: () => number = Date.now,
  base = API_BASE,
): Box {
  const box: Box = {
    state,
    now: () => clock() + clockOffset(box).ms,
    time: (after = 0) => new Date(box.now() + after).toISOString(),
    id: (kind) => {
      const counters = ids(box);
      counters[kind] = (counters[kind] ?? 0) + 1;
      return `${kind}-${counters[kind]}`;
    },
    url: (path) => base + path,
  };
  return box;
}

/** The same sandbox at another moment. */
export const boxAt = (box: Box, at: number): Box => ({
  ...box,
  now: () => at,
  time: (after = 0) => new Date(at + after).toISOString(),
});

/** An area's own part of the state, seeded when it is first asked for. */
export function slice<T>(name: string, seed: (box: Box) => T): (box: Box) => T {
  return (box) => {
    box.state[name] ??= seed(box);
    return box.state[name] as T;
  };
}

export const clockOffset = slice('clock', () => ({ ms: 0 }));
const ids = slice<Record<string, number>>('ids', () => ({}));
