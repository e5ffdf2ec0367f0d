import { useMemo } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { readField } from './fieldPath';
import { formActions } from './formActions';
import { useFormContext } from './FormContext';
import { findFormRecord } from './formSelectors';

const NO_ITEMS: readonly unknown[] = [];

/** A list inside the form around it: its items, and what can be done with them. Draw one field each: `${name}[${index}].title`. */
export function useFieldList<Item = unknown>(name: string) {
  const context = useFormContext();
  const { form, initialValues } = context;
  const dispatch = useAppDispatch();
  const items = useAppSelector((state) => {
    const value = readField(findFormRecord(state, context)?.values ?? initialValues, name);
    return Array.isArray(value) ? value : NO_ITEMS;
  }) as readonly Item[];

  const changes = useMemo(
    () => ({
      /** Without a place, at the end. */
      insert: (item: Item, index?: number) =>
        void dispatch(formActions.insertItem(form, name, item, index)),
      remove: (index: number) => void dispatch(formActions.removeItem(form, name, index)),
      move: (from: number, to: number) => void dispatch(formActions.moveItem(form, name, from, to)),
      clear: () => void dispatch(formActions.change(form, name, [])),
    }),
    [dispatch, form, name],
  );
  return { items, ...changes };
}
