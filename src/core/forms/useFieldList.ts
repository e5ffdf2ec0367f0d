import { useMemo } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { readField } from './fieldPath';
import { formActions } from './formActions';
import { useFormContext } from './FormContext';

const NO_ITEMS: readonly unknown[] = [];

/** A list inside the form around it: its items, and what can be done with them. Draw one field each: `${name}[${index}].title`. */
export function useFieldList<Item = unknown>(name: string) {
  const { form, initialValues } = useFormContext();
  const dispatch = useAppDispatch();
  const items = useAppSelector((state) => {
    const value = readField(state.form[form]?.values ?? initialValues, name);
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
