/** What only a phone can meet (a tapped notification, a link from outside), played by the sandbox's controls. */
export function onSandboxEvent<T>(name: string, listener: (detail: T) => void): () => void {
  const handle = (event: Event) => listener((event as CustomEvent<T>).detail);
  window.addEventListener(name, handle);
  return () => window.removeEventListener(name, handle);
}
