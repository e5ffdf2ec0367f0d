/*
 * Keeps a draft of the filter beside the form that the address yields, and works out whether the
 * draft can be applied. A new address or other attributes are noticed during rendering, by
 * comparing with `seen`, and may replace the draft. `isApplied` compares forms by what their rows
 * would send, so fresh row ids don't count as changes.
 */
import { isEqual } from 'es-toolkit/predicate';
import { useMemo, useState } from 'react';
import { readQueryText } from '#/core/urls/queryText';
import {
  createFilterForm,
  haveSameConditions,
  isBlank,
  isComplete,
  type FilterForm,
} from './filterForm';
import { filterParamsToConditions } from './filterParams';
import type { AttributeFilterOption } from './filterRecords';

interface FilterSource {
  readonly attributesFilter: readonly AttributeFilterOption[];
  readonly externalFilters: Readonly<Record<string, unknown>>;
  readonly filterParams: string;
}

/** The rows, and whether they can be applied. They follow the address until somebody changes them. */
export function useFilterForm(source: FilterSource) {
  const { attributesFilter, externalFilters, filterParams } = source;
  const [seen, setSeen] = useState(source);
  const applied = useMemo(
    () => readForm(filterParams, attributesFilter),
    [filterParams, attributesFilter],
  );
  const [form, setForm] = useState(applied);
  const hasSearch = Boolean(readQueryText(filterParams)['searchValue']);

  // Pages describe their attributes anew with each drawing.
  const hasOtherAttributes = !isEqual(seen.attributesFilter, attributesFilter);
  if (hasOtherAttributes || seen.filterParams !== filterParams) {
    setSeen(source);
    // `seen` still holds the former source in this render, so the draft is measured against the
    // address it came from. An edited draft survives a new address unless a search or other
    // attributes replace it.
    const isUntouched = isApplied(form, readForm(seen.filterParams, seen.attributesFilter));
    if (hasSearch) setForm(createFilterForm());
    else if ((hasOtherAttributes && filterParams) || (isUntouched && !isApplied(form, applied))) {
      setForm(applied);
    }
  }

  // `seen.externalFilters` stays as it was at the last change of address or attributes, so other
  // external filters alone make finished rows applicable. Blank rows can be applied only after
  // clearing or to end a search.
  const canApply = form.queries.every(isComplete)
    ? !isApplied(form, applied) || !isEqual(seen.externalFilters, externalFilters)
    : form.queries.every(isBlank) && (form.areFiltersCleared || hasSearch);
  return { form, setForm, canApply: canApply && !form.error };
}

function readForm(text: string, attributes: readonly AttributeFilterOption[]): FilterForm {
  const params = readQueryText(text);
  const conditions = filterParamsToConditions(params, attributes);
  // "or" counts only with a condition: `?match=or` alone reads as "&".
  return createFilterForm(conditions, conditions[0] && params['match'] === 'or' ? 'or' : '&');
}

function isApplied(form: FilterForm, applied: FilterForm): boolean {
  return form.match === applied.match && haveSameConditions(form.queries, applied.queries);
}
