/*
 * Checks the reports of an administrator against each other: the figures in a chart against the
 * rows of the saved tables, and the number beside a group of phrases against the list behind it.
 * saveTable presses an export button and turns the file into rows, which the first test compares
 * with counts read from the chart. The last test looks only at the labels of the chart's axes, as
 * the visible lines and the report itself change.
 */
import { readFile } from 'node:fs/promises';
import type { Locator, Page } from 'playwright-core';
import papa from 'papaparse';
import { expect, test } from 'vitest';
import { findFaults, setStage } from './browser';

const stage = setStage();

/** Presses what saves a table, and reads its rows. */
async function saveTable(page: Page, button: Locator) {
  // The wait begins together with the click, so a quick download isn't missed.
  const [file] = await Promise.all([page.waitForEvent('download'), button.click()]);
  expect(file.suggestedFilename()).toBe('Return-Of-Investment.csv');
  const text = await readFile(await file.path(), 'utf8');
  // Each row becomes an object with the column names as keys. Trimming removes the line break at
  // the end, which would otherwise count as another row.
  return papa.parse<Record<string, string>>(text.trim(), { header: true }).data;
}

test('an administrator sees what the agent has saved, and gets the questions behind it as a table', async () => {
  const page = await stage.enter('admin');
  await page.goto(`${stage.url}/admin/reports/list/1`);
  await page.getByRole('link', { name: 'View Return on Investment' }).click();

  const chart = page.getByRole('figure', { name: 'Return on Investment' });
  const weeks = chart.getByRole('button');
  await weeks.first().waitFor();
  // "Automated Resolutions 12" gives 12. A text without a number gives NaN, which spoils the sum
  // below and so fails the test.
  const read = (text: string) => Number(/Automated Resolutions (\d+)/.exec(text)?.[1]);
  const counts = (await weeks.allTextContents()).map(read);
  expect(counts.length).toBeGreaterThan(3);
  expect(await findFaults(page)).toEqual([]);

  const whole = page.getByRole('button', { name: 'Export Report CSV', exact: true });
  const questions = await saveTable(page, whole);
  expect(questions).toHaveLength(counts.reduce((sum, count) => sum + count, 0));

  // A press on the second week holds its figures open.
  await chart.scrollIntoViewIfNeeded();
  // Measured after scrolling, because the mouse goes by positions in the window.
  const frame = await chart.boundingBox();
  if (!frame) throw new Error('No chart');
  // The second week is expected about a third of the way across. A chart with far more or fewer
  // weeks would need another point.
  await page.mouse.click(frame.x + frame.width * 0.3, frame.y + frame.height * 0.6);
  // The held week brings a second button of the same name.
  const second = await saveTable(page, whole.nth(1));
  expect(second).toHaveLength(counts[1] ?? 0);
  expect(questions).toEqual(expect.arrayContaining(second));

  // The same by keyboard.
  await weeks.first().focus();
  await page.keyboard.press('End');
  const [file] = await Promise.all([page.waitForEvent('download'), page.keyboard.press('Enter')]);
  const last = (await readFile(await file.path(), 'utf8')).trim().split('\r\n');
  // The lines are counted raw here, so the header adds one: five questions make six lines. A line
  // break inside a question would upset this.
  expect(last).toHaveLength((counts.at(-1) ?? 0) + 1);

  // Who is refused a file keeps the chart.
  const endpoint = 'GET reporting/v0.1/templates/call_deflection_csv';
  stage.company.control.trouble(endpoint, { status: 403 });
  await whole.first().click();
  await page.getByRole('alert').waitFor();
  expect(await chart.isVisible()).toBe(true);
});

test('a group of phrases holds as many as its number says, also after a search', async () => {
  const page = await stage.enter('admin');
  await page.goto(`${stage.url}/admin/reports/list/1`);
  await page.getByRole('link', { name: 'View Employee phrases' }).click();
  const numbers = page.getByRole('table').getByRole('link');
  await numbers.first().waitFor();
  // Row 0 is the header, so this is the fourth group. Its words are noted now, for the search at
  // the end.
  const keywords = await page.getByRole('row').nth(4).getByRole('cell').first().innerText();
  const readPhrases = async () => {
    await page.getByRole('columnheader', { name: 'Phrases', exact: true }).waitFor();
    // The header row doesn't count.
    return (await page.getByRole('row').count()) - 1;
  };
  const count = Number(await numbers.first().innerText());
  expect(count).toBeGreaterThan(10);
  await numbers.first().click();
  expect(await readPhrases()).toBe(10);
  await page.getByRole('link', { name: '2', exact: true }).click();
  // With 13 phrases, ten stand on the first page and three on the second. This holds for up to 20
  // phrases, as a third page isn't looked at.
  await expect.poll(readPhrases).toBe(count - 10);

  // Turning the page left its own step in the history, so it takes two to get back to the groups.
  await page.goBack();
  await page.goBack();
  await page.getByRole('searchbox').fill(keywords);
  await expect.poll(() => numbers.count()).toBe(1);
  const found = Number(await numbers.innerText());
  await numbers.click();
  expect(await readPhrases()).toBe(found);
  expect(await findFaults(page)).toEqual([]);
});

test('a chart writes the scale of what it shows, whatever it showed before', async () => {
  const page = await stage.enter('admin');
  await page.goto(`${stage.url}/admin/reports/view/returnInvestment`);
  const scale = page.locator('.recharts-yAxis-tick-labels');
  // The labels 0, 25, 50, 75 and 100 run together into one text. The second entry belongs to the
  // other axis.
  await expect.poll(() => scale.allTextContents()).toEqual(['0255075100', expect.any(String)]);
  for (const name of ['$ Saved', 'Automated Resolutions', 'Automated Incidents'])
    await page.getByRole('checkbox', { name, exact: true }).click();
  // A zero and then only digits, as in 0, 5, 10, 15, 20, which reads 05101520.
  const small = expect.stringMatching(/^0\d{4,9}$/);
  await expect.poll(() => scale.allTextContents()).toEqual(['0255075100', small]);

  // This one begins with rows of the other, which has nothing on its axis.
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('link', { name: 'View New Topics' }).click();
  await expect.poll(() => scale.allTextContents()).toEqual([expect.stringMatching(/^0/)]);
});
