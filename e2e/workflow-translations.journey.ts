/*
 * Follows one question of a workflow from the translation editor to the people who answer it. The
 * admin saves an English and a German text, the German one only at the second try, and the field
 * then holds a key instead of the plain word. After that the language of two users is changed in
 * the company's world, and pages are opened anew to see which text comes out. The order matters,
 * since the last steps look for the texts saved before.
 */
import { expect, test } from 'vitest';
import { people } from '../demo/people/people';
import { findFaults, loseAnswer, setStage } from './browser';

const stage = setStage({ companyFor: 'journey' });

test('a question of a workflow is translated, also after a refused try, and people meet it in their language', async () => {
  const editor = await stage.enter('admin');
  await editor.goto(`${stage.url}/intl`);
  // The space after the number is typed on purpose: the task must load as 3101 all the same.
  await editor.getByLabel('Task ID').fill('3101 ');
  await editor.keyboard.press('Enter');
  await editor.getByText('Task id 3101 loaded').waitFor();
  expect(await findFaults(editor)).toEqual([]);

  const question = editor.getByLabel('labelText').first();
  expect(await question.inputValue()).toBe('Month');
  await editor.getByRole('button', { name: 'Translate labelText' }).first().click();
  const dialog = editor.getByRole('dialog', { name: 'Edit Translation Key' });
  const save = dialog.getByRole('button', { name: 'Save' });
  await dialog.getByLabel('en-us').fill('Which month?');
  await save.click();
  const german = dialog.getByLabel('de', { exact: true });
  await german.fill('Welcher Monat?');
  expect(await findFaults(editor)).toEqual([]);

  await loseAnswer(editor, 'POST', '**/localization/');
  await save.click();
  await editor.getByText('Network Failure').waitFor();
  expect(await german.inputValue()).toBe('Welcher Monat?');
  await save.click();
  await editor.getByText('Translations saved!').waitFor();
  // The German text was sent twice, so the stored texts are counted: a second copy would not show
  // in the dialog.
  const texts = stage.company.world.ownTexts.all();
  expect(texts.filter(({ text }) => text === 'Welcher Monat?')).toHaveLength(1);
  await editor.keyboard.press('Escape');
  await dialog.waitFor({ state: 'hidden' });
  // The plain "Month" has given way to a key such as [[abc.Month.x1y2]], with four word characters
  // at its end.
  expect(await question.inputValue()).toMatch(/^\[\[.+\.Month\.\w{4}\]\]$/);

  for (const who of ['admin', 'employee'] as const) {
    stage.company.world.users.change(people[who].id, { preferred_language_id: 'de' });
  }
  for (const [address, words] of [
    ['intl', 'Übersetzungen'],
    ['kbview?eid=none', 'Noch einmal versuchen'],
  ] as const) {
    await editor.goto(`${stage.url}/${address}`);
    await editor.getByText(words).waitFor();
  }
  // The manager's language was not changed, so the same key has to give the German text to one and
  // the English text to the other.
  for (const [who, words] of [
    ['employee', 'Welcher Monat?'],
    ['manager', 'Which month?'],
  ] as const) {
    const page = await stage.enter(who);
    await page.goto(`${stage.url}/app/home?workflowEID=3c0d9a52-6a55-4d0a-9d0e-0c6cf8f1a031`);
    await page.getByLabel(words).waitFor();
  }
});
