import { useCallback, useEffect, useMemo, useState } from 'react';
import { useRouter } from '#/core/routes/routerContext';
import { readQueryText, writeQueryText } from '#/core/urls/queryText';
import type { DateField } from '../dashboardDateRange';
import {
  DEFAULT_FILTER_VALUES,
  readInteractionFilters,
  type InteractionFilterValues,
} from '../interactionFilters';
import { openFilters } from './openFilters';

/** What figures are wanted for. Another record each time they are wanted. */
export interface FigureRequest {
  readonly values: InteractionFilterValues;
  /** The date that somebody has changed last. */
  readonly changed?: DateField;
}

/** The dashboard's filters stand in its address, and follow it. */
export function useDashboardFilters() {
  const { history, location } = useRouter();
  const { search } = location;
  const [asked, setAsked] = useState<Pick<FigureRequest, 'changed'>>({});
  const isComplete = useMemo(() => hasAllFilters(search), [search]);
  useEffect(() => {
    // At the opening, and when a link has led here anew. No step of its own on the way back.
    history.replace({ ...history.location, search: openFilters(history.location.search) });
  }, [history, isComplete]);

  const values = useMemo(() => readInteractionFilters(search), [search]);
  const request = useMemo(
    (): FigureRequest | undefined => (isComplete ? { ...asked, values } : undefined),
    [isComplete, values, asked],
  );
  return {
    values,
    /** Nothing until the address is complete. */
    request,
    change: (change: Partial<InteractionFilterValues>, changed = asked.changed) => {
      setAsked({ changed });
      history.push({ ...history.location, search: writeQueryText({ ...values, ...change }) });
    },
    refresh: useCallback(() => setAsked((now) => ({ ...now })), []),
  };
}

function hasAllFilters(search: string): boolean {
  const query = readQueryText(search);
  return Object.keys(DEFAULT_FILTER_VALUES).every((field) => field in query);
}
