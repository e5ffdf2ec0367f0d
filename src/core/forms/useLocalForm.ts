import { useLayoutEffect, useReducer, useState } from 'react';
import { areValuesEqual } from './areValuesEqual';
import { FieldChecks } from './FieldChecks';
import { formActions } from './formActions';
import { createFormRecord, type FormErrors, type FormValues } from './formRecord';
import { hasErrors } from './formSelectors';
import { isRecordPristine } from './isRecordPristine';
import { reduceForm } from './reduceForm';
import { runSubmit } from './runSubmit';

export interface LocalFormOptions<Values extends FormValues> {
  readonly initialValues: Values;
  /** `true` begins anew when `initialValues` come to hold something else; "merge" then keeps whatever was typed. */
  readonly enableReinitialize?: boolean | 'merge';
  /** A text, or `true` for what is merely missing, by field name. */
  readonly validate?: (values: Values) => FormErrors;
  /** Whether it counts as valid before any change. */
  readonly isInitialValid?: boolean;
  /** Gets valid values. While its promise runs, the form doesn't submit again. */
  readonly onSubmit?: (values: Values) => unknown;
}

export interface LocalForm<Values extends FormValues> {
  readonly values: Values;
  /** Empty until something has been entered, left or submitted. */
  readonly errors: Readonly<Partial<Record<keyof Values & string, string | true>>>;
  readonly touched: Readonly<Partial<Record<keyof Values & string, boolean>>>;
  readonly dirty: boolean;
  readonly isValid: boolean;
  readonly isSubmitting: boolean;
  readonly setFieldValue: (name: keyof Values & string, value: unknown) => void;
  readonly setFieldTouched: (name: keyof Values & string) => void;
  readonly setValues: (values: Values) => void;
  readonly setSubmitting: (isSubmitting: boolean) => void;
  /** Back to the values it began with. */
  readonly handleReset: () => void;
  readonly handleSubmit: (event?: { preventDefault: () => void }) => void;
  /** For the `FieldChecksContext` around the fields; only `useFieldCheck` needs it. */
  readonly fieldChecks: FieldChecks;
}

/** A form that keeps its values to itself. A field's name is one key, whatever stands in it: "No. of items". */
export function useLocalForm<Values extends FormValues>({
  initialValues,
  enableReinitialize,
  validate,
  isInitialValid = false,
  onSubmit,
}: LocalFormOptions<Values>): LocalForm<Values> {
  const [record, dispatch] = useReducer(reduceForm, initialValues, createFormRecord);
  const values = record.values as Values;
  const dirty = !isRecordPristine(record);
  const [fieldChecks] = useState(() => new FieldChecks((name) => [name]));
  const found = { ...record.syncErrors, ...validate?.(values) };
  const hasBegun = Object.keys(record.fields).length > 0 || record.submit !== 'idle';
  const isSubmitting = record.submit === 'running';

  useLayoutEffect(() => {
    if (enableReinitialize && !areValuesEqual(record.initialValues, initialValues)) {
      const mode = enableReinitialize === 'merge' ? 'merge' : 'replace';
      dispatch(formActions.initialize(LOCAL, initialValues, mode));
    }
  }, [enableReinitialize, record.initialValues, initialValues]);

  useLayoutEffect(() =>
    fieldChecks.connect(() => {
      const errors = fieldChecks.addErrors({}, values);
      if (!areValuesEqual(errors, record.syncErrors)) {
        dispatch(formActions.setSyncErrors(LOCAL, errors));
      }
    }),
  );

  return {
    values,
    errors: (hasBegun ? { ...record.submitErrors, ...found } : {}) as LocalForm<Values>['errors'],
    touched: Object.fromEntries(
      Object.keys(values).map((name) => [
        name,
        record.submit !== 'idle' || record.fields[name]?.isTouched === true,
      ]),
    ) as LocalForm<Values>['touched'],
    dirty,
    isValid: dirty ? !hasErrors(found) : isInitialValid && !hasErrors(record.syncErrors),
    isSubmitting,
    setFieldValue: (name, value) => dispatch(formActions.change(LOCAL, [name], value)),
    setFieldTouched: (name) => dispatch(formActions.blur(LOCAL, [name])),
    setValues: (next) => {
      for (const [name, value] of Object.entries(next)) {
        dispatch(formActions.change(LOCAL, [name], value));
      }
    },
    setSubmitting: (next) =>
      dispatch(next ? formActions.startSubmit(LOCAL) : formActions.finishSubmit(LOCAL)),
    handleReset: () => dispatch(formActions.reset(LOCAL)),
    handleSubmit: (event) => {
      event?.preventDefault();
      if (isSubmitting) return;
      void runSubmit(LOCAL, !hasErrors(found), () => onSubmit?.(values), dispatch);
    },
    fieldChecks,
  };
}

const LOCAL = '';
