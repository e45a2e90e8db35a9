type Handler = (error: unknown, isFatal?: boolean) => void;

/** What the phone's JavaScript engine calls when nobody caught an error. */
interface Engine {
  ErrorUtils?: { getGlobalHandler(): Handler; setGlobalHandler(handler: Handler): void };
}

/** The phone then deals with the error as it would have without the listener. */
export function onUncaughtError(listener: (error: unknown, isFatal: boolean) => void): void {
  const { ErrorUtils } = globalThis as Engine;
  const usual = ErrorUtils?.getGlobalHandler();
  ErrorUtils?.setGlobalHandler((error, isFatal) => {
    listener(error, isFatal === true);
    usual?.(error, isFatal);
  });
}
