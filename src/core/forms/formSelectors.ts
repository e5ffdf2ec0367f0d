import type { RootState } from '#/core/store/rootState';
import { readField, type FieldName } from './fieldPath';
import type { FormErrors, FormRecord, FormValues } from './formRecord';
import { isRecordPristine } from './isRecordPristine';

const NOTHING: FormValues = {};

/**
 * The form as the fields inside it see it. When one takes the place of another of its name, the store still holds the
 * other's values at the first drawing.
 */
export function findFormRecord(
  { form: forms }: RootState,
  { form, subject }: { readonly form: string; readonly subject?: string | number },
): FormRecord | undefined {
  const record = forms[form];
  return record?.subject === subject ? record : undefined;
}

/** A form that isn't drawn has no values and no errors, and counts as unchanged and valid. */
export function getFormValues(state: RootState, form: string): FormValues {
  return state.form[form]?.values ?? NOTHING;
}

export function getFormValue(state: RootState, form: string, field: FieldName): unknown {
  return readField(state.form[form]?.values, field);
}

/** What the form's own check says; the same empty object while all is well. */
export function getFormErrors(state: RootState, form: string): FormErrors {
  return state.form[form]?.syncErrors ?? NOTHING;
}

export function isFormValid(state: RootState, form: string): boolean {
  return !hasErrors(getFormErrors(state, form));
}

export function isFormPristine(state: RootState, form: string): boolean {
  const record = state.form[form];
  return !record || isRecordPristine(record);
}

export function isFormSubmitting(state: RootState, form: string): boolean {
  return state.form[form]?.submit === 'running';
}

/** Errors may stand deep inside lists; empty holders count for nothing. */
export function hasErrors(errors: unknown): boolean {
  if (typeof errors !== 'object' || errors === null) return Boolean(errors);
  return Object.values(errors).some(hasErrors);
}
