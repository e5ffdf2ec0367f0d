import { execFileSync } from 'node:child_process';
import { chromium, type Browser, type Page } from 'playwright-core';
import { PASSWORD, people, type PersonKey } from '../demo/people';

/** Starts the Chromium, Chrome or Edge of this machine; CHROMIUM_PATH names another. */
export async function launchBrowser(): Promise<Browser> {
  const executablePath = process.env.CHROMIUM_PATH ?? findBrowser();
  return chromium.launch({
    executablePath,
    args: ['--disable-background-networking', '--disable-component-update', '--disable-sync'],
  });
}

/** Signs one of the demo company's people in, through the login page. */
export async function signIn(page: Page, url: string, key: PersonKey): Promise<void> {
  await page.goto(`${url}/login`);
  await page.getByLabel('Email or username').fill(people[key].email);
  await page.getByLabel('Password').fill(PASSWORD);
  await page.getByRole('button', { name: 'Login' }).click();
  await page.waitForURL((address) => address.pathname !== '/login');
}

function findBrowser(): string {
  for (const name of ['chromium', 'chromium-browser', 'google-chrome', 'microsoft-edge']) {
    try {
      return execFileSync('which', [name], { encoding: 'utf8', stdio: 'pipe' }).trim();
    } catch {
      // not this one
    }
  }
  throw new Error('No Chromium, Chrome or Edge found: install one, or name it in CHROMIUM_PATH.');
}
