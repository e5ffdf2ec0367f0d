/*
 * Sets up the dev server, the build and the Vitest projects together, so tests run through the
 * same plugins and tsconfig paths as the app. A test file's folder and suffix decide which project
 * picks it up, and with that its environment, set-up files and time limits.
 */
import react from '@vitejs/plugin-react';
import { defineConfig } from 'vitest/config';
import { demoCompanyPlugin } from './demo/plugin.ts';
import { buildParts } from './scripts/buildParts.ts';
import { plainIcons } from './scripts/plainIcons.ts';
import { textParts } from './scripts/textParts.ts';

/**
 * With isolate off, test files in one worker share loaded modules: a module-level variable changed
 * in one file keeps its value in the next, so tests must reset what they touch. Through extends,
 * unit and views inherit the 20 s limit, while journeys and bench replace it with 120 s and 300 s.
 */
export default defineConfig({
  plugins: [react(), demoCompanyPlugin(), buildParts(), textParts(), plainIcons()],
  resolve: { tsconfigPaths: true },
  css: { modules: { generateScopedName: 'qvr-[local]-[hash:base64:5]' } },
  build: { target: 'es2023' },
  server: { host: '127.0.0.1' },
  test: {
    isolate: false,
    // Typing into whole screens takes its time on a busy machine.
    testTimeout: 20_000,
    projects: [
      {
        extends: true,
        test: {
          name: 'unit',
          environment: 'node',
          include: ['src/**/*.test.ts', 'demo/**/*.test.ts'],
          setupFiles: ['src/testing/setUpTexts.ts'],
        },
      },
      {
        extends: true,
        test: {
          name: 'views',
          environment: 'jsdom',
          include: ['src/**/*.test.tsx'],
          setupFiles: ['src/testing/setUpTexts.ts', 'src/testing/setUpViews.ts'],
        },
      },
      {
        extends: true,
        test: {
          name: 'journeys',
          environment: 'node',
          include: ['e2e/**/*.journey.ts'],
          retry: 1,
          testTimeout: 120_000,
          // A second is short on a busy machine.
          expect: { poll: { timeout: 10_000 } },
          hookTimeout: 60_000,
        },
      },
      {
        extends: true,
        test: {
          name: 'bench',
          environment: 'node',
          include: ['e2e/**/*.measure.ts'],
          testTimeout: 300_000,
          hookTimeout: 60_000,
        },
      },
    ],
  },
});
