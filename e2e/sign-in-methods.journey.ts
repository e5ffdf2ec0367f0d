/*
 * Takes an administrator through the sign-in methods: one provider is deleted and added anew,
 * moved in the order, and switched off. It checks the page alone, while the company's control
 * refuses one request and holds another back, so that the moments in between can be seen.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { findFaults, setStage } from './browser';

const stage = setStage({ companyFor: 'journey' });

/**
 * The placeholder makes the pattern fit whichever method is being saved.
 */
const SAVE = 'PATCH authentication/v0.1/auth_backend/:id';

async function open(path: string): Promise<Page> {
  const page = await stage.enter('admin');
  // Without a listener Playwright dismisses the browser's own dialogs, and a question before a
  // deletion would be answered with no. It is set before the first address is opened.
  page.on('dialog', (dialog) => void dialog.accept());
  await page.goto(`${stage.url}/admin/${path}`);
  return page;
}

test('a sign-in provider is added, moved behind the local one and switched off; the last method stays on', async () => {
  const page = await open('integrations');
  const { control } = stage.company;
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  const getSwitch = (name: string) => page.getByRole('switch', { name: `Sign in with ${name}` });
  // Each name needs to be just a part of its entry, but the lists must be equally long. An
  // additional or missing method fails as well as a wrong order.
  const expectOrder = (...names: string[]) =>
    expect
      .poll(() => page.getByRole('main').getByRole('listitem').allInnerTexts())
      .toEqual(names.map((name) => expect.stringContaining(name)));

  await page.goto(`${stage.url}/admin/integrations/azure`);
  await press('delete account');
  await page.getByText('Azure account has been deleted').waitFor();
  await page.waitForURL('**/admin/integrations');
  await page.goto(`${stage.url}/admin/integrations/azure`);
  // Each field gets a value made from its label, so the provider is called "Entra Name" from here
  // on.
  for (const label of ['Name', 'Client ID', 'Client Secret', 'Tenant ID'])
    await page.getByLabel(label, { exact: true }).fill(`Entra ${label}`);
  control.trouble('POST authentication/v0.1/auth_backend', { status: 500, times: 1 });
  await press('Save');
  await page.getByRole('alert').first().waitFor();
  // Nothing is filled in again: the refused form must have kept all four values.
  await press('Save');
  await page.getByText('Azure account has been added').waitFor();
  await page.getByRole('switch', { name: 'Enable employee password reset' }).check();
  expect(await findFaults(page)).toEqual([]);

  await page.getByRole('link', { name: 'Authentication', exact: true }).click();
  await expectOrder('Entra', 'Aldermoor login', 'Okta');
  await press('Move Entra Name down');
  await expectOrder('Aldermoor login', 'Entra', 'Okta');

  // Keeps the answer back until release() is called. Meanwhile the other switch must already be
  // locked, or both methods could be turned off at once.
  const release = control.hold(SAVE);
  await getSwitch('Entra').click();
  await expect.poll(() => getSwitch('Aldermoor').isDisabled()).toBe(true);
  release();
  await page.getByText('The last method stays on').waitFor();
  expect(await getSwitch('Aldermoor').isDisabled()).toBe(true);
  expect(await getSwitch('Entra').isChecked()).toBe(false);
  expect(await findFaults(page)).toEqual([]);
});
