import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';

const isReachable = (state: NetworkState) => (state.isInternetReachable ?? state.isConnected) !== false;

/** Whether the phone believes that it has a connection; it sends nothing to find out. */
export const network = {
  isOnline: async (): Promise<boolean> => isReachable(await getNetworkStateAsync()),
  listen(listener: (online: boolean) => void): () => void {
    const subscription = addNetworkStateListener((state) => listener(isReachable(state)));
    return () => subscription.remove();
  },
};
