import { FilterQueryBuilder } from './FilterQueryBuilder';

/** Ways to meet a condition, of which one is enough. As a rule there is one way. */
export type Condition = readonly ((filter: FilterQueryBuilder) => unknown)[];

/**
 * Writes conditions of which some can be met in several ways: "nobody said anything" means an empty value or none.
 * With "&" all must hold: since a filter knows only groups, each way gets a group of its own, with all other conditions
 * in it. With "or" any one is enough.
 *
 *     joinConditions([
 *       [(filter) => filter.equalTo('os', 'iOS')],
 *       [(filter) => filter.isNull('client'), (filter) => filter.equalTo('client', '')],
 *     ])
 */
export function joinConditions(conditions: readonly Condition[], match: '&' | 'or' = '&'): string {
  const known = conditions.filter((ways) => ways.length > 0);
  const groups = match === 'or' ? known.flat().map((way) => [way]) : combine(known);
  const filter = new FilterQueryBuilder();
  for (const ways of groups) {
    filter.or();
    for (const add of ways) add(filter);
  }
  return filter.asQueryString();
}

/** Values aren't escaped, and a department may be called "R&ORDERS". */
const GROUP_START = /&OR(?=[\w.]+__!?[A-Z]+=)/;

/** The filter for what both let through. Either may be missing. */
export function joinFilters(filter = '', other = ''): string {
  const groups = [filter, other].filter(Boolean).map((text) => text.split(GROUP_START));
  return combine(groups)
    .map((terms) => terms.join('&'))
    .join('&OR');
}

/** Every choice of one from each list. */
function combine<Item>(lists: readonly (readonly Item[])[]): readonly (readonly Item[])[] {
  return lists.reduce<readonly (readonly Item[])[]>(
    (chosen, list) => chosen.flatMap((items) => list.map((item) => [...items, item])),
    [[]],
  );
}
