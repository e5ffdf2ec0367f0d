import type { Browser } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { serveBuilt, type RunningCompany } from '../demo/serve';
import { launchBrowser } from './browser';

let browser: Browser;
let running: RunningCompany;

beforeAll(async () => {
  running = await serveBuilt('dist');
  browser = await launchBrowser();
});

afterAll(async () => {
  await browser?.close();
  await running?.stop();
});

test('the page shows what the server answers', async () => {
  const page = await browser.newPage();
  await page.goto(running.url);
  await page.getByText('The server runs main/1.').waitFor();
  expect(await page.title()).toBe('Quarvel');
});
