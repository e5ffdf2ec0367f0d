import { useState } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import type { EditedTask, EditedWorkflow } from '../records';

interface Chain {
  readonly items: readonly EditedTask[];
  readonly workflow: EditedWorkflow;
}

/** The tasks of a workflow. Those that were there stay in sight while they load again, as after each change. */
export function useShownChain(workflowID: number): Chain | undefined {
  const { items, workflow } = useAppSelector(({ editor }) => editor.tasks);
  const [last, setLast] = useState<Chain>();
  if (items && workflow && (items !== last?.items || workflow !== last.workflow)) {
    setLast({ items, workflow });
  }
  return last?.workflow.id === workflowID ? last : undefined;
}
