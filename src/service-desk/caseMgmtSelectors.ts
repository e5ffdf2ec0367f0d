import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/core/store/rootState';
import { getCurrentUser } from '#/core/users/currentUser';
import type { PickerServiceTeam } from '#/people/pickers/loadCandidates';
import {
  getTeamDepartment,
  type ApprovalTeamChoice,
  type ServiceDepartment,
  type ServiceTeam,
} from './records';

/** A department in which somebody works. */
export interface OwnDepartment {
  readonly id: number;
  readonly name?: string;
  /** Such as "IT". */
  readonly type?: string;
}

const MANAGER_APPROVALS = -1;

/** The team that the open list's address names. 0 stands for none, as every text does that is no number. */
const selectQueryTeamId = ({ caseMgmt: { queryParams } }: RootState): number =>
  ('team' in queryParams && Number(queryParams.team)) || 0;

const selectMyServiceTeams = (state: RootState) => state.caseMgmt.myServiceTeams;
const selectDefaultServiceTeam = (state: RootState) => state.caseMgmt.defaultServiceTeam;
const selectDefaultServiceTeamId = (state: RootState) => selectDefaultServiceTeam(state).id;

/** The team whose cases are worked on: the chosen one, else the address's, the company's default or the first of mine. */
const selectSelectedServiceTeamId = (state: RootState): number | null => {
  const chosen = state.caseMgmt.selectedServiceTeamId ?? (selectQueryTeamId(state) || null);
  if (chosen !== null) return chosen;
  const teams = selectMyServiceTeams(state);
  const defaultId = selectDefaultServiceTeamId(state);
  return (teams.find(({ id }) => id === defaultId) ?? teams[0])?.id ?? null;
};

/** Nothing when the selected team isn't one of mine. */
const selectSelectedServiceTeam = (state: RootState): ServiceTeam | undefined => {
  const teamId = selectSelectedServiceTeamId(state);
  return selectMyServiceTeams(state).find(({ id }) => id === teamId);
};

/** For pickers of people: the selected team, else the company's. */
const selectPickerServiceTeam = createSelector(
  [selectSelectedServiceTeam, selectDefaultServiceTeam],
  (selected, fallback): PickerServiceTeam | null => {
    const team = selected ?? fallback;
    const { id, name } = team;
    return name ? { id, name, service_department: getTeamDepartment(team) } : null;
  },
);

const selectSelectedServiceDepartmentId = (state: RootState): number | null =>
  getTeamDepartment(selectSelectedServiceTeam(state))?.id ?? null;

/** One entry for each name, in the order of my teams; null for somebody without a team. */
const selectMyServiceDepartments = createSelector(
  [selectMyServiceTeams],
  (teams): readonly OwnDepartment[] | null => {
    if (teams.length === 0) return null;
    const departments = new Map<string | undefined, OwnDepartment>();
    for (const department of teams.map(getTeamDepartment)) {
      if (!department || departments.has(department.display_name)) continue;
      const { display_name: name, id, service_department_type_id: type } = department;
      departments.set(name, { id, name, type: type ?? department.service_department });
    }
    return [...departments.values()];
  },
);

/** Nothing stands for all approvals. Those of managers are for managers. */
const selectSelectedApprovalTeamId = (state: RootState): ApprovalTeamChoice => {
  const { selectedApprovalServiceTeamId: chosen } = state.caseMgmt;
  if (chosen !== null && chosen !== '') return chosen;
  const teamId = selectQueryTeamId(state);
  const isRefused = teamId === MANAGER_APPROVALS && !getCurrentUser(state)?.is_manager;
  return isRefused ? null : teamId || null;
};

/** The loaded departments, each with the record of its technical contact where that is known. */
const getServiceDepartmentsWithContact = createSelector(
  [
    (state: RootState) => state.caseMgmt.serviceDepartment.list,
    (state: RootState) => state.entities.users.entities,
  ],
  (departments, users): readonly ServiceDepartment[] =>
    departments.map((department) => {
      const contact = department.owner ? users[department.owner] : undefined;
      return contact ? { ...department, technical_contact: contact } : department;
    }),
);

/** Which teams somebody works for, and which of them the lists of cases and approvals show. */
export const caseMgmtSelectors = {
  selectMyServiceTeams,
  selectDefaultServiceTeam,
  selectDefaultServiceTeamId,
  selectSelectedServiceTeamId,
  selectSelectedServiceTeam,
  selectPickerServiceTeam,
  selectSelectedServiceDepartmentId,
  selectMyServiceDepartments,
  selectSelectedApprovalTeamId,
  getServiceDepartmentsWithContact,
};
