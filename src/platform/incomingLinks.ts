/** On the phone the navigation stack receives the links that open the app: nothing to listen to. */
export const onIncomingLink =
  (_listener: (url: string) => void): (() => void) =>
  () => {};
