import { NewestLoad } from '#/core/store/NewestLoad';

/** One for each list of the slice, whichever command fills it: only the newest request for a list may change it. */
export const deskLoads = {
  departments: new NewestLoad(),
  /** The teams of one department. */
  departmentTeams: new NewestLoad(),
  /** All teams, or the one that is open. */
  teams: new NewestLoad(),
  teamLocations: new NewestLoad(),
  categories: new NewestLoad(),
  /** Of the team that is open. */
  substates: new NewestLoad(),
  conditions: new NewestLoad(),
};

/** Whose list was asked for last: the id of a department, or an eid. What ends later must not change the list of another. */
export const listOwners: {
  departmentTeams?: number;
  substates?: string;
  conditions?: string;
} = {};
