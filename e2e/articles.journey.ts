import { expect, test } from 'vitest';
import { findFaults, setStage } from './browser';

const stage = setStage({ companyFor: 'journey' });

const ARTICLES = '/admin/knowledge-articles';

test('an editor finds an article, connects it with a question, and whoever asks that question gets it', async () => {
  const { articles } = stage.company.world;
  const page = await stage.enter('admin');
  const choose = async (control: string, option: string) => {
    await page.getByRole('combobox', { name: control }).click();
    await page.getByRole('option', { name: option, exact: true }).click();
  };
  await page.goto(`${stage.url}${ARTICLES}/table`);
  await page.getByRole('link', { name: 'Folders everybody knows' }).waitFor();
  await page.getByRole('tab', { name: 'Advanced Filtering' }).click();
  await choose('Attribute', 'Total Suggestions');
  await choose('Operator', 'is equal to');
  await page.getByRole('spinbutton', { name: 'Value' }).pressSequentially('1-2');
  await page.keyboard.press('Tab');
  const problem = page.getByText('Must be a number');
  await problem.waitFor();
  // What stands there next need not be a number.
  await choose('Operator', 'is empty');
  expect(await problem.count()).toBe(0);
  await choose('Attribute', 'Category');
  await choose('Operator', 'is equal to');
  await choose('Value', 'Accounts');
  await page.getByRole('button', { name: 'Apply' }).click();
  const other = page.getByRole('link', { name: 'Folders everybody knows' });
  await other.waitFor({ state: 'detached' });

  await page.getByRole('link', { name: 'Lost mail' }).click();
  await page.getByText('No Intent Relationships Defined').waitFor();
  expect(await findFaults(page)).toEqual([]);
  await page.getByRole('button', { name: 'Match New Intent' }).click();
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('searchbox').fill('mail looks');
  await expect.poll(() => dialog.getByRole('row').count()).toBe(2);
  await dialog.getByRole('row', { name: 'A mail looks strange' }).getByRole('checkbox').check();
  await dialog.getByRole('button', { name: 'Add' }).click();
  const relation = page.getByRole('row', { name: 'A mail looks strange' });
  await relation.getByRole('combobox').click();
  await page.getByRole('option', { name: 'Promote' }).click();
  await relation.getByRole('button', { name: 'Save' }).click();
  await expect.poll(() => relation.getByRole('button', { name: 'Save' }).isDisabled()).toBe(true);

  const reader = await stage.enter('employee');
  await reader.goto(`${stage.url}/portal/tellwyn?phrase=A+mail+looks+strange&submit=Y`);
  await reader.getByRole('link', { name: 'Lost mail' }).click();
  await reader
    .getByRole('dialog', { name: 'Lost mail' })
    .frameLocator('iframe')
    .getByText('Look under Archive first')
    .waitFor();

  // What a colleague has noted meanwhile stays when the article is switched off.
  const article = articles.all().find(({ title }) => title === 'Lost mail');
  await page.getByRole('button', { name: 'Edit' }).click();
  articles.change(article?.id ?? '', { meta: 'Ask Priya' });
  await page.getByRole('switch', { name: 'Active' }).uncheck();
  await page.getByRole('button', { name: 'Save' }).last().click();
  await page.getByText('Ask Priya').waitFor();
  expect(articles.get(article?.id)).toMatchObject({ active: false, meta: 'Ask Priya' });

  await page.goBack();
  await page.getByRole('link', { name: 'Lost mail' }).waitFor();
  expect(await other.count()).toBe(0);
});

test('whoever may only read articles stays, and is told that a change was refused', async () => {
  const { articles, control } = stage.company.world;
  const page = await stage.enter('admin');
  const path = `${ARTICLES}/detail/${articles.all()[0]?.id}`;
  await page.goto(stage.url + path);
  const body = { errors: [{ message: 'You may only read this.' }] };
  control.trouble('POST tellwyn/v0.1/kb_support/:id/bulk_annotate', { status: 403, body });
  await page.getByRole('button', { name: 'Match New Intent' }).click();
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('checkbox').nth(1).check();
  await dialog.getByRole('button', { name: 'Add' }).click();
  await dialog.getByText('You may only read this.').waitFor();
  expect(new URL(page.url()).pathname).toBe(path);
});

test('an article that a link opens beside the agent is drawn once, in front of the conversation', async () => {
  const page = await stage.enter('employee');
  await page.addInitScript(() => {
    const drawn = new Set<Node>();
    Object.assign(window, { drawn });
    new MutationObserver(() => {
      for (const frame of document.querySelectorAll('#kb_modal iframe')) drawn.add(frame);
    }).observe(document, { childList: true, subtree: true });
  });
  await page.goto(`${stage.url}/app/tellwyn?kbSource=snow.kbNumber&kbId=KB1001`);
  const article = page.getByRole('dialog', { name: 'How to wake a tired laptop' });
  await article.frameLocator('iframe').getByText('Restart it').waitFor();
  await article.getByRole('button', { name: 'Close' }).click();
  await article.waitFor({ state: 'hidden' });
  expect(await page.evaluate('drawn.size')).toBe(1);
});

test('the knowledge dashboard leads to as many articles as it has counted, and back', async () => {
  const page = await stage.enter('admin');
  await page.goto(stage.url + ARTICLES);
  const sources = page.getByRole('figure', { name: 'Published by Source' });
  const source = sources.getByRole('button', { name: /^Confluence: \d+$/ });
  await source.waitFor();
  expect(await findFaults(page)).toEqual([]);
  const count = Number((await source.textContent())?.match(/\d+/)?.[0]);

  await page.getByRole('button', { name: 'FILTERS' }).click();
  await page.getByRole('combobox', { name: 'Filter by Language' }).click();
  await page.getByRole('option', { name: 'Deutsch' }).click();
  await page.getByRole('option', { name: 'English' }).click();
  await page.keyboard.press('Escape');
  await page.keyboard.press('Escape');
  await source.waitFor();
  await source.focus();
  await page.keyboard.press('Enter');
  await page.getByRole('table').waitFor();
  await expect.poll(() => page.getByRole('row').count()).toBe(Math.min(count, 10) + 1);
  expect(new URL(page.url()).searchParams.get('article_language_id')).toBe('de,en-us');

  await page.goBack();
  const top = page.getByRole('table', { name: 'Top 20 Suggested' });
  const title = (await top.locator('tbody td').first().textContent()) ?? '';
  await top.getByRole('button', { name: title }).click();
  await page.getByRole('heading', { name: title }).waitFor();
});
