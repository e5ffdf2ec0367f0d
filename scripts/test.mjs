/*
 * Runs the project's checks one after another and stops at the first that fails, passing its exit
 * code on.
 */
import { spawnSync } from 'node:child_process';
import { installBrowser } from './browser.mjs';
import { installMissing } from './install.mjs';

installMissing();
installBrowser();

const STEPS = [
  ['format', 'oxfmt', '--check'],
  ['lint', 'oxlint', '--type-aware'],
  ['types', 'tsc'],
  ['tests', 'vitest', 'run', '--project', 'unit', '--project', 'views'],
  ['build', 'vite', 'build', '--logLevel', 'warn'],
  // Each has a browser of its own, which wants more than one core.
  ['journeys', 'vitest', 'run', '--project', 'journeys', '--maxWorkers', '50%'],
];

// The first entry is just the label; the second names a program in node_modules/.bin.
for (const [name, command, ...args] of STEPS) {
  const started = Date.now();
  console.log(`\n── ${name}`);
  const { status } = spawnSync(`node_modules/.bin/${command}`, args, { stdio: 'inherit' });
  if (status !== 0) {
    console.error(`\n${name} failed.`);
    // The status is null when a signal ended the program or it never started, hence the 1.
    process.exit(status ?? 1);
  }
  console.log(`${name}: ${((Date.now() - started) / 1000).toFixed(1)} s`);
}
