import { uniq } from 'es-toolkit/array';
import { mapValues } from 'es-toolkit/object';
import type { AudienceCondition, AudienceEntry, AudienceList } from './audience/records';
import { jobRoleThunks } from '#/catalog-admin/jobRoleCommands';
import type { EntityId } from '#/core/entities/entityRecords';
import type { Command } from '#/core/store/command';
import {
  departmentHierarchyThunks,
  locationHierarchyThunks,
} from '#/people/hierarchy/hierarchyCommands';
import type { AnswerLines } from './answerLines';

interface Found {
  readonly id: EntityId;
  readonly name: string;
}
type Find = (value: string) => Command<Promise<readonly Found[]>>;

const FINDERS: Partial<Record<AudienceList, Find>> = {
  locations: (code) => locationHierarchyThunks.getByCode(code),
  departments: (id) => departmentHierarchyThunks.getByID(Number(id)),
  job_roles: (id) => jobRoleThunks.getJobRoles(Number(id)),
};

/** Looks up what the audiences of these lines are called. What is gone keeps an empty name. */
export function fillAudienceNames(lines: AnswerLines): Command<Promise<AnswerLines>> {
  return async (dispatch) => {
    const names = new Map<string, Found>();
    for (const [list, find] of Object.entries(FINDERS)) {
      const entries = Object.values(lines).flatMap(
        ({ locationdeptrole: audience }) => audience?.[list as AudienceList] ?? [],
      );
      const look = async (value: string) => {
        const [found] = await dispatch(find(value));
        if (found) names.set(`${list} ${value}`, found);
      };
      await Promise.all(uniq(entries.map(getValue)).map(look));
    }
    const fill = (list: string) => (entry: AudienceEntry) => {
      const found = names.get(`${list} ${getValue(entry)}`);
      if (!found) return entry;
      return { ...entry, name: found.name, ...(list === 'locations' && { id: found.id }) };
    };
    return mapValues(lines, (line) => {
      const audience = Object.entries(line.locationdeptrole ?? {}).map(([list, entries]) => [
        list,
        Array.isArray(entries) ? (entries as readonly AudienceEntry[]).map(fill(list)) : entries,
      ]);
      return { ...line, locationdeptrole: Object.fromEntries(audience) as AudienceCondition };
    });
  };
}

const getValue = ({ code, id }: AudienceEntry) => code ?? String(id);
