import type { HierarchyNode } from '../hierarchy/records';

/** Next to the name of each level above stands its id: "city" and "city_qvrid". */
const ID_ENDING = '_qvrid';

/** The place above one, as far as its own record names it. */
export function getLocationParentName({
  ancestry,
  parent,
}: Pick<HierarchyNode, 'ancestry' | 'parent'>): string {
  const levels: Readonly<Record<string, unknown>> = ancestry ?? {};
  for (const [key, id] of Object.entries(levels)) {
    if (!id || id !== parent) continue;
    const name = levels[key.replace(ID_ENDING, '')] || levels.zone;
    if (typeof name === 'string') return name;
  }
  return '-';
}
