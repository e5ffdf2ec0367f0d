/*
 * Draws the cards of a list together with the one assign dialog that they share. A card hands its
 * task id up through `TaskSurroundingsProvider`, which opens the dialog for that task, and closing
 * it clears the id again.
 */
import { memo, useCallback, useRef, useState, type Ref } from 'react';
import { FocusKeeper } from '#/ui/lists/FocusKeeper';
import { LongCardList } from '#/ui/lists/LongCardList';
import { AssignDialog } from './AssignDialog';
import { TaskListCard } from './TaskListCard';
import { TaskSurroundingsProvider } from './TaskSurroundings';

export interface TaskCardsProps {
  readonly taskIds: readonly number[];
  /** The task that is shown beside the list. */
  readonly openId: number | undefined;
  /** Something is being done about all of them. */
  readonly isLoading?: boolean;
  readonly 'aria-label': string;
}

/** Cases or approvals. */
export function TaskCards(props: TaskCardsProps) {
  const list = useRef<HTMLUListElement>(null);
  const [assignedId, setAssignedId] = useState<number>();
  return (
    <TaskSurroundingsProvider onAssign={setAssignedId}>
      <TaskCardList {...props} ref={list} />
      <FocusKeeper list={list} isDialogOpen={assignedId !== undefined} />
      <AssignDialog taskId={assignedId} onClose={() => setAssignedId(undefined)} />
    </TaskSurroundingsProvider>
  );
}

/**
 * Memoised because opening or closing the dialog renders `TaskCards` anew. The props and the ref
 * are the same then, so the list itself isn't drawn again.
 */
const TaskCardList = memo(function TaskCardList({
  taskIds,
  openId,
  isLoading = false,
  'aria-label': label,
  ref,
}: TaskCardsProps & { readonly ref: Ref<HTMLUListElement> }) {
  // Keeps its identity until `openId` or `isLoading` changes, the two values besides the id that a
  // card is given here.
  const drawCard = useCallback(
    (taskId: number) => (
      <TaskListCard taskId={taskId} isActive={taskId === openId} isLoading={isLoading} />
    ),
    [isLoading, openId],
  );
  return (
    <LongCardList ref={ref} cardIds={taskIds} aria-label={label}>
      {drawCard}
    </LongCardList>
  );
});
