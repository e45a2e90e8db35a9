import type * as phone from './mobileData';

/** Only browsers on phones know. */
export const onMobileData: typeof phone.onMobileData = async () =>
  (navigator as { connection?: { type?: string } }).connection?.type === 'cellular';
