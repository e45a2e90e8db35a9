import type * as phone from './device';
import { memoryPhone } from './memoryPhone';

/** Change it through `memoryPhone.device`. */
export const device: typeof phone.device = memoryPhone.device;
