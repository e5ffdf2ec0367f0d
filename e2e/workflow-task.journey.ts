/*
 * Drives the block editor in a browser as the admin: blocks are moved, edited, added and deleted,
 * a task is renamed, and one input among several is filled. Block changes end in a save with a
 * reload, so the values read next come from a freshly loaded page and not from what was just
 * typed. The rename also runs into a refusal by the server, and the last test compares with the
 * task that the company's world holds.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { findFaults, setStage } from './browser';

const stage = setStage({ companyFor: 'journey' });

/**
 * Playwright takes a name as a part of the whole name unless exact is set, so a short name could
 * match several buttons, and the click would fail.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const readBlocks = (page: Page) =>
  page.getByRole('heading', { name: / Block$/, level: 4 }).allInnerTexts();

async function save(page: Page) {
  await press(page, 'Save Blocks');
  // The reload must wait for this button, or it could cut off the request that is still saving.
  await page.getByRole('button', { name: 'Saved' }).waitFor();
  await page.reload();
  await page
    .getByRole('heading', { name: / Block$/ })
    .first()
    .waitFor();
}

test('blocks change their places by mouse and by keyboard, and an unfinished one can go again', async () => {
  const page = await stage.enter('admin');
  await page.goto(`${stage.url}/editor/52/5202`);
  await page.getByRole('heading', { name: 'Text Block' }).waitFor();
  expect(await readBlocks(page)).toEqual(['Text Block', 'Radio Block', 'Radio Block']);

  const grip = page.getByRole('button', { name: 'Move 1. Text' });
  await grip.scrollIntoViewIfNeeded();
  const { x, y } = (await grip.boundingBox())!;
  await page.mouse.move(x + 5, y + 5);
  await page.mouse.down();
  // Two moves while the button is down: with the grip at y = 200 the press is at 205, then the
  // pointer goes to 220 and to 705. The page thus sees movement before the long way down.
  await page.mouse.move(x + 5, y + 20);
  await page.mouse.move(x + 5, y + 5 + 500);
  await page.mouse.up();
  expect(await readBlocks(page)).toEqual(['Radio Block', 'Text Block', 'Radio Block']);
  // The grip's name holds the block's place, so after the drag "Move 1. Text" has become "Move 2.
  // Text".
  await page.getByRole('button', { name: 'Move 2. Text' }).focus();
  await page.keyboard.press('ArrowDown');
  expect(await readBlocks(page)).toEqual(['Radio Block', 'Radio Block', 'Text Block']);

  await press(page, 'Remove options[2]');
  await page.getByLabel('label', { exact: true }).nth(1).fill('For standing, and for dancing');

  await press(page, 'Add Block');
  await page.getByRole('dialog').getByRole('combobox').fill('Hero');
  await page.getByRole('option', { name: 'Hero' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Add' }).click();
  await page.getByText('Required').first().waitFor();
  // count() does not wait, so the "Required" message has to be there first. While the Hero block
  // is unfinished there is no button to save; deleting the block brings it back.
  expect(await page.getByRole('button', { name: 'Save Blocks' }).count()).toBe(0);
  await press(page, 'Delete 4. Hero');
  await page.getByRole('dialog').getByRole('button', { name: 'Delete' }).click();

  await save(page);
  expect(await readBlocks(page)).toEqual(['Radio Block', 'Radio Block', 'Text Block']);
  const choices = page.getByLabel('label', { exact: true });
  expect(await choices.nth(1).inputValue()).toBe('For standing, and for dancing');
  expect(await choices.count()).toBe(4);
});

test('a task gets another name, and the old one back when that is refused', async () => {
  const page = await stage.enter('admin');
  await page.goto(`${stage.url}/editor/52/5202`);
  const title = page.getByRole('heading', { level: 2 }).first();
  const rename = async (from: string, to: string) => {
    await press(page, `Edit ${from}`);
    await page.getByRole('dialog').getByLabel('Task name').fill(to);
    expect(await findFaults(page)).toEqual([]);
    await page.keyboard.press('Enter');
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  };
  await rename('Which desk', 'Your new desk');
  await expect.poll(() => title.innerText()).toBe('Your new desk');
  // Set after the first rename has shown up, so that the single 500 meets the second one. The
  // dialog closes all the same, and the alert tells when the old title can be read.
  stage.company.control.trouble('PATCH workflow/v0.1/workflowtask/:id', { status: 500, times: 1 });
  await rename('Your new desk', 'No desk');
  await page.getByRole('alert').first().waitFor();
  expect(await title.innerText()).toBe('Your new desk');
});

test('a block with several inputs keeps each of them', async () => {
  const page = await stage.enter('admin');
  await page.goto(`${stage.url}/editor/52/5201`);
  const remote = page.getByRole('group', { name: 'inputValue - 1 Remote Worker' });
  await remote.getByLabel('Value').fill('at home');
  await save(page);
  await remote.getByLabel('Value').fill('in the garden');
  await save(page);
  expect(await remote.getByLabel('Value').inputValue()).toBe('in the garden');
  const blocks = stage.company.world.workflowRuns.book.tasks.get(5201)?.frontend_blob.blocks;
  // toMatchObject compares the length of the array too: exactly two inputs must be left, the
  // untouched first one still with its map.
  expect(blocks?.find(({ type }) => type === 'workAddress')?.inputValue).toMatchObject([
    { map: expect.stringContaining('attributes') },
    { value: 'in the garden' },
  ]);
});
