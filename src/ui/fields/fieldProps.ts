import type { ReactNode } from 'react';
import type { FieldInput, FieldMeta } from '#/core/forms/useStoreField';

/** What a control tells of itself beside its event. */
export interface ControlData {
  readonly name: string;
  readonly value?: unknown;
  readonly checked?: boolean;
}

/** What every field component gets; `FormField` gives it `input` and `meta`. */
export interface BoundFieldProps {
  readonly input: FieldInput;
  readonly meta?: FieldMeta;
  readonly label?: string;
  /** A quiet line that helps to fill it in. */
  readonly hint?: ReactNode;
  readonly required?: boolean;
  readonly inline?: boolean;
  readonly disabled?: boolean;
  readonly readOnly?: boolean;
  /** An error that the owner sets, as one from the server. It is shown at once and before any other. */
  readonly formError?: string;
  /** Both show what the form's check says at once, without waiting for a failed submit. */
  readonly showErrorsWithoutSubmitting?: boolean;
  readonly synchroError?: boolean;
  /** Called before each change, for owners to clear their own error. */
  readonly removeErrorHandler?: () => void;
  /** Gets each change in place of the form. */
  readonly onChange?: (event: unknown, data: ControlData) => void;
  /** Does nothing but warn: values to begin with belong to the form. */
  readonly defaultValue?: unknown;
}
