import { createSelector } from '@reduxjs/toolkit';
import { uniqBy } from 'es-toolkit/array';
import type { RootState } from '#/core/store/rootState';
import { getCurrentUser } from '#/core/users/currentUser';
import { USER_GROUP_NAMES } from '#/core/users/records';
import { getTeamDepartment } from '#/service-desk/records';
import { FAQ_ACCESS_RIGHTS, type FaqAccessRight, type TellwynApplication } from './records';

const { ADMIN, FAQ_ADMIN, FAQ_EDITOR } = USER_GROUP_NAMES;

/** What somebody may do with questions: whoever works in a team of the service desk may change them. */
export const getFaqAccessRight = createSelector([getCurrentUser], (user): FaqAccessRight => {
  const groups = user?.groups ?? [];
  const has = (...wanted: string[]) => wanted.some((group) => groups.includes(group));
  if (has('SERVICE_AGENT', 'SERVICE_LEAD')) return FAQ_ACCESS_RIGHTS.WRITE;
  return user?.is_admin || has(ADMIN, FAQ_EDITOR) ? FAQ_ACCESS_RIGHTS.READ : FAQ_ACCESS_RIGHTS.NONE;
});

/** Whether somebody sees only the questions that are theirs to look after. */
export const isFaqEditorOnly = createSelector([getCurrentUser], (user): boolean => {
  const roles = (user?.groups ?? []).filter((group) =>
    [ADMIN, FAQ_ADMIN, FAQ_EDITOR].some((role) => role === group),
  );
  return !user?.is_admin && roles.length === 1 && roles[0] === FAQ_EDITOR;
});

/** The departments that somebody works for, in the order of their teams. */
export const getMyServiceDepartments = createSelector(
  [(state: RootState) => state.caseMgmt.myServiceTeams],
  (teams) =>
    uniqBy(
      teams.flatMap((team) => getTeamDepartment(team) ?? []),
      ({ id }) => id,
    ),
);

export const getTellwynApplications = (state: RootState) => state.tellwyn.applications;

/** A topic of the list that is shown, or the open one. */
export const getTellwynApplicationByEid = createSelector(
  [getTellwynApplications, (_state: RootState, eid: string | undefined) => eid],
  ({ list, selectedApplication }, eid): TellwynApplication | undefined =>
    list.find((topic) => topic.eid === eid) ??
    (eid && selectedApplication.eid === eid
      ? (selectedApplication as TellwynApplication)
      : undefined),
);

export const tellwynApplicationSelectors = { getTellwynApplications, getTellwynApplicationByEid };
