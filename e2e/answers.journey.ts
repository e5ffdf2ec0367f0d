import { expect, test } from 'vitest';
import { findFaults, setStage } from './browser';

const stage = setStage();

test('whoever tries the editor writes with links, a file and a whole Japanese word, takes things back, and finds it all after a reload', async () => {
  const page = await stage.enter('employee');
  await page.goto(`${stage.url}/richtext`);
  const text = page.getByRole('textbox', { name: 'New Editor' });
  await text.click();
  await page.keyboard.press('Control+a');
  await page.keyboard.type('Ask [HR](mailto:hr@aldermoor.example) or use ');
  await text.getByRole('button', { name: 'HR' }).waitFor();

  await page.getByRole('button', { name: 'Link', exact: true }).press('Enter');
  await page.getByRole('menuitem', { name: 'External Link' }).press('Enter');
  const done = page.getByRole('button', { name: 'Done' });
  await page.getByLabel('External Link').fill('Https://aldermoor.example/form');
  await page.getByLabel('Text to display').fill('the form');
  expect(await done.isDisabled()).toBe(true);
  await page.getByLabel('External Link').fill('https://aldermoor.example/form');
  await page.getByLabel('Text to display').press('Enter');
  await text.getByRole('button', { name: 'the form' }).waitFor();

  const keyboard = await page.context().newCDPSession(page);
  const compose = (word: string) =>
    keyboard.send('Input.imeSetComposition', { text: word, selectionStart: 0, selectionEnd: 0 });
  for (const word of ['か', 'かん', 'かんじ']) await compose(word);
  await keyboard.send('Input.insertText', { text: '漢字' });
  await page.keyboard.type(' too {#team} now');
  // Over " now", into the tag and out of it.
  for (let step = 0; step < 6; step += 1) await page.keyboard.press('ArrowLeft', { delay: 100 });
  await page.keyboard.type('for ');
  await page.keyboard.press('End');

  await page.getByRole('button', { name: 'Link', exact: true }).click();
  await page.getByRole('menuitem', { name: 'File Link' }).click();
  const file = { name: 'policy.pdf', mimeType: 'application/pdf' };
  const chooser = page.locator('form input[type=file]');
  // Made in the page: to hand one so large over takes longer than all the rest.
  await chooser.evaluate((input: HTMLInputElement) => {
    const chosen = new DataTransfer();
    chosen.items.add(new File([new Uint8Array(20_971_521)], 'policy.pdf'));
    input.files = chosen.files;
    input.dispatchEvent(new Event('change', { bubbles: true }));
  });
  await page.getByLabel('Text to display').fill('Our policy');
  await done.click();
  await page.getByText('The maximum allowed file size is 20mb').waitFor();
  await page.getByRole('button', { name: 'Link', exact: true }).click();
  await page.getByRole('menuitem', { name: 'File Link' }).click();
  await chooser.setInputFiles({ ...file, buffer: Buffer.from('All of it') });
  await page.getByLabel('Text to display').fill('Our policy');
  await done.click();
  await text.getByText('Our policy').waitFor();
  await page.keyboard.type('Never mind');
  await page.getByRole('button', { name: 'Undo' }).click();
  expect(await findFaults(page)).toEqual([]);

  // It is written down when the typing pauses.
  await expect.poll(() => page.evaluate(() => localStorage.getItem('content'))).toContain('policy');
  await page.reload();
  await text.getByText('Our policy').waitFor();
  const words = (await text.innerText()).replaceAll(/[\s\uFEFF]+/g, ' ').trim();
  expect(words).toBe('Ask HR or use the form 漢字 too for team now Our policy');
});
