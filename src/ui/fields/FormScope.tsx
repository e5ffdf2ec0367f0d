import { useMemo, useState, type ReactNode } from 'react';
import { FieldChecksContext } from '#/core/forms/FieldChecks';
import { FormContext } from '#/core/forms/FormContext';
import { FormElementContext } from '#/core/forms/FormElementContext';
import { useStoreForm, type StoreFormOptions } from '#/core/forms/useStoreForm';

interface FormScopeProps extends StoreFormOptions {
  /** A field says what is wrong with it as soon as somebody has left it, as where the main button waits for valid values. */
  readonly tellsWhenLeft?: boolean;
  /** Behind it or beside it may stand fields of the same names. */
  readonly isOneOfMany?: boolean;
  /** Draws the form, which calls `submit` when it is sent. */
  readonly children: (submit: () => Promise<void>) => ReactNode;
}

/** What binds fields to a form in the store. Screens take `ErrorForm`, and the console `StoreSaveForm` and `StoreFormDialog`. */
export function FormScope({ tellsWhenLeft, isOneOfMany, children, ...options }: FormScopeProps) {
  const { form, subject } = options;
  const { submit, fieldChecks, element } = useStoreForm(options);
  const [initialValues] = useState(options.initialValues ?? {});
  const context = useMemo(
    () => ({ form, subject, initialValues, tellsWhenLeft, isOneOfMany }),
    [form, subject, initialValues, tellsWhenLeft, isOneOfMany],
  );
  return (
    <FormContext value={context}>
      <FieldChecksContext value={fieldChecks}>
        <FormElementContext value={element}>{children(submit)}</FormElementContext>
      </FieldChecksContext>
    </FormContext>
  );
}
