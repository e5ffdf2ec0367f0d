/*
 * Tries out the administration of service departments, their categories and teams, where one
 * action on the page takes several requests or meets the work of others. Each test acts through
 * the browser and then looks into the tables of `world.desk`, which show what was really stored.
 * The tests also write to these tables directly, to play a colleague, and let chosen endpoints
 * fail through `control`. Waiting for a message or a row comes before such a look, since the
 * tables are read at once and without retries.
 */
import { expect, test } from 'vitest';
import { findFaults, setStage } from './browser';

const stage = setStage({ companyFor: 'journey' });

/**
 * The id expected as the owner of a new department, and also as the stored contact after the
 * choice made in both of the first two tests.
 */
const ADMIN = 105;
const CREATED = 'The Department SECURITY has been created';

test('a department that was made only half is completed, and not made twice', async () => {
  const page = await stage.enter('admin');
  const { control, world } = stage.company;
  const { contacts, departments, routes } = world.desk;
  await page.goto(`${stage.url}/admin/service-department`);
  await page.getByRole('button', { name: 'Create new' }).click();
  const dialog = page.getByRole('dialog');
  const choose = async (label: string, option: string) => {
    await dialog.getByRole('combobox', { name: label }).click();
    // Options are sought in the whole page and not in the dialog. Names match in part, so several
    // may fit and the first is taken.
    await page.getByRole('option', { name: option }).first().click();
  };
  await choose('Department', 'SECURITY');
  await dialog.getByLabel('Department Name').fill('Night Watch');
  await dialog.getByLabel('Technical Contact').fill('Ingrid');
  await page.getByRole('option', { name: 'Ingrid Solberg' }).click();
  await choose('Route tickets to', 'Quarvel');
  await dialog.getByLabel('Department Description').fill('Who is in the house after ten');
  // The department itself can be stored, but its route is refused once. The second click on
  // `Create` has to finish what is there.
  control.trouble('POST case_mgmt/v0.1/service_department_route', { status: 500, times: 1 });
  await dialog.getByRole('button', { name: 'Create' }).click();
  await dialog.getByRole('alert').waitFor();
  // A new name between the attempts shows that the half-made department is brought up to date and
  // not just left as it was.
  await dialog.getByLabel('Department Name').fill('Night Porters');
  await dialog.getByRole('button', { name: 'Create' }).click();
  await page.getByText(CREATED).waitFor();
  await page.getByRole('link', { name: 'Night Porters' }).waitFor();

  // Found by the description, which is the same in both attempts while the name differs. A second
  // department would make the list longer, and `toMatchObject` compares the length of lists.
  const made = departments.all().filter(({ description }) => description.includes('after ten'));
  expect(made).toMatchObject([{ display_name: 'Night Porters', owner: ADMIN }]);
  const { id } = made[0]!;
  expect(routes.all().filter((route) => route.service_department === id)).toHaveLength(1);
  expect([...(contacts.get(id) ?? [])]).toEqual([ADMIN]);
});

test('departments are found, get another contact, and go; a colleague is not undone', async () => {
  const page = await stage.enter('admin');
  const { control, world } = stage.company;
  const { contacts, departments } = world.desk;
  // Starts on the second page on purpose: the search must find departments wherever they stand in
  // the full list.
  await page.goto(`${stage.url}/admin/service-department/list?page=2`);
  const search = page.getByRole('searchbox');
  await search.fill('front desk');
  await page.getByRole('link', { name: 'Front Desk Tokyo' }).waitFor();
  expect(await page.getByRole('link', { name: /Front Desk/ }).count()).toBe(5);
  expect(await findFaults(page)).toEqual([]);
  const openMenu = async (name: string, entry: string) => {
    await page.getByRole('row', { name }).getByRole('button', { name: 'Actions' }).click();
    await page.getByRole('menuitem', { name: entry }).click();
  };

  await openMenu('Front Desk Tokyo', 'Edit');
  const contact = page.getByRole('dialog').getByLabel('Technical Contact');
  await contact.fill('Ingrid');
  await page.getByRole('option', { name: 'Ingrid Solberg' }).click();
  const tokyo = departments.all().find(({ name }) => name === 'Front Desk Tokyo')!;
  // A colleague changes the description while the dialog is open. Saving the contact must not
  // write back the older description that the dialog was opened with.
  departments.change(tokyo.id, { description: 'Also takes parcels' });
  // Whoever is refused what has to be read first stays, and can try again.
  control.trouble('GET case_mgmt/v0.1/service_department/:id', { status: 403, times: 1 });
  await page.getByRole('button', { name: 'Save' }).click();
  await page.getByRole('dialog').getByRole('alert').waitFor();
  await page.getByRole('button', { name: 'Save' }).click();
  await page.getByText('The Department FACILITIES has been edited').waitFor();
  await page.getByRole('row', { name: 'Front Desk Tokyo' }).getByText('Ingrid').waitFor();
  // The chosen contact stands alone, so it has replaced whoever was there before.
  expect([...(contacts.get(tokyo.id) ?? [])]).toEqual([ADMIN]);
  expect(departments.get(tokyo.id)?.description).toBe('Also takes parcels');

  // Has to be registered before the click: without a listener Playwright dismisses the browser's
  // question, and nothing would be deleted. `once` answers a single question.
  page.once('dialog', (question) => void question.accept());
  await openMenu('Front Desk Lisbon', 'Delete');
  await page.getByText('The Department FACILITIES has been deleted').waitFor();
  expect(departments.all().some(({ name }) => name === 'Front Desk Lisbon')).toBe(false);
});

test("one department's categories never stand under another's name, and can be changed", async () => {
  const page = await stage.enter('admin');
  const { control, world } = stage.company;
  await page.goto(`${stage.url}/admin/service-department/detail/603/categories`);
  await page.getByText('Heat and light').waitFor();
  // Follows links instead of loading the page anew, so anything it remembers of the first
  // department's categories could still turn up under the second.
  await page.getByRole('navigation').getByRole('link', { name: 'Service Department' }).click();
  // Without `times` the trouble lasts until `mend` is called, so repeated requests fail as well.
  const mend = control.trouble('GET task/v0.1/categories', { status: 500 });
  await page.getByRole('link', { name: 'People', exact: true }).click();
  const tab = page.getByRole('link', { name: 'Categories' });
  await tab.click();
  await page.getByText('This could not be loaded.').waitFor();
  expect(await page.getByText('Heat and light').count()).toBe(0);
  mend();
  await page.getByRole('button', { name: 'Try again' }).click();

  // Looked up anew at each use and matched in part, so it still finds the row below, when its name
  // is `Courses and books`.
  const row = page.getByRole('row', { name: 'Courses' });
  await row.getByRole('button', { name: 'Actions' }).click();
  await page.getByRole('menuitem', { name: 'View' }).click();
  const dialog = page.getByRole('dialog');
  await dialog.getByText('People Partners').waitFor();
  await dialog.getByRole('combobox', { name: 'Quarvel Classification' }).click();
  await page.getByRole('option', { name: 'Courses' }).click();
  await dialog.getByLabel('Category Name').fill('Courses and books');
  await dialog.getByLabel('Response SLA').fill('90');
  await dialog.getByRole('button', { name: 'Save' }).click();
  await page.getByRole('row', { name: 'Courses and books' }).waitFor();
  const changed = world.desk.categories.all().find(({ name }) => name === 'Courses and books');
  // The SLA arrives as a number although it was typed as text, and the department and team that
  // nobody touched are still the same.
  expect(changed).toMatchObject({ response_sla: 90, service_department: 602, teams: [703] });

  await row.getByRole('button', { name: 'Actions' }).click();
  await page.getByRole('menuitem', { name: 'Delete' }).click();
  await page.getByText('Category deleted').waitFor();
  expect(world.desk.categories.get(changed?.id)).toBeUndefined();
});

test('whoever changes something on a later page finds it, and goes on there', async () => {
  const page = await stage.enter('admin');
  // Accepts each question for the rest of this test, as it deletes more than once.
  page.on('dialog', (question) => void question.accept());
  const open = async (path: string) => {
    await page.goto(`${stage.url}/admin/service-department/${path}?page=2`);
    // Row 0 is the header, so row 1 means that entries have arrived.
    await page.getByRole('row').nth(1).waitFor();
  };
  const chooseFirst = async (entry: string) => {
    await page.getByRole('row').nth(1).getByRole('button', { name: 'Actions' }).click();
    await page.getByRole('menuitem', { name: entry }).click();
  };
  const save = () => page.getByRole('dialog').getByRole('button', { name: 'Save' }).click();

  for (const [path, done] of [
    ['detail/603/teams', /has been deleted/],
    ['detail/603/categories', 'Category deleted'],
  ] as const) {
    await open(path);
    await chooseFirst('Delete');
    await page.getByText(done).waitFor();
    // The list may be fetched again after a deletion. Checking the address earlier could miss a
    // jump to another page.
    await page.waitForLoadState('networkidle');
    expect(new URL(page.url()).search).toBe('?page=2');
  }
  // Goes on where the loop has ended: on the second page of the categories.
  await chooseFirst('View');
  await page.getByLabel('Category Name').fill('Awnings');
  await save();
  await page.getByRole('row', { name: 'Awnings' }).waitFor();
  // The new name moves the category to the first page, and the address follows it there. The
  // department renamed below stays on page 2, and so does the address.
  expect(new URL(page.url()).search).toBe('?page=1');

  await open('list');
  await chooseFirst('Edit');
  await page.getByLabel('Department Name').fill('Night Porters');
  await save();
  await page.getByRole('row', { name: 'Night Porters' }).waitFor();
  expect(new URL(page.url()).search).toBe('?page=2');
});
