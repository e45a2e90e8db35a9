import type { RuntimeBootstrap } from '@/core/api/runtime';

const MAX_LENGTH = 40;

/** The name of the environment to warn of; a demonstration shows none. */
export function environmentBanner(environment?: RuntimeBootstrap['environment']): string | null {
  const banner = typeof environment?.banner === 'string' ? environment.banner.trim() : '';
  return !banner || /^demo\b/i.test(banner) ? null : banner.slice(0, MAX_LENGTH);
}
