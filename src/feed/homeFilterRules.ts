import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import {
  applyChoices,
  type FilterOption,
  type FilterSection,
  type SectionChoices,
} from '#/core/store/filterSections';
import { fitShape } from '#/core/utilities/fitShape';
import { CARD_TYPES, HOME_FEED_FILTERS } from './records';

const SORT_SECTION = 'label.sort_by';

interface SavedHomeFilters {
  readonly sort_by?: FilterSection | null;
}

const SAVED_SECTION = { filters: [{ key: 'text', options: [{ text: 'text' }] }] } as const;

/** The value of the ticked choice of a section; the sections are found by their place. */
export function getChosenValue(
  filter: readonly FilterSection[],
  section: 'sort' | 'time',
): FilterOption['value'] | undefined {
  const place = section === 'sort' ? 1 : 2;
  return getOptions(filter, place).find(({ checked }) => checked)?.value;
}

/** The query that the filter stands for, from its "?" on; empty when it lets everything through in the usual order. */
export function buildHomeFilterQuery(filter: readonly FilterSection[], now = Date.now()): string {
  const sort = getChosenValue(filter, 'sort') ?? 'smart';
  const period = getChosenValue(filter, 'time');
  const terms = new FilterQueryBuilder();
  const addTime = () => {
    if (typeof period === 'number') {
      terms.greaterThan('sys_date_updated', new Date(now - period).toISOString());
    }
  };

  const types = listWantedTypes(getOptions(filter, 0));
  for (const type of types.slice(0, -1)) {
    terms.equalTo('type', type);
    addTime();
    terms.or();
  }
  const lastType = types.at(-1);
  if (lastType) terms.equalTo('type', lastType).differentTo('state', 'DELETED');
  addTime();

  const text = terms.asEncodedQueryString();
  const parts = [text && `qvr_filters=${text}`, sort !== 'smart' && `order_by=${sort}`];
  const query = parts.filter(Boolean).join('&');
  return query && `?${query}`;
}

/** The filter of a new visit: only the order is remembered, as the settings of the person hold it. */
export function mergeSavedHomeFilters(saved?: unknown): readonly FilterSection[] {
  const sort = (saved as SavedHomeFilters | null | undefined)?.sort_by;
  // It was written by whatever version the person used last.
  const isReadable = Boolean(sort?.filters?.[0]?.options) && fitShape(sort, SAVED_SECTION) === sort;
  return HOME_FEED_FILTERS.map((section) =>
    sort && isReadable && section.title === SORT_SECTION ? sort : { ...section },
  );
}

/** The filter after a change, in the order in which the sections are reported. */
export function applyFilterValues(
  filter: readonly FilterSection[],
  values: SectionChoices,
): readonly FilterSection[] {
  return Object.entries(values).flatMap(([title, choices]) => {
    const section = filter.find((one) => one.title === title);
    return section ? [applyChoices(section, choices)] : [];
  });
}

export function findSortSection(filter: readonly FilterSection[]): FilterSection | undefined {
  return filter.find(({ title }) => title === SORT_SECTION);
}

function getOptions(filter: readonly FilterSection[], place: number): readonly FilterOption[] {
  return filter[place]?.filters[0]?.options ?? [];
}

/** Nothing when every type is wanted, or none is ticked. */
function listWantedTypes(options: readonly FilterOption[]): readonly string[] {
  const ticked = options.filter(({ checked }) => checked).map(({ value }) => String(value));
  if (ticked.length === options.length) return [];
  const named = options.map(({ value }) => value).filter((value) => value !== CARD_TYPES.OTHER);
  const others = [...new Set(Object.values(CARD_TYPES))].filter((type) => !named.includes(type));
  return [
    ...(ticked.includes(CARD_TYPES.OTHER) ? others : []),
    ...ticked.filter((type) => type !== CARD_TYPES.OTHER),
  ];
}
