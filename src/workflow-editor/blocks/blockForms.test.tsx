/*
 * View tests of the block, frame and attribute forms, run on the whole store with a test server
 * behind it. Each test of the forms calls edit with the part of the task it cares about, acts as a
 * person would, and then compares the page with the editor's state. That way a form that shows a
 * change but doesn't pass it on to the task fails, and so does the reverse. The check of required
 * fields is tested apart from the page, as a plain function.
 */
import { screen, waitFor, within } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
// A view test runs on the whole store, as the page does.
// oxlint-disable-next-line no-restricted-imports
import { createAppStore } from '#/app/createAppStore';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer } from '#/testing/TestServer';
import { Button } from '#/ui/kit/Button';
import type { EditedBlob, EditedBlock, TaskAttribute } from '../records';
import { workflowEditorActions as actions } from '../workflowEditorActions';
import { BlockAttributeForm } from './BlockAttributeForm';
import { NavHeaderForm } from './NavHeaderForm';
import { TaskAttributeModal } from './TaskAttributeModal';
import { validateRequiredFields } from './validateRequiredFields';

/**
 * Reads the task from the store, so an option that a callback adds or removes comes back to the
 * block's form as new data. The nav form gets 7, the id of TASK.
 */
function Forms() {
  const dispatch = useAppDispatch();
  const task = useAppSelector(({ editor }) => editor.currentEditingTask);
  return (
    <>
      <NavHeaderForm nav={task?.frontend_blob?.nav} taskId={7} />
      {task?.frontend_blob?.blocks?.map((block) => (
        <BlockAttributeForm
          key={block.id}
          type={block.type}
          blockData={block}
          addOptionCallback={(...item) => dispatch(actions.addOptionToBlockAttribute(...item))}
          removeOptionCallback={(...item) =>
            dispatch(actions.removeOptionFromBlockAttribute(...item))
          }
        />
      ))}
      <TaskAttributeModal
        trigger={<Button>Add attribute</Button>}
        taskAttributes={task?.attributes}
      />
    </>
  );
}

/**
 * What the task has from the start, under the number 1. It takes up the field city of people for
 * the object self, and for no other object.
 */
const CITY: TaskAttribute = {
  name: 'city',
  app_label: 'people',
  action: 'readonly',
  object: 'self',
  storage: null,
};

/**
 * The url is built from the endpoint's path, so that requests to it meet the routes for task 7 in
 * the test server.
 */
const TASK = {
  id: 7,
  name: 'Arrival',
  url: apiEndpoints.genPath('workflow.tasks.instance', { taskID: 7 }),
};

/**
 * Sets up store, server and page for one test. The tasks must be in the store before one is
 * selected by its id, and both come before rendering, so the forms begin with the task's values.
 */
function edit(frontend_blob: EditedBlob) {
  const models = [
    { app_label: 'people', attributes: { city: 'write', phone: 'write', title: 'readonly' } },
    { app_label: 'gear', attributes: { desk: 'readonly' } },
  ];
  // PATCH answers with the task and whatever was sent laid over it, so a saved change comes back
  // as if it had been stored.
  const server = new TestServer({
    'GET /workflow/v0.1/object_mapping/': { count: 2, results: models },
    'GET /workflow/v0.1/workflowtask/7/': { ...TASK, attributes: { 1: CITY } },
    'PATCH /workflow/v0.1/workflowtask/7/': ({ data }) => ({ ...TASK, ...(data as object) }),
  });
  const store = createAppStore({ APIcall: server });
  const task = { ...TASK, frontend_blob, attributes: { 1: CITY } };
  const workflow = { id: 1, name: 'Welcome', url: 'https://company/1' };
  store.dispatch(actions.getTasksSuccess(workflow, [task]));
  store.dispatch(actions.selectCurrentEditingTask(7));
  renderWithStore(<Forms />, { store, server });
  return { server, user: userEvent.setup(), getEditor: () => store.getState().editor };
}

/**
 * The id is the same for each block and serves as the key in Forms, so a test uses one block at a
 * time. The cast lets a test leave out members that it doesn't need.
 */
const block = (type: string, rest: object = {}) => ({ id: 'ab', type, ...rest }) as EditedBlock;

test('a new block says what it needs, and what is typed goes into the task', async () => {
  const { user, getEditor } = edit({ blocks: [block('text')] });
  expect(screen.getByRole('heading', { name: 'Text Block' })).toBeTruthy();
  // The two are the template and the text; once both are filled in below, no such message is left.
  // They show, and reach the save status, before anybody has typed or submitted.
  expect(screen.getAllByText('Required')).toHaveLength(2);
  expect(getEditor().saveStatus.taskFormHasErrors).toBe(true);

  await user.click(screen.getByRole('combobox', { name: /Select a Template/ }));
  await user.click(screen.getByRole('option', { name: 'text_1' }));
  await user.type(screen.getByLabelText('text'), 'Hello');
  expect(screen.queryByText('Required')).toBeNull();
  expect(getEditor()).toMatchObject({
    saveStatus: { taskFormHasErrors: false, taskFormIsChanged: true },
    currentEditingTask: { frontend_blob: { blocks: [{ template: 'text_1', text: 'Hello' }] } },
  });
});

test('items of a list come and go in the form and in the task alike', async () => {
  const users = ['Ann', 'Ben', 'Cem'].map((nickname) => ({ nickname, unknown: 1 }));
  const { user, getEditor } = edit({ blocks: [block('conversation', { users })] });
  const readNames = () =>
    screen.getAllByLabelText<HTMLInputElement>('nickname').map(({ value }) => value);
  const getStored = () => getEditor().currentEditingTask?.frontend_blob?.blocks?.[0]?.users;

  // Takes out the middle one, so that the last has to move up: Ann, Ben, Cem become Ann, Cem, and
  // the added one follows with an empty name.
  await user.click(screen.getByRole('button', { name: 'Remove users[1]' }));
  await user.click(screen.getByRole('button', { name: 'Add users' }));
  expect(readNames()).toEqual(['Ann', 'Cem', '']);
  // Place 1 belongs to Cem now. If form and task counted differently after the removal, the mark
  // would land on another item in the store.
  await user.type(screen.getAllByLabelText('nickname')[1]!, '!');
  expect(getStored()).toMatchObject([
    { nickname: 'Ann' },
    { nickname: 'Cem!' },
    { nickname: '', isTellwyn: false, realUser: false, imageUrl: '' },
  ]);
});

test('a value that is no text stays what it is for those who only pass through', async () => {
  // The task has attribute 1 and no 9, so this path matches none of its attributes and has to show
  // all the same. The value is a boolean on purpose.
  const inputValue = { map: "attributes['9'].attribute_value", value: true };
  const { user, getEditor } = edit({ blocks: [block('radio', { inputValue })] });
  expect(screen.getByText("attributes['9'].attribute_value")).toBeTruthy();
  // Focus and leave without typing. The field shows the text "true", and leaving it must not write
  // that string over the boolean.
  await user.click(screen.getByLabelText('Value'));
  await user.tab();
  expect(getEditor().currentEditingTask?.frontend_blob?.blocks?.[0]?.inputValue).toEqual(
    inputValue,
  );
});

test('a switch of the frame says what is shown, and the task keeps what is hidden', async () => {
  const { user, getEditor } = edit({ nav: { footer: { hide: true } } });
  const toggle = screen.getByLabelText<HTMLInputElement>('Show Footer');
  // A hidden footer means a switch that is off, and its fields aren't drawn at all.
  expect([toggle.checked, screen.queryByLabelText('Skip')]).toEqual([false, null]);
  await user.click(toggle);
  await user.type(screen.getByLabelText('Skip'), 'Later');
  // Switching on stores false and doesn't remove the member.
  expect(getEditor().currentEditingTask?.frontend_blob?.nav?.footer).toEqual({
    hide: false,
    skip: 'Later',
  });
});

const NEEDS = 'Required';

// Each row has a block type, its values and the expected errors, which are nested like the values
// so that each lands at its field. The last two rows belong together: without an inputValue the
// error goes to its map, while a record with just an empty value is enough.
test.each([
  [
    'systemAvatar',
    { modalText: 'Hi' },
    { image: { onSubmit: NEEDS, type: NEEDS }, modalButtonText: NEEDS },
  ],
  // None of its members is required, but the record is: the first one says so.
  ['phoneNumber', { labelText: 'Phone' }, { inputValue: { map: NEEDS } }],
  ['phoneNumber', { labelText: 'Phone', inputValue: { value: '' } }, {}],
])('what is missing shows where it can be filled in: %s with %o', (type, values, missing) => {
  // The template is filled in, so that it adds no error of its own to those of the row.
  expect(validateRequiredFields({ ...values, type, id: 1, template: 'any' })).toEqual(missing);
});

test('an attribute offers the fields that are free, and Enter adds nothing', async () => {
  const { server, user, getEditor } = edit({});
  await user.click(screen.getByRole('button', { name: 'Add attribute' }));
  const dialog = within(await screen.findByRole('dialog'));
  // Opens a dropdown, picks an option and returns the texts of all that were offered. They are
  // read before the click, while the list is open. The label is matched from its beginning,
  // whatever follows it.
  const choose = async (name: string, option: string) => {
    await user.click(dialog.getByRole('combobox', { name: new RegExp(`^${name}`) }));
    const offered = screen.getAllByRole('option').map(({ textContent }) => textContent);
    await user.click(screen.getByRole('option', { name: option }));
    return offered;
  };
  const add = dialog.getByRole<HTMLButtonElement>('button', { name: 'Add' });
  // The server sends the first two; temp_data is offered besides them.
  expect(await choose('Model', 'people')).toEqual(['people', 'gear', 'temp_data']);
  await choose('Object', 'workflowrequest.requested_for');
  await choose('Attribute', 'city');
  // For another object city is still free, and the action begins as readonly, so nothing is
  // missing.
  expect(add.disabled).toBe(false);
  // The task has that field of this object already.
  await choose('Object', 'self');
  // Back at self, the choice equals CITY in name, model, object and storage, so city is no longer
  // offered and counts as missing.
  expect(add.disabled).toBe(true);
  // For self, city has gone from the list. A field that workflows can't write, title, is still
  // offered for reading.
  expect(await choose('Attribute', 'phone')).toEqual(['phone', 'title']);
  await user.click(dialog.getByLabelText('Write'));
  expect(add.disabled).toBe(false);
  await choose('Model', 'gear');
  // The field phone doesn't exist in gear, which has desk alone.
  expect(add.disabled).toBe(true);

  await choose('Model', 'temp_data');
  // This model has no list of fields to choose from, so the name is typed.
  const name = dialog.getByRole('textbox', { name: /^Attribute/ });
  await user.clear(name);
  await user.type(name, 'colour{Enter}');
  // Enter in the text field must not save; the button does that.
  expect(server.requests.some(({ method }) => method === 'PATCH')).toBe(false);
  await user.click(add);
  const added = { name: 'colour', app_label: 'temp_data', action: 'write' };
  // The new attribute gets the number after CITY's 1. It arrives with the server's answer, hence
  // the wait.
  await waitFor(() =>
    expect(getEditor().currentEditingTask?.attributes?.['2']).toMatchObject(added),
  );
});
