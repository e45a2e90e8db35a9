import { copyFileSync, mkdirSync, rmSync } from 'node:fs';
import { at } from './run.mjs';

/** The stand-in backend and the gallery. The sandbox answers this address; nothing is ever sent there. */
export const SANDBOX_ENV = {
  EXPO_PUBLIC_SANDBOX: '1',
  EXPO_PUBLIC_GALLERY: '1',
  EXPO_PUBLIC_APP_ENV: 'staging',
  EXPO_PUBLIC_API_BASE_URL: 'https://api.velmora.test/api/v1',
  EXPO_PUBLIC_SITE_URL: 'https://velmora.test',
  EXPO_PUBLIC_RELEASE_CHANNEL: 'sandbox',
};

/** Files that the browser build serves as they are, taken out of their packages. */
export function writePublicFiles({ sandbox }) {
  rmSync(at('public'), { recursive: true, force: true });
  mkdirSync(at('public/pdfjs'), { recursive: true });
  for (const file of ['pdf.min.js', 'pdf.worker.min.js']) {
    copyFileSync(at(`node_modules/pdfjs-dist/build/${file}`), at(`public/pdfjs/${file}`));
  }
  if (sandbox)
    copyFileSync(at('node_modules/msw/lib/mockServiceWorker.js'), at('public/mockServiceWorker.js'));
}
