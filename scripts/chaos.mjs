import { installPackages, run } from './run.mjs';

// node scripts/chaos.mjs [purchases] [first seed]
const [runs = '500', seed = String(Date.now() % 1_000_000)] = process.argv.slice(2);
const chaos = { CI: '1', CHAOS_RUNS: runs, CHAOS_SEED: seed };
console.log(`${runs} purchases from CHAOS_SEED=${seed} on`);

await installPackages();
process.exit(await run('jest', ['sandbox/chaos'], { env: chaos }));
