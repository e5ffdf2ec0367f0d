import { useState } from 'react';
import { watchSession } from '#/core/store/sessionEnd';
import type { ReportListView } from '../reportRecords';

/** What is chosen in a view, by the keys of its filters. */
export type FilterValues = Readonly<Record<string, string>>;

let kept = new Map<ReportListView, FilterValues>();
let hasSessionEnded = watchSession();

/** The filters of a view with what is chosen. It stays until the person signs out, wherever they go meanwhile. */
export function useChosenFilters(view: ReportListView) {
  const [values, setValues] = useState(() => recall(view));
  return {
    values,
    filters: view.filters.map((filter) => ({ ...filter, value: values[filter.key] ?? '' })),
    choose: (key: string, value: string): FilterValues => {
      const next = { ...values, [key]: value };
      kept.set(view, next);
      setValues(next);
      return next;
    },
  };
}

function recall(view: ReportListView): FilterValues {
  if (hasSessionEnded()) {
    kept = new Map();
    hasSessionEnded = watchSession();
  }
  return kept.get(view) ?? Object.fromEntries(view.filters.map(({ key, value }) => [key, value]));
}
