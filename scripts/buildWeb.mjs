import { installPackages, run } from './run.mjs';
import { SANDBOX_ENV, writePublicFiles } from './webBuild.mjs';

// Whoever names a server gets the app for it, and never one that only plays.
const sandbox = !process.env.EXPO_PUBLIC_API_BASE_URL;
const env = sandbox ? SANDBOX_ENV : { EXPO_PUBLIC_SANDBOX: '' };

await installPackages();
writePublicFiles({ sandbox });
process.exit(
  await run('expo', ['export', '-p', 'web', '--output-dir', 'build/web'], { env: { ...env, CI: '1' } }),
);
