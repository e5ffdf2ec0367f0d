import { uniq } from 'es-toolkit/array';
import { mapValues } from 'es-toolkit/object';
import type { Command } from '#/core/store/command';
import type { AnswerLines } from './answerLines';
import { findAudienceEntry, NAMED_LISTS } from './audience/findAudienceEntry';
import type { AudienceCondition, AudienceEntry } from './audience/records';

/** Looks up what the audiences of these lines are called. What is gone keeps an empty name. */
export function fillAudienceNames(lines: AnswerLines): Command<Promise<AnswerLines>> {
  return async (dispatch) => {
    const names = new Map<string, Pick<AudienceEntry, 'id' | 'name'>>();
    for (const list of NAMED_LISTS) {
      const entries = Object.values(lines).flatMap(
        ({ locationdeptrole: audience }) => audience?.[list] ?? [],
      );
      const look = async (value: string) => {
        const found = await dispatch(findAudienceEntry(list, value));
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
