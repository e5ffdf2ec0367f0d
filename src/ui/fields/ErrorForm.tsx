import { useMemo, useState, type ReactNode } from 'react';
import { FieldChecksContext } from '#/core/forms/FieldChecks';
import { FormContext } from '#/core/forms/FormContext';
import { useStoreForm, type StoreFormOptions } from '#/core/forms/useStoreForm';
import { classNames } from '#/ui/kit/classNames';
import { Form } from '#/ui/kit/Form';

export interface ErrorFormProps extends StoreFormOptions {
  /** For a button that stands outside: `<Button type="submit" form={id}>`. */
  readonly id?: string;
  readonly className?: string;
  /** Draws nothing; the fields stay bound. */
  readonly hidden?: boolean;
  readonly children?: ReactNode;
}

/**
 * A form whose values live in the store under its name, for as long as it is drawn:
 *
 * `<ErrorForm form="SupportForm" initialValues={{ text: '' }} validate={check} onSubmit={send}><FormField name="text" />...</ErrorForm>`
 */
export function ErrorForm({ id, className, hidden, children, ...options }: ErrorFormProps) {
  const { form, subject } = options;
  const { submit, fieldChecks } = useStoreForm(options);
  const [initialValues] = useState(options.initialValues ?? {});
  const context = useMemo(() => ({ form, subject, initialValues }), [form, subject, initialValues]);
  return (
    <FormContext value={context}>
      <FieldChecksContext value={fieldChecks}>
        <Form id={id} className={classNames('error', className)} hidden={hidden} onSubmit={submit}>
          {children}
        </Form>
      </FieldChecksContext>
    </FormContext>
  );
}
