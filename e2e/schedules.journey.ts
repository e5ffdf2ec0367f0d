/*
 * Plans onboarding activities and checks who gets them, what a save keeps and what a discarded
 * copy leaves alone. All three tests enter through enterSchedules, as a person who isn't the
 * general administrator. They compare the page with the stored schedule or with the feeds of other
 * people. Failures are set up for one request only, so that the same button can be pressed again
 * and the second attempt must finish the work without doing any of it twice.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { findFaults, setStage } from './browser';

const stage = setStage({ companyFor: 'journey' });

/** Somebody who only plans what new colleagues do. */
const enterSchedules = async (path = '', options?: Parameters<typeof stage.enter>[1]) => {
  const page = await stage.enter('aisha.bello', options);
  await page.goto(`${stage.url}/admin/admin-activities/onboarding-activities/schedule${path}`);
  return page;
};
/**
 * The name has to match exactly, as "Add" would otherwise also find "Add Location" and "Add
 * Group".
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

test('a schedule for one office brings each new colleague there what is due by now', async () => {
  const page = await enterSchedules();
  await page.getByRole('link', { name: 'Create Schedule' }).click();
  await page.getByLabel('Schedule Name').fill('Begin in Berlin');
  await page.getByLabel('Schedule Description').fill('What only that house needs.');
  await press(page, 'Add Location');
  const places = page.getByRole('dialog', { name: 'Pick a Location' });
  // The position in the list is also the position of the box: country first, then state, then
  // city.
  for (const [level, name] of ['Germany', 'Berlin (state)', 'Berlin'].entries()) {
    await places.getByRole('combobox').nth(level).click();
    await page.getByRole('option', { name, exact: true }).click();
  }
  await press(page, 'Select');

  const timing = page.getByRole('dialog', { name: 'Activity Details' });
  await press(page, 'Add Plan your first month');
  await timing.getByRole('checkbox', { name: 'First day' }).check();
  await press(page, 'Add');
  // Both activities use a dialog of the same name. The first has to be gone, or the next step
  // could still find it.
  await timing.waitFor({ state: 'detached' });
  await press(page, 'Add Tell us how it went');
  await timing.getByRole('textbox', { name: 'Day after start' }).fill('30');
  expect(await findFaults(page)).toEqual([]);
  await press(page, 'Add');
  await page.getByRole('heading', { name: '30 Days after start' }).waitFor();

  // The schedule is made, but one of its activities isn't there yet.
  const { control } = stage.company;
  control.trouble('POST todo/v0.1/schedule_to_template', { status: 500, times: 1 });
  await press(page, 'Publish');
  await page.getByRole('alert').waitFor();
  await press(page, 'Publish');
  await page.getByRole('button', { name: 'Unpublish' }).waitFor();
  // The second press must carry on with the schedule already made. Another request here would mean
  // a duplicate.
  expect(control.requestsTo('POST todo/v0.1/schedule')).toHaveLength(1);
  expect(await findFaults(page, 'main')).toEqual([]);

  // One colleague gets just the activity of the first day, one also that of day 30, and one
  // neither.
  for (const [who, texts] of [
    ['tariq.aziz', ['Plan your first month']],
    ['thora.jonsdottir', ['Plan your first month', 'Tell us how it went']],
    ['mateo.ibarra', []],
  ] as const) {
    const feed = await stage.enter(who);
    // An empty list would also be found on a feed that hasn't loaded. Waiting for some entry first
    // gives the last case its meaning.
    await feed.getByRole('listitem').first().waitFor();
    const found = feed.getByText(/^(Plan your first month|Tell us how it went)$/);
    // Sorted, because the order in the feed doesn't matter here. The expected texts are therefore
    // in alphabetical order.
    await expect.poll(() => found.allInnerTexts().then((all) => all.toSorted())).toEqual(texts);
  }
});

test('on a phone, a save without changes changes nothing, and a refused one loses nothing', async () => {
  const page = await enterSchedules('/302', { viewport: { width: 375, height: 740 } });
  const { control, world } = stage.company;
  // Looks the schedule up anew at each call, so that polling sees later changes.
  const readGroups = () => world.onboarding.schedules.get(302)?.groups ?? [];
  // A deep copy, since a change made in place would otherwise alter both sides of the comparison.
  const before = structuredClone(readGroups());
  await page.getByRole('heading', { name: 'First day' }).waitFor();
  const title = page.getByRole('heading', { name: 'Onboarding Activities - Schedule' });
  // The difference is 0 when the heading fits. A text 400 wide in a space of 343 would give 57.
  expect(await title.evaluate((line) => line.scrollWidth - line.clientWidth)).toBe(0);
  await press(page, 'Update Draft');
  await page.getByText('The draft Into the workshop activity has been updated').waitFor();
  expect(readGroups()).toEqual(before);

  // Two that are alike are two.
  for (const name of ['Group 3', 'Group 4']) {
    await press(page, 'Add Group');
    await page.getByRole('heading', { name }).waitFor();
    // A new group is added at the end, so the last box belongs to it.
    await page.getByRole('checkbox', { name: 'Include remote workers' }).last().check();
  }
  control.trouble('POST todo/v0.1/schedule/:id/groups', { status: 500, times: 1 });
  await press(page, 'Update Draft');
  await page.getByRole('alert').waitFor();
  expect(await findFaults(page, 'main')).toEqual([]);
  await press(page, 'Update Draft');
  // Two groups from before and two new ones. A retry that repeated or dropped one would not give
  // four.
  await expect.poll(() => readGroups()).toHaveLength(4);
  expect(readGroups().slice(0, 2)).toEqual(before);
  expect(readGroups()[2]).toMatchObject({ include_remote: true, locations: [] });
  // What a colleague publishes meanwhile stays published.
  world.onboarding.schedules.change(302, { status: 'PUBLISHED' });
  await press(page, 'Update Draft');
  await page.getByRole('button', { name: 'Unpublish' }).waitFor();
  // Nothing is left that leaving could lose.
  await page.getByRole('link', { name: 'Back' }).click();
  await page.getByRole('link', { name: 'Into the workshop' }).waitFor();
});

test('a copy that is discarded changes nothing in its original', async () => {
  const page = await enterSchedules();
  await page.getByRole('link', { name: 'The first month' }).click();
  const activity = page.getByRole('button', { name: 'Actions' });
  await activity.first().waitFor();
  // Counted in the original, before anything is copied, for the comparison at the end.
  const count = await activity.count();
  await page.getByRole('link', { name: 'Back' }).click();
  const row = page.getByRole('row', { name: 'The first month' });
  await row.getByRole('button', { name: 'Actions' }).click();
  await page.getByRole('menuitem', { name: 'Copy' }).click();
  // The list has buttons called "Actions" as well, so the copy must be open before the first one
  // is pressed.
  await page.waitForURL('**/copy');
  await activity.first().click();
  await page.getByRole('menuitem', { name: 'Delete' }).click();
  await expect.poll(() => activity.count()).toBe(count - 1);
  // The steps so far were list, original, list, copy. Two back from the copy is the original, and
  // leaving brings up the question about unsaved changes.
  await page.evaluate(() => history.go(-2));
  await press(page, 'Discard');
  await page.getByRole('button', { name: 'Unpublish' }).waitFor();
  // The same number as at first shows that the deletion touched only the copy.
  await expect.poll(() => activity.count()).toBe(count);
});
