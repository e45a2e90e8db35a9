import { installPackages, run } from './run.mjs';
import { writePublicFiles } from './webBuild.mjs';

await installPackages();
writePublicFiles({ sandbox: process.env.EXPO_PUBLIC_SANDBOX === '1' });
process.exit(await run('expo', ['export', '-p', 'web', '--output-dir', 'build/web'], { env: { CI: '1' } }));
