import * as expo from 'expo-updates';

/** A roll-back to the code built in waits just as a newer version does, but offers nothing new. */
const isNewer = ({ isUpdatePending, rollback }: typeof expo.latestContext) => isUpdatePending && !rollback;

/** New versions of the app's code that come over the air, without the store. */
export const updates = {
  /** False in builds that receive none. */
  isEnabled: expo.isEnabled,
  /** The code that runs: built into the installed app, or an update with its id. */
  running: { isEmbedded: expo.isEmbeddedLaunch, id: expo.updateId, createdAt: expo.createdAt },

  /** True when a newer version was downloaded; a roll-back to the code built in is none. */
  async download(): Promise<boolean> {
    if (!(await expo.checkForUpdateAsync()).isAvailable) return false;
    return !(await expo.fetchUpdateAsync()).isRollBackToEmbedded;
  },

  /** Whether a downloaded version waits for the next start, whoever asked for it. */
  isWaiting: (): boolean => isNewer(expo.latestContext),
  onWaiting(listener: () => void): () => void {
    const subscription = expo.addUpdatesStateChangeListener(({ context }) => {
      if (isNewer(context)) listener();
    });
    return () => subscription.remove();
  },

  /** Starts the app again with the version that waits. */
  restart: (): Promise<void> => expo.reloadAsync(),
};
