import { memo, type ChangeEvent } from 'react';
import { Checkbox } from '#/ui/kit/Checkbox';
import { classNames } from '#/ui/kit/classNames';
import { Toggle } from '#/ui/kit/Toggle';
import { BoundField } from './BoundField';
import type { BoundFieldProps } from './fieldProps';
import { findFieldError } from './findFieldError';
import { useDefaultValueWarning } from './useDefaultValueWarning';

export interface CheckboxToggleFieldProps extends BoundFieldProps {
  /** A switch in place of a box. */
  readonly toggle?: boolean;
  /** Is on while the stored value is off. What is written isn't turned round: give the field a `normalize` that does. */
  readonly inversed?: boolean;
  /** Lines the box up with labelled controls beside it. */
  readonly alignLabel?: boolean;
  readonly hidden?: boolean;
  readonly className?: string;
}

/** Something that is on or off, in a form. */
export const CheckboxToggleField = memo(function CheckboxToggleField({
  input,
  meta,
  label,
  toggle,
  inversed = false,
  alignLabel,
  required,
  inline,
  hidden,
  className,
  disabled,
  readOnly,
  formError,
  showErrorsWithoutSubmitting,
  synchroError,
  removeErrorHandler,
  onChange,
  defaultValue,
}: CheckboxToggleFieldProps) {
  useDefaultValueWarning(defaultValue);
  const Box = toggle ? Toggle : Checkbox;
  const handleChange = (event: ChangeEvent<HTMLInputElement>) => {
    const { checked } = event.target;
    removeErrorHandler?.();
    if (onChange) onChange(event, { name: input.name, checked });
    else input.onChange(checked);
  };
  return (
    <BoundField
      name={input.name}
      error={findFieldError({ formError, meta, showErrorsWithoutSubmitting, synchroError })}
      required={required}
      inline={inline}
      hidden={hidden}
      className={classNames(alignLabel && 'aligned', className)}
    >
      <Box
        id={input.name}
        label={label}
        checked={Boolean(input.value) !== inversed}
        disabled={disabled || readOnly}
        onChange={handleChange}
      />
    </BoundField>
  );
});
