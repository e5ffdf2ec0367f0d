import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { talkForLong } from '../demo/people/crowd';
import { PASSWORD, people, type PersonKey } from '../demo/people/people';
import { loseAnswer, setStage } from './browser';

const BOX = 'Send message...';

const stage = setStage();

async function enter(key: PersonKey, path = ''): Promise<Page> {
  const page = await stage.enter(key);
  if (path) await goTo(page, path);
  return page;
}

/** As a link inside the application does. */
async function goTo(page: Page, path: string): Promise<void> {
  await page.getByRole('navigation', { name: 'Main menu' }).waitFor();
  await page.evaluate((address) => {
    window.history.pushState(null, '', address);
    window.dispatchEvent(new PopStateEvent('popstate'));
  }, path);
}

const getBox = (page: Page) => page.getByRole('textbox', { name: BOX });
const getMessage = (page: Page, text: string) =>
  page.getByRole('article').getByText(text, { exact: true });

async function say(page: Page, text: string): Promise<void> {
  // The box reads so once it can send.
  await page.getByPlaceholder(BOX).fill(text);
  await page.keyboard.press('Enter');
}

interface SentBody {
  readonly metadata?: object;
}

test('somebody gets help without a mouse', async () => {
  const page = await enter('serviceAgent');
  await page.getByRole('button', { name: 'Get Help' }).press('Enter');
  // Whoever is quick writes before the conversation has opened.
  await getBox(page).waitFor();
  await page.keyboard.type('My laptop');
  await page.getByPlaceholder(BOX).waitFor();
  await page.keyboard.press('Enter');

  const press = async (label: string, ...keys: string[]) => {
    const readFocused = () => page.evaluate(() => document.activeElement?.textContent);
    await expect.poll(readFocused).toContain(label);
    for (const key of keys) await page.keyboard.press(key);
  };
  await press('It is slow', 'Tab', 'Tab', 'Enter');
  await getMessage(page, 'It gets hot').waitFor();
  await press('Yes', 'Tab', 'Enter');
  await getMessage(page, 'Good! Anything else?').waitFor();

  // Beside a question in the conversation stands the input, where people go on.
  await page.keyboard.type('date');
  await page.keyboard.press('Enter');
  await page.getByRole('combobox', { name: 'Date' }).press('5');
  await page.keyboard.type('/1/2027');
  await page.keyboard.press('Enter');
  await page.getByText('Noted:').waitFor();
  await page.keyboard.type('bye');
  await page.keyboard.press('Enter');
  await press('Close', 'Tab', 'Enter');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await press('Get Help', 'Enter');
  await page.getByPlaceholder(BOX).waitFor();
  expect(await getMessage(page, 'My laptop').count()).toBe(0);
});

test('a question that comes while somebody writes is not answered by their keys', async () => {
  const page = await enter('manager');
  await page.getByRole('button', { name: 'Get Help' }).click();
  const letAsk = stage.company.control.hold('FRAME chat/v0.1/messages');
  await say(page, 'confirm');
  await page.keyboard.type('I would');
  letAsk();
  await page.keyboard.type(' rather think about it for a while', { delay: 20 });
  await getMessage(page, 'Are you sure?').waitFor();
  await page.keyboard.press('Space');
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: 'No', exact: true }).click();
  await getMessage(page, 'No').waitFor();
  expect(await getMessage(page, 'Yes').count()).toBe(0);
  expect(await getBox(page).inputValue()).toMatch(/^I would/);
});

test('the agent asks in many ways, and understands each answer', async () => {
  const page = await stage.enter('yuki.tanabe');
  await page.getByRole('button', { name: 'Get Help' }).click();
  const talk = page.getByRole('dialog').first();
  const press = (name: string) => talk.getByRole('button', { name, exact: true }).click();

  await say(page, 'many');
  await talk.getByRole('combobox').click();
  await page.getByRole('option', { name: 'Walnut' }).click();
  await getMessage(page, 'Walnut').first().waitFor();

  await say(page, 'search');
  await talk.getByRole('combobox').pressSequentially('yot');
  await page.getByRole('option', { name: 'Kyoto' }).click();
  await press('Send');
  await getMessage(page, 'Kyoto').first().waitFor();

  await say(page, 'list');
  await press('Choose a room');
  await page.getByRole('radio', { name: 'Stool' }).check();
  await page.getByRole('button', { name: 'Select' }).click();
  await getMessage(page, 'Stool').first().waitFor();

  await say(page, 'api');
  await press('Order it');
  await getMessage(page, 'Ordered. It comes on Tuesday.').waitFor();

  await say(page, 'rate');
  await press('Good');
  await talk.getByText('Thank you for your feedback.').waitFor();

  await say(page, 'reopen');
  await press('Reopen This Issue');
  await talk.getByText('is open again.').waitFor();

  await say(page, 'ticket');
  await press('Okay');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  const sent = stage.company.control.frames.map(({ body }) => (body as SentBody).metadata);
  expect(sent.filter(Boolean).slice(-3)).toMatchObject([
    { select: { label: 'Walnut' } },
    { select: { label: 'Kyoto' } },
    { select_special: { label: 'Stool' } },
  ]);
});

test('behind the window in which the agent is tried out, people keep their own feed', async () => {
  const page = await enter('serviceAgent');
  const readFeed = () => page.locator('#qvr-cards h2').allTextContents();
  // The last of the feed, whose cards come one after the other.
  await page.getByRole('heading', { name: 'Ten years of Matti' }).waitFor();
  await page.getByRole('button', { name: 'Get Help' }).click();
  const own = await readFeed();
  const talk = page.getByRole('dialog').first();
  await talk.getByRole('button', { name: 'Options' }).click();
  await page.getByRole('menuitem', { name: 'Impersonate User' }).click();
  await page.getByRole('dialog').last().getByRole('button', { name: 'Maya Lindqvist' }).click();
  await page.getByRole('button', { name: 'Select', exact: true }).click();
  await talk.getByText('Hello Maya!').waitFor();
  // Its placeholder tells of the connection in her name.
  await page.getByPlaceholder(BOX).waitFor();
  const { cards, sockets } = stage.company.world;
  const hers = cards.all().find(({ recipient }) => recipient === people.employee.id)!;
  sockets.push('cardfeed.QvrCard', { ...hers, id: 7 }, [people.employee.id]);
  await page.waitForTimeout(500);
  expect(await readFeed()).toEqual(own);
});

test('two people see each other write, and what is new', async () => {
  const [maya, tomas] = [await enter('employee', '/app/messages/d/102'), await enter('manager')];
  const unread = tomas.getByRole('navigation').getByText('1 unread message');
  await say(maya, 'Lunch at one?');
  await getMessage(maya, 'Lunch at one?').waitFor();
  await unread.waitFor({ state: 'attached' });
  await goTo(tomas, '/app/messages/d/101');
  await getMessage(tomas, 'Lunch at one?').waitFor();
  await unread.waitFor({ state: 'detached' });

  const file = { name: 'Menu of today.txt', mimeType: 'text/plain', buffer: Buffer.from('Soup') };
  await maya.getByTestId('chat-file').setInputFiles(file);
  await maya.getByRole('button', { name: 'Remove Menu of today.txt' }).waitFor();
  // It arrives, but the answer gets lost. Then the input doesn't offer to send it again.
  await loseAnswer(maya, 'POST', '**/chat/v0.1/messages/');
  await maya.keyboard.press('Enter');
  await tomas.getByRole('article').getByText('Menu of today.txt').waitFor();
  await maya.getByRole('alert').waitFor();
  await maya.getByRole('button', { name: 'Remove Menu of today.txt' }).waitFor({
    state: 'detached',
  });

  await tomas.getByPlaceholder(BOX).pressSequentially('Yes');
  await maya.getByText('is typing...').waitFor({ state: 'attached' });
  await maya.getByText('is typing...').waitFor({ state: 'detached' });
  // A look at something else costs nobody a word.
  await tomas.getByRole('link', { name: 'Home' }).click();
  await tomas.goBack();
  await tomas.getByPlaceholder(BOX).waitFor();
  await tomas.keyboard.type(', please');
  await tomas.keyboard.press('Enter');
  await getMessage(maya, 'Yes, please').waitFor();
  expect(await getMessage(maya, 'Lunch at one?').count()).toBe(1);
});

test('after a lost connection, a conversation is what it is for somebody who comes anew', async () => {
  const { world } = stage.company;
  const page = await enter('employee', '/app/messages/d/122');
  const channel = world.conversations.findDirect(people.employee.id, 122);
  const write = (text: string) => world.conversations.say(channel!.id, { user_id: 122, text });
  const readAll = () => page.getByRole('article').allTextContents();

  await page.getByPlaceholder(BOX).fill('The leg is');
  world.sockets.isRefusing = true;
  world.sockets.cut();
  write('Are you there?');
  write('Hello?');
  await page.getByPlaceholder('Connecting...').waitFor();
  await page.keyboard.type(' fine.');
  await page.keyboard.press('Enter');
  expect(await getBox(page).inputValue()).toBe('The leg is fine.');
  world.sockets.isRefusing = false;
  await getMessage(page, 'Hello?').waitFor({ timeout: 15_000 });
  world.sockets.disturbance = { isDoubled: true, delay: 300 };
  await page.keyboard.press('Enter');
  await getMessage(page, 'The leg is fine.').waitFor();

  // Time enough for its double.
  await page.waitForTimeout(400);

  const before = await readAll();
  await page.reload();
  await getMessage(page, 'The leg is fine.').waitFor();
  expect(await readAll()).toEqual(before);
  expect(before.filter((text) => text.includes('The leg is fine.'))).toHaveLength(1);
});

test('a link from outside asks the agent its question, after signing in', async () => {
  const page = await stage.openPage();
  await page.goto(`${stage.url}/app/tellwyn?phrase=A+holiday+%26+a+rest&submit=Y`);
  await page.getByLabel('Email or username').fill(people.admin.email);
  await page.getByLabel('Password').fill(PASSWORD);
  await page.keyboard.press('Enter');
  await getMessage(page, 'Lovely. Which day would you like to be away?').waitFor();
  expect(new URL(page.url()).pathname).toBe('/app/home');

  // Without "submit" the question is only proposed, and what was written stays before it.
  await getBox(page).fill('Tomorrow.');
  await page.getByRole('button', { name: 'Close' }).click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await page.goto(`${stage.url}/portal?phrase=My+password`);
  await page.getByPlaceholder(BOX).waitFor();
  expect(await getBox(page).inputValue()).toBe('My password');
});

test('a conversation that is on its way looks like one', async () => {
  const page = await enter('employee');
  const release = stage.company.control.hold('GET chat/v0.1/direct_channels/:id/messages');
  await goTo(page, `/app/messages/d/${people.serviceAgent.id}`);
  const spinner = page.locator('[data-component=ChatRoom]').getByRole('status');
  const isInSight = await spinner.evaluate((element) => {
    const { x, y, width, height } = element.getBoundingClientRect();
    return document.elementFromPoint(x + width / 2, y + height / 2) === element;
  });
  expect(isInSight).toBe(true);
  release();
});

test('a closed window leaves no conversation behind', async () => {
  const { control } = stage.company;
  const page = await enter('employee');
  await page.goto(`${stage.url}/app/tellwyn/intent/few`);
  await page.getByRole('dialog').getByRole('article').first().waitFor();
  const readSteps = () =>
    control.requests.flatMap(({ path }) => /^tellwyn.*\/(\w+)$/.exec(path)?.[1] ?? []);
  const start = readSteps().length;
  await page.getByRole('button', { name: 'Close' }).click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  // Time enough to begin another one.
  await page.waitForTimeout(300);
  expect(readSteps().slice(start)).toEqual(['set_exit_method']);
});

test('nothing moves for somebody who reads what was said before', async () => {
  const { world } = stage.company;
  const channelId = talkForLong(world, 300);
  const page = await enter('employee', `/app/messages/s/${channelId}`);
  await page.getByPlaceholder(BOX).waitFor();
  const view = page.locator('#chat-area > div');
  const readEnd = () =>
    view.evaluate((area) => area.scrollHeight - area.scrollTop - area.clientHeight);
  expect(await readEnd()).toBeLessThan(2);

  const articles = page.getByRole('article');
  const loaded = await articles.count();
  await view.hover();
  for (let turns = 0; turns < 40 && (await articles.count()) < loaded + 60; turns += 1) {
    await page.mouse.wheel(0, -400);
    await page.waitForTimeout(50);
  }
  expect(await articles.count()).toBeGreaterThan(loaded + 59);
  await page.waitForTimeout(300);
  const seen = await page.evaluateHandle(() =>
    document.elementFromPoint(800, 400)!.closest('article')!,
  );
  const readPlace = () =>
    seen.evaluate((article) => Math.round(article.getBoundingClientRect().top));
  const place = await readPlace();
  world.conversations.say(channelId, { user_id: people.manager.id, text: 'News!' });
  await page.getByRole('button', { name: 'New messages' }).waitFor();
  expect(await readPlace()).toBe(place);
  await page.getByRole('button', { name: 'New messages' }).click();
  await expect.poll(readEnd).toBeLessThan(2);

  // At the very top, older messages join above the one that is read.
  for (let count = await articles.count(); count < 240; count = await articles.count()) {
    const oldest = await view.evaluateHandle((area) => {
      area.scrollTop = 0;
      const text = area.querySelector('article p')!;
      return { text, top: text.getBoundingClientRect().top };
    });
    await expect.poll(() => articles.count()).toBeGreaterThan(count);
    expect(
      await oldest.evaluate(({ text, top }) => Math.abs(text.getBoundingClientRect().top - top)),
    ).toBeLessThan(2);
  }
});
