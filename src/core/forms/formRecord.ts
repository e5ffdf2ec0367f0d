export type FormValues = Readonly<Record<string, unknown>>;

/** What is wrong, each text in the place of its value. `true` marks a field that is merely missing. */
export type FormErrors = Readonly<Record<string, unknown>>;

export interface FieldState {
  /** The focus has been in the field and has left it. */
  readonly isTouched?: boolean;
  /** Someone changed it, whatever it holds now. */
  readonly isChanged?: boolean;
}

/** One form. */
export interface FormRecord {
  /** Which of several things of one name it is about. */
  readonly subject?: string | number;
  readonly initialValues: FormValues;
  readonly values: FormValues;
  /** What the form's own check says about the values; empty when all is well. */
  readonly syncErrors: FormErrors;
  /** What the server said about the last submit; each goes when its field changes. */
  readonly submitErrors: FormErrors;
  readonly fields: Readonly<Record<string, FieldState>>;
  readonly activeField: string | null;
  readonly submit: 'idle' | 'running' | 'failed' | 'done';
  /** Grows when someone outside asks the form to submit itself. */
  readonly submitRequests: number;
}

export function createFormRecord(values: FormValues = {}): FormRecord {
  return {
    initialValues: values,
    values,
    syncErrors: {},
    submitErrors: {},
    fields: {},
    activeField: null,
    submit: 'idle',
    submitRequests: 0,
  };
}
