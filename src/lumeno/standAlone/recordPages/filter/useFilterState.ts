import { useCallback, useState } from 'react';
import {
  isOperatorItem,
  type FilterItem,
  type FilterJoiner,
  type FilterOperator,
} from './filterItems';

export interface FilterState {
  readonly value: readonly FilterItem[];
  /** The fields in which the one search box looks. */
  readonly basicSearchParams: readonly string[];
  /** Whether that box can show the whole filter. */
  readonly isBasicCompatible: boolean;
  readonly isEmptyFilter: boolean;
  /** Looks for a text in all of these fields, in place of everything else. */
  readonly setBasicValue: (text: string) => void;
  readonly setOperatorValue: (value: string, index: number) => void;
  readonly setType: (type: FilterOperator | FilterJoiner, index: number) => void;
  /** Takes what joined it to its neighbour away, too. */
  readonly removeOperator: (index: number) => void;
}

interface FilterStart {
  readonly basicSearchParams?: readonly string[];
  readonly initialState?: readonly FilterItem[];
}

const NOTHING: readonly never[] = [];

/** The conditions of a list: `const filter = useFilterState({ basicSearchParams: ['name', 'email'] })`. */
export function useFilterState({
  basicSearchParams = NOTHING,
  initialState = NOTHING,
}: FilterStart = {}): FilterState {
  const [value, setValue] = useState(() =>
    initialState.length > 0 ? initialState : createBasicItems(basicSearchParams, ''),
  );
  const change = useCallback(
    (index: number, changes: object) =>
      setValue((items) =>
        items.map((item, place) => (place === index ? { ...item, ...changes } : item)),
      ),
    [],
  );
  const values = new Set(value.filter(isOperatorItem).map((item) => item.value));
  return {
    value,
    basicSearchParams,
    isBasicCompatible:
      values.size === 1 && value.every((item) => isOperatorItem(item) || item.type === 'or'),
    isEmptyFilter: [...values].every((text) => !text),
    setBasicValue: useCallback(
      (text) => setValue(createBasicItems(basicSearchParams, text)),
      [basicSearchParams],
    ),
    setOperatorValue: useCallback((text, index) => change(index, { value: text }), [change]),
    setType: useCallback((type, index) => change(index, { type }), [change]),
    removeOperator: useCallback(
      (index) =>
        setValue((items) =>
          items.toSpliced(index < items.length - 1 ? index : Math.max(index - 1, 0), 2),
        ),
      [],
    ),
  };
}

function createBasicItems(fields: readonly string[], value: string): readonly FilterItem[] {
  return fields
    .flatMap((parameter): FilterItem[] => [
      { parameter, type: 'containsInsensitive', value },
      { isCondition: true, type: 'or' },
    ])
    .slice(0, -1);
}
