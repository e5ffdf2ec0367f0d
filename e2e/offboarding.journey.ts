import { expect, test } from 'vitest';
import { findFaults, setStage } from './browser';

const stage = setStage({ companyFor: 'journey' });

const SCHEDULES = '/admin/admin-activities/offboarding/schedule';

test('a schedule for people who leave is written, published, and followed', async () => {
  const admin = await stage.enter('admin');
  const press = (name: string | RegExp) => admin.getByRole('button', { name, exact: true }).click();
  await admin.goto(`${stage.url}${SCHEDULES}`);
  await admin.getByRole('link', { name: 'Create Schedule' }).click();
  await admin.getByLabel('Schedule Name').fill('Last days in the office');
  await press('Save Draft');

  // Only what is stored can have activities, and only with some is it worth publishing.
  const publish = admin.getByRole('button', { name: 'Publish' });
  await publish.waitFor();
  expect(await publish.isDisabled()).toBe(true);
  await press('Add Take the course on references');
  const dialog = admin.getByRole('dialog');
  await dialog.getByRole('checkbox', { name: 'Days before departure day' }).check();
  const days = dialog.getByRole('textbox', { name: 'Days before departure day' });
  await days.fill('soon');
  expect(await dialog.getByRole('button', { name: 'Add' }).isDisabled()).toBe(true);
  await days.fill('10');
  await dialog.getByRole('button', { name: 'Add' }).click();
  await admin.getByRole('list', { name: '10 Days before departure day' }).waitFor();
  expect(await findFaults(admin, 'main')).toEqual([]);
  await publish.click();
  await admin.getByRole('button', { name: 'Unpublish' }).waitFor();

  // Diego leaves in three days, so it has reached him already.
  const diego = await stage.enter('diego.salazar');
  await diego.getByRole('heading', { name: 'Take the course on references' }).waitFor();
  await admin.getByRole('link', { name: 'Performance' }).click();
  await admin.getByRole('link', { name: 'Diego' }).click();
  await admin.getByText('Take the course on references').waitFor();
});

test('a schedule stays what it was when it is saved unchanged, and loses nothing when it is refused', async () => {
  const { control, world } = stage.company;
  const find = (id: number) => world.onboarding.schedules.get(id);
  const admin = await stage.enter('admin');
  const press = (name: string) => admin.getByRole('button', { name, exact: true }).click();
  const before = find(306);
  await admin.goto(`${stage.url}${SCHEDULES}/306`);
  await press('Update Draft');
  await expect.poll(() => find(306)?.sys_date_updated).not.toBe(before?.sys_date_updated);
  expect(find(306)).toMatchObject({ ...before, sys_date_updated: expect.any(String) });

  // Of two new groups one is refused: the next try adds only that one.
  await press('Departing Employee Recipients');
  await press('Add Group');
  await press('Add Group');
  control.trouble('POST todo/v0.1/schedule/:id/groups', { status: 500, times: 1 });
  await press('Update Draft');
  await admin.getByText("What isn't saved yet is still here.").waitFor();
  expect(find(306)?.groups).toHaveLength(2);
  await press('Update Draft');
  await expect.poll(() => find(306)?.groups).toHaveLength(3);
  await admin.getByText("What isn't saved yet is still here.").waitFor({ state: 'detached' });

  // Its template is older than those that are offered beside it.
  await press('Activities');
  await press('Actions for Return your badge');
  await admin.getByRole('menuitem', { name: 'Edit' }).click();
  await admin.getByRole('checkbox', { name: 'Day of Departure' }).check();
  await admin.getByRole('dialog').getByRole('button', { name: 'Update' }).click();
  const lastDay = admin.getByRole('list', { name: 'Day of departure' });
  await lastDay.getByText('Return your badge').waitFor();
  await press('Actions for Return your badge');
  await admin.getByRole('menuitem', { name: 'Delete' }).click();
  await admin.getByText('The Return your badge activity has been removed').waitFor();
  expect(await lastDay.getByRole('listitem').count()).toBe(1);

  // A copy never writes into its original.
  const original = find(305);
  await admin.goto(`${stage.url}${SCHEDULES}/305/copy`);
  await admin.getByLabel('Schedule Name').fill('Another farewell');
  await press('Save Draft');
  await press('Update Draft');
  await expect.poll(() => control.requestsTo('PUT todo/v0.1/schedule/:id').length).toBe(4);
  expect(find(305)).toEqual(original);
  expect(find(307)).toMatchObject({ name: 'Another farewell', mentor: 117, hr_contact: 129 });
});
