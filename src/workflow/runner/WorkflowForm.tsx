import { useMemo, type ReactNode } from 'react';
import type { FormValues } from '#/core/forms/formRecord';
import { ErrorFallback } from '#/ui/boundary/ErrorFallback';
import { Loader } from '#/ui/kit/Loader';
import type { TaskView } from '../blob/createTaskView';
import type { WorkflowBlock } from '../records';
import { TaskForm } from './TaskForm';
import { useBlockViews } from './useBlockViews';
import type { TaskMoves } from './useTaskStep';
import styles from './WorkflowForm.module.css';

export interface WorkflowFormProps {
  readonly task: TaskView;
  /** Names the task. Another one begins with fields and blocks of its own. */
  readonly taskKey: string;
  readonly initialValues: FormValues;
  readonly progress: { readonly max_steps: number; readonly steps_completed: number };
  readonly isLoading: boolean;
  readonly moves: TaskMoves;
  /** Leaves the workflow, without a question. */
  readonly onClose?: () => void;
}

/** One task of a workflow: its blocks in one form, with the buttons that lead on and back. */
export function WorkflowForm({ task, taskKey, ...rest }: WorkflowFormProps) {
  const { blocks, logo, background, drawn } = useMemo(() => listBlocks(task), [task]);
  const { isReady, hasFailed, load } = useBlockViews(drawn);
  if (hasFailed) {
    return (
      <Waiting>
        <ErrorFallback resetErrorBoundary={load} />
      </Waiting>
    );
  }
  if (!isReady) {
    return (
      <Waiting>
        <Loader size="large" />
      </Waiting>
    );
  }
  const parts = { blocks, logo, background, nav: task.nav };
  return <TaskForm key={taskKey} {...rest} {...parts} taskKey={taskKey} />;
}

function Waiting({ children }: { readonly children: ReactNode }) {
  return <div className={styles.waiting}>{children}</div>;
}

/** A short task gets room at its end. */
function listBlocks({ blocks: own, nav }: TaskView) {
  const blocks = own.length < 3 ? [...own, SPACER] : own;
  const logo = nav.quarvelLogo ? LOGO : undefined;
  const background: WorkflowBlock | undefined =
    nav.background && nav.background.hide !== true
      ? { id: 'bg', type: 'background', template: 'background_1', ...nav.background }
      : undefined;
  const drawn = [...blocks, logo, background].filter((block) => block !== undefined);
  return { blocks, logo, background, drawn };
}

const SPACER: WorkflowBlock = { id: 9999, template: 'spacer01', type: 'spacer' };
const LOGO: WorkflowBlock = { id: 'intro', template: 'quarvel01', type: 'logo' };
