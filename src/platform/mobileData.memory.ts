/*
 * Gives the flag that tests set, without recording a step.
 */
import { memoryPhone } from './memoryPhone';
import type * as phone from './mobileData';

export const onMobileData: typeof phone.onMobileData = async () => memoryPhone.mobileData;
