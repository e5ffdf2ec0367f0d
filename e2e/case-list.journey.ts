import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { findFaults, setStage } from './browser';

// Each journey changes the queue.
const stage = setStage({ companyFor: 'journey' });

const getList = (page: Page) => page.getByRole('list', { name: 'Cases' });
const getCard = (page: Page, title: string) =>
  getList(page).locator('[data-component=ListCard]').filter({ hasText: title });
const getDetail = (page: Page) => page.getByRole('region', { name: 'Details' });

async function openCases(page: Page, path = '/app/cases'): Promise<void> {
  await page.goto(stage.url + path);
  await getList(page).locator('[data-component=ListCard]').first().waitFor();
}

test('a queue follows what colleagues do, without losing the place where somebody reads', async () => {
  const page = await stage.enter('serviceAgent');
  await openCases(page);
  await page.waitForURL(/\/app\/cases\/1201\/info/);
  expect(await findFaults(page, '.qvr-secondary')).toEqual([]);
  const { tasks } = stage.company.world;
  const read = getCard(page, 'Drawing program closes when I save');
  await read.scrollIntoViewIfNeeded();
  const readPlace = async () => Math.round((await read.boundingBox())!.y);
  const place = await readPlace();

  const added = tasks.add({ title: 'Printer hums in B flat', author: 118, team: 701 }, 118);
  await getCard(page, 'Printer hums in B flat').waitFor({ state: 'attached' });
  await page.getByRole('button', { name: 'Case Filters (44 Cases)' }).waitFor();
  tasks.change(1202, { status: 'resolved' }, 127);
  await getCard(page, 'No sound in the Lisbon call').waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'Case Filters (43 Cases)' }).waitFor();
  expect(Math.abs((await readPlace()) - place)).toBeLessThan(2);

  // What happened while the line was dead shows once it is back, and the list is as long as before.
  stage.company.control.sockets.isRefusing = true;
  stage.company.control.sockets.cut();
  tasks.change(added.id, { team: 702 }, 127);
  stage.company.control.sockets.isRefusing = false;
  await getCard(page, 'Printer hums in B flat').waitFor({ state: 'detached', timeout: 30_000 });
  await page.getByRole('button', { name: 'Case Filters (42 Cases)' }).waitFor();
  expect(Math.abs((await readPlace()) - place)).toBeLessThan(2);
});

test('what is done in the menu of a card ends as the company says', async () => {
  const page = await stage.enter('serviceAgent');
  await openCases(page);
  const act = async (title: string, action: string) => {
    await getCard(page, title).getByRole('button', { name: 'Options' }).click();
    await getCard(page, title).getByRole('button', { name: action }).click();
  };
  await act('No sound in the Lisbon call', 'Assign');
  const dialog = page.getByRole('dialog', { name: 'Assign This Ticket To:' });
  await dialog.getByText('Chloé Marchand').click();
  await dialog.getByRole('button', { name: 'Select' }).click();
  await getCard(page, 'No sound in the Lisbon call').getByText('Chloé Marchand').waitFor();
  await act('No sound in the Lisbon call', 'Resolve');
  await getCard(page, 'No sound in the Lisbon call').waitFor({ state: 'detached' });

  // Beside the list stands the next case then.
  await getDetail(page)
    .getByRole('heading', { name: /Laptop wakes up at three/ })
    .waitFor();
  await act('Laptop wakes up at three every night', 'Discard');
  await getDetail(page)
    .getByRole('heading', { name: /New phone asks for a code/ })
    .waitFor();
  const { tasks } = stage.company.world;
  expect([1201, 1202].map((id) => tasks.get(id)?.status)).toEqual(['discarded', 'resolved']);
});

test('a team and its filter are one question, and the address keeps the team', async () => {
  const page = await stage.openPage();
  await page.goto(`${stage.url}/login`);
  await page.getByLabel('Email or username').fill('ravi.deshpande@aldermoor.example');
  await page.getByLabel('Password').fill('sunflower');
  await page.getByRole('button', { name: 'Login' }).click();
  await page.waitForURL((address) => address.pathname !== '/login');
  await openCases(page);
  await page.getByRole('button', { name: /Case Filters/ }).click();
  await page.getByRole('checkbox', { name: 'Resolved' }).check();
  await page.getByRole('button', { name: /Case Filters \(6\d Cases\)/ }).waitFor();
  await page.keyboard.press('Escape');

  const asked = () => stage.company.control.requestsTo('GET task/v0.1/tasks').length;
  const before = asked();
  await page.getByRole('combobox', { name: 'Team' }).click();
  await page.getByRole('option', { name: 'Networks' }).click();
  await getCard(page, 'Wireless ends at the second workbench').waitFor();
  await page.waitForTimeout(600);
  expect(asked() - before).toBe(1);
  await page.waitForURL(/cases\/\d+\/info.*team=702/);

  // Reload, Back and Forward show the list to which the case in the address belongs.
  const expectTeam = async (team: string, title: string) => {
    await page.getByRole('combobox', { name: 'Team' }).getByText(team).waitFor();
    await getCard(page, title).waitFor();
    await getDetail(page).getByRole('heading', { name: title }).waitFor();
  };
  const wireless = 'Wireless ends at the second workbench';
  await expectTeam('Networks', wireless);
  await page.reload();
  await expectTeam('Networks', wireless);
  await page.goBack();
  await expectTeam('Help Desk', 'Laptop wakes up at three every night');
  await page.goForward();
  await expectTeam('Networks', wireless);
  expect(page.url()).toContain('team=702');

  // Another visit begins with the usual team.
  await page.getByRole('link', { name: 'Home', exact: true }).click();
  await page.waitForURL(/home/);
  await page.getByRole('link', { name: 'Cases', exact: true }).click();
  await expectTeam('Help Desk', 'Laptop wakes up at three every night');
});

test('on a phone, the way back from a case leads to its place in the list', async () => {
  const page = await stage.enter('serviceAgent');
  await page.setViewportSize({ width: 375, height: 740 });
  await openCases(page);
  const read = getCard(page, 'Drawing program closes when I save');
  await read.getByRole('link', { name: 'View' }).click();
  await getDetail(page).getByRole('button', { name: 'Back' }).click();
  await read.waitFor();
  expect(await read.evaluate((card) => card.getBoundingClientRect().top < innerHeight)).toBe(true);
});
