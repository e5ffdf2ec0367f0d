/*
 * Finds departments, categories and teams in the backend and turns them into dropdown options.
 * Searches and look-ups share one request, `findPlaces`, and differ in the filter they build. The
 * form knows a place by its eid, while categories and teams are filtered by the department's
 * numeric id, so searching them takes a request for the department first.
 */
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { fetchList } from '#/backend/http/fetchList';
import type { Command } from '#/core/store/command';
import { formatMessage } from '#/i18n/formatMessage';
import type { ServiceDepartment } from '#/service-desk/records';
import type { DropdownOption } from '#/ui/kit/dropdownTypes';

interface Place {
  readonly id: number;
  readonly eid?: string;
  readonly name?: string | null;
  readonly display_name?: string | null;
}

const ENDPOINTS = {
  category: 'task.categories',
  service_department: 'qvrCaseMgmt.serviceDepartment',
  service_team: 'qvrCaseMgmt.serviceTeam',
} as const;

export type PlaceKind = keyof typeof ENDPOINTS;

/** Departments, and the categories and teams of one. */
function findPlaces(
  kind: PlaceKind,
  filter: FilterQueryBuilder,
): Command<Promise<readonly Place[]>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const answer = await fetchList<Place>(APIcall, {
      url: apiEndpoints.genPath(ENDPOINTS[kind]),
      query: { qvr_filters: filter.asQueryString() || undefined, limit: 30 },
      token: true,
      preventShowError: true,
    });
    return answer.results;
  };
}

export function findDepartment(
  by: 'eid' | 'id',
  value: string,
): Command<Promise<ServiceDepartment | undefined>> {
  return async (dispatch) => {
    // The first match counts; without one the result is undefined.
    const [found] = await dispatch(
      findPlaces('service_department', new FilterQueryBuilder().equalTo(by, value)),
    );
    return found as ServiceDepartment | undefined;
  };
}

/** What can be chosen. Categories and teams belong to a department: without one there are none. */
export function searchPlaces(
  kind: PlaceKind,
  words: string,
  departmentEid?: string,
): Command<Promise<readonly DropdownOption<string>[]>> {
  return async (dispatch) => {
    const filter = new FilterQueryBuilder();
    if (kind !== 'service_department') {
      // An eid such as 'it' is first resolved to a record with, say, id 7, and 7 goes into the
      // filter below. Without an eid, or when it finds nothing, the list is empty and no second
      // request is made.
      const department = departmentEid && (await dispatch(findDepartment('eid', departmentEid)));
      if (!department) return [];
      filter.equalTo('service_department', department.id);
    }
    if (words) filter.contains(kind === 'service_department' ? 'display_name' : 'name', words);
    return (await dispatch(findPlaces(kind, filter))).flatMap(toOption);
  };
}

/** The names of what is chosen already. */
export function lookUpPlaces(
  kind: PlaceKind,
  eids: readonly unknown[],
): Command<Promise<readonly DropdownOption<string>[]>> {
  return async (dispatch) => {
    // One request for each eid, all at once, with the results in the order of the eids. If one
    // fails, the whole look-up fails.
    const found = eids.map((eid) =>
      dispatch(findPlaces(kind, new FilterQueryBuilder().equalTo('eid', String(eid)))),
    );
    return (await Promise.all(found)).flat().flatMap(toOption);
  };
}

/**
 * A place without an eid can't be chosen and is dropped, as its empty array vanishes in `flatMap`.
 * One without a title or name is still offered, under a substitute text.
 */
function toOption({ display_name: title, eid, name }: Place): DropdownOption<string>[] {
  const text = title || name || formatMessage({ id: 'ui.dropdown.nameless' });
  return eid ? [{ value: eid, text }] : [];
}
