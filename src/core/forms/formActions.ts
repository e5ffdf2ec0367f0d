import type { FieldName } from './fieldPath';
import type { FormErrors, FormValues } from './formRecord';

/** Changes of a form, found in the store by its name. Local forms hand them to `reduceForm`, and any name does. */
export const formActions = {
  /**
   * New values to begin with. "merge" keeps whatever someone typed; "follow" only what was typed into fields whose value
   * to begin with stays as it was.
   */
  initialize: (
    form: string,
    values: FormValues,
    mode: 'replace' | 'merge' | 'follow' = 'replace',
    subject?: string | number,
  ) => ({
    type: 'form/initialize' as const,
    form,
    values,
    mode,
    subject,
  }),
  change: (form: string, field: FieldName, value: unknown) => ({
    type: 'form/change' as const,
    form,
    field,
    value,
  }),
  focus: (form: string, field: FieldName) => ({ type: 'form/focus' as const, form, field }),
  /** The focus left the field; mostly it then counts as touched. */
  blur: (form: string, field: FieldName, isTouched = true) => ({
    type: 'form/blur' as const,
    form,
    field,
    isTouched,
  }),
  /** Back to the values it began with. */
  reset: (form: string) => ({ type: 'form/reset' as const, form }),
  /** Forgets the form. */
  destroy: (form: string) => ({ type: 'form/destroy' as const, form }),

  insertItem: (form: string, field: FieldName, item: unknown, index?: number) => ({
    type: 'form/insertItem' as const,
    form,
    field,
    item,
    index,
  }),
  removeItem: (form: string, field: FieldName, index: number) => ({
    type: 'form/removeItem' as const,
    form,
    field,
    index,
  }),
  moveItem: (form: string, field: FieldName, from: number, to: number) => ({
    type: 'form/moveItem' as const,
    form,
    field,
    from,
    to,
  }),

  setSyncErrors: (form: string, errors: FormErrors) => ({
    type: 'form/setSyncErrors' as const,
    form,
    errors,
  }),
  /** Asks the form, wherever it is drawn, to check its values and to submit them. */
  requestSubmit: (form: string) => ({ type: 'form/requestSubmit' as const, form }),
  startSubmit: (form: string) => ({ type: 'form/startSubmit' as const, form }),
  /** The submit failed; the errors are the server's, by field. */
  failSubmit: (form: string, errors: FormErrors = {}) => ({
    type: 'form/failSubmit' as const,
    form,
    errors,
  }),
  finishSubmit: (form: string) => ({ type: 'form/finishSubmit' as const, form }),
};

export type FormAction = ReturnType<(typeof formActions)[keyof typeof formActions]>;
