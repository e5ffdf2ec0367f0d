/*
 * Opens pages whose secondary requests are refused with 403, and checks that the administrator
 * stays on the page and sees no notice. EXTRAS pairs each path with the requests to refuse. The
 * loop handles one page at a time and lifts the refusals before the next.
 */
import { expect, test } from 'vitest';
import { setStage } from './browser';

const stage = setStage();

const CONFIG = 'config/v0.1/configuration';

/** What pages ask for beside that on which they stand. */
const EXTRAS = {
  '/admin/interactions-dashboard': [
    'tellwyn/v0.1/report9_data/get_geo_distribution',
    'places/v0.1/locations',
    `${CONFIG}/deflected_cost_savings_coefficient`,
  ],
  '/admin/service-department/list': ['qvruser/v0.1/users'],
  '/admin/users/user/102': ['qvruser/v0.1/users/110'],
  '/admin/bundle/new': ['qvruser/v0.1/job_role'],
  '/admin/trc/list/1': ['catalog/v0.1/pdpc/category/top', 'catalog/v0.1/product'],
  '/admin/integrations/confluence/content_sync': ['integration/v0.1/confluence_kb/last_sync'],
  '/admin/global-settings/email-policy': [`${CONFIG}/notification.test_email_address_val`],
  '/admin/admin-activities/onboarding-activities/schedule/new': [
    'qvruser/v0.1/users/user_count',
    'qvruser/v0.1/job_role',
  ],
};

test('whoever is refused what a page can do without stays there, and no notice tells of it', async () => {
  const page = await stage.enter('admin');
  const notices = page.getByRole('region', { name: 'Notices' });
  const { control } = stage.company;
  for (const [path, extras] of Object.entries(EXTRAS)) {
    // No number of times is given, so asking again doesn't get round the refusal.
    for (const endpoint of extras) control.trouble(`GET ${endpoint}`, { status: 403 });
    // The listeners stand before the page is opened, or early answers would be missed. Awaiting
    // them proves that the page really asked for each endpoint.
    const refusals = extras.map((endpoint) =>
      page.waitForResponse(
        (answer) => answer.status() === 403 && answer.url().includes(`/api/${endpoint}/`),
      ),
    );
    await page.goto(stage.url + path);
    await Promise.all(refusals);
    // A late redirect or notice gets its chance before the two checks.
    await page.waitForLoadState('networkidle');
    expect(new URL(page.url()).pathname).toBe(path);
    expect(await notices.innerText()).toBe('');
    // The next page must meet only its own refusals.
    control.calm();
  }
});
