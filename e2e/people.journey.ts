import type { Page } from 'playwright-core';
import { beforeEach, expect, test } from 'vitest';
import { hireMany } from '../demo/people/crowd';
import { people } from '../demo/people/people';
import { setStage, signIn } from './browser';

const stage = setStage();
let page: Page;

beforeEach(async () => {
  page = await stage.openPage();
});

const list = () => page.getByRole('region', { name: 'Contacts' });
const profile = () => page.getByRole('region', { name: 'Details' });
const person = (name: string) => list().getByRole('link', { name });
const shownName = () => profile().getByRole('heading', { level: 2 });

async function openContacts(who: 'employee' | 'manager') {
  await signIn(page, stage.url, who);
  await page.getByRole('link', { name: 'Contacts' }).click();
}

async function show(choice: string) {
  await list().getByRole('button', { expanded: false }).first().click();
  await list().getByRole('radio', { name: choice, exact: true }).click();
  await page.keyboard.press('Escape');
}

test('finds a colleague, reads who she is, and starts a chat with her', async () => {
  await openContacts('employee');
  await page.getByRole('searchbox', { name: 'Search' }).fill('hannah');
  await page.getByRole('link', { name: 'Hannah Goldberg' }).click();
  await profile().getByRole('heading', { name: 'Hannah Goldberg' }).waitFor();
  await profile().getByText('Floor: First floor').waitFor();
  await profile().getByRole('link', { name: 'Camille Tremblay' }).waitFor();
  expect(await profile().getByText('Personal Info').count()).toBe(0);
  await profile().getByRole('link', { name: 'Chat Now' }).click();
  await profile().getByRole('textbox').fill('Hello Hannah, we have not met yet.');
  await page.keyboard.press('Enter');
  await profile().getByText('we have not met yet').waitFor();
  await profile().getByText('Hannah Goldberg').first().waitFor();
});

test('a slow answer about one person never replaces the person clicked last', async () => {
  await openContacts('employee');
  const { control } = stage.company;
  const answerLate = control.hold('GET qvruser/v0.1/users/119');
  await person('Mateo Ibarra').click();
  await expect.poll(() => control.requestsTo('GET qvruser/v0.1/users/119').length).toBe(1);
  await person('Yuki Tanabe').click();
  await profile().getByText('yuki.tanabe@').waitFor();

  const late = page.waitForResponse((answer) => answer.url().endsWith('/users/119/'));
  answerLate();
  await (await late).finished();
  // Time enough to show him by mistake.
  await page.waitForTimeout(200);
  expect(await shownName().textContent()).toBe('Yuki Tanabe');
  expect(await profile().getByText('yuki.tanabe@').count()).toBe(1);
  expect(await person('Yuki Tanabe').getAttribute('aria-current')).toBe('true');
});

test('favorites come and go, and a manager sees who is new', async () => {
  await openContacts('employee');
  await show('My Favorites');
  await person('Emília Kovács').click();
  const favorite = profile().getByRole('button', { name: 'Favorite' });
  await favorite.click();
  await person('Emília Kovács').waitFor({ state: 'hidden' });
  expect(await list().getByRole('link').count()).toBe(1);
  await favorite.click();
  await person('Emília Kovács').waitFor();

  await page.close();
  page = await stage.openPage();
  await openContacts('manager');
  await show('New Hires');
  await person('Yuki Tanabe').waitFor({ state: 'hidden' });
  expect(await list().getByRole('link').allTextContents()).toEqual(['Tariq Aziz']);
});

test('names a delegate without disturbing the list beside', async () => {
  await openContacts('employee');
  await show('All');
  await person('Oluwaseun Adeyemi').waitFor();
  await page.getByRole('link', { name: 'Maya Lindqvist' }).first().click();
  await profile().getByRole('button', { name: 'Add', exact: true }).click();
  const dialog = page.getByRole('dialog', { name: 'Choose a delegate' });
  await dialog.getByRole('button', { name: 'Yuki Tanabe' }).click();
  await dialog.getByRole('button', { name: 'Done' }).click();
  await profile().getByRole('link', { name: 'Yuki Tanabe' }).waitFor();
  expect(await person('Oluwaseun Adeyemi').count()).toBe(1);
  await profile().getByRole('button', { name: 'Remove' }).click();
  await profile().getByRole('button', { name: 'Add', exact: true }).waitFor();
});

test('who has left has no profile, and a failed one can be tried again', async () => {
  await openContacts('employee');
  await page.goto(`${stage.url}/app/contacts/${people.leaver.id}`);
  await page.waitForURL('**/app/contacts');
  await profile().getByText('anke.t.hooft@').waitFor();
  stage.company.control.trouble('GET qvruser/v0.1/users/:id', { status: 500, times: 1 });
  await person('Yuki Tanabe').click();
  await profile().getByRole('button', { name: 'Try again' }).click();
  await profile().getByText('yuki.tanabe@').waitFor();
  expect(await shownName().textContent()).toBe('Yuki Tanabe');
});

test('what could not be loaded comes by itself when the device is online again', async () => {
  await signIn(page, stage.url, 'employee');
  const contacts = page.getByRole('link', { name: 'Contacts' });
  await contacts.waitFor();
  await page.context().setOffline(true);
  await contacts.click();
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  await tryAgain.first().waitFor();
  await page.context().setOffline(false);
  await person('Yuki Tanabe').waitFor();
  await shownName().waitFor();
  await expect.poll(() => tryAgain.count()).toBe(0);
});

test('leafs through a large company by letter, in both directions, and keeps the place', async () => {
  hireMany(stage.company.world, 2000);
  await openContacts('employee');
  await show('All');
  await page.getByRole('toolbar', { name: 'Jump to a letter' }).waitFor();
  // By keyboard alone: the letters are one stop, and the people follow.
  await page.keyboard.press('Tab');
  await page.keyboard.press('m');
  await page.keyboard.press('Enter');
  await list().getByRole('heading', { name: 'M', exact: true }).waitFor();
  await expect.poll(readTopName).toMatch(/ M/);
  const first = await readTopName();
  expect(await page.evaluate(() => document.activeElement?.textContent)).toBe(first);

  await page.mouse.move(400, 500);
  await page.mouse.wheel(0, -400);
  await list().getByRole('heading', { name: 'L', exact: true }).waitFor();
  await page.waitForTimeout(300);
  const seen = await readTopName();
  expect(seen).toMatch(/ L/);

  await page.setViewportSize({ width: 375, height: 740 });
  const shown = await readNames();
  await list().getByRole('link', { name: shown[2] }).first().click();
  await profile().getByRole('heading', { name: shown[2] }).waitFor();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect.poll(readNames).toEqual(shown);
});

async function readTopName() {
  return (await readNames())[0];
}

/** Who stands in the visible part of the list. */
function readNames(): Promise<string[]> {
  return page.evaluate(() => {
    const view = document.querySelector('#qvr-directory .scroll-content');
    const { top = 0, bottom = 0 } = view?.getBoundingClientRect() ?? {};
    return Array.from(view?.querySelectorAll('li') ?? [])
      .filter((row) => {
        const box = row.getBoundingClientRect();
        return box.bottom > top + 40 && box.top < bottom;
      })
      .map((row) => row.querySelector('a')?.textContent ?? '');
  });
}

test('a manager who has let somebody go moves the first day of somebody new', async () => {
  await signIn(page, stage.url, 'beatriz.fonseca');
  page.on('dialog', (question) => void question.accept());
  const choose = async (name: string, action: string) => {
    await person(name).click();
    await profile().getByRole('heading', { name }).waitFor();
    await profile().getByRole('button', { name: 'Actions' }).click();
    await page.getByRole('menuitem', { name: action }).click();
  };
  await page.getByRole('link', { name: 'Contacts' }).click();
  await choose('João Batista', 'Terminate');
  await page.getByText('Termination process has started').waitFor();
  await choose('Marcus Boateng', 'Edit Start Date');
  const reason = page.getByLabel('Please provide a reason');
  await reason.fill('A later flight');
  expect(await reason.inputValue()).toBe('A later flight');
});
