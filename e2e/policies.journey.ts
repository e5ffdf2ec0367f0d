/*
 * Drives the notification switches, the email policy and the content library schedule in a real
 * browser, as an administrator. Each test starts in openTab, which signs in and picks a settings
 * tab by its exact link name. What was changed is then read back from the page, after a reload or
 * from the company's stored settings, so that a switch that merely looks right isn't enough. The
 * first test also holds back and refuses saves through stage.company.control, and each test ends
 * with a search for faults on the page.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { findFaults, setStage } from './browser';

const stage = setStage({ companyFor: 'journey' });

const SAVE = 'PATCH notification/v0.1/policy/:id';

async function openTab(name: string): Promise<Page> {
  const page = await stage.enter('admin');
  await page.goto(`${stage.url}/admin/global-settings`);
  await page.getByRole('link', { name, exact: true }).click();
  return page;
}

test('two channels switched on quickly both hold, and one that is refused goes back', async () => {
  const page = await openTab('Notifications');
  const { control } = stage.company;
  const getSwitch = (name: string) => page.getByRole('switch', { name });
  await page.getByRole('searchbox').fill('R&D #1');
  // Once a row that doesn't match is gone, the search has taken effect, and the rows no longer
  // move under the clicks below.
  await page.getByRole('row', { name: 'New announcement' }).waitFor({ state: 'detached' });

  // Held before the first click and released after the second, so that the second switch is
  // pressed while the first save is still without an answer.
  const release = control.hold(SAVE);
  await getSwitch('SMS: Order ready').click();
  await getSwitch('Slack: Order ready').click();
  release();
  const isSave = ({ method }: { method: string }) => method === 'PATCH';
  // Both saves have to be in before the failure is set up, or it could hit one of them instead of
  // the Teams switch.
  await expect.poll(() => control.requests.filter(isSave).length).toBe(2);
  // Just one save fails, so the one for "Email for all" further down goes through again.
  control.trouble(SAVE, { status: 500, times: 1 });
  await getSwitch('Teams: Order ready').click();
  await expect.poll(() => getSwitch('Teams: Order ready').isChecked()).toBe(false);
  // E-mail for all was never switched off before.
  await getSwitch('Email for all').click();
  // With email off for everybody, the switch of the single row can't be used.
  await expect.poll(() => getSwitch('Email: Order ready').isDisabled()).toBe(true);

  await page.reload();
  for (const [name, isOn] of [
    ['SMS: Order ready', true],
    ['Slack: Order ready', true],
    ['Teams: Order ready', false],
    ['Email for all', false],
  ] as const) {
    // All four switches are checked on this line, so the message tells which one failed.
    await expect.poll(() => getSwitch(name).isChecked(), { message: name }).toBe(isOn);
  }
  expect(await findFaults(page)).toEqual([]);
});

test('a new rule and a new domain make other addresses, and mail goes to a test address', async () => {
  const page = await openTab('Email Policy');
  const press = (name: string) => page.getByRole('button', { name, exact: true }).first().click();
  const preview = page.getByRole('listitem');
  await preview.getByText('Benjamin.Lee@aldermoor.example').waitFor();
  await press('Remove rule 1');
  await press('Add New Rule');
  // No field is picked here: the keys reach the new rule only because adding it also moves the
  // focus there.
  await page.keyboard.type('Mail.{{last_name}}');
  await press('Save');
  // "Mail" is plain text and no tag, so this rule is turned down.
  await page.getByText('Must contain only available tags').waitFor();
  // [0:3] takes the first three letters, so Benjamin Lee becomes Lee.Ben. The blanks around the
  // rule must not get into the address.
  await page.getByLabel('3', { exact: true }).fill(' {{last_name}}.{{first_name[0:3]}} ');
  await press('Save');
  await preview.getByText('Lee.Ben@aldermoor.example').waitFor();

  await press('Add New Domain');
  const dialog = page.getByRole('dialog');
  await dialog.getByLabel('Domain').fill('chairs.example');
  await dialog.getByRole('button', { name: 'Submit' }).click();
  await preview.getByText('Lee.Ben@chairs.example').waitFor();
  await page.getByRole('combobox', { name: 'Company Domains' }).click();
  await page.getByRole('option', { name: 'workshop.aldermoor.example' }).click();
  await preview.getByText('Lee.Ben@workshop.aldermoor.example').waitFor();

  await page.getByLabel('Test Email Address').fill('trial@aldermoor.com');
  await page.keyboard.press('Enter');
  const toggle = page.getByRole('switch', { name: 'Test email' });
  await toggle.click();
  await expect.poll(() => toggle.isChecked()).toBe(true);
  const { settings } = stage.company.world;
  // The page shows the switch, but only the stored settings prove that the address entered with
  // the Enter key was kept as well.
  expect(settings.get('notification.test_email_address_enabled')?.value).toBe(true);
  expect(settings.get('notification.test_email_address_val')?.value).toBe('trial@aldermoor.com');
  expect(await findFaults(page)).toEqual([]);
});

test('the content library is fetched now, and from then on at another time', async () => {
  const page = await openTab('VTN');
  await page.getByText('COMPLETED').waitFor();
  await page.getByRole('button', { name: 'Sync Now' }).click();
  await page.getByText('IN_PROGRESS').waitFor();

  await page.getByRole('button', { name: 'Sunday', exact: true }).click();
  await page.getByLabel('Time of day').fill('23:15');
  await page.getByRole('button', { name: 'Save', exact: true }).click();
  // A reload before this notice could cut off the save.
  await page.getByText('The schedule is saved.').waitFor();
  await page.reload();
  await expect.poll(() => page.getByLabel('Time of day').inputValue()).toBe('23:15');
  // Only Sunday was pressed above. Monday and Thursday show that the days chosen before are still
  // there.
  for (const name of ['Monday', 'Thursday', 'Sunday'])
    await page.getByRole('button', { name, pressed: true }).waitFor();
  expect(await findFaults(page)).toEqual([]);
});
