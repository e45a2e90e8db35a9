interface Events {
  onPages: (count: number) => void;
  onFailure: () => void;
}

/** What the page that draws a PDF tells the app. */
export function readPageMessage(text: unknown, { onPages, onFailure }: Events): void {
  try {
    const message: { type?: unknown; count?: unknown } = JSON.parse(String(text));
    if (message.type === 'error') onFailure();
    if (message.type === 'pages' && typeof message.count === 'number' && message.count > 0) {
      onPages(message.count);
    }
  } catch {
    // Not a message of ours.
  }
}
