import type * as phone from './backButton';
import { onSandboxEvent } from './sandboxEvents';

/** A browser's own back button asks nobody: presses come from the sandbox's controls. */
export const onBackButton: typeof phone.onBackButton = (listener) =>
  onSandboxEvent('velmora:back', () => {
    listener();
  });
