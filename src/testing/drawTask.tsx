import { screen, waitFor } from '@testing-library/react';
import { expect } from 'vitest';
// A test runs on the whole store, as the page does.
// oxlint-disable-next-line no-restricted-imports
import { createAppStore } from '#/app/createAppStore';
import { appBootstrapActions } from '#/core/appUI/bootstrapActions';
import { renderWithStore } from './renderWithStore';
import { TestServer, type TestAnswer } from './TestServer';
import type {
  WorkflowAttributes,
  WorkflowBlock,
  WorkflowRequest,
  WorkflowTask,
} from '#/workflow/records';
import { WorkflowRunner } from '#/workflow/runner/WorkflowRunner';

const ME = 7;
const REQUEST = 12;

interface TaskSurroundings {
  /** By number: `{ 1: { label: 'City' } }`. */
  readonly attributes?: WorkflowAttributes;
  /** The blocks of the task that Next leads to. Without them the workflow is done. */
  readonly next?: readonly WorkflowBlock[];
  /** Other fields of the request, as its scratch. */
  readonly request?: Partial<WorkflowRequest>;
  /** What else the server answers, as for a `TestServer`. */
  readonly answers?: Readonly<Record<string, TestAnswer>>;
  /** The address of the page below. */
  readonly path?: string;
}

/**
 * For tests of blocks: draws them as one task of a running workflow, with the buttons "Next", "Back" and "Skip".
 *
 *     const { readEntries } = await drawTask([{ id: 1, template: 'field_1', type: 'field', labelText: 'City', ... }]);
 *     await userEvent.click(screen.getByRole('button', { name: 'Next' }));
 *     expect(readEntries()).toEqual([{ 1: { attribute_value: 'Kyoto' } }]);
 */
export async function drawTask(
  blocks: readonly WorkflowBlock[],
  { attributes = {}, next, request, answers, path: address }: TaskSurroundings = {},
) {
  const show = (task: WorkflowTask | null): WorkflowRequest => ({
    id: REQUEST,
    assigned_to: ME,
    current_workflow: 3,
    current_workflowtask: task,
    other_info: { history: [[3]] },
    max_steps: 3,
    steps_completed: 1,
    ...request,
  });
  const first = createTask(1, blocks, attributes);
  const path = `/workflow/v0.1/workflowrequest/${REQUEST}`;
  const server = new TestServer({
    [`GET ${path}/`]: show(first),
    [`GET ${path}/get_entry/`]: show(first),
    [`PUT ${path}/`]: ({ data }) => Object.assign(show(first), data),
    [`POST ${path}/set_entry/`]: {},
    [`POST ${path}/set_next_task/`]: show(next ? createTask(2, next, attributes) : null),
    [`POST ${path}/set_prev_task/`]: show(first),
    ...answers,
  });
  const store = createAppStore({ APIcall: server });
  store.dispatch(appBootstrapActions.appBootstrapSuccess({}, { id: ME }));
  const moves: WorkflowRequest[] = [];
  const view = renderWithStore(
    <WorkflowRunner
      requestID={REQUEST}
      onMove={(moved) => moves.push(moved)}
      onClose={() => undefined}
    />,
    { server, store, path: address },
  );
  // A task may also show blocks of other families.
  await screen.findByRole('button', { name: 'Next' }, { timeout: 15_000 });
  // On a quick machine the buttons stand before the fields show their values. The focus comes after both.
  await waitFor(() => expect(document.activeElement).not.toBe(document.body), { interval: 5 });
  /** The answers of each time that the task was saved. */
  const readEntries = () =>
    server.requests
      .filter((call) => call.path === `${path}/set_entry/`)
      .map(({ data }) => (data as SentEntry | undefined)?.current_workflowtask.attributes);
  return { ...view, server, moves, readEntries };
}

interface SentEntry {
  readonly current_workflowtask: { readonly attributes?: object };
}

function createTask(
  id: number,
  blocks: readonly WorkflowBlock[],
  attributes: WorkflowAttributes,
): WorkflowTask {
  const nav = {
    footer: { next: 'Next', skip: 'Skip' },
    toolbar: { prev: 'Back', title: `Task ${id}` },
  };
  return { id, attributes, frontend_blob: { blocks, nav } };
}
