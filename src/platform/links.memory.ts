/*
 * Records each opening of a link or of the settings as a step, and answers false when that step
 * fails.
 */
import type * as phone from './links';
import { memoryPhone } from './memoryPhone';

const opened = (operation: string, url?: string) =>
  memoryPhone.step(operation, url).then(
    () => true,
    () => false,
  );

export const openLink: typeof phone.openLink = (url) => opened('links.openLink', url);

export const openSettings: typeof phone.openSettings = () => opened('links.openSettings');
