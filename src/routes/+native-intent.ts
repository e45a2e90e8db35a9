import { rememberColdStartPath, resolveSystemPath } from '@/core/links';

/** Turns a link from outside into the screen it may open; an empty path is not followed. */
export function redirectSystemPath({ path, initial }: { path: string; initial: boolean }): string {
  const route = resolveSystemPath(path, initial);
  if (initial) rememberColdStartPath(route);
  return route;
}
