/*
 * Works the admin settings pages in a browser and then checks both the page and the records that
 * the stage's company holds. Tests enter through the stage as an administrator or employee, change
 * a section and save it, and then read the tenant, texts or pictures straight from the world
 * behind the server. Failures are ordered beforehand through the company's control, so that a
 * refused save and the try after it can be told apart. As a click doesn't wait for the server's
 * answer, the stored data is read after some sign on the page, or by polling.
 */
import { expect, test } from 'vitest';
import type { Page } from 'playwright-core';
import { findFaults, loseAnswer, setStage } from './browser';

const stage = setStage({ companyFor: 'journey' });

/**
 * The same bytes stand in for each file that is uploaded here, so what is accepted or refused
 * depends on the name and the type given with them.
 */
const PICTURE = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAIAAAABCAYAAAD0In+KAAAAD0lEQVR4nGNk+M9QDwAEgwGAsPs5yAAAAABJRU5ErkJggg==',
  'base64',
);

const openTab = (page: Page, tab: string) => page.goto(`${stage.url}/admin/global-settings/${tab}`);
/**
 * Several sections have a Save button of their own, so buttons are looked up inside one. The exact
 * title matters: a loose match takes parts of a name and ignores case, and "Menu" would fit any
 * longer heading with that word.
 */
const getSection = (page: Page, title: string) =>
  page.locator('section').filter({ has: page.getByRole('heading', { name: title, exact: true }) });
/**
 * Looks the tenant up anew at each call. A put may replace the stored object, as the test about
 * hidden colleagues does, and a reference kept from before would then show old settings.
 */
const getTenant = () => stage.company.world.tenants.get(1)!;

test('two administrators change two tabs at the same time, and an employee finds both changes', async () => {
  const employee = await stage.enter('employee');
  const navigation = employee.getByRole('navigation', { name: 'Main menu' });
  const requests = navigation.getByRole('link', { name: 'My Requests' });
  const openMore = () => navigation.getByRole('button', { name: 'More' }).click();
  await openMore();
  // The link has to be seen once at the start, or its absence at the end would prove nothing.
  await requests.waitFor();
  const [ingrid, other] = [await stage.enter('admin'), await stage.enter('admin')];
  await openTab(ingrid, 'menu');
  await openTab(other, 'help');
  const menu = getSection(ingrid, 'Menu');
  await menu.getByRole('switch', { name: 'Show My Requests' }).click();
  const tips = other.getByRole('table', { name: 'Tip Content' });
  await tips
    .getByRole('row', { name: /always here to help/ })
    .getByRole('switch')
    .click();
  await other.getByRole('textbox', { name: /^Tip Background Color/ }).fill('#ffeecc');
  // Both pages are examined while they hold changes that aren't saved yet.
  expect(await findFaults(ingrid)).toEqual([]);
  expect(await findFaults(other)).toEqual([]);

  // Each page was opened before the other one saved.
  await menu.getByRole('button', { name: 'Save' }).click();
  // The button goes away when the save is done. Waiting for that puts the two saves in a fixed
  // order, so the second surely comes from a page that was loaded before the first was stored.
  await menu.getByRole('button', { name: 'Save' }).waitFor({ state: 'detached' });
  await other.getByRole('button', { name: 'Save' }).click();
  // The colour lands in branding_obj and not in ui_config, and is polled because the click returns
  // before the server has stored anything.
  await expect.poll(() => getTenant().branding_obj.help_message_color).toBe('#ffeecc');
  // A third save, from a page that hasn't been loaded again since the other administrator saved.
  // It must not bring back the help settings as they were when this page was opened.
  const sounds = getSection(ingrid, 'Notification Sounds');
  await sounds.getByRole('switch', { name: 'Enable sounds' }).click();
  await sounds.getByRole('button', { name: 'Save' }).click();
  await sounds.getByRole('button', { name: 'Save' }).waitFor({ state: 'detached' });
  // The keys belong to different tabs. If a save sent back the whole ui_config as its page had
  // first read it, one of the other groups would return to its old value here.
  expect(getTenant().ui_config).toMatchObject({
    displayMenu: { my_requests: false, my_equipment: true, customBranding: true },
    helpSettings: { default: true, default2: false, store: false },
    notifications_config: { sounds_enabled: false },
    integrations: { servicenow: true },
  });

  await employee.reload();
  await openMore();
  // count() doesn't wait, so a link that surely belongs to the menu is awaited first. On a menu
  // still being drawn, the count of 0 would come too early.
  await navigation.getByRole('link', { name: 'My Equipment' }).waitFor();
  expect(await requests.count()).toBe(0);
});

test('a tip is written, mended and deleted; what the server refuses stays in the dialog', async () => {
  const page = await stage.enter('admin');
  const { control, world } = stage.company;
  await openTab(page, 'help');
  const table = page.getByRole('table', { name: 'Tip Content' });
  const dialog = page.getByRole('dialog');
  // Tips are stored as JSON inside the text of an entry. Each becomes a flat list, its state first
  // and its sections after it: { isActive: true, texts: [{ text: 'a' }, { text: 'b' }] } gives
  // [true, 'a', 'b'].
  const listTips = () =>
    world.ownTexts
      .all()
      .filter(({ application }) => application === 'help_messages_home')
      .map(({ text }) => JSON.parse(text) as { isActive: boolean; texts: { text: string }[] })
      .map(({ isActive, texts }) => [isActive, ...texts.map(({ text }) => text)]);
  // This tip is expected before the test's own in each comparison, and must come through all the
  // steps unchanged.
  const workshop = [true, 'The workshop is open to everybody on Thursdays.'];

  await page.getByRole('button', { name: 'Add tip' }).click();
  await dialog.getByLabel('Next section').fill('Fresh **bread**');
  await dialog.getByRole('button', { name: 'Add section' }).click();
  // This second section is never confirmed with "Add section", yet it is expected in the stored
  // tip: saving takes along what still stands in the field.
  await dialog.getByLabel('Next section').fill('every Friday');
  expect(await findFaults(page)).toEqual([]);
  // Refuses one request. The dialog must stay open with its text, since nothing is typed again
  // before the next tries.
  control.trouble('POST common/v0.1/localization', { status: 500, times: 1 });
  await dialog.getByRole('button', { name: 'Save' }).click();
  await dialog.getByRole('alert').waitFor();
  await loseAnswer(page, 'POST', '**/common/v0.1/localization/');
  await dialog.getByRole('button', { name: 'Save' }).click();
  await dialog.getByText(/offline/).waitFor();
  // The third try, and a double click at that. However the earlier ones ended, the list below must
  // hold the new tip exactly once.
  await dialog.getByRole('button', { name: 'Save' }).dblclick();
  // The row is found by a part of its text. "every Friday at ten" still contains it, so the same
  // locator serves after the edit.
  const row = table.getByRole('row', { name: /every Friday/ });
  await row.waitFor();
  expect(listTips()).toEqual([workshop, [true, 'Fresh **bread**', 'every Friday']]);

  // What the page shows is stored with the tip, saved or not.
  await row.getByRole('switch').click();
  // The entry is looked up on the whole page and not in the row, so it doesn't matter where the
  // menu is drawn.
  const choose = async (entry: string) => {
    await row.getByRole('button', { name: 'Actions' }).click();
    await page.getByRole('menuitem', { name: entry }).click();
  };
  await choose('Edit');
  // Removes the first section, "Fresh **bread**", and leaves "every Friday" as the one that can be
  // edited.
  await dialog.getByRole('button', { name: 'Delete' }).first().click();
  await dialog.getByRole('button', { name: 'Edit' }).click();
  await dialog.getByRole('textbox', { name: 'Edit' }).fill('every Friday at ten');
  // One click on the last Save button stores the section that is still being edited and closes the
  // dialog as well.
  await dialog.getByRole('button', { name: 'Save' }).last().click();
  await dialog.waitFor({ state: 'detached' });
  // The false comes from the switch in the row, which was turned before the dialog was opened and
  // must not be lost when the text is saved.
  expect(listTips()).toEqual([workshop, [false, 'every Friday at ten']]);
  await choose('Delete');
  await page.getByRole('alertdialog').getByRole('button', { name: 'confirm' }).click();
  await row.waitFor({ state: 'detached' });
  expect(listTips()).toEqual([workshop]);
});

test('whoever opens an address sees no colleague while the company hides them', async () => {
  const { control, world } = stage.company;
  const tenant = getTenant();
  const displayMenu = {
    ...(tenant.ui_config.displayMenu as object),
    disableDirectory_hideContacts: true,
    disableDirectory_hideMyMessages: true,
  };
  // Both copies are spread so that the tenant's other settings survive. The change is stored
  // before the employee enters, so their pages never load the older settings.
  world.tenants.put({ ...tenant, ui_config: { ...tenant.ui_config, displayMenu } });
  const page = await stage.enter('employee');
  // With the settings arriving late, the pages have to cope with the time in which they can't know
  // yet that colleagues are hidden.
  control.trouble('GET tenants/v0.1/tenant', { delay: 500 });
  await page.goto(`${stage.url}/app/messages`);
  await page.waitForURL('**/app/messages/s');
  await page.getByRole('heading', { name: /^HR-/ }).waitFor();
  await page.goto(`${stage.url}/app/contacts`);
  await page.getByRole('heading', { name: 'Contacts' }).waitFor();
  await expect.poll(() => page.getByText('Tomás').count()).toBe(0);
});

test('each part of the customization keeps what was chosen when it is refused, and saves it the next time', async () => {
  // A narrow window, so that the forms are also worked in the layout of a phone.
  const page = await stage.enter('admin', { viewport: { width: 375, height: 740 } });
  const { control, world } = stage.company;
  await openTab(page, 'menu');
  // Saves a section in two tries. The first is refused; the second sends what the form still
  // holds, for nothing is filled in between, and the double click must do no harm. The button has
  // to vanish at the end, which shows that the section counts as saved.
  const save = async (title: string) => {
    const button = getSection(page, title).getByRole('button', { name: 'Save' });
    control.trouble('PATCH tenants/v0.1/tenant/1', { status: 500, times: 1 });
    await button.click();
    await page.getByRole('alert').first().waitFor();
    await button.dblclick();
    await button.waitFor({ state: 'detached' });
  };
  await page.getByRole('combobox', { name: 'Country' }).click();
  await page.getByRole('option', { name: 'France' }).click();
  // Makes an unsaved change so that leaving by the link raises a question. After "Keep editing"
  // the switch is turned back, and the Menu section has nothing left to save.
  await getSection(page, 'Menu').getByRole('switch', { name: 'Show Store' }).click();
  await page.getByRole('link', { name: 'Link Metadata' }).click();
  await page.getByRole('button', { name: 'Keep editing' }).click();
  await getSection(page, 'Menu').getByRole('switch', { name: 'Show Store' }).click();
  await save('Locale');

  const links = getSection(page, 'Privacy Statement Link');
  await links.getByRole('button', { name: 'Add Link' }).click();
  // A new link is added at the end of the list, hence last() here and for its URL.
  await links.getByLabel('Label').last().fill('Cookies');
  // Asked while the new link has a label but no URL yet, and awaited before the URL is filled in:
  // half a link can't be saved.
  const isOff = links.getByRole('button', { name: 'Save' }).isDisabled();
  expect(await isOff).toBe(true);
  await links.getByLabel('URL').last().fill('aldermoor.example/cookies');
  await links.getByRole('button', { name: 'Remove Privacy at Aldermoor' }).click();
  await save('Privacy Statement Link');
  // Objects may have more keys than are named here, but arrays must agree in length. The single
  // entry therefore also proves that the older link is gone.
  expect(getTenant().ui_config).toMatchObject({
    locale: 'fr',
    privacystatementsettings: [{ label: 'Cookies', url: 'aldermoor.example/cookies' }],
  });

  const labels = getSection(page, 'Label Customization');
  await labels.getByLabel('mentor').fill('');
  await labels.getByRole('button', { name: 'Save' }).click();
  await labels.getByRole('button', { name: 'Save' }).waitFor({ state: 'detached' });
  // Saving the label this way must leave no own text behind for the application "label".
  expect(world.ownTexts.all().some(({ application }) => application === 'label')).toBe(false);

  await page.goto(`${stage.url}/app/about-tellwyn`);
  const cookies = page.getByRole('link', { name: 'Cookies' });
  expect(await cookies.getAttribute('href')).toBe('http://aldermoor.example/cookies');
});

test('links get a description and one picture, and the company a file; other kinds are refused', async () => {
  const page = await stage.enter('admin');
  const { control, world } = stage.company;
  // Counts from the log of requests that the company's control keeps, refused ones included.
  const countUploads = (path: string) =>
    control.requests.filter((request) => request.method === 'POST' && request.path === path).length;
  const upload = async (name: string, mimeType: string) => {
    await page.locator('input[type=file]').setInputFiles({ name, mimeType, buffer: PICTURE });
    await page.getByRole('button', { name: 'Upload' }).click();
  };
  await openTab(page, 'link-metadata');
  const file = { name: 'chair.svg', mimeType: 'image/svg+xml', buffer: PICTURE };
  // Choosing the file is enough to have it refused; Upload is never pressed for it.
  await page.locator('input[type=file]').setInputFiles(file);
  await page.getByText('This file type is not supported for the Tenant Image').waitFor();
  control.trouble('POST images/v0.1/tenant_images', { status: 500, times: 1 });
  await upload('chair.png', 'image/png');
  // The refused upload leaves the chosen file's name on the page.
  await page.getByText('chair.png').waitFor();
  // Empties the log in place, so the refused upload isn't counted and the loop can expect 1 and
  // then 2.
  control.requests.length = 0;
  for (const name of ['chair.png', 'TABLE.PNG']) {
    await upload(name, 'image/png');
    await expect
      .poll(() => countUploads('images/v0.1/tenant_images'))
      .toBe(name === 'chair.png' ? 1 : 2);
    await page.getByRole('button', { name: 'Remove' }).waitFor();
  }
  const listPictures = () => world.tenantImages.all().filter(({ type }) => type === 'meta');
  // Two uploads went through, the second with its ending in capitals, and one picture is left: the
  // later replaces the earlier.
  expect(listPictures()).toHaveLength(1);
  expect(await findFaults(page)).toEqual([]);
  await page.getByRole('button', { name: 'Remove' }).click();
  await page.getByText('There is no picture yet.').waitFor();
  expect(listPictures()).toEqual([]);
  await page.getByLabel('Description').fill('Chairs for a hundred years');
  await page.getByRole('button', { name: 'Save' }).click();
  await expect.poll(() => getTenant().description).toBe('Chairs for a hundred years');

  await openTab(page, 'files');
  await upload('STOCK.XLSX', '');
  await page.getByText('The file has been uploaded').waitFor();
  expect(countUploads('tenant_files/v0.1')).toBe(1);
});
