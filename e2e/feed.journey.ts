import type { Page } from 'playwright-core';
import { beforeEach, expect, test, vi } from 'vitest';
import type { Card } from '../demo/feed/cards';
import { people } from '../demo/people/people';
import { findFaults, setStage } from './browser';

const MAYA = people.employee.id;

// Each journey changes the feed.
const stage = setStage({ companyFor: 'journey' });
let page: Page;

beforeEach(async () => {
  page = await stage.enter('employee');
  await getCard('Laptop fan is louder than the workshop').waitFor();
});

const getFeed = () => page.getByRole('list', { name: 'Cards' });
const getCard = (title: string) =>
  getFeed()
    .locator('[data-component=ListCard]')
    .filter({ has: page.getByRole('heading', { name: title, exact: true }) });
const getDetail = () => page.getByRole('region', { name: 'Details' });
const readTitles = () => getFeed().getByRole('heading').allTextContents();

/** What the company knows of a card of the person. */
function findCard(title: string): Card {
  const cards = stage.company.world.cards.all();
  const card = cards.find(({ header, recipient }) => header.text === title && recipient === MAYA);
  if (!card) throw new Error(`There is no card "${title}".`);
  return card;
}

function push(card: Card): void {
  const { cards, sockets } = stage.company.world;
  sockets.push('cardfeed.QvrCard', cards.put(card), [MAYA]);
}

async function choose(section: string, option: string): Promise<void> {
  await page.getByRole('button', { name: 'Filter' }).click();
  await page.getByRole('tab', { name: section }).click();
  await page.locator('#qvr-cards label').getByText(option, { exact: true }).click();
  await page.keyboard.press('Escape');
}

test('the chosen order is there again after a reload, and with it every kind of card', async () => {
  await choose('Show', 'Requests');
  await getCard('Laptop fan is louder than the workshop').waitFor({ state: 'detached' });
  await choose('Sort by', 'Updated: Old to New');
  await getCard('Tidy the drawing cabinet').waitFor();
  await vi.waitFor(async () => expect((await readTitles())[0]).not.toContain('Linnea'));
  // Long enough for a second page, which comes by itself.
  const readFirst = async () => (await readTitles()).slice(0, 10);
  await vi.waitFor(async () => expect(await readFirst()).toHaveLength(10));
  const titles = await readFirst();
  await page.reload();
  await getFeed().waitFor();
  await choose('Show', 'Requests');
  await vi.waitFor(async () => expect(await readFirst()).toEqual(titles));
});

test('a pushed card appears, changes and leaves, and the place where somebody reads stays', async () => {
  const old = findCard('The lift rests for a while');
  const card = { ...old, id: 77, eid: 'new', object_id: 77, header: { text: 'There is cake' } };
  const neighbour = getCard('Summer party on the roof');
  await neighbour.scrollIntoViewIfNeeded();
  const readPlace = async () => Math.round((await neighbour.boundingBox())!.y);
  const place = await readPlace();
  push({ ...card, priority: 1, sys_date_updated: new Date().toISOString() });
  await getCard('There is cake').waitFor({ state: 'attached' });
  expect(Math.abs((await readPlace()) - place)).toBeLessThan(2);

  push({ ...card, content: [{ text: 'It is gone.' }] });
  await getCard('There is cake').getByText('It is gone.').waitFor();
  push({ ...card, state: 'DELETED' });
  await getCard('There is cake').waitFor({ state: 'detached' });
});

test('a double click dismisses one card, and not the one that moves up under the pointer', async () => {
  const old = findCard('Forty stools for Kyoto');
  for (const id of [71, 72, 73]) {
    push({ ...old, id, eid: `${id}`, object_id: id, header: { text: `Cake ${id}` }, priority: 0 });
  }
  await getCard('Cake 71').waitFor();
  const dismiss = getFeed()
    .locator('[data-component=ListCard]')
    .first()
    .getByRole('button', { name: 'Dismiss' });
  await dismiss.hover();
  for (const clickCount of [1, 2]) {
    await page.mouse.down({ clickCount });
    await page.mouse.up({ clickCount });
    await vi.waitFor(async () =>
      expect((await readTitles()).filter((title) => title.startsWith('Cake'))).toHaveLength(2),
    );
  }
  // Time enough for the second to leave, too.
  await page.waitForTimeout(300);
  expect((await readTitles()).filter((title) => title.startsWith('Cake'))).toHaveLength(2);
  expect(new URL(page.url()).pathname).toBe('/app/home');
});

test('an address opens an old card, and keeps it while the feed starts over', async () => {
  const old = findCard('Ten years of Matti');
  await page.goto(`${stage.url}/app/home/announcement/${old.object_id}`);
  await getDetail().getByRole('heading', { name: 'Ten years of Matti' }).waitFor();
  await getFeed().waitFor();
  await choose('Show', 'Announcements');
  await getCard('The lift rests for a while').waitFor({ state: 'detached' });
  await getDetail().getByText('He has fixed 4,112 things.').waitFor();

  await getDetail().getByRole('button', { name: 'Dismiss' }).click();
  await page.waitForURL(/\/app\/home$/);
  expect(findCard('Ten years of Matti').state).toBe('DELETED');
  await page.goto(`${stage.url}/app/home/announcement/${old.object_id}`);
  await getDetail().getByText('I could not locate what you are looking for.').waitFor();

  // No link in the feed leads to the page of an event.
  await page.goto(`${stage.url}/app/home/event/${findCard('First aid refresher').object_id}`);
  await getDetail().getByRole('button', { name: 'Dismiss' }).click();
  await page.waitForURL(/\/app\/home$/);
});

test('the conversation about a request can be left, whether the feed shows the request or not', async () => {
  const { channel_id: channel, id } = findCard('Laptop fan is louder than the workshop');
  const unsubscribe = getDetail().getByRole('button', { name: 'Unsubscribe' });
  await choose('Show', 'Requests');
  await getCard('Laptop fan is louder than the workshop').waitFor({ state: 'detached' });
  await page.evaluate((path) => {
    window.history.pushState(null, '', path);
    window.dispatchEvent(new PopStateEvent('popstate'));
  }, `/app/home/${id}/chat/${channel}`);
  page.on('dialog', (dialog) => void dialog.accept());
  await unsubscribe.click();
  await page.waitForURL(/\/app\/home$/);
  expect(findCard('Laptop fan is louder than the workshop').state).toBe('DELETED');
});

test('what is done about a card ends as the company says, and no card gets lost on the way', async () => {
  page.on('dialog', (dialog) => void dialog.accept());
  const act = async (title: string, action: string) => {
    await getCard(title).getByRole('button', { name: 'Options' }).click();
    await getCard(title).getByRole('button', { name: action }).click();
  };
  await act('Laptop fan is louder than the workshop', 'Nudge');
  await vi.waitFor(() =>
    expect(findCard('Laptop fan is louder than the workshop').operation_state).toBe('NUDGED'),
  );
  await getCard('Laptop fan is louder than the workshop')
    .getByRole('button', { name: 'Options' })
    .click();
  const nudged = getCard('Laptop fan is louder than the workshop').getByRole('button', {
    name: 'Nudged',
  });
  expect(await nudged.isDisabled()).toBe(true);

  await act('Linnea asks for a brighter desk lamp', 'Snooze');
  await getCard('Linnea asks for a brighter desk lamp').waitFor({ state: 'detached' });
  await getCard('Choose your emergency contact').getByRole('button', { name: 'Done' }).click();
  await getCard('Choose your emergency contact').getByRole('button', { name: 'Dismiss' }).click();
  await getCard('Choose your emergency contact').waitFor({ state: 'detached' });
  await getCard('The lift rests for a while').getByRole('button', { name: 'Dismiss' }).click();
  await getCard('The lift rests for a while').waitFor({ state: 'detached' });

  const left = stage.company.world.cards
    .all()
    .filter(({ recipient, state }) => recipient === MAYA && !/DELETED|SNOOZED/.test(state));
  await vi.waitFor(async () => {
    await getFeed().locator('[data-component=ListCard]').last().scrollIntoViewIfNeeded();
    expect((await readTitles()).toSorted()).toEqual(
      left.map(({ header }) => header.text).toSorted(),
    );
  }, 20_000);
});

test('a failed action gives the card back with a message, and an answer is never lost', async () => {
  const { control } = stage.company;
  control.trouble('POST cards/v0.1/card/:id/dismiss', { status: 500, times: 1 });
  const dismiss = getCard('The lift rests for a while').getByRole('button', { name: 'Dismiss' });
  await dismiss.click();
  await page.getByRole('region', { name: 'Notices' }).getByText('500').waitFor();
  await dismiss.click();
  await getCard('The lift rests for a while').waitFor({ state: 'detached' });

  control.trouble('POST cards/v0.1/card/:id/submit_feedback', { status: 503, times: 1 });
  const survey = getCard('How do you like the new lunch?');
  await survey.getByRole('button', { name: 'Good' }).click();
  await page.getByRole('region', { name: 'Notices' }).getByText('503').waitFor();
  await survey.getByRole('button', { name: 'Good' }).click();
  await survey.waitFor({ state: 'detached' });
  expect(control.requestsTo('POST cards/v0.1/card/:id/submit_feedback')).toHaveLength(2);
  expect(control.requestsTo('POST cards/v0.1/card/:id/dismiss')).toHaveLength(3);
});

test('a feed that cannot load says so, and is there after another try', async () => {
  stage.company.control.trouble('GET cards/v0.1/card', { status: 500 });
  await page.reload();
  const tryAgain = page.getByRole('alert').getByRole('button', { name: 'Try again' });
  await tryAgain.waitFor();
  expect(await page.getByText('There are no cards in your Home Feed.').count()).toBe(0);
  stage.company.control.calm();
  await tryAgain.click();
  await getCard('Laptop fan is louder than the workshop').waitFor();
  expect(await tryAgain.count()).toBe(0);

  stage.company.control.trouble('GET cards/v0.1/card/:id', { status: 500, times: 1 });
  await page.goto(`${stage.url}/app/home/event/143`);
  await page.getByRole('button', { name: 'Try again' }).click();
  await page.getByRole('heading', { name: 'First aid refresher' }).first().waitFor();
});

test('cards are found behind a page of which none is shown', async () => {
  const gone = { id: 9001, type: 'TASK', state: 'DELETED' };
  const next = `${stage.url}/api/cards/v0.1/card/?limit=10`;
  const body = { count: 20, next, previous: null, results: [gone] };
  stage.company.control.trouble('GET cards/v0.1/card', { body, status: 200, times: 1 });
  await page.reload();
  await getCard('Laptop fan is louder than the workshop').waitFor();
  expect(await page.getByText('There are no cards in your Home Feed.').count()).toBe(0);
});

test('a link from an e-mail answers a survey once', async () => {
  const { id } = findCard('How did Priya do?');
  await page.goto(`${stage.url}/app/feedback/?card_id=${id}&choice=2&survey_identifier=help-desk`);
  await page.waitForURL(/\/app\/home$/);
  await page.getByRole('dialog').waitFor();
  const answers = stage.company.control.requestsTo('POST cards/v0.1/card/:id/submit_feedback');
  expect(answers.map(({ body }) => body)).toEqual([
    { card_id: String(id), choice: '2', survey_identifier: 'help-desk' },
  ]);
});

test('an article opens from a card, leads to another, and goes with its page', async () => {
  const text = 'Read [How to wake a tired laptop](snow.KB 0a1b).';
  const card = findCard('Laptop fan is louder than the workshop');
  stage.company.world.cards.put({ ...card, content: [{ text }] });
  await page.reload();
  const link = getFeed().getByRole('link', { name: 'How to wake a tired laptop' });
  const article = page.getByRole('dialog', { name: 'How to wake a tired laptop' });
  await link.click();
  await article.frameLocator('iframe').getByText('Passwords, old and new').click();
  await page.getByRole('dialog', { name: 'Passwords, old and new' }).waitFor();
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });

  await page.getByRole('link', { name: 'Contacts' }).click();
  await page.getByRole('link', { name: 'Home' }).click();
  await link.click();
  await article.waitFor();
  await page.goBack();
  await article.waitFor({ state: 'detached' });
  expect(new URL(page.url()).pathname).toMatch(/^\/app\/contacts/);
});

test('the feed works by keyboard alone, and nothing in it keeps people out', async () => {
  const press = async (...keys: string[]) => {
    for (const key of keys) await page.keyboard.press(key);
  };
  const readFocus = () => page.evaluate(() => document.activeElement?.textContent);
  await page.getByRole('button', { name: 'Filter' }).focus();
  await press('Tab', 'Enter');
  await getDetail()
    .getByRole('heading', { name: 'Laptop fan is louder than the workshop' })
    .and(page.locator(':focus'))
    .waitFor();
  // "Back" stands before it, and leads to the card.
  await press('Shift+Tab', 'Enter');
  await getCard('Laptop fan is louder than the workshop').locator('a:focus').waitFor();
  // Past the picture and on to the menu of the card.
  while (!(await isFocusOn('Options'))) await press('Tab');
  await press('Enter', 'Tab', 'Tab', 'Tab');
  expect(await readFocus()).toBe('Nudge');
  await press('Enter');
  await vi.waitFor(async () =>
    expect(await readFocus()).toBe('Laptop fan is louder than the workshop'),
  );
  while ((await readFocus()) !== 'Done') await press('Tab');
  await press('Enter');
  await getCard('Choose your emergency contact')
    .getByRole('button', { name: 'Dismiss', disabled: false })
    .waitFor();
  expect(await readFocus()).toBe('Dismiss');
  await press('Enter');
  await getCard('Choose your emergency contact').waitFor({ state: 'detached' });
  // The next card has taken its place.
  await getCard('Good to see you, Maya').locator(':focus').waitFor();

  expect(await findFaults(page)).toEqual([]);
  await page.setViewportSize({ width: 375, height: 740 });
  expect(await findFaults(page)).toEqual([]);
});

function isFocusOn(name: string): Promise<boolean> {
  return page.evaluate(
    (label) => document.activeElement?.getAttribute('aria-label') === label,
    name,
  );
}
