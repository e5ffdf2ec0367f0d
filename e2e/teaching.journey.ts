/*
 * Plays service agents who teach Tellwyn in the guided workflow: a new answer from a case, new
 * words for an answer that exists, and a link that opens the workflow over the list of cases. The
 * steps are gone through in the browser, and the outcome is read from `world.faqs`, from the list,
 * or from the chat of the people who ask. An answer belongs to a condition such as a location, so
 * the tests check who gets which one, and that the answers nobody touched keep their content and
 * order.
 */
import { expect, test } from 'vitest';
import { findFaults, setStage } from './browser';

const stage = setStage({ companyFor: 'journey' });

const QUESTION = 'Font licence for the catalogue';

test('a service agent teaches an answer from a case, and the agent knows it', async () => {
  const { control, world } = stage.company;
  // A function, so that the records are read after the teaching and not before it.
  const questions = () => world.faqs.table.all().filter(({ name }) => name === QUESTION);
  const page = await stage.enter('naledi.mokoena');
  const workflow = page.getByRole('dialog', { name: 'Guided workflow' });
  const press = (name: string) => workflow.getByRole('button', { name, exact: true }).click();
  const write = (text: string) => workflow.getByRole('textbox', { name: 'Line 1' }).fill(text);

  const { id } = world.tasks.all().find(({ title }) => title === QUESTION)!;
  await page.goto(`${stage.url}/app/cases/${id}/info`);
  await page.getByRole('button', { name: 'Teach Tellwyn' }).click();
  // Nothing answers it by itself, and nothing that is known means the same.
  await workflow.getByRole('radio', { name: /Fonts of the company/ }).waitFor();
  expect(await findFaults(page)).toEqual([]);
  // Turning down the known answers is what leads to a new one, with phrases and a category of its
  // own.
  await press('None of these');
  await press('Next');
  await workflow.getByRole('textbox', { name: 'Phrase 1' }).fill('May we print the new font?');
  await workflow.getByRole('combobox', { name: 'Category' }).click();
  await page.getByRole('option', { name: 'Software' }).click();
  await press('Next');
  await write('Buy one a year, and tell Priya.');
  await press('Next');

  await press('Add an answer for others');
  await press('Next');
  await write('João has the licence for the workshop.');
  await press('All');
  // Binds the second answer to a country. The first one stays for all others, and both are listed
  // by their condition further on.
  await press('Add Location');
  const places = page.getByRole('dialog', { name: 'Pick a Location' });
  await places.getByRole('combobox').click();
  await page.getByRole('option', { name: 'Portugal' }).click();
  await places.getByRole('button', { name: 'Select', exact: true }).click();
  expect(await findFaults(page)).toEqual([]);
  // Whoever goes back finds both.
  await press('Back');
  await workflow.getByRole('region', { name: 'Locations : Portugal' }).waitFor();
  await press('Back');
  // Polled, because the step before may still be giving way, and its field would have the same
  // name.
  await expect
    .poll(() => workflow.getByRole('textbox', { name: 'Line 1' }).inputValue())
    .toBe('João has the licence for the workshop.');
  await press('Next');
  await workflow.getByRole('region', { name: 'All', exact: true }).waitFor();
  expect(await findFaults(page)).toEqual([]);
  await press('Next');

  // The first try fails and the second is a double click. Neither may leave a second record, hence
  // the length of 1 below.
  control.trouble('POST tellwyn/v0.1/faqs/general', { status: 500, times: 1 });
  await press('Teach it');
  await workflow.getByRole('alert').waitFor();
  await workflow.getByRole('button', { name: 'Teach it' }).dblclick();
  await workflow.getByText('Thank you!').waitFor();
  expect(questions()).toHaveLength(1);

  // Both ask the same thing, and where they are decides the answer: the first gets the general
  // one, the second the one for Portugal.
  for (const [who, answer] of [
    ['employee', 'Buy one a year, and tell Priya.'],
    ['ines.moreira', 'João has the licence for the workshop.'],
  ] as const) {
    const asking = await stage.enter(who);
    await asking.getByRole('button', { name: 'Get Help' }).click();
    // Lower case and no question mark, unlike the phrase that was taught, so a plain comparison of
    // the two texts would not find it.
    await asking.getByRole('textbox', { name: /message/i }).fill('may we print the new font');
    await asking.keyboard.press('Enter');
    await asking.getByText(answer).waitFor();
  }
});

test('an answer that is there gets new words, and all others stay as they are', async () => {
  const { world } = stage.company;
  const NAME = 'Connect to the wireless network';
  const find = () => world.faqs.table.all().find(({ name }) => name === NAME)!;
  // Has to be read before the first step, since everything at the end is compared with it.
  const before = find();
  const page = await stage.enter('naledi.mokoena');
  const workflow = page.getByRole('dialog', { name: 'Guided workflow' });
  const press = (name: string) => workflow.getByRole('button', { name, exact: true }).click();
  // Somebody has sent the reference of a case.
  const task = world.tasks
    .all()
    .find(({ title }) => title === 'Wireless keyboard types by itself')!;
  // The reference is made of `HR-` and the id of the case, and opens the workflow on top of the
  // home page.
  await page.goto(`${stage.url}/app/home?inc=HR-${task.id}`);
  await workflow.getByRole('searchbox').fill('wifi');
  await workflow.getByRole('radio', { name: new RegExp(NAME) }).click();
  await press('Next');
  // The title of the case is offered as a further phrase. It has to be among the triggers at the
  // end.
  await workflow.getByText('From now on I know these words for it, too.').waitFor();
  await press('Next');
  await press('Edit the answer for Locations : Berlin');
  const dialog = workflow.getByRole('dialog', { name: 'Edit: Locations : Berlin' });
  await dialog.getByRole('textbox', { name: 'Line 1' }).fill('Choose **Harbour**.');
  expect(await findFaults(page)).toEqual([]);
  await dialog.getByRole('button', { name: 'Save' }).click();
  // Breaks off in the middle. The workflow has to be offered on the home page again, and go on at
  // the step with the answers.
  await page.reload();
  await page.getByRole('link', { name: 'Home' }).click();
  // Found by its heading, as other cards in the list may have a button of the same name.
  await page
    .getByRole('listitem')
    .filter({ has: page.getByRole('heading', { name: 'Teach the agent' }) })
    .getByRole('button', { name: 'Continue' })
    .click();
  await workflow.getByText('This is what I say, and to whom.').waitFor();
  await press('Edit the answer for Locations : Berlin');
  // Typed once more, so the result does not depend on whether the edit outlived the reload.
  await dialog.getByRole('textbox', { name: 'Line 1' }).fill('Choose **Harbour**.');
  await dialog.getByRole('button', { name: 'Save' }).click();
  await press('Next');
  await press('Teach it');
  await workflow.getByText('Thank you!').waitFor();

  const after = find();
  // Relies on the Berlin answer being the first in the record. The rest have to come out
  // unchanged.
  const [berlin, ...others] = before.answers;
  expect(after.answers).toEqual(expect.arrayContaining([...others]));
  // The same ids in the same order: no answer was added, dropped or moved.
  expect(after.answers.map(({ eid }) => eid)).toEqual(before.answers.map(({ eid }) => eid));
  const changed = after.answers.find(({ eid }) => eid === berlin?.eid);
  // The condition stays what it was, and the single new line replaces all former ones.
  expect(changed).toMatchObject({
    condition: berlin?.condition,
    lines: [{ phrase: 'Choose **Harbour**.' }],
  });
  expect(after.triggers.map(({ phrase }) => phrase)).toContain(task.title);
  expect(after.attributes).toEqual(expect.arrayContaining([...before.attributes]));
});

test('a link that teaches from a case leaves the list of cases whole', async () => {
  const page = await stage.enter('serviceAgent');
  const task = stage.company.world.tasks
    .all()
    .find(({ title }) => title === 'Wireless keyboard types by itself')!;
  await page.goto(`${stage.url}/app/cases?inc=HR-${task.id}`);
  await page.getByRole('dialog', { name: 'Guided workflow' }).waitFor();
  // The number of cases varies, so the pattern takes any.
  const filter = page.locator('button', { hasText: /Case Filters \(\d+ Cases\)/ });
  await filter.waitFor();
  // The reference in the address must not narrow the list to the one case it names.
  expect(await page.locator('[data-component=ListCard]').count()).toBeGreaterThan(1);
});
