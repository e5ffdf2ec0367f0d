import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { people } from '../demo/people/people';
import { findFaults, setStage } from './browser';

const TOMAS = people.manager.id;

// Each journey decides on something.
const stage = setStage({ companyFor: 'journey' });

const getList = (page: Page) => page.getByRole('list', { name: 'Approvals' });
const getCard = (page: Page, title: string) =>
  getList(page).locator('[data-component=ListCard]').filter({ hasText: title });
const getDetail = (page: Page) => page.getByRole('region', { name: 'Details' });

function findApproval(title: string, owner?: number) {
  const all = stage.company.world.tasks.all();
  const found = all.find((task) => task.title === title && (!owner || task.owner === owner));
  if (!found) throw new Error(`There is no approval "${title}".`);
  return found;
}

async function choose(page: Page, team: string): Promise<void> {
  await page.getByRole('combobox', { name: 'Team' }).click();
  await page.getByRole('option', { name: team }).click();
}

test('a manager rejects one approval with a reason and approves the rest', async () => {
  const page = await stage.enter('manager');
  await page.goto(`${stage.url}/app/approvals`);
  await getCard(page, 'Photo rights for the spring catalogue').waitFor();
  const approveAll = page.getByRole('button', { name: 'Approve all' });
  expect(await approveAll.isDisabled()).toBe(true);
  await choose(page, 'Manager Approvals');
  await getCard(page, 'Photo rights for the spring catalogue').waitFor({ state: 'detached' });

  expect(await findFaults(page)).toEqual([]);

  const answers = ['  ', 'No lathes next to the sink'];
  page.on('dialog', (dialog) => void dialog.accept(answers.shift()));
  const lathe = getCard(page, 'Yuki asks for a lathe, a small one');
  await lathe.getByRole('link', { name: 'View' }).click();
  await getDetail(page).getByRole('button', { name: 'Reject' }).click();
  await getDetail(page).getByText('a reason is required to be entered').waitFor();
  stage.company.control.trouble('POST task/v0.1/tasks/:id/change_status', {
    status: 500,
    times: 1,
  });
  await getDetail(page).getByRole('button', { name: 'Reject' }).click();
  await page.getByRole('alert').first().waitFor();
  // The reason has arrived: it isn't asked for again, and told once.
  await getDetail(page).getByRole('button', { name: 'Reject' }).click();
  await lathe.waitFor({ state: 'detached' });
  await getDetail(page).getByText('Rejected').waitFor();
  expect(stage.company.control.requestsTo('POST task/v0.1/tasks/:id/reject_reason')).toMatchObject([
    {
      body: {
        reason: 'Your request has been rejected with the reason of: No lathes next to the sink',
      },
    },
  ]);

  // What joins on the way isn't approved unseen.
  const unseen = stage.company.world.tasks.record({
    title: 'Something dear',
    author: 117,
    type: 'approval_manager',
    status: 'pending_approval',
  });
  await approveAll.click();
  await getCard(page, 'Something dear').waitFor();
  const { tasks } = stage.company.world;
  const left = tasks
    .all()
    .filter((task) => task.type === 'approval_manager' && task.status === 'pending_approval');
  expect(left.filter((task) => tasks.mayDecide(task, TOMAS))).toEqual([unseen]);
  expect(findApproval('Yuki asks for a lathe, a small one', TOMAS).status).toBe('rejected');
  expect(findApproval('Photo rights for the spring catalogue').status).toBe('pending_approval');
});

test('what somebody else has decided on meanwhile is not rejected, and nobody is told a reason', async () => {
  const page = await stage.enter('manager');
  const { id } = findApproval('Anke asks for a light table');
  await page.goto(`${stage.url}/app/approvals/${id}?team=-1`);
  await getCard(page, 'Anke asks for a light table').waitFor();
  page.on('dialog', (dialog) => {
    stage.company.world.tasks.change(id, { status: 'approved' }, 1);
    void dialog.accept('Too bright');
  });
  await getDetail(page).getByRole('button', { name: 'Reject' }).click();
  await getDetail(page).getByText('Approved', { exact: true }).waitFor();
  expect(stage.company.control.requestsTo('POST task/v0.1/tasks/:id/reject_reason')).toEqual([]);
  expect(findApproval('Anke asks for a light table').status).toBe('approved');
});

test('in trouble nothing is rejected without a reason, and the reason is written once', async () => {
  const { control } = stage.company;
  const page = await stage.enter('manager');
  const { id } = findApproval('Anke asks for a light table');
  await page.goto(`${stage.url}/app/approvals/${id}?team=-1`);
  const offered: string[] = [];
  page.on('dialog', (dialog) => {
    offered.push(dialog.defaultValue());
    void dialog.accept('Too bright');
  });
  const reject = getDetail(page).getByRole('button', { name: 'Reject' });
  await reject.waitFor();
  control.trouble('GET config/v0.1/configuration', { status: 502, times: 1 });
  await reject.click();
  await page.getByRole('alert').waitFor();
  // Whoever is refused a look at it first stays, with the reason.
  control.trouble('GET task/v0.1/tasks/:id', { status: 403, times: 1 });
  await reject.click();
  await page.getByRole('alert').nth(1).waitFor();
  await reject.click();
  await getDetail(page).getByText('Rejected', { exact: true }).waitFor();
  expect(offered).toEqual(['', 'Too bright']);
  expect(control.requestsTo('POST task/v0.1/tasks/:id/reject_reason')).toHaveLength(1);
});

test('a corrected answer is saved, or still there where it could not be', async () => {
  const page = await stage.enter('manager');
  const { id } = findApproval('Yuki asks for a lathe, a small one', TOMAS);
  await page.goto(`${stage.url}/app/approvals/${id}/questions`);
  const place = getDetail(page).getByRole('listitem').filter({ hasText: 'Where will it stand?' });
  await place.getByRole('button', { name: 'Edit' }).click();
  await place.getByRole('textbox').fill('In the cellar');
  const calm = stage.company.control.trouble('POST task/v0.1/tasks/:id/set_approval_questions', {
    status: 500,
  });
  await page.keyboard.press('Enter');
  await page.getByRole('alert').first().waitFor();
  await page.getByRole('link', { name: 'Info' }).click();
  await page.getByRole('link', { name: 'Questions' }).click();
  expect(await place.getByRole('textbox').inputValue()).toBe('In the cellar');
  calm();
  await place.getByRole('button', { name: 'Save' }).click();
  await place.getByRole('button', { name: 'Edit' }).waitFor();
  await place.getByText('In the cellar').waitFor();
  expect(stage.company.world.tasks.get(id)?.approval?.approval_questions).toMatchObject([
    { answer: 'Knobs, feet and one very small lamp.' },
    { answer: 'In the cellar' },
    { answer: '480 euros, second-hand' },
  ]);
});

test('an employee sees how a request is doing, reminds the approvers and takes another back', async () => {
  const page = await stage.enter('employee');
  await page.goto(`${stage.url}/app/requests`);
  await page.getByRole('link', { name: 'REQ 1100: Two oak samples from the supplier' }).click();
  await getDetail(page).getByText('Working..').first().waitFor();
  await getDetail(page).getByText('Manager', { exact: true }).waitFor();
  await getDetail(page).getByRole('button', { name: 'Nudge' }).click();
  expect(await getDetail(page).getByRole('button', { name: 'Nudged' }).isDisabled()).toBe(true);
  expect(await findFaults(page)).toEqual([]);

  const other = page.getByRole('link', { name: 'REQ 1105: A week at the studio in Tokyo' });
  await other.click();
  page.on('dialog', (dialog) => void dialog.accept());
  await getDetail(page).getByRole('button', { name: 'Cancel' }).click();
  await getDetail(page).getByText('Canceled by user').waitFor();
  await other.waitFor({ state: 'detached' });
  expect(stage.company.world.tasks.get(1105)?.status).toBe('cancelled_by_user');

  // Who may not look at it afterwards stays all the same.
  const { id } = stage.company.world.tasks.record({
    title: 'A hammock',
    author: people.employee.id,
    type: 'automation',
    status: 'pending_approval',
  });
  await page.goto(`${stage.url}/app/requests/${id}`);
  await getDetail(page).getByRole('button', { name: 'Cancel' }).waitFor();
  stage.company.control.trouble('GET task/v0.1/tasks/:id', { status: 403 });
  await getDetail(page).getByRole('button', { name: 'Cancel' }).click();
  await page.getByRole('link', { name: 'A hammock' }).waitFor({ state: 'detached' });
  expect(page.url()).toContain(`/app/requests/${id}`);
});

test('what waits behind the requests of others is found, and who may not decide on it reads why', async () => {
  const { control, world } = stage.company;
  for (let count = 0; count < 35; count += 1) {
    const title = `Request ${count}`;
    world.tasks.record({ title, author: 117, type: 'service_request', status: 'pending_approval' });
  }
  const page = await stage.enter('serviceAgent');
  await page.goto(`${stage.url}/app/approvals`);
  await getList(page).getByText('Approval by team').first().waitFor();

  const body = { errors: [{ message: 'Your team decides on Mondays.' }] };
  control.trouble('POST task/v0.1/tasks/:id/change_status', { status: 403, body });
  await getDetail(page).getByRole('button', { name: 'Approve' }).click();
  await page.getByText('Your team decides on Mondays.').waitFor();
  expect(page.url()).toContain('/app/approvals');
});

test('beside the empty list of another team stands nothing to decide on', async () => {
  const page = await stage.enter('ravi.deshpande');
  await page.goto(`${stage.url}/app/approvals`);
  const title = page.getByRole('heading', { name: 'Administrator rights for Deniz' });
  await title.waitFor();
  await page.getByRole('combobox', { name: 'Team' }).click();
  await page.getByRole('option', { name: 'Networks' }).click();
  await page.getByText('There are no approvals in this feed.').waitFor();
  await title.waitFor({ state: 'detached' });
  expect(page.url()).toMatch(/approvals\?team=702$/);
});

test.each([
  ['the teams', ['GET case_mgmt/v0.1/service_team/my_teams']],
  ['anything', ['GET case_mgmt/v0.1/service_team/my_teams', 'GET task/v0.1/tasks']],
])('approvals come with one press where %s could not be loaded', async (_name, endpoints) => {
  const page = await stage.enter('serviceAgent');
  for (const endpoint of endpoints) stage.company.control.trouble(endpoint, { status: 500 });
  await page.goto(`${stage.url}/app/approvals`);
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  await tryAgain.waitFor();
  const byTeam = getList(page).getByText('Approval by team').first();
  expect(await byTeam.count()).toBe(0);
  stage.company.control.calm();
  await tryAgain.click();
  await byTeam.waitFor();
  expect(await tryAgain.count()).toBe(0);
});
