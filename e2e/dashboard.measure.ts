/*
 * Measures how much the dashboard works until its first chart stands, and how often charts are
 * drawn again by changes that do or don't concern them. Results go to `report` beside their aims;
 * nothing here fails when an aim is missed. `watchWork` has to start before the page is opened,
 * while `watchCharts` needs the charts to exist, since it observes those it finds. The counts live
 * on `window`, from where they are read after each action has settled.
 */
import type { Page } from 'playwright-core';
import { measureUnrelatedChange, test } from './measure';

const DASHBOARD = '/admin/interactions-dashboard?start_date=2026-07-01&end_date=2026-12-31';
const CHARTS = '#interactions_dashboard figure';
/** A chart draws again when its new size has settled. */
const SETTLED = 1500;

test('a dashboard of 20 widgets', async ({ enter, running, report }) => {
  const { page } = await enter('admin');
  // What moves is drawn again and again.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  const readWork = await watchWork(page);
  await page.goto(running.url + DASHBOARD);
  await page.waitForResponse(/report9_data\/get_top_matched_intents/);
  // The counter keeps rising, so a stretch of work is the difference of two readings: 2300 ms
  // after 1600 ms makes 700 ms.
  const answered = await readWork();
  await page.waitForFunction((charts) => document.querySelector(charts) !== null, CHARTS);
  report({
    measure: 'work from the first answers to the first chart of a dashboard',
    result: `${((await readWork()) - answered).toFixed(0)} ms`,
    aim: 'under 1000 ms',
  });

  await page.waitForTimeout(SETTLED);
  // Watches, acts, waits until late drawings are done, and reports. Counts of 1, 1 and 2 become `3
  // charts, each 2 times at most`.
  const note = async (measure: string, aim: string, act: () => Promise<unknown>) => {
    await watchCharts(page);
    await act();
    await page.waitForTimeout(SETTLED);
    const drawn = await page.evaluate(() => Reflect.get(window, 'drawn') as readonly number[]);
    // The 0 covers the case that nothing was drawn, where `Math.max` alone would give -Infinity.
    const most = Math.max(0, ...drawn);
    report({ measure, result: `${drawn.length} charts, each ${most} times at most`, aim });
  };
  await note('drawn again by 100 unrelated changes', 'none', () => measureUnrelatedChange(page));
  await note('drawn again when the window gets smaller', 'each once', () =>
    page.setViewportSize({ width: 1160, height: 740 }),
  );
});

/** Tells how many milliseconds the page has worked. Those in which other programs had the processor don't count. */
async function watchWork(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  return async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    // The browser gives seconds. If the metric is absent, the result is NaN and shows up as such
    // in the report.
    return 1000 * (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? NaN);
  };
}

/** Counts in how many sizes each chart draws again: `drawn`. Its library takes several frames for each. */
async function watchCharts(page: Page) {
  await page.evaluate((charts) => {
    const seen = new Map<Element, { size: string; times: number }>();
    const watcher = new MutationObserver((changes) => {
      for (const { target } of changes) {
        // Only children and attributes are observed, not text, so each target is an element and
        // the cast holds.
        const chart = (target as Element).closest('figure');
        if (!chart) continue;
        const drawing = chart.querySelector('svg');
        const size = `${drawing?.getAttribute('width')} ${drawing?.getAttribute('height')}`;
        const last = seen.get(chart) ?? { size: '', times: 0 };
        // Frames of the same size count once: `400 300` five times and then `380 300` makes 2. The
        // first change counts even if the size is the old one, because the comparison starts from
        // an empty text.
        seen.set(chart, { size, times: last.times + Number(last.size !== size) });
      }
      Object.assign(window, { drawn: [...seen.values()].map(({ times }) => times) });
    });
    // A chart enters the list with its first change, so an untouched dashboard leaves it empty.
    Object.assign(window, { drawn: [] });
    for (const chart of document.querySelectorAll(charts)) {
      watcher.observe(chart, { subtree: true, childList: true, attributes: true });
    }
  }, CHARTS);
}
