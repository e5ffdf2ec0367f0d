import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { DATE_FORMATS } from '#/core/dates/dateFormats';
import { readDate } from '#/core/dates/readDate';
import { addFilterTerm } from './addFilterTerm';
import { attributeOfDateKey, findOperator, isDateOperatorKey, operatorOfDateKey } from './dateKeys';
import { isTextSearch } from './filterParams';
import type { FilterParams } from './filterRecords';

interface FilterConversion {
  /** Without the names that are no condition: `limit`, `page`, `offset`, `searchValue`. */
  readonly filters?: FilterParams;
  /** Neither names nor values like these become conditions. */
  readonly fieldsIgnoredFilter?: readonly string[];
  /** What the server calls an attribute, where it has another name. */
  readonly fieldsToReplace?: Readonly<Record<string, string>>;
  /** Asks for active records, too. Where any condition will do, this belongs to the last one alone. */
  readonly isActive?: boolean;
  /** Sends dates as they were typed, not as a moment. */
  readonly keepsDates?: boolean;
}

/** Writes an address's conditions in the server's filter language, for the query of a list's call. */
export function filtersToQvrFilters({
  filters,
  fieldsIgnoredFilter = [],
  fieldsToReplace = {},
  isActive = false,
  keepsDates = false,
}: FilterConversion): { readonly qvr_filters: string | null } {
  if (!filters) return { qvr_filters: null };
  const builder = new FilterQueryBuilder();
  for (const [key, value] of Object.entries(filters)) {
    const named = filters[`operator_${key}`];
    const isIgnored = [key, value].some((text) => fieldsIgnoredFilter.includes(String(text)));
    const isOther = key === 'match' || key.split('_')[0] === 'operator';
    if (isIgnored || isOther || !(value || named)) continue;

    const attribute = attributeOfDateKey(key);
    const operator = findOperator(
      isDateOperatorKey(key) ? operatorOfDateKey(key) : named || 'equalTo',
    );
    if (filters['match'] === 'or') builder.or();
    addFilterTerm(builder, {
      field: fieldsToReplace[attribute] ?? attribute,
      operator,
      value: keepsDates || isTextSearch(operator) ? value : toMoment(value),
    });
  }
  if (isActive) builder.isTrue('is_active');
  return { qvr_filters: builder.asQueryString() || null };
}

/** A day, or a day and a time, as the date inputs write them. */
const TYPED_DATE = /^\d{4}-\d{2}-\d{2}(T\d{2}:\d{2})?$/;

/** What somebody typed as their own time is sent in UTC. */
function toMoment(value: FilterParams[string]): FilterParams[string] {
  if (typeof value !== 'string' || !TYPED_DATE.test(value)) return value;
  const moment = readDate(value);
  return moment.isValid() ? moment.utc().format(`${DATE_FORMATS.DATE_TIME_FORMAT}Z`) : value;
}
