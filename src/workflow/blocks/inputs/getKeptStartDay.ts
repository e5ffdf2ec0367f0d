import type { RootState } from '#/core/store/rootState';

/** The first day that an earlier task of the workflow has settled. */
export function getKeptStartDay({ workflowState }: RootState): string | undefined {
  const { initialStartingDate: day } = workflowState.frontendScratch;
  return typeof day === 'string' && day ? day : undefined;
}
