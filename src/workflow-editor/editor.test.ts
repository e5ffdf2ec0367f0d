import { expect, test } from 'vitest';
import { formActions } from '#/core/forms/formActions';
import { packInputs } from './blockInputs';
import { workflowEditorReducer, type EditorState } from './editorState';
import type { EditedBlock, EditedTask } from './records';
import { workflowEditorActions as actions } from './workflowEditorActions';
import { workflowListActions as listActions } from './workflowListActions';

const task = (id: number, ...inputs: readonly unknown[]): EditedTask => ({
  id,
  name: `Task ${id}`,
  url: `https://company/task/${id}/`,
  frontend_blob: {
    blocks: inputs.map((inputValue, place) => ({
      id: place,
      template: 'editComment01',
      type: 'editcomment',
      inputValue: inputValue as object,
    })),
    nav: { toolbar: { title: 'Before' } },
  },
});

function open(...tasks: readonly EditedTask[]): EditorState {
  const workflow = { id: 1, name: 'New', url: 'https://company/workflow/1/' };
  const chain = workflowEditorReducer(undefined, actions.getTasksSuccess(workflow, tasks));
  return workflowEditorReducer(chain, actions.selectCurrentEditingTask(tasks[0]?.id ?? 0));
}

test.each([
  [
    'several inputs',
    [
      { map: 'a', value: 1 },
      { map: 'b', value: true, mapDefault: 'c' },
    ],
  ],
  ['none yet', []],
  ['a single one', { map: 'a', value: '' }],
  ['an empty record', { map: '', value: '' }],
])('the inputs of a block come back as they were: %s', (_, inputs) => {
  const [block] = open(task(1, inputs)).currentEditingTask?.frontend_blob?.blocks ?? [];
  expect(block && packInputs(block).inputValue).toEqual(inputs);
});

test.each([
  [{ map: '', value: '', map1: 'x' }, ['', 'x'], ['', '']],
  [{ value: '', value0: 'fixed' }, [''], ['fixed']],
  [{ mapDefault2: 'late' }, ['', '', ''], ['', '', '']],
])('no input is left out of the list, whatever was filled in: %j', (inputs, maps, values) => {
  const packed = packInputs({ id: 1, template: '', type: 'editcomment', inputValue: inputs });
  const entries = packed.inputValue as { readonly map: string; readonly value: string }[];
  expect(entries.map(({ map }) => map)).toEqual(maps);
  expect(entries.map(({ value }) => value)).toEqual(values);
});

test('what is typed into the forms of a task goes into the edited copy; other forms change nothing', () => {
  const before = open(task(1, [{ map: 'a', value: '' }], { map: '', value: '' }));
  const change = (state: EditorState, form: string, field: string, value: unknown) =>
    workflowEditorReducer(state, formActions.change(form, field, value));

  expect(change(before, 'TaskEditorial', 'text', 'x')).toBe(before);
  let state = change(before, 'TaskEditor.nav.1', 'toolbar.title', 'After');
  state = change(state, 'TaskEditor.0', 'inputValue.map1', 'b');
  state = change(state, 'TaskEditor.1', 'messages[0].text', 'Hello');

  const blob = state.currentEditingTask?.frontend_blob;
  expect(blob?.nav?.toolbar?.title).toBe('After');
  expect(blob?.blocks?.[0]?.inputValue).toEqual({ map0: 'a', value0: '', map1: 'b' });
  expect(blob?.blocks?.[1]?.messages).toEqual([{ text: 'Hello' }]);
  expect(state.saveStatus.taskFormIsChanged).toBe(true);
  expect(state.tasks.items).toBe(before.tasks.items);
});

test('when the tasks load again, the open one knows what follows it by now, and keeps what was typed', () => {
  const set = { url: 'https://company/set/1/', name: 'Set' };
  const before = open({ ...task(1, {}), post_condition_group: set }, task(2));
  const typed = workflowEditorReducer(before, formActions.change('TaskEditor.0', 'text', 'Typed'));
  const workflow = { id: 1, name: 'New', url: 'https://company/workflow/1/' };
  const fresh = { ...task(1, {}), post_condition_group: null };
  const after = workflowEditorReducer(typed, actions.getTasksSuccess(workflow, [fresh]));
  expect(after.currentEditingTask?.post_condition_group).toBeNull();
  expect(after.currentEditingTask?.frontend_blob?.blocks?.[0]?.text).toBe('Typed');
});

test('a late answer for one task leaves the other alone', () => {
  const state = workflowEditorReducer(
    open(task(1), task(2)),
    actions.getSaveTaskSuccess({ ...task(2), attributes: {}, name: 'Renamed' }),
  );
  expect(state.currentEditingTask).not.toHaveProperty('attributes');
  expect(state.tasks.items?.map(({ name }) => name)).toEqual(['Task 1', 'Renamed']);
});

test('a task without anything to show gets its first block', () => {
  const before = open({ ...task(1), frontend_blob: null });
  const state = workflowEditorReducer(before, actions.addBlock(1, 'text'));
  expect(state.currentEditingTask?.frontend_blob?.blocks).toMatchObject([{ type: 'text' }]);
});

test('a late answer for a renamed workflow leaves the one that is open by now', () => {
  const before = open(task(1));
  const rename = (id: number) =>
    listActions.editWorkflowSucess({ id, name: 'Renamed', url: `https://company/workflow/${id}/` });
  expect(workflowEditorReducer(before, rename(2)).tasks).toBe(before.tasks);
  expect(workflowEditorReducer(before, rename(1)).tasks.workflow?.name).toBe('Renamed');
});

test('a block that is none, has no id or that of another leaves the others as they are', () => {
  const [text] = task(1, {}).frontend_blob?.blocks ?? [];
  const { id: _, ...nameless } = text!;
  const blocks = [null, text, { ...text, text: 'Twin' }, nameless] as EditedBlock[];
  const before = open({ ...task(1), frontend_blob: { blocks } });
  const ids = before.currentEditingTask?.frontend_blob?.blocks?.map(({ id }) => id);
  expect(new Set(ids).size).toBe(3);
  const typed = formActions.change(`TaskEditor.${text?.id}`, 'text', 'Typed');
  const after = workflowEditorReducer(before, typed).currentEditingTask?.frontend_blob?.blocks;
  expect(after?.map((block) => block.text)).toEqual(['Typed', 'Twin', undefined]);
});
