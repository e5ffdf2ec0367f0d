import { expect, test } from 'vitest';
import { people } from '../demo/people/people';
import { findFaults, setStage } from './browser';

const stage = setStage({ companyFor: 'journey' });

test('a conversation is read in the chat kit, and so is one with the agent', async () => {
  const { conversations, sockets } = stage.company.world;
  const { employee, manager } = people;
  const { id } = conversations.findDirect(employee.id, manager.id)!;
  const write = (text: string) => conversations.say(id, { user_id: manager.id, text });
  conversations.pageSize = 100;
  for (let count = 1; count <= 90; count += 1) write(`Point ${count} of my list`);

  const page = await stage.enter('employee');
  await page.evaluate(() => window.localStorage.setItem('lumenoTellwyn', 'yes'));
  await page.goto(`${stage.url}/app/messages/d/${manager.id}`);
  const talk = page.getByRole('region', { name: 'Conversation' });
  const isInSight = (text: string) =>
    talk.getByText(text, { exact: true }).evaluate((line) => {
      const { bottom, top } = line.getBoundingClientRect();
      return top >= 0 && bottom <= window.innerHeight;
    });
  await talk.getByText('Point 90 of my list').waitFor();
  await expect.poll(() => isInSight('Point 90 of my list')).toBe(true);
  expect(await findFaults(page)).toEqual([]);

  // Whoever reads back stays there while others write elsewhere, until there is something new here.
  await talk.focus();
  await expect
    .poll(async () => {
      await page.keyboard.press('Home');
      return talk.getByText('Point 3 of my list').count();
    })
    .toBe(1);
  await talk.getByText('Point 3 of my list').scrollIntoViewIfNeeded();
  const other = conversations.findDirect(employee.id, 122)!;
  conversations.say(other.id, { user_id: 122, text: 'The leg is fine.' });
  await page.getByText('The leg is fine.').waitFor();
  expect(await isInSight('Point 3 of my list')).toBe(true);
  write('That is all.');
  await talk.getByText('That is all.').waitFor();
  await expect.poll(() => isInSight('That is all.')).toBe(true);

  sockets.isRefusing = true;
  sockets.cut();
  write('One more thing.');
  sockets.isRefusing = false;
  await talk.getByText('One more thing.').waitFor();

  await page.setViewportSize({ width: 375, height: 740 });
  await page.goto(`${stage.url}/app/tellwyn/intent/few`);
  await talk.getByRole('button', { name: 'Walnut' }).waitFor();
  expect(await findFaults(page, '[data-component=ChatProvider]')).toEqual([]);
  await page.getByRole('button', { name: 'Close' }).click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
});

test('each theme of the chat kit is readable', async () => {
  const page = await stage.openPage();
  await page.goto(`${stage.url}/lumeno.html#/chat`);
  const themes = page.getByRole('combobox', { name: 'Select a theme' });
  for (const name of ['Tellwyn', 'Slack', 'Teams Light', 'Teams Dark', 'Teams High Contrast']) {
    await themes.click();
    await page.getByRole('option', { name, exact: true }).click();
    // Open, its list is measured too.
    await page.getByRole('combobox', { name: 'Select an option...' }).click();
    expect({ name, faults: await findFaults(page) }).toEqual({ name, faults: [] });
    await page.keyboard.press('Escape');
  }
});
