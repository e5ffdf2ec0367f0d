import { useState } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { proposalThunks } from '../proposalCommands';
import type { Task, TaskCondition } from '../records';
import { useCaseSwitches } from './useCaseSwitches';

/** What a department can make its agents ask the virtual agent before. */
type GatedAction = 'RESOLVE_TASK' | 'REASSIGN_SERVICE_TEAM';

interface OpenSearch {
  /** With which answer it begins. */
  readonly intentEid: string | null;
  /** What counts as satisfied once the search was made. */
  readonly conditions: readonly TaskCondition[];
}

/** The search for answers about a case, which has to come before some actions. */
export function useSearchGate(task: Task, reload: () => Promise<void>) {
  const dispatch = useAppDispatch();
  const { hasSearchConditions } = useCaseSwitches();
  const [search, setSearch] = useState<OpenSearch>();
  const [openings, setOpenings] = useState(0);
  const openWith = (next: OpenSearch) => {
    setSearch(next);
    setOpenings(openings + 1);
  };
  const conditions = hasSearchConditions ? Object.entries(task.task_conditions ?? {}) : [];
  // One search is enough for everything.
  const isSatisfied = conditions.some(([, condition]) => condition.is_condition_satisfied);
  const open = conditions.filter(([, condition]) => !condition.is_condition_satisfied);

  return {
    search,
    /** Each opening begins anew. */
    openings,
    /** The agent is told. */
    isRequired: open.length > 0 && !isSatisfied,
    /** Does something about the case, or opens the search that has to come first. */
    pass: (action: GatedAction, run: () => void) => {
      const condition = task.task_conditions?.[action];
      if (isSatisfied || !condition || !hasSearchConditions) return run();
      const conditionsToMeet = [{ action, is_condition_satisfied: true }];
      openWith({ intentEid: condition.task_intent ?? null, conditions: conditionsToMeet });
    },
    openSearch: () =>
      openWith({
        intentEid: null,
        conditions: open.map(([action]) => ({ action, is_condition_satisfied: true })),
      }),
    close: () => setSearch(undefined),
    complete: async () => {
      setSearch(undefined);
      if (!search || search.conditions.length === 0) return;
      const satisfy = proposalThunks.updateTellwynSearchCondition(task.id, search.conditions);
      // People hear of a failure from the client.
      await dispatch(satisfy).catch(passOver);
      // Only a full read tells that the conditions are met.
      await reload();
    },
  };
}
