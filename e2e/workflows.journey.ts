/*
 * Plays whole workflows in the browser, from the first address or card to the last button, and
 * then compares with the runs, users, passwords and messages in the company's world. In several
 * tests one request is made to fail halfway; the person tries again, and the step must go on from
 * there without being skipped or done twice. Tests that leave a workflow pick it up again from its
 * card in the feed. The stage is shared by the tests, so a trouble set without a number of times
 * is ended with calm() before its test is over.
 */
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { PASSWORD, people } from '../demo/people/people';
import { findFaults, loseAnswer, setStage } from './browser';

const stage = setStage({ companyFor: 'journey' });

const getWorkflow = (page: Page) => page.getByRole('dialog', { name: 'Guided workflow' });
/** A new task takes it a moment after people see it. */
const waitForFocus = (workflow: Locator) => workflow.locator(':focus').waitFor();
/**
 * Looks the run up anew at each call, so its state is the current one; an unknown id gives
 * undefined.
 */
const findRun = (id: number) => stage.company.world.workflowRuns.all().find((run) => run.id === id);

test('a new colleague goes from the e-mail to the feed, also with a reload on the way', async () => {
  const page = await stage.openPage();
  await page.goto(`${stage.url}/a/41/41/spring/welcome-marcus`);
  await page.getByText('Hello Marcus, and welcome to Aldermoor!').waitFor();
  expect(await findFaults(page)).toEqual([]);
  const name = page.getByLabel('Last name');
  await name.fill('Smith');
  await page.getByRole('button', { name: 'Begin' }).click();
  await page.getByText('This is not the name that we have.').waitFor();
  expect(await name.inputValue()).toBe('Smith');
  await name.fill('Boateng');
  await page.getByRole('button', { name: 'Begin' }).click();

  const nickname = page.getByLabel('What shall we call you?');
  // The field can be there before its value is, so the value is polled instead of read once.
  await expect.poll(() => nickname.inputValue()).toBe('Marcus');
  // The reload comes before the nickname is sent. The same question must come back, without asking
  // for the last name again.
  await page.reload();
  await nickname.fill('Mac');
  await page.keyboard.press('Enter');
  await page.getByText('Good to know, Mac.').waitFor();
  await page.getByRole('button', { name: 'I eat everything' }).click();
  // Another workflow goes on where this one ends.
  await page.getByRole('heading', { name: 'You are not alone here' }).waitFor();
  await page.getByRole('button', { name: 'Next' }).click();
  await page.getByRole('button', { name: 'Picture 4' }).click();
  await page.getByRole('button', { name: 'Take it' }).click();
  await page.getByRole('button', { name: 'No cake, thank you' }).click();
  await page.getByRole('button', { name: 'To my feed' }).click();
  await page.getByRole('list', { name: 'Cards' }).waitFor();
  expect(new URL(page.url()).pathname).toBe('/app/home');
  await page.getByRole('heading', { name: 'Mac Boateng' }).waitFor();
});

test('whoever has an account begins the first day with a sign-in', async () => {
  const page = await stage.openPage();
  await page.goto(`${stage.url}/a/41`);
  await page.getByLabel('Email').fill('linnea.ek@aldermoor.example');
  await page.getByLabel('Password').fill('tulip');
  await page.keyboard.press('Enter');
  await page.getByText('Unable to log in with the credentials provided.').waitFor();
  expect(await findFaults(page)).toEqual([]);
  // Only the password is typed again; the sign-in works just if the e-mail address has outlived
  // the refusal.
  await page.getByLabel('Password').fill(PASSWORD);
  await page.keyboard.press('Enter');
  const nickname = page.getByLabel('What shall we call you?');
  await expect.poll(() => nickname.inputValue()).toBe('Linnea');
});

test('a workflow that was left is finished from its card, and a lost answer passes over no step', async () => {
  const page = await stage.enter('employee');
  const workflow = getWorkflow(page);
  await page.goto(`${stage.url}/app/home?workflowEID=3c0d9a52-6a55-4d0a-9d0e-0c6cf8f1a031`);
  const month = page.getByLabel('Month');
  await month.fill('July');
  await workflow.getByRole('button', { name: 'Next' }).click();
  await page.getByText('The workshop is closed in July and August.').waitFor();
  await month.fill('October');
  await workflow.getByRole('button', { name: 'Next' }).click();
  await page.getByLabel('How many nights do you need it?').waitFor();
  // The listener has to be there before the click, because Playwright dismisses a browser dialog
  // that nobody listens for, and the workflow would then stay open.
  page.once('dialog', (question) => void question.accept());
  await workflow.getByRole('button', { name: 'Exit' }).click();
  await workflow.waitFor({ state: 'detached' });
  // The workflowEID must be gone from the address, as it is what opened the workflow.
  expect(new URL(page.url()).search).toBe('');

  // A locator is looked up at each use, so this one finds the card with "Continue" now and with
  // "Dismiss" after the last step.
  const card = page
    .getByRole('list', { name: 'Cards' })
    .locator('[data-component=ListCard]')
    .filter({ has: page.getByRole('heading', { name: 'A month in the workshop' }) });
  await card.getByRole('button', { name: 'Continue' }).click();
  // "Continue" has led straight to the nights, not back to the month. The first "Next" then ends
  // in an alert, and the second must show the step after this one and not the one behind it.
  await loseAnswer(page, 'POST', '**/set_next_task/');
  await page.getByLabel('How many nights do you need it?').fill('12');
  await workflow.getByRole('button', { name: 'Next' }).click();
  await workflow.getByRole('alert').waitFor();
  await workflow.getByRole('button', { name: 'Next' }).click();
  await page.getByText('Beatriz expects you in October.').waitFor();
  await workflow.getByRole('button', { name: 'Done' }).click();
  await workflow.waitFor({ state: 'detached' });
  await card.getByRole('button', { name: 'Dismiss' }).waitFor();
  const [run] = stage.company.world.workflowRuns.all().filter(({ id }) => id > 5100);
  // The project was never filled in and is kept as null; the nights stay the string that was
  // typed.
  expect([run?.state, run?.answers]).toEqual([
    'ARCHIVED',
    { month: 'October', project: null, nights: '12' },
  ]);
});

test('on a phone, without a finger on it, people go on, back, and on again', async () => {
  const page = await stage.enter('employee', { viewport: { width: 375, height: 740 } });
  const workflow = getWorkflow(page);
  // Keys go to whatever has the focus, so the helper waits until something inside the workflow has
  // it. It waits once, before the first key, and not between the keys.
  const press = async (...keys: string[]) => {
    await waitForFocus(workflow);
    for (const key of keys) await page.keyboard.press(key);
  };
  await page.goto(`${stage.url}/app/home?workflowRequestID=5001`);
  await workflow.getByLabel('Month').waitFor();
  await waitForFocus(workflow);
  await page.keyboard.type('May');
  await press('Tab');
  await page.keyboard.type('A stool');
  await press('Enter');
  await workflow.getByLabel('How many nights do you need it?').waitFor();
  expect(await findFaults(page)).toEqual([]);
  // From the field for the nights, two steps back through the focus order reach the button that
  // leads to the step before.
  await press('Shift+Tab', 'Shift+Tab', 'Enter');
  await workflow.getByLabel('Month').waitFor();
  expect(await workflow.getByLabel('What you will build').inputValue()).toBe('A stool');
  await press('Enter');
  await workflow.getByLabel('How many nights do you need it?').waitFor();
  // The nights were left empty, and the workflow goes on regardless.
  await press('Enter');
  await workflow.getByText('Beatriz expects you in May.').waitFor();
  await press('Enter');
  await workflow.waitFor({ state: 'detached' });
  expect(findRun(5001)?.state).toBe('ARCHIVED');
});

test('a forgotten password is replaced with a code, by keyboard alone on a phone', async () => {
  const page = await stage.enter('employee', { viewport: { width: 375, height: 740 } });
  const { control, world } = stage.company;
  // Writes into the focused field without clicking it. The wait matters after a change of step,
  // when the new field has yet to receive the focus.
  const type = async (text: string, key: string) => {
    await waitForFocus(getWorkflow(page));
    await page.keyboard.type(text);
    await page.keyboard.press(key);
  };
  await page.goto(`${stage.url}/app/home?workflowEID=3c0d9a52-6a55-4d0a-9d0e-0c6cf8f1a072`);
  await page.getByRole('radio', { name: 'Cell Phone' }).waitFor();
  expect(await findFaults(page)).toEqual([]);
  await page.keyboard.press('ArrowDown');
  control.trouble('POST qvruser/v0.1/users/send_otp', { status: 500, times: 1 });
  await page.keyboard.press('Enter');
  await page.getByText("This step didn't work.").waitFor();
  // No key moves the focus in between: Enter must work again right where the failed try left it.
  await page.keyboard.press('Enter');
  await page.getByLabel('Verification Code').waitFor();
  await type('12345678', 'Enter');
  await page.getByText('Wrong code sent').waitFor();
  // The refused code is still in the field. Selecting it lets the next typing replace it, where it
  // would otherwise be added to the old digits.
  await page.keyboard.press('ControlOrMeta+A');
  await type(control.codes.get(people.employee.email) ?? '', 'Enter');
  await page.getByLabel('Your new password').waitFor();
  // The company refuses it; what was typed is still there.
  await type('Aldermoor 7!', 'Tab');
  await type('Aldermoor 7!', 'Enter');
  await page.getByText('Everybody tries the name of the company first.').waitFor();
  // The focus must be back on a field marked as invalid before the selection, or the keys would
  // select something else.
  await getWorkflow(page).locator('[aria-invalid=true]:focus').waitFor();
  await page.keyboard.press('ControlOrMeta+A');
  await type(' Quiet oak 7! ', 'Tab');
  await page.keyboard.press('ControlOrMeta+A');
  await type(' Quiet oak 7! ', 'Enter');
  await page.getByText('Use it the next time you sign in.').waitFor();
  // The spaces at both ends belong to the password, so it must arrive untrimmed.
  expect(world.passwords.get(people.employee.id)).toBe(' Quiet oak 7! ');
});

test('an employee is added once, though the line breaks in between', async () => {
  const page = await stage.enter('manager');
  const workflow = getWorkflow(page);
  const press = (name: string) => workflow.getByRole('button', { name }).click();
  await page.getByRole('link', { name: 'Contacts' }).click();
  await page.getByRole('button', { name: 'Add Employee' }).click();
  // The field that is left empty for it says so below itself.
  await workflow.getByLabel('First name').press('Control');
  await workflow.getByText('Will lead a team').click();
  await workflow.getByText('Cannot be empty').waitFor();
  await workflow.getByLabel('First name').fill('Ada');
  await workflow.getByLabel('Last name').fill('Byron');
  // One refusal only: the first "Next" meets the 500 and shows a single alert, the second gets
  // through.
  stage.company.control.trouble('PUT workflow/v0.1/workflowrequest/:id', { status: 500, times: 1 });
  await press('Next');
  await workflow.getByText("This step didn't work.").waitFor();
  expect(await page.getByRole('alert').count()).toBe(1);
  await press('Next');
  const address = workflow.getByLabel('Private e-mail address');
  // This address already belongs to the employee. Nothing objects until "Add to the team", which
  // is why the way leads two steps back later on.
  await address.fill(people.employee.email);
  await workflow.getByLabel('First day').fill('2027-03-01');
  await press('Next');
  await workflow.getByLabel('Department').click();
  const departments = page.getByRole('dialog', { name: 'Pick a Department' });
  // The levels are picked from the top down. The options are looked for in the whole page, not
  // inside the dialog, and by their exact name.
  for (const [level, name] of [
    ['Company', 'Aldermoor'],
    ['Division', 'Product'],
    ['Department', 'Design'],
  ] as const) {
    await departments.getByRole('combobox', { name: level }).click();
    await page.getByRole('option', { name, exact: true }).click();
  }
  await departments.getByRole('button', { name: 'Select' }).click();
  await workflow.getByLabel('IT Contact').fill('nal');
  await page.getByRole('option', { name: 'Naledi Mokoena' }).click();
  await press('Next');
  await press('Add to the team');
  await workflow.getByText('Somebody has this e-mail address already.').waitFor();
  await press('Back');
  await press('Back');
  await address.fill('ada@byron.example');
  // Two steps forward again without picking the department or the contact anew: both must have
  // been kept.
  await press('Next');
  await press('Next');
  // With no number of times the line stays cut until calm(). The user is created, but joining the
  // group fails, so the work is left half done.
  stage.company.control.trouble('POST qvruser/v0.1/users/:id/add_to_group', { isCut: true });
  await press('Add to the team');
  await workflow.getByText('The new user exists, but something is still missing.').waitFor();
  stage.company.control.calm();

  await page.goto(`${stage.url}/app/home`);
  const card = page
    .getByRole('list', { name: 'Cards' })
    .locator('[data-component=ListCard]')
    .filter({ has: page.getByRole('heading', { name: 'Somebody new: Ada Byron' }) });
  await card.getByRole('button', { name: 'Continue' }).click();
  // The same button after the break has to finish what is missing, and not create Ada a second
  // time.
  await press('Add to the team');
  await workflow.getByText("Samir writes Ada's contract today.").waitFor();
  const added = stage.company.world.users.all().filter((user) => user.last_name === 'Byron');
  // toEqual wants exactly one Byron. The private address went to secondary_email, while the main
  // one is made from her name.
  expect(added).toEqual([
    expect.objectContaining({
      email: 'ada.byron@aldermoor.example',
      secondary_email: 'ada@byron.example',
      groups: ['MANAGER'],
      department: 'Design',
      contacts: expect.objectContaining({ IT_CONTACT: 116 }),
    }),
  ]);
});

test('a first message to the manager arrives once, and a quick second press does not hide that', async () => {
  const { control, world } = stage.company;
  // The run is begun directly in the world, before the page opens, and its id then goes into the
  // address.
  const run = world.workflowRuns.begin({ workflow: 81, assigned_to: people.employee.id });
  const page = await stage.enter('employee');
  const workflow = getWorkflow(page);
  await page.goto(`${stage.url}/app/home?workflowRequestID=${run.id}`);
  await workflow.getByText('Where do the pencils live?').waitFor();
  await workflow.getByRole('button', { name: 'Next' }).click();
  control.trouble('POST chat/v0.1/direct_channels/with_users', { status: 503, times: 1 });
  await workflow.getByRole('button', { name: 'Write to your manager' }).click();
  await workflow.getByText('Tomás Herrera').waitFor();
  await workflow.getByLabel('Your message').fill('Where is the coffee?');
  await workflow.getByRole('button', { name: 'Send' }).click();
  await page.getByRole('alert').waitFor();
  // The first try failed with a 503. Now two presses follow at once, and the second must neither
  // send the message again nor cover the note that it was sent.
  await workflow.getByRole('button', { name: 'Send' }).dblclick();
  // It was the last task, and stays until somebody closes it.
  await workflow.getByText('Your message has been sent!').waitFor();
  // The note can be on the page before the run is closed, hence the poll.
  await expect.poll(() => findRun(run.id)?.state).toBe('ARCHIVED');
  await workflow.getByRole('button', { name: 'Close' }).last().click();
  await workflow.waitFor({ state: 'detached' });
  const { id } = world.conversations.findDirect(people.employee.id, people.manager.id) ?? {};
  const texts = world.conversations.messagesIn(id ?? '').map(({ text }) => text);
  // "Send" was pressed three times in all, yet the conversation may hold the message once.
  expect(texts.filter((text) => text === 'Where is the coffee?')).toHaveLength(1);
});

test("an address of somebody else's, a finished or an unknown workflow says so, once", async () => {
  const page = await stage.enter('employee');
  for (const id of [5002, 5003, 77_777]) {
    await page.goto(`${stage.url}/app/home?workflowRequestID=${id}`);
    // waitFor fails when several elements match, so this also proves that the message is shown a
    // single time.
    await page.getByText('You no longer have access to this workflow right now.').waitFor();
    await page.keyboard.press('Escape');
    await getWorkflow(page).waitFor({ state: 'detached' });
  }
  // After Escape a reload must not bring the workflow back. The list of cards is awaited first,
  // since count() would give 0 on a page still loading.
  await page.reload();
  await page.getByRole('list', { name: 'Cards' }).waitFor();
  expect(await getWorkflow(page).count()).toBe(0);

  stage.company.control.trouble('GET workflow/v0.1/workflowrequest/:id', { isCut: true });
  await page.goto(`${stage.url}/app/home?workflowRequestID=5001`);
  await page.getByText('The workflow did not open').waitFor();
  stage.company.control.calm();
});

test('two people take turns, and each sees in the feed when the other is done', async () => {
  // Each person has a page of their own, and both stay open through the whole test while the two
  // work on the same run.
  const [maya, tomas] = [await stage.enter('employee'), await stage.enter('manager')];
  const getCard = (page: Page) =>
    page
      .getByRole('list', { name: 'Cards' })
      .locator('[data-component=ListCard]')
      .filter({ has: page.getByRole('heading', { name: /yearly talk/ }) });
  await getCard(tomas).getByRole('button', { name: 'Continue' }).click();
  await getWorkflow(tomas).getByRole('textbox').fill('Three chairs');
  await getWorkflow(tomas).getByRole('button', { name: 'Hand it over' }).click();
  // Maya goes on only when his dialog has closed, so that his answer is handed over before she
  // opens hers.
  await getWorkflow(tomas).waitFor({ state: 'detached' });

  await getCard(maya).getByRole('button', { name: 'Continue' }).click();
  await getWorkflow(maya).getByText('Three chairs').waitFor();
  await getWorkflow(maya).getByRole('textbox').fill('A quiet room');
  await getWorkflow(maya).getByRole('button', { name: 'Done' }).click();
  // His page is not reloaded here: the card has to change to "Dismiss" by itself once Maya is
  // done.
  await getCard(tomas).getByRole('button', { name: 'Dismiss' }).waitFor();
  expect(findRun(5002)?.state).toBe('ARCHIVED');
});
