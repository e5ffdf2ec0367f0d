/*
 * Puts the label, hint and control of a form field into the kit's `Field` and turns an error text
 * into a `FieldError` that points up at the control.
 */
import type { ReactNode } from 'react';
import { classNames } from '#/ui/kit/classNames';
import { Field } from '#/ui/kit/Field';
import { FieldError } from './FieldError';
import { useControlId } from './useControlId';

interface BoundFieldFrameProps {
  readonly name: string;
  readonly controlId?: string;
  readonly label?: ReactNode;
  readonly hint?: ReactNode;
  /**
   * Has to be passed even when there is none; undefined or an empty text draws no error label.
   */
  readonly error: string | undefined;
  readonly required?: boolean;
  readonly inline?: boolean;
  readonly hidden?: boolean;
  readonly className?: string;
  readonly children: ReactNode;
}

/** The frame that all fields of a form share: label, control, and one error at most. */
export function BoundField({
  name,
  controlId,
  error,
  className,
  children,
  ...rest
}: BoundFieldFrameProps) {
  return (
    <Field
      {...rest}
      controlId={useControlId(name, controlId)}
      className={classNames(rest.hidden && 'hidden', className)}
      error={error && <FieldError error={error} inputName={name} pointing="above" />}
    >
      {children}
    </Field>
  );
}
