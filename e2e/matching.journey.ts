import { expect, test } from 'vitest';
import { findFaults, loseAnswer, setStage } from './browser';

const stage = setStage({ companyFor: 'journey' });

const QUESTION = 'where is the shop floor';

/** The address of a question's tab. */
const find = (name: string) => {
  // Looks the question up by its exact name when called; a name that isn't in the table makes the
  // next line throw.
  const faq = stage.company.world.faqs.table.all().find((one) => one.name === name)!;
  return { eid: faq.eid, path: `${stage.url}/admin/faqsV2/faqEID/${faq.eid}/0/0/0/0/matching` };
};

test('a question that the agent did not know, taught in the wizard and known afterwards', async () => {
  const { control } = stage.company;
  const maya = await stage.enter('employee');
  await maya.getByRole('button', { name: 'Get Help' }).click();
  // Called twice on the same open page: first the agent has no answer, and at the end it has one.
  const ask = async () => {
    await maya.getByRole('textbox', { name: /message/i }).fill(QUESTION);
    await maya.keyboard.press('Enter');
  };
  await ask();
  await maya.getByText('no answer to that yet').first().waitFor();

  const page = await stage.enter('naledi.mokoena');
  await page.goto(find('Show customers the workshop').path);
  // Buttons are focused and pressed with Enter all through this journey, so it also shows that the
  // wizard can be worked from the keyboard.
  await page.getByRole('button', { name: 'Matching Wizard' }).press('Enter');
  const wizard = page.getByRole('dialog', { name: 'Matching Wizard' });
  await wizard.getByRole('button', { name: 'Places' }).press('Enter');
  await wizard.getByRole('searchbox', { name: 'Browse keywords' }).fill('Workshop');
  await wizard.getByRole('button', { name: 'Add keyword' }).press('Enter');

  // What was typed outlives a failure, and a keyword that nobody hears of is there once.
  const manager = page.getByRole('dialog', { name: 'Manage keywords' });
  const word = manager.getByRole('textbox');
  await loseAnswer(page, 'POST', '**/entities/*/values/');
  await word.press('Enter');
  await page.getByRole('alert').first().waitFor();
  // The value is read once, so the alert has to be awaited first; otherwise this could look at the
  // field before the failure arrived.
  expect(await word.inputValue()).toBe('Workshop');
  await word.press('Enter');
  await page.getByText('New keyword added').waitFor();
  // Enter was pressed twice, but only one request to add the keyword may have been recorded.
  expect(control.requestsTo('POST tellwyn/v0.1/entities/:id/values')).toHaveLength(1);
  await manager.getByRole('button', { name: 'Add', exact: true }).nth(1).press('Enter');
  await page.keyboard.type('shop floor');
  // Escape with a typed but unsaved synonym brings up a question instead of closing. Keep editing
  // must leave the text in place, since the next Enter submits it.
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: 'Keep editing' }).press('Enter');
  await manager.getByRole('textbox').press('Enter');
  await page.getByText('New synonym added').waitFor();
  expect(await findFaults(page)).toEqual([]);
  await manager.getByRole('button', { name: 'Exit' }).press('Enter');

  // The angle brackets are literal text. The wizard offers the pattern with the chosen keyword in
  // it, while the question's tab later shows the general form, Find the <place>.
  await wizard.getByRole('button', { name: 'Find the <Workshop>' }).press('Enter');
  await wizard.getByText('where is the shop floor').waitFor();
  expect(await findFaults(page)).toEqual([]);
  const save = wizard.getByRole('button', { name: 'Save' });
  // Three saves follow. The first is refused by the PUT; the second gets past it but fails on the
  // GET that reads the condition; the third goes through and closes the wizard.
  control.trouble('PUT tellwyn/v0.1/faqs/general/:id', { status: 500, times: 1 });
  await save.press('Enter');
  await wizard.getByRole('alert').waitFor();
  // It is saved, but nobody hears of it: saving again must not make a second one.
  control.trouble('GET tellwyn/v0.1/faqs/general/:id/get_archetype_condition_elements', {
    status: 500,
    times: 1,
  });
  await save.press('Enter');
  await wizard.getByRole('alert').waitFor();
  await save.press('Enter');
  await wizard.waitFor({ state: 'detached' });
  // The last PUT must name its condition by an eid, so it points to a particular condition rather
  // than describing one without identity.
  const { body } = control.requests.findLast(({ method }) => method === 'PUT')!;
  expect(body).toMatchObject({ archetype_condition: { eid: expect.any(String) } });
  await page.getByText('Find the <place>').waitFor();

  await ask();
  await maya.getByText('for up to eight people').waitFor();
});

test('a match that is saved belongs to its own question, however late the answers come', async () => {
  const { control, world } = stage.company;
  const matched = find('Drawing program licence has expired');
  const other = find('Show customers the workshop');
  const page = await stage.enter('naledi.mokoena');
  await page.goto(other.path);
  await page.getByRole('heading', { name: 'Show customers the workshop' }).waitFor();
  await page.evaluate((path) => {
    // As a link on the page would.
    history.pushState({ idx: (history.state?.idx ?? 0) + 1 }, '', path);
    dispatchEvent(new PopStateEvent('popstate', { state: history.state }));
  }, matched.path);
  await page.getByText('Report a crash of <program>').waitFor();
  const open = page.getByRole('button', { name: 'Matching Wizard' });
  const wizard = page.getByRole('dialog', { name: 'Matching Wizard' });
  await open.click();
  await wizard.getByRole('button', { name: 'Grain' }).click();
  await wizard.getByRole('button', { name: 'Learn <Grain>' }).click();
  // The answer comes when the other question is open.
  const letSave = control.hold('PUT tellwyn/v0.1/faqs/general/:id');
  await wizard.getByRole('button', { name: 'Save' }).click();
  await page.goBack();
  await page.getByRole('button', { name: 'Discard' }).click();
  await page.getByRole('heading', { name: 'Show customers the workshop' }).waitFor();
  await open.click();
  // Released only now, with the wizard open for the other question, so the late answer has every
  // chance to land on the wrong one.
  letSave();
  await wizard.getByRole('button', { name: 'Places' }).click();
  await wizard.getByRole('button', { name: 'Kitchen' }).click();
  await wizard.getByRole('button', { name: 'Find the <Kitchen>' }).click();
  await wizard.getByRole('button', { name: 'Save' }).click();
  await page.getByText('Find the <place>').waitFor();

  // The order matters: first is the question saved with Grain, second the one saved with Kitchen.
  // Different eids and the right label on each show that neither save overwrote the other.
  const [first, second] = [matched, other].map(
    ({ eid }) => world.faqs.table.get(eid)?.archetype_condition,
  );
  expect(first?.eid).toBeTruthy();
  expect(second?.eid).toBeTruthy();
  expect(second?.eid).not.toBe(first?.eid);
  expect(world.faqs.keywords.words.get(first?.entity_value)?.label).toBe('Grain');
  expect(world.faqs.keywords.words.get(second?.entity_value)?.label).toBe('Kitchen');
});

test('a question that was found by its own text is found by its match once it has one', async () => {
  const page = await stage.enter('naledi.mokoena');
  await page.goto(find('Use the new writing helper').path);
  const open = page.getByRole('button', { name: 'Matching Wizard' });
  await page.getByRole('button', { name: 'add descriptive text' }).click();
  const text = page.getByRole('textbox', { name: 'Additional descriptive text' });
  await text.fill('ghostwriter');
  // A match would throw away what was typed.
  expect(await open.isDisabled()).toBe(true);
  await page.getByRole('button', { name: 'Save' }).click();
  // The click waits for the button to be enabled, which happens once the text has been saved.
  await open.click();
  const wizard = page.getByRole('dialog', { name: 'Matching Wizard' });
  await wizard.getByRole('button', { name: 'Programs' }).click();
  await wizard.getByRole('button', { name: 'Grain' }).click();
  await wizard.getByRole('button', { name: 'Learn <Grain>' }).click();
  await wizard.getByRole('button', { name: 'Save' }).click();
  await page.getByRole('button', { name: 'Convert to KB article' }).waitFor();
  await page.getByText('Learn <program>').waitFor();
  // Checked after the match is shown, because a count doesn't wait: the field for descriptive text
  // must have given way to the match.
  expect(await text.count()).toBe(0);
});
