import { useMemo, useState, type ReactNode } from 'react';
import { FieldChecksContext } from '#/core/forms/FieldChecks';
import { FormContext } from '#/core/forms/FormContext';
import { useStoreForm, type StoreFormOptions } from '#/core/forms/useStoreForm';

interface FormScopeProps extends StoreFormOptions {
  /** Draws the form, which calls `submit` when it is sent. */
  readonly children: (submit: () => void) => ReactNode;
}

/** What binds fields to a form in the store. Screens take `ErrorForm`, and records of the console a `StoreSaveForm`. */
export function FormScope({ children, ...options }: FormScopeProps) {
  const { form, subject } = options;
  const { submit, fieldChecks } = useStoreForm(options);
  const [initialValues] = useState(options.initialValues ?? {});
  const context = useMemo(() => ({ form, subject, initialValues }), [form, subject, initialValues]);
  return (
    <FormContext value={context}>
      <FieldChecksContext value={fieldChecks}>{children(submit)}</FieldChecksContext>
    </FormContext>
  );
}
