import { useEffectEvent, useLayoutEffect } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { areValuesEqual } from './areValuesEqual';
import type { FormValues } from './formRecord';
import { interruptedForms, type DrawnForm } from './interruptedForms';

interface OutsideForm<Values extends FormValues> extends DrawnForm {
  readonly initialValues: Values;
  readonly values: Values;
  readonly setValues: (values: Values) => void;
}

/**
 * Gives back what was typed when a session ended in the middle of it, also where the store doesn't know the form. Those in
 * the store do this by themselves.
 *
 * `useInterruptedForm({ ...useLocalForm({ initialValues }), form: 'Category', subject: category?.id, initialValues });`
 */
export function useInterruptedForm<Values extends FormValues>({
  form,
  subject,
  initialValues,
  values,
  setValues,
}: OutsideForm<Values>): void {
  const dispatch = useAppDispatch();
  const bringBack = useEffectEvent((drawn: DrawnForm) => {
    if (!areValuesEqual(values, initialValues)) return;
    const typed = dispatch((_dispatch, getState) => interruptedForms.take(getState(), drawn));
    if (Object.keys(typed).length > 0) setValues(typed as Values);
  });
  // Owners write their values anew at every drawing, and the first ones may come late.
  useLayoutEffect(() => {
    const drawn = { form, subject, initialValues, values };
    bringBack(drawn);
    return interruptedForms.watch(drawn);
  });
}
