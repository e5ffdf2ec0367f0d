/*
 * Sets up service departments as an admin and then works in them as an agent, in a second browser
 * session. A department gets its team, category, members and substate in the order in which they
 * need each other, and a case is then moved into it. Requests fail or lose their answers on the
 * way, and sending the same dialog again has to complete the work without doubling it. The other
 * tests check that a team's page keeps to its own data, and that a condition stops a case from
 * being resolved directly. Results are read from the page and from `stage.company`.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { findFaults, loseAnswer, setStage } from './browser';

const stage = setStage({ companyFor: 'journey' });

const INVITATION = 'POST case_mgmt/v0.1/service_team/:id/send_invitation';

/**
 * Counts on one open dialog at a time, since Playwright refuses to act on a locator that matches
 * several.
 */
const getDialog = (page: Page) => page.getByRole('dialog');
/**
 * The same button can occur more than once on a page, and the first one is taken.
 */
const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).first().click();

/**
 * The options are sought in the whole page and not in the dialog, as a list may be drawn outside
 * it.
 */
async function choose(page: Page, label: string, option: string): Promise<void> {
  await getDialog(page).getByRole('combobox', { name: label }).first().click();
  await page.getByRole('option', { name: option }).first().click();
}

/**
 * Types the first word and picks by the full name: `Ingrid` finds the option `Ingrid Solberg`.
 */
async function find(page: Page, label: string, name: string): Promise<void> {
  await getDialog(page).getByLabel(label).fill(name.split(' ')[0]!);
  await page.getByRole('option', { name }).click();
}

/** Sends the open dialog, and waits until it has closed. */
async function send(page: Page, name: string): Promise<void> {
  await getDialog(page).getByRole('button', { name, exact: true }).click();
  await getDialog(page).waitFor({ state: 'detached' });
}

test('a new department gets a category, a team and a substate, and then its first case', async () => {
  const page = await stage.enter('admin');
  const { control, world } = stage.company;
  await page.goto(`${stage.url}/admin/service-department`);
  await press(page, 'Create new');
  await choose(page, 'Department', 'SECURITY');
  await getDialog(page).getByLabel('Department Name').fill('Night Watch');
  await find(page, 'Technical Contact', 'Ingrid Solberg');
  await choose(page, 'Route tickets to', 'Quarvel');
  await getDialog(page).getByLabel('Department Description').fill('Who is in the house after ten');
  await send(page, 'Create');
  await page.getByRole('searchbox').fill('night');
  await page.getByRole('link', { name: 'Night Watch' }).click();

  // A category needs a team.
  await page.getByRole('link', { name: 'Categories' }).click();
  await press(page, 'New Category');
  await getDialog(page).getByText('This department has no teams yet.').waitFor();
  await getDialog(page).getByRole('button', { name: 'Cancel' }).click();
  // The navigation has a link of this name too, so the last one is taken.
  await page.getByRole('link', { name: 'Service Teams' }).last().click();

  // The team is made, but not its lead's invitation: the next try completes it.
  await press(page, 'Create new');
  await choose(page, 'Team Classification', 'On site');
  await getDialog(page).getByLabel('Team Name').fill('Lanterns');
  await find(page, 'Team Lead', 'Pavel Novotný');
  await getDialog(page)
    .getByLabel('Description the type of issues')
    .fill('Light, keys and odd noises');
  // Only the invitation fails. The request that makes the team goes through before it.
  control.trouble(INVITATION, { status: 500, times: 1 });
  await getDialog(page).getByRole('button', { name: 'Create' }).click();
  await getDialog(page).getByRole('alert').waitFor();
  // The dialog is still open with all its entries, so the same button sends them again.
  await send(page, 'Create');
  const made = () => world.desk.allTeams().filter(({ name }) => name === 'Lanterns');
  // Exactly one team may match, so the second try has to go on with the team that is there.
  expect(made()).toMatchObject([{ team_lead: 141, service_department: { name: 'Night Watch' } }]);

  await page.getByRole('link', { name: 'Categories' }).click();
  await press(page, 'New Category');
  await choose(page, 'Quarvel Classification', 'Alarms');
  await getDialog(page).getByLabel('Category Name').fill('Odd noises');
  await getDialog(page).getByLabel('Response SLA').fill('30');
  await getDialog(page).getByLabel('Resolve SLA').fill('600');
  await choose(page, 'Teams', 'Lanterns');
  // Closes the list of teams, which would otherwise lie over the dialog's button.
  await page.keyboard.press('Escape');
  await send(page, 'Create');

  await page.getByRole('link', { name: 'Service Teams' }).last().click();
  await page.getByRole('link', { name: 'Lanterns' }).click();
  // They are in the team then, but don't know of it: the next try invites them.
  for (const [name, disturb] of [
    ['Priya Raman', async () => control.trouble(INVITATION, { status: 500, times: 1 })],
    ['João Batista', () => loseAnswer(page, 'POST', '**/create_membership/')],
  ] as const) {
    await press(page, 'Invite Member');
    await find(page, 'Name', name);
    await choose(page, 'Role', 'Service Agent');
    // Set right before `Save`, so that no earlier request uses up the failure. For one person the
    // invitation fails, for the other the answer about the membership gets lost.
    await disturb();
    const invited = control.requestsTo(INVITATION).length;
    await getDialog(page).getByRole('button', { name: 'Save' }).click();
    await getDialog(page).getByRole('alert').waitFor();
    await send(page, 'Save');
    await page.getByRole('row', { name }).waitFor();
    // Being listed in the team is not enough: an invitation must have been sent since the count
    // was taken.
    expect(control.requestsTo(INVITATION).length).toBeGreaterThan(invited);
  }
  // The lead and the two who were invited. A membership made twice would show here.
  await page.getByText('Team Members: 3').waitFor();
  expect(await findFaults(page)).toEqual([]);

  await page.getByRole('link', { name: 'Substates' }).click();
  await press(page, 'Add Substate');
  await choose(page, 'Task Type', 'Case');
  await choose(page, 'State', 'Open');
  await getDialog(page).getByLabel('Substate').fill('Listening');
  await getDialog(page).getByLabel('Order').fill('10');
  await send(page, 'Add');
  await page.getByRole('row', { name: 'Listening' }).waitFor();

  const [team] = made();
  // A session of her own, beside that of the admin, whose page stays open.
  const priya = await stage.enter('serviceAgent');
  await priya.goto(`${stage.url}/app/cases/1201/info`);
  const detail = priya.getByRole('region', { name: 'Details' });
  await detail.getByRole('button', { name: 'Change Team' }).click();
  await getDialog(priya).getByRole('searchbox').fill('Lanterns');
  await getDialog(priya).getByText('3 Agents').waitFor();
  await getDialog(priya)
    .getByRole('radio', { name: /Lanterns/ })
    .check();
  await getDialog(priya).getByRole('button', { name: 'Select' }).click();
  await detail.getByText('Lanterns').waitFor();
  // Opens the case afresh with the id of the new team, whose department has the category and the
  // substate chosen next.
  await priya.goto(`${stage.url}/app/cases/1201/info?team=${team?.id}`);
  await detail.getByRole('combobox', { name: 'Category' }).click();
  await priya.getByRole('option', { name: 'Odd noises' }).click();
  await detail.getByRole('combobox', { name: 'Substate' }).click();
  await priya.getByRole('option', { name: 'Listening' }).click();
  await detail.getByRole('button', { name: 'Update', exact: true }).click();
  // The substate made above is the last record, and the case refers to it by `eid`, not by its
  // name.
  await expect
    .poll(() => world.tasks.get(1201)?.sub_status)
    .toBe(world.desk.substates.all().at(-1)?.eid);
  await detail.getByRole('button', { name: 'Assign', exact: true }).click();
  // Whoever can be assigned comes from the new team, so all three have to be offered.
  for (const name of ['Pavel Novotný', 'Priya Raman', 'João Batista']) {
    await getDialog(priya).getByText(name).waitFor();
  }
});

test('a team never shows or saves what belongs to another one, or to a colleague', async () => {
  const page = await stage.enter('admin');
  const { control, world } = stage.company;
  const { teams } = world.desk;
  await page.goto(`${stage.url}/admin/service-teams`);
  await page.getByRole('link', { name: 'Help Desk' }).click();
  await page.getByRole('row', { name: 'Ravi Deshpande' }).waitFor();
  await page.getByRole('navigation').getByRole('link', { name: 'Service Teams' }).click();
  // The returned function ends this one trouble. The team visited before is still in memory at
  // this point, so a page that fell back on it would show its members.
  const mend = control.trouble('GET case_mgmt/v0.1/service_team/:id', { status: 500 });
  await page.getByRole('link', { name: 'Fire Wardens' }).click();
  await page.getByText('This could not be loaded.').waitFor();
  // Checked while the error shows: the members of `Help Desk` must not stand under `Fire Wardens`.
  expect(await page.getByText('Ravi Deshpande').count()).toBe(0);
  mend();
  await press(page, 'Try again');
  await page.getByText('Team Members: 25').waitFor();

  await page.getByRole('link', { name: 'Settings', exact: true }).click();
  await page.getByLabel('Service Team Name').fill('Wardens');
  // The form was filled from the record before this change, so it still holds the old description.
  // Saving may send the new name, but must not put the old description back.
  teams.change(711, { description: 'Changed by a colleague' });
  await press(page, 'Save');
  await page.getByText('Service Team Wardens updated').waitFor();
  expect(teams.get(711)).toMatchObject({ name: 'Wardens', description: 'Changed by a colleague' });
});

test('a condition makes the agents of its department ask Tellwyn first', async () => {
  const page = await stage.enter('admin');
  const { desk, tasks } = stage.company.world;
  await page.goto(`${stage.url}/admin/service-department/detail/601/case-management`);
  await page.getByText('No Conditions Configured').waitFor();
  await press(page, 'Add condition');
  await choose(page, 'Action', 'Resolve Task');
  await choose(page, 'Service Team', 'Help Desk');
  await send(page, 'Add condition');
  await page.getByRole('row', { name: 'RESOLVE_TASK Help Desk' }).waitFor();
  // Conditions are kept by the department's `eid`, while the address of the page uses its id, 601.
  expect(desk.listConditions(desk.departments.get(601)?.eid)).toHaveLength(1);

  const priya = await stage.enter('serviceAgent');
  // Has to come before the page opens, so that the case is loaded with its new owner.
  tasks.change(1201, { owner: 103 });
  await priya.goto(`${stage.url}/app/cases/1201/info`);
  await priya
    .getByRole('region', { name: 'Details' })
    .getByRole('button', { name: 'Resolve', exact: true })
    .click();
  await getDialog(priya).waitFor();
  // Pressing `Resolve` opened a dialog instead, and until that is dealt with the case stays open.
  expect(tasks.get(1201)?.status).toBe('open');
});
