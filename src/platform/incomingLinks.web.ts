import type * as phone from './incomingLinks';
import { onSandboxEvent } from './sandboxEvents';

/** A browser passes no links to a running page: they come from the sandbox's controls. */
export const onIncomingLink: typeof phone.onIncomingLink = (listener) =>
  onSandboxEvent<string>('velmora:link', listener);
