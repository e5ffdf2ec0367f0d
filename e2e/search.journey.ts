/*
 * Tries the search for colleagues with late, failed and oddly spelled requests. Before each test
 * an employee opens the contacts, and the small helpers look at that page whenever they are
 * called. Results are checked in the suggestions, on the results page and in the q of the address,
 * since these have to agree. Answers are held back or refused through stage.company.control, so
 * the order of hold, typing and release decides what is being tested.
 */
import type { Page } from 'playwright-core';
import { beforeEach, expect, test } from 'vitest';
import { setStage } from './browser';

const PEOPLE = 'GET search/v0.1/typeahead/qvruser.Qvruser';

const stage = setStage();
let page: Page;

beforeEach(async () => {
  page = await stage.enter('employee');
  await page.getByRole('link', { name: 'Contacts' }).click();
  await page.waitForURL('**/app/contacts');
});

const search = () => page.getByRole('search');
const field = () => page.getByRole('searchbox', { name: 'Search' });
const readQuery = () => new URL(page.url()).searchParams.get('q');

test('a few letters find colleagues, and Enter shows all of them', async () => {
  const { control } = stage.company;
  const answerLate = control.hold(PEOPLE);
  // Three keys are pressed, but only one request may result from them.
  await field().pressSequentially('pri');
  await expect.poll(() => control.requestsTo(PEOPLE).length).toBe(1);
  // New requests are answered from here on, while the one for "pri" waits for answerLate. The
  // older answer thus comes after the newer one.
  control.trouble(PEOPLE, {});
  await field().fill('tomás');
  await search().getByText('Tomás Herrera').waitFor();
  await search().getByText('1 result', { exact: true }).waitFor();
  // Set up before the release, or the late answer could slip by.
  const late = page.waitForResponse((answer) => answer.url().includes('q=pri'));
  answerLate();
  await (await late).finished();
  // Time enough to show it by mistake.
  await page.waitForTimeout(200);
  expect(await search().getByText('Priya Raman').count()).toBe(0);

  await page.keyboard.press('ArrowDown');
  // Closes the suggestions but keeps the words, so Enter then searches for what was typed.
  await page.keyboard.press('Escape');
  expect(await search().getByText('Tomás Herrera').count()).toBe(0);
  await page.keyboard.press('Enter');
  await page.waitForURL('**/app/search/contacts?*');
  await page.getByText('Tomás Herrera').waitFor();
  expect(readQuery()).toBe('tomás');

  await field().fill('priya');
  await page.getByRole('heading', { name: 'Priya Raman' }).waitFor();
  // One step back leads past both searches to the contacts. The second search must therefore
  // replace the first in the history.
  await page.goBack();
  await page.waitForURL('**/app/contacts');
  expect(await field().inputValue()).toBe('');
});

test('signs that mean something in an address are searched for, too', async () => {
  // Left as they are, & would end the value, # would begin the fragment and + would be read as a
  // blank.
  const words = 'R&D, C#, 100% a+b?';
  await field().fill(words);
  await field().press('Enter');
  await page.getByText('No matching results...').waitFor();
  expect(readQuery()).toBe(words);
  await page.reload();
  await page.getByText('No matching results...').waitFor();
  expect(await field().inputValue()).toBe(words);
  // The request has to carry the same words, not just the address of the page.
  expect(stage.company.control.requestsTo(PEOPLE).at(-1)?.query).toEqual({ q: words });
});

test('on a phone a search that failed can be tried again', async () => {
  await page.setViewportSize({ width: 375, height: 740 });
  await page.getByRole('button', { name: 'Search' }).click();
  const dialog = page.getByRole('dialog', { name: 'Search' });
  await dialog.getByRole('searchbox').fill('henrik');
  // The way out stands beside it, not on it.
  await dialog.getByRole('button', { name: 'Clear' }).click();
  // Fails once, so that trying again can succeed without new typing.
  stage.company.control.trouble(PEOPLE, { status: 500, times: 1 });
  await dialog.getByRole('searchbox').fill('ingrid');
  await dialog.getByText("The search didn't work.").waitFor();
  await dialog.getByRole('button', { name: 'Try again' }).click();
  await dialog.getByText('Ingrid Solberg').waitFor();

  await dialog.getByRole('link', { name: 'Show all results' }).click();
  // The dialog has to be out of the way first, so that the link below is the one on the results
  // page.
  await dialog.waitFor({ state: 'hidden' });
  await page.getByRole('link', { name: 'Ingrid Solberg' }).waitFor();
  expect(readQuery()).toBe('ingrid');
});
