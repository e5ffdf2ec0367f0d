/*
 * Follows a survey from its announcement to the full report and the downloaded file. The number of
 * answers in the company's records is the measure for each stage: the chart's counts, the text
 * behind a bar and the lines of the file all have to agree with it.
 */
import { readFile } from 'node:fs/promises';
import { expect, test } from 'vitest';
import { findFaults, setStage } from './browser';

const stage = setStage();

/** The way to the full report is offered where there is room for it. */
const MAC = 'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) Chrome/140.0.0.0 Safari/537.36';

test('an announcement leads to all that was answered to its survey, and to the file of it', async () => {
  const { announcements, surveys } = stage.company.world;
  const announcement = announcements.all().find((one) => one.survey_identifier === 'lunch');
  const page = await stage.enter('admin', { userAgent: MAC });
  await page.goto(`${stage.url}/app/announcements/${announcement?.id}`);
  await page.getByRole('link', { name: 'Full Report' }).click();

  const chart = page.getByRole('figure', { name: announcement?.subject });
  const period = chart.getByRole('listitem');
  await period.waitFor();
  // Takes numbers that stand before a comma or at the end: `Yes 12, No 3` would give 12 and 3,
  // which add up to 15.
  const counts = [...((await period.textContent()) ?? '').matchAll(/ (\d+)(?=,|$)/g)];
  const answers = surveys.listAnswers('lunch').length;
  expect(answers).toBeGreaterThan(0);
  expect(counts.reduce((sum, [, count]) => sum + Number(count), 0)).toBe(answers);
  expect(await findFaults(page)).toEqual([]);

  await chart.locator('.recharts-bar-rectangle').first().click();
  await chart.page().getByText(`User Responses: ${answers}`).waitFor();

  await page.getByRole('button', { name: 'Download Detailed Report' }).click();
  const generate = page.getByRole('dialog').getByRole('button', { name: 'Generate' });
  // The wait has to begin before the click, or a quick download could be missed.
  const [file] = await Promise.all([page.waitForEvent('download'), generate.click()]);
  const lines = (await readFile(await file.path(), 'utf8')).trim().split('\r\n');
  // One line for each answer, and one for the header.
  expect(lines).toHaveLength(answers + 1);
});
