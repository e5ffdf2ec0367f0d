import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { people } from '../demo/people/people';
import { setStage } from './browser';

const MAYA = people.employee.id;
const TOMAS = people.manager.id;
const PATIENTLY = { timeout: 15_000 };

const stage = setStage();

/** Two windows of one browser, both showing the talks with colleagues. */
async function openWindows(): Promise<readonly [Page, Page]> {
  // Too narrow for a conversation beside the list to count as seen.
  const first = await stage.enter('employee', { viewport: { width: 900, height: 740 } });
  return [await openList(first), await openList(await first.context().newPage())];
}

/** The conversation beside it holds the same names and words. */
const getList = (page: Page) => page.locator('.qvr-secondary');

async function openList(page: Page): Promise<Page> {
  const connected = page.waitForEvent('websocket', (socket) => socket.url().endsWith('/ws'));
  await page.goto(`${stage.url}/app/messages/d`);
  await connected;
  await getList(page).getByRole('link', { name: 'Tomás Herrera' }).waitFor();
  return page;
}

const readUnread = async (page: Page) =>
  Number(/\d+/.exec(await page.locator('#nav-socialize').innerText())?.[0] ?? 0);

const readEntries = async (page: Page) => {
  const entries = getList(page).locator('li.item');
  return [
    await entries.getByRole('link').allInnerTexts(),
    await entries.locator('p').allInnerTexts(),
    await entries.filter({ hasText: 'unread' }).count(),
  ];
};

test('two windows count the same messages as unread, whichever of them reads', async () => {
  const { conversations } = stage.company.world;
  const talk = conversations.findDirect(MAYA, TOMAS)!;
  const windows = await openWindows();
  await expect.poll(() => readUnread(windows[0]), PATIENTLY).toBeGreaterThan(0);
  const before = await readUnread(windows[0]);
  conversations.say(talk.id, { user_id: TOMAS, text: 'Are you there?' });
  for (const page of windows) {
    await getList(page).getByText('Are you there?').waitFor();
    await expect.poll(() => readUnread(page), PATIENTLY).toBe(before + 1);
  }
  const waiting = conversations.countUnread(talk, MAYA);
  conversations.markRead(talk, MAYA);
  for (const page of windows)
    await expect.poll(() => readUnread(page), PATIENTLY).toBe(before + 1 - waiting);
});

test('after a lost connection the list and its counts are those of a fresh page', async () => {
  const { conversations, sockets } = stage.company.world;
  const [page] = await openWindows();
  sockets.isRefusing = true;
  sockets.cut();
  for (const talk of conversations.channelsOf(MAYA, 'direct').slice(3, 6)) {
    const writer = talk.participants.find((id) => id !== MAYA)!;
    conversations.say(talk.id, { user_id: writer, text: `Nobody heard this, ${talk.id}` });
  }
  sockets.isRefusing = false;
  await expect.poll(() => readEntries(page).then(String), PATIENTLY).toContain('Nobody heard');
  const fresh = await openList(await page.context().newPage());
  expect(await readEntries(page)).toEqual(await readEntries(fresh));
  await expect.poll(() => readUnread(page), PATIENTLY).toBe(await readUnread(fresh));
});
