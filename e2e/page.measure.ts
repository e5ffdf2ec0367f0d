import type { Browser, Page } from 'playwright-core';
import { fillFeed, hireMany } from '../demo/people/crowd';
import { ADMIN_PAGES } from '../src/app/admin/adminPages';
import { LIST_PAGES } from '../src/app/layout/columns/listPages';
import { getRowPath, type PageRow } from '../src/core/routes/pageTable';
import { signIn } from './browser';
import {
  findMiddle,
  measurePage,
  measureUnrelatedChange,
  openPath,
  takeMiddle,
  test,
} from './measure';

const CARD = '#qvr-cards li';
/** For pages that are new to the browser. */
const PATIENCE = 800;
const kB = (bytes: number) => `${(bytes / 1000).toFixed(1)} kB`;

test('the first screen', async ({ browser, running, report }) => {
  const storageState = await keepSession(browser, running.url);
  const openHome = async (rate: number, prepare = () => {}) => {
    const context = await browser.newContext({ storageState });
    await context.addInitScript(prepare);
    const { page, slowDown } = await measurePage(await context.newPage());
    await slowDown(rate);
    const started = performance.now();
    await page.goto(`${running.url}/app/home`, { waitUntil: 'commit' });
    await page.locator(CARD).first().waitFor();
    return { page, context, time: performance.now() - started };
  };

  const { page, context } = await openHome(1, withoutIdleTime);
  await page.waitForTimeout(2000);
  const atOnce = sumUp(await readScripts(page));
  await context.close();
  const idle = await openHome(1);
  await idle.page.waitForTimeout(2000);
  const inAll = sumUp(await readScripts(idle.page));
  await idle.context.close();
  report({
    measure: 'JavaScript of the first screen after sign-in, compressed',
    result: `${kB(atOnce)}, and ${kB(inAll - atOnce)} when the browser idles`,
    aim: '240 kB',
  });

  const timeHome = async (rate: number) => {
    const home = await openHome(rate);
    await home.context.close();
    return home.time;
  };
  const own = await takeMiddle(7, () => timeHome(1));
  const slowed = await takeMiddle(7, () => timeHome(4));
  report({
    measure: 'from the address to the first card',
    result: `${own.toFixed(0)} ms, slowed four times ${slowed.toFixed(0)} ms`,
    aim: '',
  });
});

test('one admin page more', async ({ enter, running, report }) => {
  const { page } = await enter('admin');
  // The browser notes 250 files otherwise.
  await page.addInitScript(() => performance.setResourceTimingBufferSize(10_000));
  // The console without a page in it.
  await page.goto(`${running.url}/admin/nothing-here`, { waitUntil: 'networkidle' });
  const pages: number[] = [];
  const charts: Script[] = [];
  let seen = (await readScripts(page)).length;
  for (const path of listPaths(ADMIN_PAGES)) {
    await openPath(page, path, PATIENCE);
    const added = (await waitForScripts(page)).slice(seen);
    seen += added.length;
    charts.push(...added.filter(isOfCharts));
    pages.push(sumUp(added.filter((script) => !isOfCharts(script))));
  }
  const [first = NaN, ...others] = pages;
  report({
    measure: 'the first admin page, with what others share, without charts, compressed',
    result: kB(first),
    aim: '',
  });
  report({
    measure: 'one admin page more, without charts, compressed',
    result: `${kB(findMiddle(others))} in the middle, ${kB(Math.max(...others))} at most`,
    aim: '8 kB in the middle, 20 kB at most',
  });
  const map = sumUp(charts.filter(isOfMap));
  report({
    measure: 'all charts of a dashboard, each loaded with the first of its kind, compressed',
    result: `${kB(sumUp(charts) - map)}, and ${kB(map)} for the map of the world`,
    aim: '140 kB, and 60 kB',
  });
});

test('an unrelated change', async ({ enter, running, report }) => {
  const { world } = running.company;
  hireMany(world, 500);
  fillFeed(world, 500);
  const { page, slowDown } = await enter('admin');
  for (const path of [...listPaths(ADMIN_PAGES), ...listPaths(LIST_PAGES), '/app/home']) {
    await openPath(page, path);
  }
  await slowDown(4);
  const time = await takeMiddle(5, () => measureUnrelatedChange(page));
  report({
    measure: 'an unrelated change in the store, processor slowed four times',
    result: `${time.toFixed(1)} ms`,
    aim: 'under 2 ms',
  });
});

test('memory', async ({ enter, report }) => {
  const { page, readMemory } = await enter('admin');
  const paths = [...listPaths(LIST_PAGES), ...listPaths(ADMIN_PAGES)].slice(0, 10);
  const visit = async (pause?: number) => {
    for (const path of paths) await openPath(page, path, pause);
  };
  await visit(PATIENCE);
  const first = await readMemory();
  for (let round = 1; round < 20; round += 1) await visit();
  const last = await readMemory();
  report({
    measure: `memory after visiting ${paths.length} pages twenty times`,
    result: `${((last / first - 1) * 100).toFixed(0)} % more than after the first round (${last.toFixed(1)} MB)`,
    aim: 'under 10 % more',
  });
});

/** Runs in the page: what loads ahead, for later, doesn't load at all. */
function withoutIdleTime(): void {
  Object.assign(window, { requestIdleCallback: undefined });
}

/** The addresses that lead to a page of their own. */
function listPaths(table: readonly PageRow[]): string[] {
  const own = table
    .filter((row) => row.page)
    .flatMap((row) => [getRowPath(row) ?? ':', ...listPaths(row.pages ?? [])])
    .map((path) => path.replace(/\/:\w+(\(.*?\))?\?/g, ''))
    .filter((path) => !path.includes(':'));
  return [...new Set(own)];
}

interface Script {
  readonly name: string;
  /** Compressed. */
  readonly size: number;
}

/** The scripts that the page has asked for. */
function readScripts(page: Page): Promise<Script[]> {
  return page.evaluate(() =>
    performance
      .getEntriesByType('resource')
      .filter(({ name }) => name.endsWith('.js'))
      .map((entry) => ({
        name: entry.name,
        size: (entry as PerformanceResourceTiming).encodedBodySize,
      })),
  );
}

/** The same, once no more of them come: what loads late would count for the next page. */
async function waitForScripts(page: Page): Promise<Script[]> {
  const scripts = await readScripts(page);
  await page.waitForTimeout(PATIENCE / 2);
  return (await readScripts(page)).length === scripts.length ? scripts : waitForScripts(page);
}

function isOfMap({ name }: Script): boolean {
  return name.includes('/WorldMap-');
}

/** Whether a script holds charts or what their libraries share; those are named after what is in them. */
function isOfCharts(script: Script): boolean {
  return isOfMap(script) || /\/(d3-|nivo-|chartSettings-|\w+Chart-)/.test(script.name);
}

function sumUp(scripts: readonly Script[]): number {
  return scripts.reduce((sum, { size }) => sum + size, 0);
}

/** What the browser of somebody who signed in yesterday knows. */
async function keepSession(browser: Browser, url: string) {
  const context = await browser.newContext();
  await signIn(await context.newPage(), url, 'employee');
  const state = await context.storageState();
  await context.close();
  return state;
}
