import { jobRoleThunks } from '#/catalog-admin/jobRoleCommands';
import type { EntityId } from '#/core/entities/entityRecords';
import type { Command } from '#/core/store/command';
import {
  departmentHierarchyThunks,
  locationHierarchyThunks,
} from '#/people/hierarchy/hierarchyCommands';

interface FoundEntry {
  readonly id: EntityId;
  readonly name: string;
}

type Find = (value: string) => Command<Promise<readonly FoundEntry[]>>;

const FINDERS = {
  locations: (code) => locationHierarchyThunks.getByCode(code),
  departments: (id) => departmentHierarchyThunks.getByID(Number(id)),
  job_roles: (id) => jobRoleThunks.getJobRoles(Number(id)),
} satisfies Record<string, Find>;

/** What the server has to name; all else in an audience has names of its own. */
export type NamedList = keyof typeof FINDERS;

export const NAMED_LISTS = Object.keys(FINDERS) as readonly NamedList[];

/** The place with a code, or the department or job role with an id. Nothing when it is gone. */
export function findAudienceEntry(
  list: NamedList,
  value: string,
): Command<Promise<FoundEntry | undefined>> {
  const find: Find = FINDERS[list];
  return async (dispatch) => (await dispatch(find(value)))[0];
}
