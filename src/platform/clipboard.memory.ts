/*
 * A step that fails gives false, so callers need no catch.
 */
import type * as phone from './clipboard';
import { memoryPhone } from './memoryPhone';

export const copyToClipboard: typeof phone.copyToClipboard = (text) =>
  memoryPhone.step('clipboard.copyToClipboard', text).then(
    () => true,
    () => false,
  );
