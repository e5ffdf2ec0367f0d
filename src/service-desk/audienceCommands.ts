import { jobRoleThunks } from '#/catalog-admin/jobRoleCommands';
import type { EntityId } from '#/core/entities/entityRecords';
import type { Command } from '#/core/store/command';
import {
  departmentHierarchyThunks,
  locationHierarchyThunks,
} from '#/people/hierarchy/hierarchyCommands';

/** For whom an answer is: codes of places, ids of departments and of job roles. */
interface Audience {
  readonly locations: readonly string[];
  readonly departments: readonly number[];
  readonly job_roles: readonly number[];
}

interface NamedPlace {
  readonly code: string;
  readonly id: number;
  readonly name: string;
}

export interface AudienceNames {
  readonly departments: Readonly<Record<EntityId, string>>;
  readonly job_roles: Readonly<Record<EntityId, string>>;
  /** Each place stands under its code; under its name stands the name, and under its id the id. */
  readonly locations: Readonly<Record<EntityId, string | number | NamedPlace>>;
}

export const audienceThunks = {
  /** Rejects when a department or a job role is gone. A place that is gone has no entry. */
  faqLoadDeptJobLocNames:
    ({ locations, departments, job_roles: jobRoles }: Audience): Command<Promise<AudienceNames>> =>
    async (dispatch) => {
      const findDepartment = async (id: number) =>
        nameOf(id, await dispatch(departmentHierarchyThunks.getByID(id)));
      const findJobRole = async (id: number) =>
        nameOf(id, await dispatch(jobRoleThunks.getJobRoles(id)));
      const findPlace = async (code: string) =>
        (await dispatch(locationHierarchyThunks.getByCode(code))).slice(0, 1);

      const [places, departmentNames, jobRoleNames] = await Promise.all([
        Promise.all(locations.map(findPlace)),
        Promise.all(departments.map(findDepartment)),
        Promise.all(jobRoles.map(findJobRole)),
      ]);
      const found = places.flat();
      return {
        departments: Object.fromEntries(departmentNames),
        job_roles: Object.fromEntries(jobRoleNames),
        locations: Object.fromEntries([
          ...found.flatMap(({ id, name }) => [[name, name] as const, [id, id] as const]),
          // One place's code may be another one's id: the codes are what is asked for, so they come last.
          ...found.map(({ code = '', id, name }) => [code, { code, id, name }] as const),
        ]),
      };
    },
};

function nameOf(id: number, [found]: readonly { readonly name: string }[]) {
  if (!found) throw new Error(`There is nothing under the id ${id}.`);
  return [id, found.name] as const;
}
