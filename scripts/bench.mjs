import { spawnSync } from 'node:child_process';
import { installMissing } from './install.mjs';

installMissing();
const run = (command, ...args) =>
  spawnSync(`node_modules/.bin/${command}`, args, { stdio: 'inherit' }).status ?? 1;
process.exit(
  run('vite', 'build', '--logLevel', 'warn') || run('vitest', 'run', '--project', 'bench'),
);
