/*
 * Prepares the sandbox and serves it in the browser: packages, public files with the mock worker,
 * and tsconfig come first, then the sign-in hints are printed, and the script ends with Expo's own
 * exit code.
 */
import { readFileSync } from 'node:fs';
import { at, installPackages, run } from './run.mjs';
import { SANDBOX_ENV, writePublicFiles } from './webBuild.mjs';

const port = process.env.PORT || '8081';

await installPackages();
writePublicFiles({ sandbox: true });
await run('expo', ['customize', 'tsconfig.json'], { log: [] });

const { password, accounts } = JSON.parse(readFileSync(at('sandbox/accounts.json'), 'utf8'));
/**
 * Two workspaces print as their role codes joined by ' + '.
 */
const roles = (workspaces) => workspaces.map(({ role_code }) => role_code).join(' + ') || 'no workspace';
console.log(`
Velmora opens at http://localhost:${port} with a stand-in backend inside the page.

Sign in with one of these numbers and the password ${password}; a one-time code is always 123456.
${accounts.map(({ phone, name, workspaces }) => `  ${phone}  ${name.padEnd(18)} ${roles(workspaces)}`).join('\n')}
`);
process.exit(
  await run('expo', ['start', '--web', '--port', port], {
    env: SANDBOX_ENV,
  }),
);
