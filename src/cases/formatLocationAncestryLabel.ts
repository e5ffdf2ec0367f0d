import type { HierarchyNodeType } from '#/people/hierarchy/records';
import type { LocationAncestry } from './records';

interface LabelledLocation {
  readonly ancestry?: LocationAncestry;
  readonly name?: string;
}

/**
 * A location as a department wants to see it. The preference names two neighbouring levels in the order in which they
 * are shown: "building_city" gives "Harbour House, Berlin".
 */
export function formatLocationAncestryLabel(
  { ancestry, name = '' }: LabelledLocation,
  preference: string | null | undefined,
  types: readonly HierarchyNodeType[] = [],
): string {
  const levels = types
    .map((type) => [type.name, getChildName(type)].filter((level) => level !== undefined))
    .flatMap((pair) => [pair, pair.toReversed()])
    .findLast((pair) => pair.join('_') === preference);
  if (!levels) return '-';
  const places = levels.map((level) => ancestry?.[level]).filter(Boolean);
  return places.join(', ') || name;
}

function getChildName({ child_type: child }: HierarchyNodeType): string | undefined {
  const isRecord = typeof child === 'object' && child !== null;
  return isRecord && 'name' in child && typeof child.name === 'string' ? child.name : undefined;
}
