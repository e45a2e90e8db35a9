import { getNetworkStateAsync, NetworkStateType } from 'expo-network';

/** Whether what is sent now is paid for by the megabyte. */
export const onMobileData = async (): Promise<boolean> =>
  (await getNetworkStateAsync()).type === NetworkStateType.CELLULAR;
