import type { ReactNode } from 'react';
import type { StoreFormOptions } from '#/core/forms/useStoreForm';
import { FormScope } from '#/ui/fields/FormScope';

interface EditorModalFormProps extends Omit<StoreFormOptions, 'onSubmit'> {
  readonly children: ReactNode;
}

/** The fields of an `EditorModal`, with their values in the store. Enter is what its main button is. */
export function EditorModalForm({ children, ...options }: EditorModalFormProps) {
  return (
    <FormScope {...options} tellsWhenLeft isOneOfMany>
      {() => children}
    </FormScope>
  );
}
