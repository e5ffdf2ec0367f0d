/*
 * Checks the interactions dashboard as its users meet it: figures against the records behind them,
 * saved views, a failed widget, the way back, the PDF and touch. Most tests open the dashboard
 * with a fixed range of dates in the address and then wait until no widget is busy, because
 * figures and places of buttons mean nothing before that. The helpers at the end read the page
 * into plain numbers and operate its menus. `readFigures` and the first test depend on each other:
 * one notes the place of a button, the other clicks by that place after each return.
 */
import { readFile } from 'node:fs/promises';
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { setStage } from './browser';

const stage = setStage({ companyFor: 'journey' });

const DASHBOARD = '/admin/interactions-dashboard';
/** For a busy machine. */
const PATIENT = { timeout: 15_000 };

// For each figure the test opens the records, compares their count and goes back, which takes far
// longer than a usual test may.
test(
  'every figure counts the interactions to which it leads, with all filters',
  { timeout: 240_000 },
  async () => {
    const page = await stage.enter('admin');
    await page.goto(`${stage.url}${DASHBOARD}?start_date=2026-11-15&end_date=2026-12-31`);
    await page.getByRole('button', { name: 'Filters' }).click();
    await choose(page, 'Country', 'DEU', 'PRT');
    await choose(page, 'Show Feedback', 'Content Helpful', 'No Feedback');
    await page.getByRole('checkbox', { name: 'Display Chit Chat Intents' }).uncheck();
    await page.keyboard.press('Escape');
    // The server's own total is the yardstick: the tile is polled until it shows this number and
    // not one from before the filters.
    const counters = await page.waitForResponse(/report9_data\/counters/);
    const { total_interactions: total } = (await counters.json()) as { total_interactions: number };
    const all = page.locator('dl > div', { hasText: 'Total Interactions' }).locator('dd');
    await expect.poll(async () => readNumber(await all.textContent()), PATIENT).toBe(total);
    await waitForAll(page);

    const figures = await readFigures(page);
    // Without this, a reading that finds no figures would let the loop run zero times and the test
    // pass.
    expect(figures.length).toBeGreaterThan(20);
    for (const { place, name, count } of figures) {
      // The event goes straight to the element, without scrolling or a check whether something
      // covers it. `nth` finds the right button as long as the dashboard comes back with the same
      // buttons in the same order.
      await listButtons(page).nth(place).dispatchEvent('click');
      const records = page.getByRole('status', { name: 'Record Count' });
      await expect
        .poll(async () => readNumber(await records.textContent()), { ...PATIENT, message: name })
        .toBe(count);
      await page.goBack();
      // The places were noted on a complete dashboard, so the next click has to wait for a
      // complete one too.
      await waitForAll(page);
    }
  },
);

test('a view that somebody saves is there for all, and leaves those that others save meanwhile', async () => {
  const one = await stage.enter('admin');
  const other = await stage.enter('naledi.mokoena');
  // Both have to load the dashboard before either saves. Otherwise the second would already know
  // the first one's view, and nothing could be overwritten.
  for (const page of [one, other]) {
    await page.goto(stage.url + DASHBOARD);
    await page.getByRole('heading', { name: 'Channels' }).waitFor();
  }
  await hide(one, 'Pie - Channels');
  await saveAs(one, 'Without channels');
  await hide(other, 'Map - Interactions by Country');
  await saveAs(other, 'Without countries');

  await one.reload();
  await one.getByRole('heading', { name: 'Interactions by Country' }).waitFor();
  // Names match in part unless `exact` is set. The count is taken at once, so the heading awaited
  // above has to come first to show that the view is drawn.
  expect(await one.getByRole('heading', { name: 'Channels', exact: true }).count()).toBe(0);
  await one.getByRole('button', { name: 'View settings' }).click();
  await one.getByRole('combobox', { name: 'View' }).click();
  // After the reload the list holds both new views, although the second was saved from a page
  // opened before the first existed.
  expect(await one.getByRole('option').allTextContents()).toEqual([
    'Default',
    'What we save',
    'Without channels',
    'Without countries',
  ]);

  await one.keyboard.press('Escape');
  // The view in use is the one without channels, so the return of their heading shows that it is
  // gone.
  await one.getByRole('button', { name: 'Delete View' }).click();
  await one.getByRole('button', { name: 'Confirm' }).click();
  await one.getByRole('heading', { name: 'Channels', exact: true }).waitFor();
});

test('what could not be loaded says so, and whoever looks behind a figure comes back to it', async () => {
  const page = await stage.enter('admin');
  const endpoint = 'GET tellwyn/v0.1/report9_data/get_geo_distribution';
  // Fails one request; the one that `Try again` sends is answered.
  stage.company.control.trouble(endpoint, { status: 500, times: 1 });
  await page.goto(`${stage.url}${DASHBOARD}?start_date=2026-12-01&end_date=2026-12-31`);
  await page.getByRole('button', { name: 'Try again' }).click();
  await page.getByRole('figure', { name: 'Interactions by Country' }).waitFor();

  const last = page
    .locator('#interactions_dashboard')
    .getByRole('button', { name: /^View / })
    .last();
  await last.scrollIntoViewIfNeeded();
  const readPlace = () => page.locator('main').evaluate(({ scrollTop }) => scrollTop);
  const place = await readPlace();
  // Makes sure that there is a place to lose: near the top, coming back to the right place would
  // prove little.
  expect(place).toBeGreaterThan(2000);
  await last.press('Enter');
  await page.getByRole('status', { name: 'Record Count' }).waitFor();
  // The records start at the top and don't inherit how far the dashboard was scrolled.
  expect(await readPlace()).toBe(0);
  await page.getByRole('button', { name: 'Back' }).press('Enter');
  await expect.poll(readPlace).toBe(place);
  // The keyboard has to come back as well: the button that was pressed holds the focus again.
  await expect.poll(() => last.evaluate((row) => row === document.activeElement)).toBe(true);
  expect(await page.getByLabel('Start Date').inputValue()).toBe('2026-12-01');
});

test('on paper, rankings have all of their rows', async () => {
  const page = await stage.enter('admin');
  await page.goto(`${stage.url}${DASHBOARD}?start_date=2026-12-01&end_date=2026-12-31`);
  const list = page.getByRole('table', { name: 'Top 20 Conversation Areas' });
  await waitForAll(page);
  const onScreen = await page.locator('#interactions_dashboard').boundingBox();
  await page.getByRole('button', { name: 'Save as PDF' }).click();
  // The wait for the download begins before the click, so a fast file can't arrive unheard.
  const [file] = await Promise.all([
    page.waitForEvent('download'),
    page.getByRole('button', { name: 'Download PDF' }).click(),
  ]);
  // Takes the height from the first page box in the file. Read as latin1, each byte becomes one
  // character, so binary parts do no harm. Without a match the height is `undefined`, then NaN,
  // and the comparison below fails. A height of 3000 points would be 4000 pixels.
  const [, height] =
    /MediaBox\[0 0 \S+ (\S+)\]/.exec(await readFile(await file.path(), 'latin1')) ?? [];
  // In points, of which three are four pixels.
  expect(Number(height) / 0.75).toBeGreaterThan((onScreen?.height ?? 0) + 1000);
  expect(await list.count()).toBe(1);
});

test('a finger learns what something drawn is before it opens it', async () => {
  const phone = { viewport: { width: 375, height: 740 }, hasTouch: true, isMobile: true };
  const page = await stage.enter('admin', phone);
  await page.goto(`${stage.url}${DASHBOARD}?start_date=2026-12-01&end_date=2026-12-31`);
  const chart = page.getByRole('figure', { name: 'Top 10 Unanswered Questions' });
  await waitForAll(page);
  // The first tap only moves the focus to the button that belongs to the bar; the second, on that
  // button, opens the records.
  await chart.locator('rect').nth(1).tap();
  const entry = chart.getByRole('button').and(page.locator(':focus'));
  const name = await entry.textContent();
  // Cuts the name at its first colon followed by a space, so `Parking: 12` becomes `Parking`,
  // which must be one of the labels drawn in the chart.
  expect(await chart.locator('text').allTextContents()).toContain(name?.replace(/: .*/, ''));
  await entry.tap();
  await page.getByRole('status', { name: 'Record Count' }).waitFor();
});

/** What leads to interactions, with the number that stands there. */
interface Figure {
  /** Among all buttons of the dashboard. */
  readonly place: number;
  readonly name: string;
  readonly count: number;
}

/**
 * Shared by the reading and the clicking, so that a place means the same button in both.
 */
function listButtons(page: Page) {
  return page.locator('#interactions_dashboard button');
}

/** Each widget has its own answer: until the last one, buttons lack, and figures may be those of older filters. */
async function waitForAll(page: Page) {
  // Before the first button is there, nothing may be busy either, and the count below would be
  // zero too early.
  await listButtons(page).first().waitFor();
  const waiting = page.locator('#interactions_dashboard').locator('[aria-busy], output');
  await expect.poll(() => waiting.count(), PATIENT).toBe(0);
}

/** Every tile with a count, and the first entry of each chart and list. */
async function readFigures(page: Page): Promise<readonly Figure[]> {
  // This function runs in the page and can't reach `readNumber`, so it hands back text that is
  // turned into numbers outside.
  const buttons = await listButtons(page).evaluateAll((elements) =>
    elements.map((button, place) => {
      const title = button.closest('section')?.querySelector('h3')?.textContent ?? '';
      // A button can stand in a tile, in a table row whose second cell has the count, or carry the
      // count itself: `Parking: 1,204` gives `1,204`. Where none applies, the text is empty and
      // the button is dropped below.
      const tile = button.closest('dl > div')?.querySelector('dd')?.textContent;
      const row = button.closest('tr')?.cells[1]?.textContent;
      const entry = /: ([\d,]+)$/.exec(button.textContent)?.[1];
      return { place, title, isTile: tile !== undefined, text: tile ?? row ?? entry ?? '' };
    }),
  );
  const counted = buttons.filter(({ text }) => /^[\d,]+$/.test(text));
  // Built from the filtered list, so its indexes fit the `filter` below: an entry stays if it is
  // the first with its title, a tile stays in any case.
  const titles = counted.map(({ title }) => title);
  return counted
    .filter(({ title, isTile }, index) => isTile || titles.indexOf(title) === index)
    .map(({ place, title, text }) => ({ place, name: title, count: readNumber(text) }));
}

/**
 * Keeps digits alone, so `1,204` becomes 1204. Fit for whole counts: a decimal point would vanish
 * too. Text without digits gives 0, and null gives NaN, which equals no count.
 */
function readNumber(text: string | null): number {
  return Number(text?.replace(/\D/g, ''));
}

async function choose(page: Page, filter: string, ...options: readonly string[]) {
  const list = page.getByRole('combobox', { name: filter });
  for (const name of options) {
    // Works whether the list closes after a choice or stays open: it is clicked only when closed.
    // Escape at the end is likewise sent only to an open list, so that it doesn't act on what lies
    // around it.
    if ((await list.getAttribute('aria-expanded')) !== 'true') await list.click();
    await page.getByRole('option', { name, exact: true }).click();
  }
  if ((await list.getAttribute('aria-expanded')) === 'true') await page.keyboard.press('Escape');
}

async function hide(page: Page, widget: string) {
  await page.getByRole('button', { name: 'View settings' }).click();
  await page.getByRole('button', { name: `Arrange ${widget}` }).click();
  await page.getByRole('menuitem', { name: 'Remove' }).click();
}

async function saveAs(page: Page, name: string) {
  await page.getByRole('button', { name: 'Save as', exact: true }).click();
  await page.getByLabel('View Name').fill(name);
  await page.getByRole('button', { name: 'Save', exact: true }).click();
  // Text typed into a field doesn't count here, so this waits until the page itself shows the name
  // of the view.
  await page.getByText(name, { exact: true }).waitFor();
}
