import { spawnSync } from 'node:child_process';
import { installBrowser } from './browser.mjs';
import { installMissing } from './install.mjs';

installMissing();
installBrowser();
const run = (command, ...args) =>
  spawnSync(`node_modules/.bin/${command}`, args, { stdio: 'inherit' }).status ?? 1;
const measurements = ['--project', 'bench', '--reporter', './scripts/figureTable.mjs'];
process.exit(
  run('vite', 'build', '--logLevel', 'warn') ||
    // One after another, or they slow each other down. Names of files, as "feed", choose among them.
    run('vitest', 'run', ...measurements, '--no-file-parallelism', ...process.argv.slice(2)),
);
