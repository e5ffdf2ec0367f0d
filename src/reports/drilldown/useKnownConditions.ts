import { useMemo } from 'react';
import { attributeOfDateKey } from '#/lumeno/admin/filter/dateKeys';
import type { AttributeFilterOption } from '#/lumeno/admin/filter/filterRecords';
import { INTERACTION_REPORT_FIELDS } from '../dashboard/interactionFields';
import type { DrillDownView } from './drillDownAddress';

const FIELDS: readonly string[] = [...Object.values(INTERACTION_REPORT_FIELDS), 'match'];

/**
 * Lists that lead here hand over their own address, whose order and search no interaction has. Such names are left out.
 * Where the server has to say which ones it knows, there is nothing to load until it has. Where it can't say so, all of
 * them count: without its conditions the table would show everybody's interactions.
 */
export function useKnownConditions(
  view: DrillDownView,
  attributes: readonly AttributeFilterOption[],
  areKnown: boolean,
): DrillDownView | undefined {
  const known = attributes.map(({ key }) => key).join();
  return useMemo(() => {
    const names = Object.keys(view.conditions);
    const isField = (name: string, fields = FIELDS) =>
      fields.includes(attributeOfDateKey(name.replace(/^operator_/, '')));
    if (names.every((name) => isField(name))) return view;
    if (!areKnown) return undefined;
    if (!known) return view;
    const fields = [...FIELDS, ...known.split(',')];
    const kept = Object.entries(view.conditions).filter(([name]) => isField(name, fields));
    return { ...view, conditions: Object.fromEntries(kept) };
  }, [view, known, areKnown]);
}
