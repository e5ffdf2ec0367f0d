import type { RootState } from '#/core/store/rootState';

/** Whoever has this id in a conversation is the virtual agent. */
export const getTellwynID = (state: RootState) => state.tellwyn.tellwynID;

/** The service department that was chosen for the agent's questions and answers, as it was given. */
export const getSelectedFaqDepartment = (state: RootState) => state.tellwyn.selectedDepartmentFAQ;

export function getSelectedFaqDepartmentId(state: RootState): number | null {
  const department = getSelectedFaqDepartment(state);
  return department ? Number(department) : null;
}
