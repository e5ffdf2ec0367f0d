/*
 * Follows the answers to a frequently asked question from the editor to the people who ask it. The
 * tests write and save through the browser, then compare with `faqs.table`, the store behind the
 * demo company. Trouble at single endpoints and direct changes to that store stand for a file that
 * is too large, an ended session and a colleague at work. All tests use the same question by
 * default, and they look at its answers afresh after each save instead of trusting an earlier
 * copy.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { PASSWORD } from '../demo/people/people';
import { findFaults, setStage } from './browser';

const stage = setStage({ companyFor: 'journey' });

const QUESTION = 'My chair squeaks';

/**
 * Reads the store at each call, so two calls around a save can differ. A name that doesn't exist
 * gives `undefined`, despite the type, and fails where a field is read.
 */
const getQuestion = (name = QUESTION) =>
  stage.company.world.faqs.table.all().find((faq) => faq.name === name)!;

async function open(page: Page, name = QUESTION): Promise<void> {
  await page.goto(`${stage.url}/admin/faqsV2/faqEID/${getQuestion(name).eid}/0/0/0/0/responses`);
  await page.getByRole('button', { name: 'Add Response' }).waitFor();
}

const getText = (page: Page) => page.getByRole('textbox', { name: 'Response' });

/**
 * Opens the last list that is still closed for each level, from the widest to the narrowest, so
 * every choice has to leave the next list as the last one. With `Portugal` alone there is one
 * round.
 */
async function pickPlace(page: Page, ...levels: readonly string[]): Promise<void> {
  await page.getByRole('button', { name: 'Add Location' }).press('Enter');
  for (const level of levels) {
    await page.getByRole('combobox', { expanded: false }).last().press('Enter');
    await page.getByRole('option', { name: level }).click();
  }
  await page.getByRole('button', { name: 'Select', exact: true }).click();
}

/**
 * Asks the question as somebody else and hands back that page, so the caller can wait for the
 * answer which this person gets.
 */
async function hear(who: 'employee' | 'ines.moreira'): Promise<Page> {
  const page = await stage.enter(who);
  await page.getByRole('button', { name: 'Get Help' }).click();
  await page.getByRole('textbox', { name: /message/i }).fill(QUESTION);
  await page.keyboard.press('Enter');
  return page;
}

test('a question with two answers for two offices, asked from the agent’s window by people of both', async () => {
  const page = await stage.enter('naledi.mokoena');
  await open(page);
  await page.getByRole('button', { name: 'Edit', exact: true }).press('Enter');
  // Nothing clicks into the text before typing. The keys arrive only because the editor takes the
  // focus itself when it opens.
  await getText(page).waitFor();
  // Selects the old answer, so the typing replaces it instead of adding to it.
  await page.keyboard.press('Control+a');
  await page.keyboard.type('Ask for **wax** at the workbench.');
  await pickPlace(page, 'Portugal');
  await page.getByRole('button', { name: 'Save' }).press('Enter');
  await page.getByText('Response has been saved').waitFor();

  await page.getByRole('button', { name: 'Add Response' }).press('Enter');
  await getText(page).waitFor();
  await page.keyboard.type('Matti has the oil.');
  await pickPlace(page, 'Germany');
  expect(await findFaults(page)).toEqual([]);
  await page.getByRole('button', { name: 'Link', exact: true }).click();
  await page.getByRole('menuitem', { name: 'File Link' }).click();
  // The file exists in memory only, so the test needs none on the disk.
  const plan = { name: 'plan.pdf', mimeType: 'application/pdf', buffer: Buffer.from('All of it') };
  await page.locator('form input[type=file]').setInputFiles(plan);
  await page.getByLabel('Text to display').fill('Where he sits');
  await page.getByRole('button', { name: 'Done' }).click();
  // Nobody gets half an answer, and all that was written can be saved again.
  stage.company.control.trouble('PUT tellwyn/v0.1/faqs/general/:id/answers/:id/lines/:id', {
    status: 413,
    times: 1,
  });
  // Nothing can be saved before the file has arrived in the text.
  await page.getByRole('button', { name: 'Save' }).click();
  await page.getByText('File size is too large').waitFor();
  // The refused line must not leave an answer without its text: the question still has the one
  // answer it started with.
  expect(getQuestion().answers).toHaveLength(1);
  // Saves again without typing or attaching anything, so the words, the place and the file must
  // all have survived the refusal.
  await page.getByRole('button', { name: 'Save' }).press('Enter');
  await page.getByRole('button', { name: 'Edit', exact: true }).nth(1).waitFor();
  await page.getByText('plan.pdf').waitFor();
  expect(getQuestion().answers).toHaveLength(2);

  await (await hear('employee')).getByText('Matti has the oil.').waitFor();
  // The asterisks typed above are gone: the person in the chat reads formatted text, and each of
  // the two gets the answer for their own place.
  await (await hear('ines.moreira')).getByText('Ask for wax at the workbench.').waitFor();
});

test('an old answer saved untouched stays the same, whatever is in it', async () => {
  const { faqs } = stage.company.world;
  const { eid, id, answers } = getQuestion();
  // Each phrase has something that reading and writing it again would easily change: double
  // spaces, a list with uneven indents, entities, tags and a bold mark that is never closed.
  const phrases = [
    'See https://aldermoor.example/vpn first; the [portal](https://aldermoor.example/p), then  *ask*.',
    '1. Turn it over\n 2. Call 4. floor - ask\n\n* done ',
    'AT&amp;T <b>{#name}</b> ~~old~~ **half',
  ];
  // Starts from a real line, so that fields which don't matter here are filled too. `others` comes
  // last and wins over the defaults, such as the empty `url`.
  const line = (phrase: string, order: number, others = {}) => ({
    ...answers[0]?.lines?.[0],
    eid: `old-line-${order}`,
    order,
    phrase,
    url: '',
    ...others,
  });
  // The phrases get the orders 1, 101 and 201, followed by 400 for a file and 500 for a line that
  // is switched off. Gaps and the hidden line must survive as well.
  const old = {
    ...answers[0],
    condition: '#user.preferred_language__EQ=de&OR#user.location.code.label__IEW=BER-3',
    end_date: '2031-03-01T21:30:00Z',
    lines: [
      ...phrases.map((phrase, place) => line(phrase, place * 100 + 1)),
      line('Travel policy - 2027', 400, { url: '/api/demo/knowledge/floor-plan.pdf' }),
      line('Not any more', 500, { active: false }),
    ],
  };
  faqs.table.change(id, { answers: [old] });

  const page = await stage.enter('naledi.mokoena');
  await open(page);
  const save = page.getByRole('button', { name: 'Save' });
  const edit = page.getByRole('button', { name: 'Edit', exact: true });
  await edit.press('Enter');
  await getText(page).waitFor();
  await page.keyboard.type('Oh');
  await expect.poll(() => save.isEnabled()).toBe(true);
  // One Backspace for each letter typed. Save goes off again, so the editor compares with the
  // stored answer and doesn't just remember that a key was pressed.
  for (const _letter of 'Oh') await page.keyboard.press('Backspace');
  await expect.poll(() => save.isEnabled()).toBe(false);
  const mark = page.getByRole('checkbox', { name: 'Alternative Response' });
  for (const isElse of [true, false]) {
    await mark.setChecked(isElse);
    expect(await save.isEnabled()).toBe(isElse);
  }
  // A real change outside the text, needed because Save is disabled without one. The comparison at
  // the end allows this single difference.
  await page.getByLabel('Start Date').fill('2027-01-01');
  await save.press('Enter');
  await edit.waitFor();
  expect(faqs.table.get(eid)?.answers).toEqual([{ ...old, start_date: '2027-01-01' }]);
});

test('whose session ends in the middle of an answer goes on with it after signing in', async () => {
  const page = await stage.enter('naledi.mokoena');
  await open(page);
  await page.getByRole('button', { name: 'Add Response' }).press('Enter');
  await getText(page).waitFor();
  await page.keyboard.type('Half a ');
  await pickPlace(page, 'Portugal');
  const save = page.getByRole('button', { name: 'Save' });
  // The server refuses the first attempt to store the answer as if nobody were signed in, and
  // accepts the next.
  stage.company.control.trouble('POST tellwyn/v0.1/faqs/general/:id/answers', {
    status: 401,
    times: 1,
  });
  await save.press('Enter');
  await page.getByRole('link', { name: 'Login' }).click();
  await page.getByLabel('Email or username').fill('naledi.mokoena@aldermoor.example');
  await page.getByLabel('Password').fill(PASSWORD);
  await page.getByRole('button', { name: 'Login' }).click();
  // The draft has to be back after the login. Its last space counts too: without it the result
  // would read `Half asentence`.
  await getText(page).press('Control+End');
  await page.keyboard.type('sentence');
  await save.press('Enter');
  await page.getByText('Half a sentence').waitFor();
  // The place chosen before the session ended was kept with the words. The new answer is the last
  // in the list.
  expect(getQuestion().answers.at(-1)?.condition).toMatch(/=PT$/);
});

test('nobody loses an answer that a colleague has written, nor their own words', async () => {
  const { faqs } = stage.company.world;
  const page = await stage.enter('naledi.mokoena');
  await open(page);
  await page.getByRole('button', { name: 'Edit', exact: true }).press('Enter');
  await getText(page).waitFor();
  await page.keyboard.press('Control+End');
  await page.keyboard.type(' Mine.');

  // Leaving with unsaved words brings up a question. The test stays, and the rest of it relies on
  // the text being still there.
  await page.getByRole('link', { name: 'Info' }).press('Enter');
  await page.getByRole('button', { name: 'Keep editing' }).press('Enter');

  const { answers, id } = getQuestion();
  const theirs = answers.map((answer) => ({
    ...answer,
    lines: answer.lines?.map((line) => ({ ...line, phrase: 'Theirs.' })),
  }));
  // Changes the stored answer behind the editor's back, after it was opened, so the next save
  // rests on an outdated version.
  faqs.table.change(id, { answers: theirs });
  const save = page.getByRole('button', { name: 'Save' });
  await save.press('Enter');
  await page.getByText('A colleague has changed this response').waitFor();
  await page.getByText('Theirs.').waitFor();
  // The first save has written nothing: the colleague's version is still stored, while the editor
  // keeps its own words.
  expect(getQuestion().answers).toEqual(theirs);
  expect(await getText(page).innerText()).toContain('Mine.');
  expect(await findFaults(page)).toEqual([]);
  // The same button now goes through, since the other version has been shown. What is stored in
  // the end is the text from the editor.
  await save.press('Enter');
  await page.getByRole('button', { name: 'Edit', exact: true }).waitFor();
  expect(getQuestion().answers[0]?.lines?.[0]?.phrase).toMatch(/ Mine\.$/);
});
