import type { AxeResults, RunOptions } from 'axe-core';
import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { chromium, type Browser, type BrowserContextOptions, type Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, beforeEach, expect } from 'vitest';
import type { DemoCompany } from '../demo/company';
import { PASSWORD, people, type PersonKey } from '../demo/people/people';
import { serveBuilt, type RunningCompany } from '../demo/serve';
import { findBrowser } from '../scripts/browser.mjs';
import { watchTexts } from './watchTexts';

/** Somebody with a name of their own in `people.ts`, or the first part of a colleague's e-mail address: "ravi.deshpande". */
type Who = PersonKey | `${string}.${string}`;

/** What the journeys of a file play on. It is there while a journey runs, so ask it then. */
export interface Stage {
  readonly company: DemoCompany;
  /** The address of the built application, without a slash at its end. */
  readonly url: string;
  /** A page in a browser of its own, closed after the journey: 1280 pixels wide, and nothing in it moves. */
  readonly openPage: (options?: BrowserContextOptions) => Promise<Page>;
  /** Such a page with somebody signed in. */
  readonly enter: (who: Who, options?: BrowserContextOptions) => Promise<Page>;
}

/**
 * `const stage = setStage();` at the head of a file opens a company and a browser for its journeys, and closes them.
 * What one journey changes, the next one finds, unless each has its own company: `setStage({ companyFor: 'journey' })`.
 */
export function setStage({ companyFor = 'file' }: { companyFor?: 'file' | 'journey' } = {}): Stage {
  let browser: Browser;
  let running: RunningCompany;
  let missingTexts: ReadonlySet<string>[] = [];

  beforeAll(async () => {
    browser = await launchBrowser();
  });
  afterAll(() => browser?.close());

  const isForAll = companyFor === 'file';
  (isForAll ? beforeAll : beforeEach)(async () => {
    running = await openCompany();
  });
  (isForAll ? afterAll : afterEach)(() => running?.stop());

  // The last to be registered is the first to run.
  afterEach(async () => {
    running.company.control.calm();
    await Promise.all(browser.contexts().map((context) => context.close()));
    const missing = missingTexts.flatMap((texts) => [...texts]);
    missingTexts = [];
    const { unknown } = running.company.control;
    const strange = [...unknown];
    unknown.clear();
    expect(missing, 'texts that came too late').toEqual([]);
    expect(strange, 'requests of which the company knows nothing').toEqual([]);
  });

  const openPage = async (options?: BrowserContextOptions) => {
    const context = await browser.newContext({ ...WIDE_AND_STILL, ...options });
    context.setDefaultTimeout(30_000);
    missingTexts.push(await watchTexts(context));
    return context.newPage();
  };
  return {
    get company() {
      return running.company;
    },
    get url() {
      return running.url;
    },
    openPage,
    enter: async (who, options) => {
      const page = await openPage(options);
      await signIn(page, running.url, who);
      return page;
    },
  };
}

const WIDE_AND_STILL: BrowserContextOptions = {
  viewport: { width: 1280, height: 740 },
  reducedMotion: 'reduce',
};

/** A company that serves the built application. */
export function openCompany(): Promise<RunningCompany> {
  return serveBuilt(process.env.DIST ?? 'dist');
}

/** Starts the Chromium, Chrome or Edge of this machine; CHROMIUM_PATH names another. */
export async function launchBrowser(): Promise<Browser> {
  return chromium.launch({
    executablePath: findBrowser(),
    args: ['--disable-background-networking', '--disable-component-update', '--disable-sync'],
  });
}

/** Signs one of the demo company's people in, through the login page. */
export async function signIn(page: Page, url: string, who: Who): Promise<void> {
  const email = who in people ? people[who as PersonKey].email : `${who}@aldermoor.example`;
  await page.goto(`${url}/login`);
  await page.getByLabel('Email or username').fill(email);
  await page.getByLabel('Password').fill(PASSWORD);
  await page.getByRole('button', { name: 'Login' }).click();
  await page.waitForURL((address) => address.pathname !== '/login');
}

/** The server does what the next such request asks for, and nobody hears of it. */
export async function loseAnswer(page: Page, method: string, address: string): Promise<void> {
  let isLost = false;
  await page.route(address, async (route) => {
    if (isLost || route.request().method() !== method) return route.fallback();
    isLost = true;
    await route.fetch();
    return route.abort();
  });
}

/** What a machine can find of what keeps people out, on the page or in a part of it. None is an empty list. */
export async function findFaults(
  page: Page,
  selector = 'html',
  options: RunOptions = {},
): Promise<string[]> {
  await page.evaluate(await readFile(SCAN, 'utf8'));
  const scan = async () => {
    const { violations } = await page.evaluate<AxeResults>(
      `axe.run(${JSON.stringify(selector)}, ${JSON.stringify(options)})`,
    );
    return violations.flatMap(({ id, nodes }) => nodes.map((node) => `${id}: ${node.html}`));
  };
  let faults = await scan();
  // What is being saved or loaded is drawn pale for a moment. Only what stays is a fault.
  for (let tries = 0; faults.length > 0 && tries < 5; tries += 1) {
    await page.waitForTimeout(300);
    faults = await scan();
  }
  return faults;
}

const SCAN = createRequire(import.meta.url).resolve('axe-core/axe.min.js');
