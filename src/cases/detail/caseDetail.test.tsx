/*
 * Checks the parts of the case page from the outside, by the buttons, fields and headings that
 * somebody would find. Each test renders with a store, and those that fetch something put a
 * TestServer with handlers for the paths in question behind it. The tests share no state, so they
 * can run in any order.
 */
import { screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { caseMgmtActions } from '#/service-desk/caseMgmtActions';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer } from '#/testing/TestServer';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import type { Task } from '../records';
import { CaseDetail } from './CaseDetail';
import { CaseFields } from './CaseFields';
import { CaseFooter } from './CaseFooter';
import { SummaryField } from './SummaryField';

/**
 * The key 8 is the id of the subtask. The count has to be above 0, since listSubtasks takes a
 * count of 0 for no subtasks, whatever brief_info holds.
 */
const withSubtask = (status: string): Partial<Task> => ({
  children_info: {
    count: 1,
    brief_info: { 8: { ref_num: 'HR-8', title: 'Lid', type: 'case', status } },
  },
});

// A label in brackets stands for a button that is drawn but disabled. An empty list means no
// button at all, which is a different outcome.
test.each<[what: string, task: Partial<Task>, buttons: readonly string[]]>([
  ['an open case with an owner', { status: 'open', owner: 3 }, ['Cancel', 'Resolve']],
  ['an open case of nobody', { status: 'open', owner: null }, ['Discard', 'Resolve']],
  [
    'a resolved subtask keeps a case from being cancelled alone',
    { status: 'open', owner: 3, ...withSubtask('resolved') },
    ['(Cancel)', 'Resolve'],
  ],
  [
    'an open subtask',
    { status: 'open', owner: 3, ...withSubtask('open') },
    ['(Cancel)', '(Resolve)'],
  ],
  ['a closed case', { status: 'closed' }, ['Re-open']],
  [
    'a closed subtask of a resolved case',
    { status: 'closed', parent: 5, parent_info: { status: 'resolved' } },
    ['(Re-open)'],
  ],
  ['a resolved purchase', { status: 'resolved', type: 'purchase_request' }, []],
  ['an assigned case', { status: 'assigned', owner: 3 }, []],
])('what can be done: %s', (_what, task, buttons) => {
  renderWithStore(
    <CaseFooter
      task={{ id: 7, type: 'case', ...task }}
      isBusy={false}
      isWaiting={false}
      onResolve={(resolve) => resolve()}
    />,
  );
  // The query variant gives an empty array where nothing matches; the get variant would throw for
  // the rows that expect no buttons.
  const drawn = screen.queryAllByRole<HTMLButtonElement>('button');
  expect(
    drawn.map(({ disabled, textContent }) => (disabled ? `(${textContent})` : textContent)),
  ).toEqual(buttons);
});

test('a summary takes 160 characters, and one that is longer already can be shortened', async () => {
  const user = userEvent.setup();
  renderWithStore(
    <ErrorForm form="case" initialValues={{ title: 'a'.repeat(170) }}>
      <SummaryField form="case" stored={'a'.repeat(170)} />
    </ErrorForm>,
  );
  const field = screen.getByLabelText<HTMLInputElement>('Summary');
  await user.type(field, '{Backspace}b');
  // Backspace takes 170 characters to 169, which passes although it is still above 160, because
  // the text got shorter. The "b" would make it 170 again and is refused.
  expect(field.value).toBe('a'.repeat(169));
  screen.getByText("This field can't be longer than 160 characters");
  await user.clear(field);
  await user.paste('c'.repeat(161));
  // A paste that is too long is refused as a whole and not cut to 160.
  expect(field.value).toBe('');
  await user.paste('c'.repeat(160));
  expect(field.value).toHaveLength(160);
  // The text that fits has also taken the message away.
  expect(screen.queryByText(/can't be longer/)).toBeNull();
});

test('a case of another team than that of the list has the substates of its own', async () => {
  const teams = [
    { id: 3, eid: 'desk', name: 'Desk' },
    { id: 4, eid: 'hall', name: 'Hall' },
  ];
  // Belongs to "hall", the team of the case, while the list is set to team 3, "desk".
  const waiting = { id: 1, eid: 's1', label: 'Waits for a part', service_team: 'hall' };
  const server = new TestServer({
    'GET /task/v0.1/task_sub_status/': ({ query }) => {
      const { qvr_filters: filter } = query as { qvr_filters: string };
      const row = { ...waiting, parent_name: 'open', task_type_name: 'case' };
      // The row comes back just for a filter that names "hall". If the field asked with the team
      // of the list, it would get nothing and the label below would be missing.
      return { results: filter.includes('service_team__EQ=hall') ? [row] : [] };
    },
  });
  const store = createAppStore({ APIcall: server });
  store.dispatch(caseMgmtActions.setMyTeams(teams));
  // Has to come after the teams are set, so that the id 3 refers to one that the store knows.
  store.dispatch(caseMgmtActions.selectServiceTeam(3));
  const task = { id: 7, status: 'open', type: 'case', sub_status: 's1', service_team: teams[1] };
  const fields = <CaseFields task={task} department={undefined} isBusy={false} />;
  renderWithStore(fields, { server, store });
  const field = await screen.findByRole('combobox', { name: 'Substate' });
  expect(field.textContent).toContain('Waits for a part');
});

test('a case in whose place a proxy has sent its own page can be asked for again', async () => {
  // The handler reads this variable at each request, so assigning to it later changes the next
  // answer. The empty object is a successful response with no case in it.
  let answer = {};
  const server = new TestServer({ 'GET /task/v0.1/tasks/7/': () => answer });
  renderWithStore(<CaseDetail caseID={7} />, { path: '/app/cases/7/info', server });
  const tryAgain = await screen.findByRole('button', { name: 'Try again' });
  // Changed once the button is there, which proves that the first answer was taken for a failure.
  answer = { id: 7, title: 'Laptop wakes up' };
  await userEvent.click(tryAgain);
  await screen.findByRole('heading', { name: 'Laptop wakes up' });
  // The earlier failure has to go when the case arrives, and not stay above it.
  expect(screen.queryByRole('alert')).toBeNull();
});
