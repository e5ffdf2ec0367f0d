import type { Browser, Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, expect, test } from 'vitest';
import type { PersonKey } from '../demo/people';
import { serveBuilt, type RunningCompany } from '../demo/serve';
import { launchBrowser, signIn } from './browser';

let browser: Browser;
let running: RunningCompany;

beforeAll(async () => {
  running = await serveBuilt(process.env.DIST ?? 'dist');
  browser = await launchBrowser();
});

afterAll(async () => {
  await browser?.close();
  await running?.stop();
});

afterEach(async () => {
  running.company.control.calm();
  await Promise.all(browser.contexts().map((context) => context.close()));
});

/** Everybody has a browser of their own. */
async function openAs(key: PersonKey): Promise<Page> {
  const context = await browser.newContext();
  context.setDefaultTimeout(10_000);
  const page = await context.newPage();
  await signIn(page, running.url, key);
  return page;
}

/** For a reload on a busy machine. */
const PATIENT = { timeout: 10_000 };
const HOME = '/app/home';
const BRANDING = '/admin/global-settings/tenant-branding';

test.each<[PersonKey, Readonly<Record<string, string>>]>([
  ['admin', { '/admin': BRANDING, '/admin/global-settings': BRANDING }],
  ['catalogManager', { '/admin': HOME, [BRANDING]: HOME }],
  ['employee', { '/admin': HOME, '/admin/global-settings/files': HOME }],
])('where the console leads: %s', async (key, ways) => {
  const page = await openAs(key);
  for (const [asked, reached] of Object.entries(ways)) {
    await page.goto(running.url + asked);
    const link = reached === HOME ? 'Home' : 'Branding';
    await page.getByRole('link', { name: link }).first().waitFor();
    expect(new URL(page.url()).pathname).toBe(reached);
  }
});

test('an administrator changes name and colours, and everybody sees it at once', async () => {
  const { tenants } = running.company.world;
  const before = structuredClone(tenants.all()[0]);
  const employee = await openAs('employee');
  const admin = await openAs('admin');
  await admin.goto(running.url + BRANDING);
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

  await expect.poll(() => readColors(employee), PATIENT).toEqual(['#77aa11', '#77aa11']);
  expect(await employee.title()).toContain('Aldermoor & Sons');
  await employee.reload();
  await expect.poll(() => readColors(employee), PATIENT).toEqual(['#77aa11', '#77aa11']);
  expect(tenants.all()[0]).toEqual({
    ...before,
    name: 'Aldermoor & Sons',
    branding_obj: { ...before?.branding_obj, color_primary: '#7a1', header_color: null },
  });
});

test('a refused picture is told, and nothing that was chosen is lost', async () => {
  const { control, world } = running.company;
  const page = await openAs('admin');
  await page.goto(running.url + BRANDING);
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
  await page.waitForURL(running.url + HOME);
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
