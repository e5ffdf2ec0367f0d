import type { EntityId } from '#/core/entities/entityRecords';
import type { Command } from '#/core/store/command';
import { findAudienceEntry, type NamedList } from '#/faq-admin/audience/findAudienceEntry';

/** For whom an answer is: codes of places, ids of departments and of job roles. */
interface Audience {
  readonly locations: readonly string[];
  readonly departments: readonly number[];
  readonly job_roles: readonly number[];
}

interface NamedPlace {
  readonly code: string;
  readonly id: EntityId;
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
      const findPlace = async (code: string): Promise<NamedPlace[]> => {
        const found = await dispatch(findAudienceEntry('locations', code));
        return found ? [{ code, id: found.id, name: found.name }] : [];
      };
      const findName = (list: NamedList) => async (id: number) => {
        const found = await dispatch(findAudienceEntry(list, String(id)));
        if (!found) throw new Error(`There is nothing under the id ${id}.`);
        return [id, found.name] as const;
      };
      const [places, departmentNames, jobRoleNames] = await Promise.all([
        Promise.all(locations.map(findPlace)),
        Promise.all(departments.map(findName('departments'))),
        Promise.all(jobRoles.map(findName('job_roles'))),
      ]);
      const found = places.flat();
      return {
        departments: Object.fromEntries(departmentNames),
        job_roles: Object.fromEntries(jobRoleNames),
        locations: Object.fromEntries([
          ...found.flatMap(({ id, name }) => [[name, name] as const, [id, id] as const]),
          // One place's code may be another one's id: the codes are what is asked for, so they come last.
          ...found.map((place) => [place.code, place] as const),
        ]),
      };
    },
};
