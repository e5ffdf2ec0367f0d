import { expect, test } from 'vitest';
import { findFaults, setStage, signIn } from './browser';

const stage = setStage({ companyFor: 'journey' });

const PAVEL = 141;
const INES = 140;

test("an administrator filters the people of one office, disables one and gives another a role, while a colleague's change survives", async () => {
  const page = await stage.enter('admin');
  const { users } = stage.company.world;
  page.on('dialog', (question) => void question.accept());
  const choose = async (control: string, option: string) => {
    await page.getByRole('combobox', { name: control }).click();
    await page.getByRole('option', { name: option, exact: true }).click();
  };
  const openActions = (name: string) =>
    page.getByRole('row', { name }).getByRole('button', { name: 'Actions' }).click();

  await page.goto(`${stage.url}/admin/users`);
  await page.getByRole('tab', { name: 'Advanced Filtering' }).click();
  await choose('Attribute', 'Office');
  await choose('Operator', 'is equal to');
  await choose('Value', 'The Workshop');
  await page.getByRole('button', { name: 'Apply' }).click();
  await page.getByRole('link', { name: 'Inês Moreira' }).waitFor();
  expect(await page.getByRole('link', { name: 'Deniz Aydın' }).count()).toBe(0);

  await openActions('Pavel Novotný');
  await page.getByRole('menuitem', { name: 'Disable User' }).click();
  await page.getByText('User disabled').waitFor();
  await expect.poll(() => page.getByRole('link', { name: 'Pavel Novotný' }).count()).toBe(0);
  expect(users.get(PAVEL)?.is_active).toBe(false);

  await page.getByRole('link', { name: 'Inês Moreira' }).click();
  await page.getByRole('button', { name: 'Edit' }).click();
  const before = users.get(INES);
  users.change(INES, { title: 'Master Upholsterer', groups: ['ANNOUNCER'], delegates: [PAVEL] });
  await choose('Roles', 'Site Manager');
  await page.getByText('Role added.').waitFor();
  await page.keyboard.press('Escape');
  await page.getByLabel('Preferred Name').fill('Nê');
  await page.getByRole('button', { name: 'Save' }).click();
  await page.getByText('User saved successfully').waitFor();
  expect(users.get(INES)).toEqual({
    ...before,
    title: 'Master Upholsterer',
    groups: ['ANNOUNCER', 'SITE_MANAGER'],
    delegates: [PAVEL],
    nickname: 'Nê',
  });
  const jobTitle = page.getByLabel('Job Title');
  await expect.poll(() => jobTitle.inputValue()).toBe('Master Upholsterer');

  await page.goBack();
  await page.getByRole('combobox', { name: 'Value' }).getByText('The Workshop').waitFor();
  await page.reload();
  await page.getByRole('link', { name: 'Inês Moreira' }).waitFor();
  expect(await page.getByRole('link', { name: 'Deniz Aydın' }).count()).toBe(0);
});

test('people from a list stand among the others, and what was wrong with the list is told', async () => {
  const page = await stage.enter('admin');
  await page.goto(`${stage.url}/admin/users`);
  // Who may not see what can be imported stays among the people.
  const { control } = stage.company;
  control.trouble('GET integration/v0.1/integrations', { status: 403, times: 1 });
  await page.getByRole('button', { name: 'Upload CSV' }).click();
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('combobox').click();
  await page.getByText('This could not be loaded.').waitFor();
  await page.getByRole('button', { name: 'Try again' }).click();
  await page.getByRole('option', { name: 'People' }).click();
  const buffer = Buffer.from(
    'email,first_name,last_name\naino@aldermoor.example,Aino,Aalto\n,No,One',
  );
  const list = { name: 'new.csv', mimeType: 'text/csv', buffer };
  await dialog.getByLabel('Select a CSV file').setInputFiles(list);
  const upload = dialog.getByRole('button', { name: 'Upload' });
  control.trouble('POST csv/v0.1/csvfile', { status: 403, times: 1 });
  await upload.click();
  await page.getByText('Error', { exact: true }).waitFor();
  expect(await findFaults(page)).toEqual([]);
  await upload.click();
  await page.getByText('An e-mail address is needed.').waitFor();
  await page.getByRole('link', { name: 'Aino Aalto' }).waitFor();
  expect(await dialog.count()).toBe(0);
});

test('who disables their own account goes on until the session ends', async () => {
  const page = await stage.enter('admin');
  page.on('dialog', (question) => void question.accept());
  await page.goto(`${stage.url}/admin/users`);
  await page.getByRole('searchbox').fill('Solberg');
  await page.keyboard.press('Enter');
  const row = page.getByRole('row', { name: 'Ingrid Solberg' });
  await row.getByRole('button', { name: 'Actions' }).click();
  await page.getByRole('menuitem', { name: 'Disable User' }).click();
  await page.getByText('User disabled').waitFor();
  await row.waitFor({ state: 'hidden' });
  expect(await page.getByRole('searchbox').inputValue()).toBe('Solberg');
});

test('whoever signs in next in a tab is not led back to what the one before has searched for', async () => {
  const page = await stage.enter('admin');
  const search = page.getByRole('searchbox');
  const openPerson = () => page.getByRole('link', { name: 'Inês Moreira' }).click();
  const goBack = () => page.getByRole('button', { name: 'Back' }).click();
  await page.goto(`${stage.url}/admin/users`);
  await search.fill('Moreira');
  await search.press('Enter');
  await page.waitForURL(/Moreira/);
  await openPerson();
  await goBack();
  await page.waitForURL(/Moreira/);
  await openPerson();
  const address = page.url();
  await page.goto(`${stage.url}/logout`);
  await page.getByText('You are logged out').waitFor();
  await signIn(page, stage.url, 'admin');
  await page.goto(address);
  await goBack();
  await page.getByRole('link', { name: 'Deniz Aydın' }).waitFor();
  expect(page.url()).not.toMatch(/Moreira/);
});
