import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { people, type PersonKey } from '../demo/people/people';
import { MAIN_ENTRIES, MORE_ENTRIES } from '../src/app/layout/navigation/navigationEntries';
import '../src/app/root/rootPages';
import { findFaults, setStage } from './browser';

const stage = setStage();
let page: Page;

async function enter(key: PersonKey, width = 1280): Promise<void> {
  page = await stage.enter(key, { viewport: { width, height: 740 } });
  await getUserMenu().waitFor();
}

const getUserMenu = (name = '') => page.getByRole('button', { name: `Your menu, ${name}` });
const getMenu = () => page.getByRole('navigation', { name: 'Main menu' });
const isSeen = (element: Locator) => element.isVisible();

const FOR_EVERYBODY = [
  'nav-to-do',
  'nav-directory',
  'nav-socialize',
  'approvals_main_menu',
  'edit_profile_btn',
  'requests_more_nav',
  'equipment_more_nav',
  'shop_more_nav',
  'logout-button',
  'about-tellwyn',
];

test.each<[PersonKey, string[]]>([
  ['employee', []],
  ['manager', ['new_hires_more_nav']],
  ['serviceAgent', ['cases_main_menu']],
  ['catalogManager', ['nav-admin']],
  ['admin', ['announcements_more_nav', 'nav-admin']],
])('beside what everybody finds in the menu, the %s finds %j', async (key, more) => {
  await enter(key);
  await getMenu().getByRole('button', { name: 'More' }).click();
  const links = await getMenu().getByRole('link').all();
  const seen = await Promise.all(links.map((link) => link.getAttribute('id')));
  const meant = [...FOR_EVERYBODY, ...more];
  const expected = [...MAIN_ENTRIES, ...MORE_ENTRIES]
    .filter(({ id }) => meant.includes(id))
    .map(({ id }) => id);
  expect(seen.filter(Boolean)).toEqual(expected);
});

test('a list that could not be loaded says so itself, and no notice repeats it', async () => {
  await enter('manager');
  const lists = [
    ['cards/v0.1/card', 'home'],
    ['qvruser/v0.1/users/:id/team', 'contacts'],
    ['task/v0.1/tasks/my_help_requests', 'messages/s'],
    ['case_mgmt/v0.1/service_team/my_teams', 'approvals'],
    ['task/v0.1/tasks', 'requests'],
  ] as const;
  for (const [endpoint, list] of lists) {
    const fix = stage.company.control.trouble(`GET ${endpoint}`, { status: 500 });
    await page.goto(`${stage.url}/app/${list}`);
    await page.getByRole('button', { name: 'Try again' }).first().waitFor();
    const notices = page.getByRole('region', { name: 'Notices' });
    expect([list, await notices.innerText()]).toEqual([list, '']);
    fix();
  }
});

test('somebody acts for a colleague, through a reload, and comes back', async () => {
  await enter('employee');
  await getMenu().getByRole('link', { name: 'Approvals' }).click();
  // The list of who decides only what they are asked by name.
  await page.waitForURL('**/approvals?team=external');
  await getUserMenu('Maya').click();
  await page.getByRole('menuitem', { name: 'Tomás Herrera' }).click();
  await getUserMenu('Tomás').waitFor();
  await page.waitForURL('**/home');
  await getMenu().getByRole('link', { name: 'Approvals' }).click();
  await page.getByText('All Approvals').waitFor();
  await page.reload();
  await page.getByText('You are acting as Tomás Herrera.').waitFor();
  await page.getByRole('button', { name: 'Back to your own account' }).click();
  await getUserMenu('Maya').waitFor();
  expect(await page.getByText('You are acting as').count()).toBe(0);
});

test('whoever may no longer act for a colleague is themselves again at the next step', async () => {
  await enter('employee');
  await getUserMenu('Maya').click();
  await page.getByRole('menuitem', { name: 'Tomás Herrera' }).click();
  await page.getByText('You are acting as Tomás Herrera.').waitFor();
  const { users } = stage.company.world;
  const maya = users.get(people.employee.id)!;
  users.put({ ...maya, delegate_of: [] });
  await page.getByRole('link', { name: 'Contacts' }).click();
  await getUserMenu('Maya').waitFor();
  // Contacts stay open where something that was still loading was refused before the press.
  await getMenu().getByRole('link', { name: 'Home' }).click();
  await page.getByText('Laptop fan is louder than the workshop').waitFor();
  expect(await page.getByText('You are acting as').count()).toBe(0);
  users.put(maya);
});

test('after signing out, the address leads to the sign-in again', async () => {
  await enter('employee');
  await getUserMenu().click();
  await page.getByRole('menuitem', { name: 'Logout' }).click();
  await page.getByText('You are logged out').waitFor();
  await page.goto(`${stage.url}/app/about-tellwyn`);
  await page.getByRole('button', { name: 'Login' }).waitFor();
  expect(new URL(page.url()).pathname).toBe('/login');
});

test('a wide page has list and detail side by side, a phone one after the other', async () => {
  await enter('employee');
  // Only its parts scroll: what stands below them would bring a bar for the whole window.
  expect(await page.evaluate('document.documentElement.scrollHeight')).toBe(740);
  await getMenu().getByRole('button', { name: 'More' }).click();
  await getMenu().getByRole('link', { name: 'About' }).click();
  const list = page.getByRole('region', { name: 'About' });
  const form = page.getByRole('textbox', { name: 'Describe your issue or feedback' });
  await list.getByRole('link', { name: 'Feedback & Help' }).click();
  await form.fill('The lift hums.');
  expect(await isSeen(list)).toBe(true);
  await page.waitForFunction(() => document.title.endsWith('Feedback & Help - Aldermoor'));
  expect(await findFaults(page)).toEqual([]);

  await page.setViewportSize({ width: 375, height: 740 });
  expect(await form.inputValue()).toBe('The lift hums.');
  expect(await isSeen(list)).toBe(false);
  expect(await findFaults(page)).toEqual([]);
  await page.getByRole('button', { name: 'Back' }).click();
  await list.waitFor();
  expect(await isSeen(form)).toBe(false);

  // A laptop at four times the size: the list needs most of what the menus leave.
  await page.setViewportSize({ width: 320, height: 256 });
  expect((await list.boundingBox())?.height).toBeGreaterThan(120);
});

test('who chooses from the menu by keyboard goes on from the heading of the page', async () => {
  await enter('employee');
  const link = page.getByRole('navigation').getByRole('link', { name: 'Contacts' });
  await link.focus();
  await page.keyboard.press('Enter');
  await expect.poll(() => page.locator('h1:focus').textContent()).toBe('Contacts');
});

test('keyboards skip the menus, and nothing moves when the connection is lost', async () => {
  await enter('employee', 375);
  await page.goto(`${stage.url}/app/about-tellwyn`);
  const link = page.getByRole('link', { name: 'Feedback & Help' });
  await link.waitFor();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await page.keyboard.press('Tab');
  expect(await link.evaluate((element) => element === document.activeElement)).toBe(true);

  const place = await link.boundingBox();
  const notice = page.getByText('Your device has lost internet connection.');
  await page.context().setOffline(true);
  expect(await isSeen(notice)).toBe(false);
  await notice.waitFor();
  expect(await link.boundingBox()).toEqual(place);
  await page.context().setOffline(false);
  await notice.waitFor({ state: 'detached', timeout: 1000 });
});
