import { expect, test } from 'vitest';
import { findFaults, setStage } from './browser';

const stage = setStage();

/** As a German spreadsheet saves it: semicolons, the old alphabet, and a note over two lines. */
const LIST = Buffer.from(
  [
    'Vorname;Nachname;Mail dienstlich;Bereich;Team;Notiz;Title;Ort;Start Date',
    'Jörg;Mäder;joerg.maeder@aldermoor.example;Werkstatt;Polsterei;"kommt montags;\r\nspäter auch freitags";Upholsterer;Lisbon;15.01.2027',
    'Ana;Sousa;ana.sousa@aldermoor.example;Studio;;;Weaver;Gallery;1.2.2027',
    'Rui;Faria;;Studio;;;;;',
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
  await page.getByText('3 rows in 9 columns').waitFor();
  await goOn();
  await choose('Level 1', 'Bereich');
  await choose('Level 2', 'Team');
  await page.getByText('Werkstatt > Polsterei').waitFor();
  await goOn();
  await choose('Level 1', 'Ort');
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
  await page.getByText('2 of 3 rows were imported').waitFor();
  await page.getByRole('cell', { name: 'neue Leute.csv' }).waitFor();

  const imported = world.users.all().filter(({ email }) => /^(joerg|ana)\.(m|s)/.test(email));
  const getPlace = (name: string) =>
    world.locations.all().find((place) => place.name === name)?.url;
  expect(imported).toMatchObject([
    {
      first_name: 'Jörg',
      last_name: 'Mäder',
      department: 'Polsterei',
      title: 'Upholsterer',
      location: getPlace('Lisbon'),
      start_date: '2027-01-15',
    },
    {
      first_name: 'Ana',
      last_name: 'Sousa',
      department: 'Studio',
      title: 'Weaver',
      location: getPlace('Gallery'),
      start_date: '2027-02-01',
    },
  ]);
});

test('the next list is chosen while one is imported, and nobody is asked to abandon either', async () => {
  const page = await stage.enter('admin');
  const release = stage.company.control.hold('POST csv/v0.1/csvfile/:id/parse_csv');
  const makeList = (name: string, rows: string) => ({
    name,
    mimeType: 'text/csv',
    buffer: Buffer.from(`email\n${rows}`),
  });
  await page.goto(`${stage.url}/admin/integrations/csv/mapping/people`);
  await page.getByRole('combobox', { name: 'Select a business object type' }).click();
  await page.getByRole('option', { name: 'People', exact: true }).click();
  const file = page.getByLabel('Select a CSV file');
  // A list that is put right has the name that it had.
  await file.setInputFiles(makeList('one.csv', '"open'));
  await page.getByText('A quotation mark in row 2').waitFor();
  await file.setInputFiles(makeList('one.csv', 'one@aldermoor.example'));
  await page.getByText('1 row in 1 column').waitFor();
  await page.getByRole('link', { name: 'Preview' }).click();
  await page.getByRole('button', { name: 'Import' }).click();

  await page.getByRole('link', { name: /^File/ }).click();
  await file.setInputFiles(makeList('two.csv', 'two@aldermoor.example\nthree@aldermoor.example'));
  await page.getByText('2 rows in 1 column').waitFor();
  release();
  await page.getByText('1 of 1 rows were imported').waitFor();
  await page.getByText('2 rows in 1 column').waitFor();
  await page.getByRole('link', { name: 'Preview' }).click();
  await page.getByRole('cell', { name: 'three@aldermoor.example' }).waitFor();

  const releaseNext = stage.company.control.hold('POST csv/v0.1/csvfile/:id/parse_csv');
  await page.getByRole('button', { name: 'Import' }).click();
  await page.getByRole('link', { name: 'Import History' }).click();
  await page.getByRole('cell', { name: 'two.csv' }).waitFor();
  releaseNext();
  await page.getByText('2 of 2 rows were imported').waitFor();
  expect(await page.getByRole('alertdialog').count()).toBe(0);
});

test('a schedule that the server refuses stays open with all that was typed, and is made once', async () => {
  const page = await stage.enter('admin');
  const { control } = stage.company;
  await page.goto(`${stage.url}/admin/integrations/csv/schedule`);
  await page.getByRole('button', { name: 'Schedule an object for import' }).click();
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('combobox', { name: 'Mapping' }).click();
  await page.getByRole('option', { name: 'Assets' }).click();
  await dialog.getByLabel('Filepath').fill('/exports/laptops.csv');
  await dialog.getByLabel('Server').fill('files.aldermoor.example');
  await dialog.getByRole('spinbutton').fill('22');
  await dialog.getByLabel('Username').fill('quarvel');
  await dialog.getByLabel('Password').fill('harvest');
  await dialog.getByLabel('Server').fill('');
  await dialog.getByRole('spinbutton').focus();
  await dialog.getByText('Required').waitFor();
  await dialog.getByLabel('Server').fill('files.aldermoor.example');
  const refusal = 'This server is not known.';
  const path = 'POST csv/v0.1/remote_server_info';
  control.trouble(path, { status: 400, body: { errors: [{ message: refusal }] }, times: 1 });
  const save = dialog.getByRole('button', { name: 'Save and Test' });
  await save.click();
  await dialog.getByText(refusal).waitFor();
  expect(await dialog.getByLabel('Password').inputValue()).toBe('harvest');
  expect(await findFaults(page)).toEqual([]);
  await save.click();
  await dialog.getByText('Schedule settings are correct').waitFor();
  await dialog.getByRole('button', { name: 'OK' }).click();
  expect(await page.getByRole('row', { name: 'laptops.csv' }).count()).toBe(1);

  await page.getByRole('row', { name: 'laptops.csv' }).getByRole('button').last().click();
  await page.getByRole('menuitem', { name: 'Edit' }).click();
  await dialog.getByText('Left empty, the stored one stays.').waitFor();
  await dialog.getByRole('button', { name: 'Add another time' }).click();
  await dialog.getByText('Needed again').waitFor();
});
