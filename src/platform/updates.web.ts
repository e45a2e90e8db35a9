import type * as phone from './updates';

/** Set by the sandbox's controls: a new version to download, gone with the restart. */
const UPDATE = 'sandbox.update';

export const updates: typeof phone.updates = {
  isEnabled: true,
  running: { isEmbedded: true, id: null, createdAt: null },
  download: async () => localStorage.getItem(UPDATE) !== null,
  isWaiting: () => false,
  onWaiting: () => () => {},
  restart: async () => {
    localStorage.removeItem(UPDATE);
    window.location.reload();
  },
};
