import { plainItems } from '@/platform/plainItems';
import { SecureJson } from './secureJson';
import type { SessionBootstrap } from './sessionTypes';

const CACHE = 'velmora.session_cache.v2';
/** From versions that kept it unsealed: never read, only removed. */
const OLDER_CACHE = 'velmora.session_cache';

/** The last session document, for a start without a connection. It never stops anything: no operation fails. */
export const SessionCache = {
  async read(): Promise<SessionBootstrap | null> {
    const document = await SecureJson.read<SessionBootstrap | null>(CACHE, null);
    return document?.user && Array.isArray(document.workspaces) ? document : null;
  },
  async write(document: SessionBootstrap): Promise<void> {
    await plainItems.remove(OLDER_CACHE).catch(() => {});
    await SecureJson.write(CACHE, document).catch(() => {});
  },
  async remove(): Promise<void> {
    await plainItems.remove(OLDER_CACHE).catch(() => {});
    await SecureJson.remove(CACHE);
  },
};
