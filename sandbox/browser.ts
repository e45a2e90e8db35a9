import { router } from 'expo-router';
import { http } from 'msw';
import { setupWorker } from 'msw/browser';
import { createSandbox } from './sandbox';

const STATE_KEY = 'sandbox.state';

/** Starts the stand-in backend inside the page: every request for the API's address ends here. */
export async function startSandbox(): Promise<void> {
  const base = process.env.EXPO_PUBLIC_API_BASE_URL;
  const sandbox = createSandbox({ base, state: JSON.parse(localStorage.getItem(STATE_KEY) ?? '{}') });
  // Only once, when the page goes: it is a million letters, which would take longer than the request itself.
  addEventListener('pagehide', () => localStorage.setItem(STATE_KEY, JSON.stringify(sandbox.box.state)));
  // The worker leaves a page that says so. A telephone link makes it say so, and it stays.
  addEventListener('beforeunload', (event) => event.stopImmediatePropagation());
  const { origin } = new URL(base ?? '');

  await setupWorker(
    http.all(`${origin}/*`, ({ request }) =>
      // A worker answers without a network; the phone would not.
      navigator.onLine ? sandbox.fetch(request) : Response.error(),
    ),
  ).start({ quiet: true, onUnhandledRequest: 'bypass' });

  // A fresh load of a guarded address ends on the home; this goes there inside the running app.
  addEventListener('sandbox:open', (event) => router.push((event as CustomEvent).detail));
  // In place of the open screen, which then takes no more of the page's time.
  addEventListener('sandbox:replace', (event) => router.replace((event as CustomEvent).detail));
}
