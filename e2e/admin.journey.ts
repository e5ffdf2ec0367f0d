import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import type { PersonKey } from '../demo/people/people';
import { setStage } from './browser';

const stage = setStage();

/** For a reload on a busy machine. */
const PATIENT = { timeout: 10_000 };
const HOME = '/app/home';
const BRANDING = '/admin/global-settings/tenant-branding';
const BUNDLES = '/admin/bundle/list/1';
const DASHBOARD = '/admin/interactions-dashboard';

test.each<[PersonKey, Readonly<Record<string, string>>]>([
  [
    'admin',
    {
      '/admin': DASHBOARD,
      '/admin/global-settings': BRANDING,
      '/admin/faq': '/admin/faqsV2/list/1',
      '/admin/announcements': '/app/announcements',
      '/admin/admin-activities': '/admin/admin-activities/onboarding-activities/templates',
    },
  ],
  ['catalogManager', { '/admin': BUNDLES, [BRANDING]: HOME }],
  ['employee', { '/admin': HOME, '/admin/global-settings/files': HOME }],
])('where the console leads: %s', async (key, ways) => {
  const page = await stage.enter(key);
  for (const [asked, reached] of Object.entries(ways)) {
    await page.goto(stage.url + asked);
    await page.waitForURL(({ pathname }) => pathname === reached);
    await page.getByRole('navigation').first().waitFor();
    expect(new URL(page.url()).pathname).toBe(reached);
  }
});

test('an administrator changes name and colours, and everybody sees it with their next load', async () => {
  const { tenants } = stage.company.world;
  const before = structuredClone(tenants.all()[0]);
  const employee = await stage.enter('employee');
  const admin = await stage.enter('admin');
  await admin.goto(stage.url + BRANDING);
  const save = admin.getByRole('button', { name: 'Save Changes' });
  const color = admin.getByLabel('Primary Color', { exact: true });

  await color.fill('#7a1');
  await admin.getByLabel('Name', { exact: true }).fill('Aldermoor & Sons');
  await admin.getByLabel('Header Color', { exact: true }).fill('#7a1f');
  expect(await save.isDisabled()).toBe(true);
  await admin.getByRole('checkbox', { name: 'Customize Header Color' }).uncheck();
  await save.click();
  await admin.getByText('Tenant has been updated').waitFor();
  expect(await readColors(admin)).toEqual(['#77aa11', '#77aa11']);
  expect(await save.isDisabled()).toBe(true);

  await employee.reload();
  await expect.poll(() => readColors(employee), PATIENT).toEqual(['#77aa11', '#77aa11']);
  expect(await employee.title()).toContain('Aldermoor & Sons');
  expect(tenants.all()[0]).toEqual({
    ...before,
    name: 'Aldermoor & Sons',
    branding_obj: { ...before?.branding_obj, color_primary: '#7a1', header_color: null },
  });
});

test('what the server repeats of a secret stays out of the error reports', async () => {
  const page = await stage.enter('admin');
  const reports: string[] = [];
  await page.route('https://api.rollbar.com/**', (route) => {
    reports.push(route.request().postData() ?? '');
    return route.fulfill({ json: {} });
  });
  // Both the deployment and the company want reports.
  await page.route(`${stage.url}/admin/**`, async (route) => {
    const response = await route.fetch();
    const tokens = '"errorReportingTokens":{"production":"x"},"apiServer"';
    await route.fulfill({ response, body: (await response.text()).replace('"apiServer"', tokens) });
  });
  await page.route('**/bootstrap/v0.1/start/', async (route) => {
    const response = await route.fetch();
    const start = (await response.json()) as object;
    await route.fulfill({ response, json: { ...start, rollbar_enabled: true } });
  });
  stage.company.control.trouble('POST config/v0.1/configuration', {
    status: 500,
    body: { api_key: 'just typed' },
  });
  await page.goto(`${stage.url}/admin/global-settings/notifications`);
  await page.getByRole('switch', { name: 'Email for all' }).click();
  await expect.poll(() => reports.join()).toContain('api_key');
  expect(reports.join()).not.toContain('just typed');
});

test('a refused picture is told, and nothing that was chosen is lost', async () => {
  const { control, world } = stage.company;
  const page = await stage.enter('admin');
  await page.goto(stage.url + BRANDING);
  await page.getByRole('button', { name: 'Remove Application Logo' }).click();
  const picker = page.getByLabel('Application Logo');
  await picker.setInputFiles({ name: 'plan.pdf', mimeType: 'application/pdf', buffer: PICTURE });
  await page.getByText("plan.pdf can't be used here").waitFor();
  await picker.setInputFiles({ name: 'oak.png', mimeType: 'image/png', buffer: PICTURE });
  await page.getByText('oak.png').waitFor();

  await page.getByRole('button', { name: /^Your menu/ }).click();
  await page.getByRole('menuitem', { name: 'Back to App' }).click();
  await page.getByRole('button', { name: 'Keep editing' }).click();

  control.trouble('POST images/v0.1/tenant_images', {
    status: 400,
    body: { errors: [{ message: 'This picture is broken.' }] },
    times: 1,
  });
  await page.getByRole('button', { name: 'Save Changes' }).click();
  await page.getByText('This picture is broken.').waitFor();
  await page.getByText('oak.png').waitFor();
  await page.getByRole('button', { name: 'Save Changes' }).click();
  await page.getByText('Tenant has been updated').waitFor();
  const logos = world.tenantImages.all().filter(({ type }) => type === 'logo');
  expect(logos).toMatchObject([{ image: expect.stringContaining('oak.png') }]);

  await page.getByRole('button', { name: /^Your menu/ }).click();
  await page.getByRole('menuitem', { name: 'Back to App' }).click();
  await page.waitForURL(stage.url + HOME);
});

test('a list is found again as it was left, from a reloaded record and from one in a tab of its own, but the menu opens it anew', async () => {
  const first = await stage.enter('admin');
  // In a tab that has come from nowhere else.
  const page = await first.context().newPage();
  const list = `${stage.url}/admin/service-department/list?search=i`;
  await page.goto(list);
  const record = page.getByRole('table').getByRole('link').last();
  await record.focus();
  const readPlace = () => page.locator('main').evaluate(({ scrollTop }) => scrollTop);
  const place = await readPlace();
  expect(place).toBeGreaterThan(0);
  await record.press('Enter');
  await page.getByRole('button', { name: 'Back' }).waitFor();
  await page.reload();
  await page.getByRole('button', { name: 'Back' }).press('Enter');
  await page.waitForURL(list);
  await expect.poll(readPlace).toBe(place);
  await expect.poll(() => record.evaluate((link) => link === document.activeElement)).toBe(true);

  const opened = page.context().waitForEvent('page');
  await record.click({ modifiers: ['ControlOrMeta'] });
  const tab = await opened;
  await tab.getByRole('button', { name: 'Back' }).click();
  await tab.waitForURL(list);

  const menu = page.getByRole('navigation').getByRole('link', { name: 'Service Department' });
  await menu.click();
  await page.waitForURL(/list$/);
  await record.click();
  await page.getByRole('button', { name: 'Back' }).waitFor();
  await menu.click();
  await page.waitForURL(/list$/);
  await record.waitFor();
  expect(await readPlace()).toBe(0);
});

test('whoever opens a record by keyboard goes on from its heading, and returns to its row', async () => {
  const page = await stage.enter('admin');
  await page.goto(`${stage.url}/admin/service-teams/list`);
  const row = page.getByRole('link', { name: 'Cleaning Berlin' });
  const isFocused = (element: Locator) =>
    expect.poll(() => element.evaluate((node) => node === document.activeElement)).toBe(true);
  await row.press('Enter');
  await isFocused(page.getByRole('heading', { name: 'Cleaning Berlin' }));
  await page.getByRole('button', { name: 'Back' }).press('Enter');
  await isFocused(row);

  const line = page.getByRole('row', { name: 'Cleaning Berlin' });
  await line.getByRole('button', { name: 'Actions' }).press('Enter');
  await page.getByRole('menuitem', { name: 'View' }).press('Enter');
  await page.getByRole('button', { name: 'Back' }).press('Enter');
  await isFocused(row);
});

const PICTURE = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR4nGNgYGD4DwABBAEAX+XDSwAAAABJRU5ErkJggg==',
  'base64',
);

function readColors(page: Page): Promise<string[]> {
  return page.evaluate(() =>
    ['--tenant-primary', '--tenant-header'].map((name) =>
      document.documentElement.style.getPropertyValue(name),
    ),
  );
}
