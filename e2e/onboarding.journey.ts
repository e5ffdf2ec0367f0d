import { expect, test } from 'vitest';
import { findFaults, setStage } from './browser';

const stage = setStage();

test('what a new colleague ticks off moves their manager’s view on', async () => {
  const manager = await stage.enter('manager');
  const fix = stage.company.control.trouble('POST todo/v0.1/progress_summary/manager_view', {
    status: 500,
  });
  await manager.getByRole('button', { name: 'More' }).click();
  await manager.getByRole('link', { name: 'New Hire Progress' }).click();
  const tryAgain = manager.getByRole('button', { name: 'Try again' });
  await tryAgain.waitFor();
  fix();
  await tryAgain.click();
  // Who needs help most stands first, and is shown beside the list.
  const list = manager.getByRole('list', { name: 'Onboarding Activities' });
  const bar = (name: string) => list.getByRole('progressbar', { name });
  await manager.getByRole('heading', { name: "Anke 't Hooft" }).waitFor();
  await list.getByRole('link', { name: 'Tariq Aziz' }).click();
  await manager.getByRole('button', { name: 'Overdue 2 activities' }).waitFor();
  expect(await bar('Tariq Aziz').getAttribute('value')).toBe('3');
  expect(await findFaults(manager, 'main')).toEqual([]);

  const tariq = await stage.enter('tariq.aziz');
  const card = tariq.getByRole('listitem').filter({ hasText: 'Watch the fire drill film' });
  await card.getByRole('button', { name: 'Done' }).click();
  await expect
    .poll(() => stage.company.control.requestsTo('POST todo/v0.1/progress/:id/change_state'))
    .toHaveLength(1);

  await list.getByRole('link', { name: "Anke 't Hooft" }).click();
  await list.getByRole('link', { name: 'Tariq Aziz' }).click();
  await manager.getByRole('button', { name: 'Overdue 1 activity' }).waitFor();
  await expect.poll(() => bar('Tariq Aziz').getAttribute('value')).toBe('4');

  for (const nobody of ['abc', '999999']) {
    await manager.goto(`${stage.url}/app/new-hire-progress/${nobody}`);
    await manager.getByText('There is nothing here').waitFor();
  }
});

test('who only plans onboarding reminds a manager from the console, and the card leads to what is late', async () => {
  const planner = await stage.enter('aisha.bello');
  await planner.getByRole('button', { name: 'Your menu' }).click();
  await planner.getByRole('menuitem', { name: 'Admin' }).click();
  await planner.getByRole('link', { name: 'Performance' }).click();
  const row = planner.getByRole('row').filter({ hasText: "Anke 't Hooft" });
  await row.waitFor();
  expect(await findFaults(planner, 'main')).toEqual([]);
  await row.getByRole('button').click();
  await planner.getByRole('menuitem', { name: 'Escalate' }).click();
  await planner.getByText('Tomás Herrera has been told.').waitFor();

  const manager = await stage.enter('manager');
  const card = manager
    .locator('[data-component=ListCard]')
    .filter({ hasText: "Anke 't Hooft is late" });
  await card.getByRole('link', { name: 'View' }).click();
  await manager.getByRole('button', { name: 'Delinquent 3 activities' }).waitFor();
});
