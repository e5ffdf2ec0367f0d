import { expect, test } from 'vitest';
import { findFaults, setStage } from './browser';

const stage = setStage();

/** As a German spreadsheet saves it: semicolons, the old alphabet, and a note over two lines. */
const LIST = Buffer.from(
  [
    'Vorname;Nachname;Mail dienstlich;Bereich;Team;Notiz;Title',
    'Jörg;Mäder;joerg.maeder@aldermoor.example;Werkstatt;Polsterei;"kommt montags;\r\nspäter auch freitags";Upholsterer',
    'Ana;Sousa;ana.sousa@aldermoor.example;Studio;;;Weaver',
  ].join('\r\n'),
  'latin1',
);

test('employees are imported from a list whose columns are mapped by hand', async () => {
  const page = await stage.enter('admin');
  const { control, world } = stage.company;
  const choose = async (label: string, option: string) => {
    await page.getByRole('combobox', { name: label }).click();
    await page.getByRole('option', { name: option, exact: true }).click();
  };
  const goOn = () => page.getByRole('link', { name: 'Next' }).click();

  await page.goto(`${stage.url}/admin/integrations`);
  await page.getByRole('link', { name: 'Configure CSV' }).click();
  await page.getByRole('link', { name: 'Upload' }).click();
  await page.getByRole('link', { name: 'Map a list of people' }).click();
  await choose('Select a business object type', 'People');
  await page
    .getByLabel('Select a CSV file')
    .setInputFiles({ name: 'neue Leute.csv', mimeType: 'text/csv', buffer: LIST });
  await page.getByText('2 rows in 7 columns').waitFor();
  await goOn();
  await choose('Level 1', 'Bereich');
  await choose('Level 2', 'Team');
  await page.getByText('Werkstatt > Polsterei').waitFor();
  await goOn();
  await goOn();
  await choose('Vorname', 'First Name');
  await choose('Nachname', 'Last Name');
  await choose('Mail dienstlich', 'Email');
  expect(await findFaults(page, 'main')).toEqual([]);
  // What was chosen stays while somebody looks back.
  await page.getByRole('link', { name: 'Departments' }).click();
  await page.getByText('Werkstatt > Polsterei').waitFor();
  await page.goBack();
  await page.getByRole('combobox', { name: 'Vorname' }).waitFor();
  await page.getByRole('link', { name: 'Preview' }).click();
  await page.getByRole('cell', { name: 'Mäder' }).waitFor();

  control.trouble('POST csv/v0.1/csvfile', { status: 500, times: 1 });
  await page.getByRole('button', { name: 'Import' }).click();
  await page.getByText('Error', { exact: true }).waitFor();
  await page.getByRole('button', { name: 'Import' }).click();
  await page.getByText('2 of 2 rows were imported').waitFor();
  await page.getByRole('cell', { name: 'neue Leute.csv' }).waitFor();

  const imported = world.users.all().filter(({ email }) => /^(joerg|ana)\.(m|s)/.test(email));
  expect(imported).toMatchObject([
    { first_name: 'Jörg', last_name: 'Mäder', department: 'Polsterei', title: 'Upholsterer' },
    { first_name: 'Ana', last_name: 'Sousa', department: 'Studio', title: 'Weaver' },
  ]);
});
