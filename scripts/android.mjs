import { installPackages, run } from './run.mjs';

await installPackages();
// An `android` folder of an earlier build may have been made for another server.
const code = await run('expo', ['prebuild', '-p', 'android', '--no-install'], { env: { CI: '1' } });
process.exit(code || (await run('expo', ['run:android', ...process.argv.slice(2)])));
