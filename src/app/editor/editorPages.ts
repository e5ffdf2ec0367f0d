import type { PageRow } from '#/core/routes/pageTable';
import { TaskChainList } from '#/workflow-editor/chain/TaskChainList';
import { WorkflowListView } from '#/workflow-editor/list/WorkflowListView';
import { TaskEditorPage } from '#/workflow-editor/task/TaskEditorPage';

/** The pages of the workflow editor. They share nearly all of their code, so they load together. */
export const EDITOR_PAGES: readonly PageRow[] = [
  { key: 'editor.workflowTask', exact: true, page: TaskEditorPage },
  { key: 'editor.workflow', exact: true, page: TaskChainList },
  { page: WorkflowListView },
];
