/*
 * Walks through the sample page in one go: sign in, search, change a record, add another and sign
 * out. The steps build on each other, since the search made at the start must outlast a reload and
 * the way back from a record. The new record is also looked up in the company's data, and the end
 * checks what a visitor without a session gets to see.
 */
import { expect, test } from 'vitest';
import { PASSWORD, people } from '../demo/people/people';
import { findFaults, setStage } from './browser';

const stage = setStage();

test('on the sample page an administrator signs in, finds a record, changes it, adds one and signs out', async () => {
  const page = await stage.openPage();
  await page.goto(`${stage.url}/lumeno.html#/records`);
  await page.getByLabel('Username').fill(people.admin.email);
  expect(await findFaults(page)).toEqual([]);
  await page.getByLabel('Password').fill(PASSWORD);
  await page.getByRole('button', { name: 'Login' }).click();

  const rows = page.getByRole('row');
  await page.getByRole('searchbox').fill('mentor');
  await page.keyboard.press('Enter');
  // The header is a row too, so two rows mean one hit.
  await expect.poll(() => rows.count()).toBe(2);
  await page.reload();
  // A click needs exactly one matching button, so this also proves that the reload kept the
  // search.
  await rows.getByRole('button', { name: 'View' }).click();
  await page.getByRole('heading', { name: 'label.custom.mentor' }).waitFor();
  await page.getByLabel('Text').fill('Bench buddy');
  await page.getByRole('button', { name: 'Save' }).click();
  // The button to edit comes back once the record is no longer being changed.
  await page.getByRole('button', { name: 'Edit' }).waitFor();
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('cell', { name: 'Bench buddy' }).waitFor();
  // The new text lacks the searched word, but the key still contains it, so the record remains the
  // single hit.
  expect(await rows.count()).toBe(2);

  await page.getByRole('button', { name: 'New text' }).click();
  await page.getByLabel('Key').fill('label.custom.lunch');
  await page.getByLabel('Application').selectOption('label');
  await page.getByRole('button', { name: 'Save' }).click();
  await page.getByRole('heading', { name: 'label.custom.lunch' }).waitFor();
  expect(stage.company.world.ownTexts.all().at(-1)).toMatchObject({
    application: 'label',
    key: 'label.custom.lunch',
  });

  await page.getByRole('button', { name: 'Logout' }).click();
  await page.getByLabel('Username').waitFor();
  // Signing out has to last, not just clear the screen.
  await page.reload();
  await page.getByLabel('Username').waitFor();

  // A provider may still know who has signed out.
  stage.company.control.signOn = 'saml';
  await page.reload();
  await page.getByRole('button', { name: 'Continue to company login' }).waitFor();
});
