import type { Command } from '#/core/store/command';
import { areValuesEqual } from './areValuesEqual';
import type { FieldName } from './fieldPath';
import { formActions } from './formActions';
import type { FormErrors, FormValues } from './formRecord';
import { getFormValue, getFormValues, hasErrors, isFormPristine } from './formSelectors';
import { interruptedForms } from './interruptedForms';
import { runSubmit } from './runSubmit';

export interface FormOptions {
  /** The form's name in the store. */
  readonly form: string;
  /** Where one name serves for many things, as the tasks of a workflow: which it is. Another one begins anew. */
  readonly subject?: string | number;
  readonly initialValues?: FormValues;
  /**
   * What happens when `initialValues` come to hold something else. By default nothing. `true` begins anew with them.
   * "merge" fills in what nobody has changed and keeps whatever was typed: for a record that arrives late, or again, in
   * a form whose name holds the record's id.
   */
  readonly enableReinitialize?: boolean | 'merge';
  /** A text, or `true`, for each value that is wrong, in its place; an empty record when all is well. */
  readonly validate?: (values: FormValues) => FormErrors;
  /** Gets valid values. While its promise runs, the form doesn't submit again. It rejects with a `SubmitError` to show under the fields what the server refuses. */
  readonly onSubmit?: (values: FormValues) => unknown;
}

export interface FieldOptions {
  /** Makes what is stored out of what was entered: crops a text, turns a switch round. */
  readonly normalize?: (value: unknown, previous: unknown) => unknown;
  /** Told of each change first; `false` refuses it. */
  readonly onChange?: (value: unknown, previous: unknown) => boolean | void;
}

export const formThunks = {
  /** Gives the form its first values, or new ones, and what was typed when a session ended in the middle of it. */
  prepare:
    ({ form, subject, initialValues = {}, enableReinitialize = false }: FormOptions): Command =>
    (dispatch, getState) => {
      const known = getState().form[form];
      const record = known?.subject === subject ? known : undefined;
      const isOutdated =
        enableReinitialize && !areValuesEqual(record?.initialValues, initialValues);
      if (record && !isOutdated) return;
      const mode = record && enableReinitialize === 'merge' ? 'merge' : 'replace';
      // New values alone leave the form its subject, and from a record to a new one it has to lose it.
      if (subject === undefined && known?.subject !== undefined) dispatch(formActions.reset(form));
      dispatch(formActions.initialize(form, initialValues, mode, subject));
      const typed = interruptedForms.take(getState(), { form, subject, initialValues });
      for (const [field, value] of Object.entries(typed)) {
        // What was no number went with its field. Nothing would be saved in its place.
        if (!Number.isNaN(value) && !areValuesEqual(value, initialValues[field]))
          dispatch(formActions.change(form, [field], value));
      }
    },

  changeField:
    (
      form: string,
      field: FieldName,
      value: unknown,
      options: FieldOptions & { readonly isLeaving?: boolean } = {},
    ): Command =>
    (dispatch, getState) => {
      const previous = getFormValue(getState(), form, field);
      // Whoever only passes through a field has changed nothing.
      if (options.isLeaving && isSameOnLeaving(value, previous)) return;
      // Of what is no number, nothing can be made.
      const next =
        options.normalize && !Number.isNaN(value) ? options.normalize(value, previous) : value;
      if (options.onChange?.(next, previous) === false) return;
      dispatch(formActions.change(form, field, next));
    },

  /** Forgets a form in which nobody has typed anything. */
  forgetUnchanged:
    (form: string): Command =>
    (dispatch, getState) => {
      if (isFormPristine(getState(), form)) dispatch(formActions.destroy(form));
    },

  /** Writes down what is wrong with the values. */
  check:
    ({ form, validate }: FormOptions): Command<boolean> =>
    (dispatch, getState) => {
      const record = getState().form[form];
      if (!record) return false;
      const errors = validate?.(record.values) ?? {};
      if (!areValuesEqual(errors, record.syncErrors)) {
        dispatch(formActions.setSyncErrors(form, errors));
      }
      return !hasErrors(errors);
    },

  /** Checks the values and hands them to the owner. A second press meanwhile does nothing. */
  submit:
    (options: FormOptions): Command<Promise<void>> =>
    async (dispatch, getState) => {
      const { form, onSubmit } = options;
      if (getState().form[form]?.submit === 'running') return;
      const isValid = dispatch(formThunks.check(options));
      await runSubmit(form, isValid, () => onSubmit?.(getFormValues(getState(), form)), dispatch);
    },

  /** After a refused submit, puts the focus into the first wrong field. Its error stays in sight. */
  leadToProblem:
    (form: string, element: HTMLElement | null): Command =>
    (dispatch, getState) => {
      if (getState().form[form]?.submit !== 'failed') return;
      element?.querySelector<HTMLElement>('[aria-invalid="true"]:not(:disabled)')?.focus();
      const field = getState().form[form]?.activeField;
      if (field) dispatch(formActions.blur(form, field, false));
    },
};

/** A text field gives a number back as the text that it shows, and a text with other line ends or none. */
function isSameOnLeaving(value: unknown, stored: unknown): boolean {
  if (typeof stored === 'number') return value === stored || value === String(stored);
  return (
    areValuesEqual(value, stored) ||
    (isText(value) && isText(stored) && flatten(value) === flatten(stored))
  );
}

const isText = (value: unknown): value is string => typeof value === 'string';
const flatten = (text: string) => text.replace(/[\r\n]/g, '').trim();
