import { spawnSync } from 'node:child_process';
import { delimiter, join } from 'node:path';

const NAMES = [
  // Chromium without a window to draw: journeys take two thirds of the time.
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'microsoft-edge',
  'microsoft-edge-stable',
];
/** Where macOS keeps them. */
const APPLICATIONS = ['Chromium', 'Google Chrome', 'Microsoft Edge'].map(
  (name) => `/Applications/${name}.app/Contents/MacOS/${name}`,
);

/** The Chromium, Chrome or Edge of this machine; CHROMIUM_PATH names another. */
export function findBrowser() {
  const path = process.env.CHROMIUM_PATH || lookForBrowser();
  if (path) return path;
  throw new Error(
    'No browser was found: install Chromium, Chrome or Edge, or name one in CHROMIUM_PATH.',
  );
}

/** Installs a browser where there is none and the package manager does it without asking, or says what to do. */
export function installBrowser() {
  if (process.env.CHROMIUM_PATH || lookForBrowser()) return;
  if (process.getuid?.() === 0 && canRun('apt-get')) {
    console.log('No browser was found. Installing Chromium ...');
    runQuietly('apt-get', 'update', '-qq');
    // Debian has the first two, Ubuntu the last.
    ['chromium-headless-shell', 'chromium', 'chromium-browser'].some((name) =>
      runQuietly('apt-get', 'install', '-y', '-qq', name),
    );
  }
  try {
    findBrowser();
  } catch (error) {
    console.error(error.message);
    process.exit(1);
  }
}

function lookForBrowser() {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const places = NAMES.flatMap((name) => folders.map((folder) => join(folder, name)));
  return [...places, ...APPLICATIONS].find(canRun);
}

/** Ubuntu has a command that only says how to get the browser: it being there is not enough. */
function canRun(command) {
  return spawnSync(command, ['--version'], { stdio: 'ignore' }).status === 0;
}

function runQuietly(command, ...args) {
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  return spawnSync(command, args, { stdio: ['ignore', 'ignore', 'inherit'], env }).status === 0;
}
