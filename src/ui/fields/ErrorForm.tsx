import type { ReactNode } from 'react';
import type { StoreFormOptions } from '#/core/forms/useStoreForm';
import { classNames } from '#/ui/kit/classNames';
import { Form } from '#/ui/kit/Form';
import { FormScope } from './FormScope';

export interface ErrorFormProps extends StoreFormOptions {
  /** For a button that stands outside: `<Button type="submit" form={id}>`. */
  readonly id?: string;
  readonly className?: string;
  /** Beside it may stand fields of the same names. */
  readonly isOneOfMany?: boolean;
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
  return (
    <FormScope {...options}>
      {(submit) => (
        <Form
          id={id}
          className={classNames('error', className)}
          hidden={hidden}
          onSubmit={() => void submit()}
        >
          {children}
        </Form>
      )}
    </FormScope>
  );
}
