import type { Browser, CDPSession, Page } from 'playwright-core';
import { test as base } from 'vitest';
import type { PersonKey } from '../demo/people/people';
import type { RunningCompany } from '../demo/serve';
import { launchBrowser, openCompany, signIn } from './browser';

/** One row of the table that `npm run bench` prints. */
export interface Figure {
  readonly measure: string;
  readonly result: string;
  readonly aim: string;
}

declare module 'vitest' {
  interface TaskMeta {
    figures?: Figure[];
  }
}

/** A page whose work and memory can be read. */
export interface MeasuredPage {
  readonly page: Page;
  /** Slows the processor down so many times; 1 is its own speed. */
  readonly slowDown: (times: number) => Promise<void>;
  /** Milliseconds that the page was busy for one of so many `acts`, drawing included. */
  readonly measureWork: (acts: number, act: () => Promise<unknown>) => Promise<number>;
  /** Megabytes of what the application holds, without compiled code: the browser keeps adding to that by itself. */
  readonly readMemory: () => Promise<number>;
}

/** `test('...', async ({ enter, running, report }) => ...)`: drives the built application in a company of its own. */
export const test = base
  .extend('running', async ({ onTestFinished }): Promise<RunningCompany> => {
    const running = await openCompany();
    onTestFinished(running.stop);
    return running;
  })
  .extend('browser', async ({ onTestFinished }): Promise<Browser> => {
    const browser = await launchBrowser();
    onTestFinished(() => browser.close());
    return browser;
  })
  /** Signs somebody in, in a browser of their own without anything kept from before. */
  .extend('enter', ({ browser, running }) => async (key: PersonKey): Promise<MeasuredPage> => {
    const page = await (await browser.newContext()).newPage();
    await signIn(page, running.url, key);
    return measurePage(page);
  })
  /** Adds a row to the table. */
  .extend('report', ({ task }) => (figure: Figure): void => {
    task.meta.figures = [...(task.meta.figures ?? []), figure];
  });

export async function measurePage(page: Page): Promise<MeasuredPage> {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable');
  return {
    page,
    slowDown: async (rate) => {
      await session.send('Emulation.setCPUThrottlingRate', { rate });
    },
    measureWork: async (acts, act) => {
      const before = await readMetric(session, 'TaskDuration');
      for (let done = 0; done < acts; done += 1) await act();
      await settle(page);
      return (((await readMetric(session, 'TaskDuration')) - before) * 1000) / acts;
    },
    readMemory: () => readMemory(session),
  };
}

/** Runs a measurement several times; other programs only ever make it slower, so the middle counts. */
export async function takeMiddle(runs: number, measure: () => Promise<number>): Promise<number> {
  const results: number[] = [];
  for (let run = 0; run < runs; run += 1) results.push(await measure());
  return findMiddle(results);
}

export function findMiddle(results: readonly number[]): number {
  return [...results].sort((a, b) => a - b)[Math.floor(results.length / 2)] ?? NaN;
}

/** Waits until the page has drawn what it has to draw. */
export function settle(page: Page, pause = 100): Promise<void> {
  return page.evaluate(
    (time) => new Promise((done) => requestAnimationFrame(() => setTimeout(done, time))),
    pause,
  );
}

/** Goes to another page of the application without loading it anew. A new one needs a `pause` to load what it shows. */
export async function openPath(page: Page, path: string, pause = 100): Promise<void> {
  await page.evaluate((address) => {
    window.history.pushState(null, '', address);
    window.dispatchEvent(new PopStateEvent('popstate'));
  }, path);
  await settle(page, pause);
}

/**
 * Milliseconds from a change in the application's store until the page has answered it, on an average. In a
 * conversation that nobody looks at, somebody begins to write and stops.
 */
export function measureUnrelatedChange(page: Page): Promise<number> {
  return page.evaluate(async () => {
    interface Fiber {
      readonly child?: Fiber;
      readonly memoizedProps?: { readonly store?: { readonly dispatch: (sent: object) => void } };
    }
    const times = 100;
    const message = { channel_id: 'elsewhere', userId: 1 };
    const host = document.getElementById('app') ?? document.body;
    const key = Object.keys(host).find((name) => name.startsWith('__reactContainer'));
    let fiber = Reflect.get(host, key ?? '') as Fiber | undefined;
    while (fiber && !fiber.memoizedProps?.store) fiber = fiber.child;
    const store = fiber?.memoizedProps?.store;
    if (!store) throw new Error('The store was not found.');
    let spent = 0;
    for (let done = 0; done < times; done += 1) {
      const started = performance.now();
      store.dispatch({ type: `${done % 2 ? 'DE' : ''}REGISTER_USER_TYPING`, message });
      // The views answer before this goes on: they were waiting first.
      await Promise.resolve();
      spent += performance.now() - started;
      await new Promise(requestAnimationFrame);
    }
    return spent / times;
  });
}

async function readMetric(session: CDPSession, wanted: string): Promise<number> {
  const { metrics } = await session.send('Performance.getMetrics');
  return metrics.find(({ name }) => name === wanted)?.value ?? NaN;
}

/** Kinds of records in memory that no application makes. */
const OF_THE_BROWSER = ['code', 'native', 'object shape'];

async function readMemory(session: CDPSession): Promise<number> {
  let text = '';
  const gather = ({ chunk }: { chunk: string }) => void (text += chunk);
  session.on('HeapProfiler.addHeapSnapshotChunk', gather);
  await session.send('HeapProfiler.collectGarbage');
  await session.send('HeapProfiler.takeHeapSnapshot');
  session.off('HeapProfiler.addHeapSnapshotChunk', gather);
  const { snapshot, nodes } = JSON.parse(text) as HeapSnapshot;
  const { node_fields: fields, node_types: types } = snapshot.meta;
  const [typeAt, sizeAt] = [fields.indexOf('type'), fields.indexOf('self_size')];
  let bytes = 0;
  for (let node = 0; node < nodes.length; node += fields.length) {
    const type = types[0][nodes[node + typeAt] ?? 0] ?? '';
    if (!OF_THE_BROWSER.includes(type)) bytes += nodes[node + sizeAt] ?? 0;
  }
  return bytes / 2 ** 20;
}

/** One record after another, each with these fields; a type is the number of its name. */
interface HeapSnapshot {
  readonly snapshot: {
    readonly meta: {
      readonly node_fields: readonly string[];
      readonly node_types: readonly [readonly string[]];
    };
  };
  readonly nodes: readonly number[];
}
