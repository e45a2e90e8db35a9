/*
 * Wraps the browser's geolocation, and remembers the last position itself so that lastKnown can
 * judge its age.
 */
import type * as phone from './location';

let last: { position: phone.Position; at: number } | null = null;

async function permission() {
  const { state } = await navigator.permissions.query({ name: 'geolocation' });
  // Once granted, canAskAgain is false as well, so look at granted first.
  return { granted: state === 'granted', canAskAgain: state === 'prompt' };
}

const current = () =>
  new Promise<phone.Position>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(({ coords: { latitude, longitude, accuracy } }) => {
      last = { position: { latitude, longitude, accuracy }, at: Date.now() };
      resolve(last.position);
    }, reject),
  );

/** The browser's position. It knows no addresses: the sandbox's controls can name the place. */
export const location: typeof phone.location = {
  isSupported: () => 'geolocation' in navigator,
  permission,
  askPermission: async () => {
    // Asking for a position is what makes the browser put its question. A failure is dropped,
    // since permission then reads the outcome.
    await current().catch(() => null);
    return permission();
  },
  current,
  lastKnown: async (maxAgeMs) => (last && Date.now() - last.at <= maxAgeMs ? last.position : null),
  placeAt: async () => JSON.parse(localStorage.getItem('sandbox.place') ?? 'null'),
};
