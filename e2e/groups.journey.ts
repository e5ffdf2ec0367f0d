import { expect, test } from 'vitest';
import { setStage } from './browser';

const stage = setStage({ companyFor: 'journey' });

const TARIQ = 148;
const LINNEA = 149;
const BEATRIZ = 122;

test("a group of all in Berlin who joined in the last month finds the right people, and a colleague's change to it survives", async () => {
  const page = await stage.enter('admin');
  const { clock, userGroups, users } = stage.company.world;
  for (const { id } of users.all()) users.change(id, { start_date: '2019-04-01' });
  // Beatriz works in Lisbon.
  for (const id of [TARIQ, LINNEA, BEATRIZ]) users.change(id, { start_date: clock.day(0) });

  await page.goto(`${stage.url}/admin/user_groups`);
  await page.getByRole('button', { name: 'New in Berlin' }).click();
  const dialog = page.getByRole('dialog');
  const people = dialog.getByRole('row');
  await dialog.getByText('2 Users').first().waitFor();
  expect((await people.allInnerTexts()).slice(1).map((row) => row.split(/\s/)[0])).toEqual([
    'Tariq',
    'Linnea',
  ]);
  await dialog.getByRole('button', { name: 'Close' }).last().click();

  const row = page.getByRole('row', { name: 'New in Berlin' });
  // The second click doesn't close the menu again.
  await row.getByRole('button', { name: 'Actions' }).dblclick();
  await page.getByRole('menuitem', { name: 'Edit' }).click();
  const group = userGroups.all().find(({ name }) => name === 'New in Berlin');
  if (!group) throw new Error('The group is missing.');
  await dialog.getByRole('tab', { name: 'Available Users' }).click();
  await dialog.getByRole('searchbox').fill('beatr');
  await dialog.getByRole('row', { name: 'Beatriz' }).getByRole('checkbox').check();
  await dialog.getByRole('button', { name: 'Add to Group' }).click();
  await dialog.getByRole('tab', { name: 'Selected (3)' }).waitFor();
  userGroups.change(group.id, { filter: `${group.filter} | id == "101"` });
  const refusal = { errors: [{ message: 'Not on Sundays.' }] };
  const save = { status: 500, body: refusal, times: 1 };
  stage.company.control.trouble('PATCH groups/v0.1/groups/:id', save);
  await dialog.getByRole('button', { name: 'Save Group' }).click();
  await dialog.getByText('Not on Sundays.').waitFor();
  await dialog.getByRole('button', { name: 'Save Group' }).click();
  await page.getByText('New in Berlin has been updated').waitFor();
  expect(userGroups.get(group.id)?.filter).toBe(
    `id == "101" | id == "${BEATRIZ}" | ${group.filter}`,
  );
});

test('a group that nobody here can read is shown as it is written, and stays so under a new name', async () => {
  const page = await stage.enter('admin');
  const { userGroups } = stage.company.world;
  const filter = 'tenure OVER 5 years |  id == "101" | department__name == "R&D | Labs"';
  userGroups.change(2, { filter });
  await page.goto(`${stage.url}/admin/user_groups`);
  await page
    .getByRole('row', { name: 'Designers' })
    .getByRole('button', { name: 'Actions' })
    .click();
  await page.getByRole('menuitem', { name: 'Edit' }).click();
  await page.getByText('tenure OVER 5 years', { exact: true }).waitFor();
  await page.getByText("This filter can't be read").waitFor();
  await page.getByRole('textbox', { name: 'Name' }).fill('Old hands');
  await page.getByRole('button', { name: 'Save Group' }).click();
  await page.getByText('Old hands has been updated').waitFor();
  expect(userGroups.get(2)).toMatchObject({ name: 'Old hands', filter });
});
