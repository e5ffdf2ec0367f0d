import { createContext, useContext } from 'react';
import { useListenAtOnce } from '#/core/store/useListenAtOnce';
import type { FormValues } from './formRecord';

interface FormContextValue {
  /** The form's name in the store. */
  readonly form: string;
  readonly subject?: string | number;
  /** What its fields show until the store knows the form. */
  readonly initialValues: FormValues;
  /** Its fields don't wait for a failed submit to say what is wrong. */
  readonly tellsWhenLeft?: boolean;
  /** Behind it or beside it may stand fields of the same names. */
  readonly isOneOfMany?: boolean;
}

export const FormContext = createContext<FormContextValue | undefined>(undefined);

export function useFormContext(): FormContextValue {
  const context = useContext(FormContext);
  if (!context) throw new Error('A form field stands outside of a form.');
  useListenAtOnce(context);
  return context;
}
