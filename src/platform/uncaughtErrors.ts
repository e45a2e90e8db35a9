type Handler = (error: unknown, isFatal?: boolean) => void;

/** What the phone's JavaScript engine calls when nobody caught an error. */
const engine = (
  globalThis as { ErrorUtils?: { getGlobalHandler(): Handler; setGlobalHandler(handler: Handler): void } }
).ErrorUtils;

/** The phone then deals with the error as it would have without the listener. */
export function onUncaughtError(listener: (error: unknown, isFatal: boolean) => void): void {
  const usual = engine?.getGlobalHandler();
  engine?.setGlobalHandler((error, isFatal) => {
    listener(error, isFatal === true);
    usual?.(error, isFatal);
  });
}
