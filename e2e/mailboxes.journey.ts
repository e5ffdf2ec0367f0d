/*
 * Drives the admin pages for mailboxes through a real browser, from connecting and testing to
 * renaming and deleting them. Three journeys cover department inboxes, a Gmail account that needs
 * its owner's consent, and the company's own mailbox. Each enters as admin and works with locators
 * that are looked up afresh at every use, so one constant can serve several dialogs in turn. The
 * steps of a journey build on each other: a later row, name or password exists only because an
 * earlier step saved it.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { findFaults, setStage } from './browser';

const stage = setStage({ companyFor: 'journey' });

/**
 * A string name matches part of the accessible name, whatever its case, so an address, a
 * department or a label is enough to find a row. Several rows can match, and then an action on the
 * result fails until a filter narrows it to one.
 */
const getRow = (page: Page, name: string) => page.getByRole('row', { name });

/**
 * Opens the menu with the last button in the row. The entry is looked for in the whole page rather
 * than inside the row, and exactly, so that a longer entry containing the same word isn't taken.
 */
async function choose(page: Page, row: ReturnType<typeof getRow>, entry: string) {
  await row.getByRole('button').last().click();
  await page.getByRole('menuitem', { name: entry, exact: true }).click();
}

async function openInboxes(page: Page) {
  await page.goto(`${stage.url}/admin/integrations`);
  await page.getByRole('link', { name: 'Email' }).click();
  await page.getByRole('link', { name: 'Agent Inboxes' }).click();
  // Waiting for a known row means that the list has arrived before a journey starts to work on it.
  await getRow(page, 'Human Resources').waitFor();
}

test('an inbox is connected, tested and renamed, and other departments keep theirs', async () => {
  const page = await stage.enter('admin');
  await openInboxes(page);
  // Matches whichever dialog is open at the moment: the form for adding, the one for editing or
  // the result of a test. An alertdialog is a role of its own and isn't matched, so the refusal
  // below can lie over the form without making this ambiguous.
  const dialog = page.getByRole('dialog');
  await page.getByRole('button', { name: 'Add Inbox' }).click();
  await dialog.getByRole('combobox', { name: 'Email Service' }).click();
  await page.getByRole('option', { name: 'Legacy' }).click();
  await dialog.getByLabel('Name', { exact: true }).fill('Payroll');
  await dialog.getByRole('combobox', { name: 'Service Department' }).click();
  await page.getByRole('option', { name: 'PAYROLL' }).click();
  // Saving accepts this password; only the inbox test further down fails with it, and passes once
  // it is replaced by payroll-2027.
  await dialog.getByLabel('Password').fill('expired');
  await dialog.getByLabel('Domain').fill('aldermoor');
  await dialog.getByLabel('Email', { exact: true }).fill('hr@aldermoor.example');
  const save = dialog.getByRole('button', { name: 'Save' });
  await save.click();
  const refusal = page.getByRole('alertdialog', { name: 'Error Creating Email Box' });
  await refusal.getByText('There is an account for hr@aldermoor.example already.').waitFor();
  await refusal.getByRole('button', { name: 'Edit Settings' }).click();
  // Only the address is filled in again, so the save that follows relies on the form having kept
  // the name, department and password through the refusal.
  await dialog.getByLabel('Email', { exact: true }).fill('payroll@aldermoor.example');
  await save.click();
  // The next dialog is found by the same locator, so the old one has to be gone first or the
  // following steps could act on it.
  await dialog.waitFor({ state: 'detached' });

  // Found by address, so the locator still holds when the name changes. After the rename the row
  // is looked up as Wages instead, which shows that the new name reached the list.
  const payroll = getRow(page, 'payroll@aldermoor.example');
  await choose(page, payroll, 'Test inbox');
  await dialog.getByText('Inbox test failed.').waitFor();
  await dialog.getByRole('button', { name: 'Ok' }).click();
  await choose(page, payroll, 'Edit');
  await dialog.getByLabel('Password').fill('payroll-2027');
  await dialog.getByLabel('Name', { exact: true }).fill('Wages');
  await save.click();
  await dialog.waitFor({ state: 'detached' });
  await choose(page, getRow(page, 'Wages'), 'Test inbox');
  await dialog.getByText('Inbox settings test passed.').waitFor();
  await dialog.getByRole('button', { name: 'Ok' }).click();

  // Two departments share the mailbox of the front desk.
  const frontDesk = getRow(page, 'front.desk@aldermoor.example');
  // Both departments' rows carry the same address, so the department is needed to pick one.
  await choose(page, frontDesk.filter({ hasText: 'FACILITIES' }), 'Edit');
  await dialog.getByLabel('Name', { exact: true }).fill('Reception');
  await save.click();
  await dialog.waitFor({ state: 'detached' });
  // One row was edited, yet both must show the new name, because it belongs to the shared mailbox.
  // Polling gives the list time to refresh.
  await expect.poll(() => getRow(page, 'Reception').count()).toBe(2);
  await choose(page, frontDesk.filter({ hasText: 'FACILITIES' }), 'Delete');
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
  // Deleting takes away one department's use of the mailbox: the two rows become one, not none.
  await expect.poll(() => frontDesk.count()).toBe(1);
  await page.reload();
  // The filter ignores case and matches parts of words, and FACILITIES contains "IT" too. It picks
  // a single row here only because that department's row has been deleted.
  await choose(page, getRow(page, 'Reception').filter({ hasText: 'IT' }), 'Test inbox');
  await dialog.getByText('Inbox settings test passed.').waitFor();
  await dialog.getByRole('button', { name: 'Ok' }).click();
  expect(await findFaults(page)).toEqual([]);

  // Who leaves a refusal behind doesn't meet it again.
  await page.getByRole('button', { name: 'Add Inbox' }).click();
  await dialog.getByLabel('Name', { exact: true }).fill('HR');
  await dialog.getByLabel('Email', { exact: true }).fill('hr@aldermoor.example');
  await save.click();
  await refusal.waitFor();
  await page.goBack();
  await page.getByRole('link', { name: 'Email' }).click();
  await page.getByRole('link', { name: 'Agent Inboxes' }).click();
  await page.getByRole('button', { name: 'Add Inbox' }).click();
  // A count is read at once, without waiting. The form must therefore be there first, or zero
  // would prove nothing.
  await save.waitFor();
  expect(await refusal.count()).toBe(0);
});

test('the owner of a Gmail account leaves the page of consent, and agrees later', async () => {
  const page = await stage.enter('admin');
  await openInboxes(page);
  const dialog = page.getByRole('dialog');
  await page.getByRole('button', { name: 'Add Inbox' }).click();
  await dialog.getByRole('combobox', { name: 'Email Service' }).click();
  await page.getByRole('option', { name: 'Gmail' }).click();
  await dialog.getByLabel('Name', { exact: true }).fill('Showroom');
  await dialog.getByLabel('Email Address').fill('showroom@aldermoor.example');
  await dialog.getByRole('button', { name: 'Save' }).click();
  await dialog.getByRole('button', { name: 'Authorize Gmail' }).click();
  const consent = page.getByRole('heading', { name: 'May Tellwyn read showroom' });
  await consent.waitFor();

  // The inbox was saved before its owner was asked, so its row is there after going back and
  // consent can be taken up again from Edit.
  await page.goBack();
  await choose(page, getRow(page, 'Showroom'), 'Edit');
  await dialog.getByRole('button', { name: 'Authorize Gmail' }).click();
  await consent.waitFor();
  await page.getByRole('link', { name: 'Allow' }).click();
  await dialog.getByText('Connected', { exact: true }).waitFor();
  expect(await findFaults(page)).toEqual([]);
  await dialog.getByRole('button', { name: 'Cancel' }).click();
  await dialog.waitFor({ state: 'detached' });
  // Once the dialog is closed, nothing of the way back from the consent page may be left in the
  // address as a query.
  expect(new URL(page.url()).search).toBe('');
  await choose(page, getRow(page, 'Showroom'), 'Test inbox');
  await dialog.getByText('Inbox settings test passed.').waitFor();
  await dialog.getByRole('button', { name: 'Ok' }).click();

  await choose(page, getRow(page, 'Showroom'), 'Edit');
  await dialog.getByRole('button', { name: 'Change Gmail Account' }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Ok' }).click();
  // Waits for the form under its title for adding, so that the empty address is read from the new
  // form and not from the one for editing.
  await page.getByRole('dialog', { name: 'Add a Virtual Agent Inbox' }).waitFor();
  expect(await dialog.getByLabel('Email Address').inputValue()).toBe('');
});

test("the company's own mailbox is renamed and tested, and the agent reads it on", async () => {
  const page = await stage.enter('admin');
  await page.goto(`${stage.url}/admin/integrations/email`);
  await page.getByLabel('Name', { exact: true }).fill('Aldermoor Chairs');
  const test = page.getByRole('button', { name: 'Test', exact: true });
  // Unsaved changes lock the test button. The click after saving waits by itself until the button
  // is enabled again.
  await expect.poll(() => test.isDisabled()).toBe(true);
  await page.getByRole('button', { name: 'Save Changes' }).click();
  await page.getByText('Tellwyn Inbox Account has been updated.').waitFor();
  await test.click();
  await page.getByText('Email was sent to: tellwyn@aldermoor.example').waitFor();
  // Set after the first test has passed, so exactly the next request to test the connection fails.
  stage.company.control.trouble('POST emails/v0.1/credentials/:id/test_connection', {
    status: 500,
    times: 1,
  });
  await test.click();
  await page.getByText('Connection Failed').waitFor();
  expect(await findFaults(page)).toEqual([]);

  // The company moves to another service. The mailboxes there that are read for departments stay theirs.
  await page.getByRole('combobox', { name: 'Email Service' }).click();
  await page.getByRole('option', { name: 'Gmail' }).click();
  await page.getByLabel('Name', { exact: true }).fill('Aldermoor');
  await page.getByLabel('Email Address').fill('all@aldermoor.example');
  await page.getByRole('button', { name: 'Save Changes' }).click();
  await page.getByText('Tellwyn Inbox Account has been added.').waitFor();
  await page.getByRole('button', { name: 'Authorize Gmail' }).click();
  await page.getByRole('link', { name: 'Allow' }).click();
  await page.getByText('Connected', { exact: true }).waitFor();
  await page.getByRole('link', { name: 'Agent Inboxes' }).click();
  // The department's row must outlast the company's change of service, and the company's new
  // address must appear beside it.
  await getRow(page, 'purchasing@aldermoor.example').filter({ hasText: 'PROCUREMENT' }).waitFor();
  await getRow(page, 'all@aldermoor.example').waitFor();
});
