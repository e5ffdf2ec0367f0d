import { FieldError } from '#/ui/fields/FieldError';
import type { BoundFieldProps } from '#/ui/fields/fieldProps';
import { findFieldError } from '#/ui/fields/findFieldError';
import { useDefaultValueWarning } from '#/ui/fields/useDefaultValueWarning';
import { Radio } from '#/ui/kit/Radio';

interface RadioOptionFieldProps extends BoundFieldProps {
  /** The value that it stands for. */
  readonly option: string;
}

/** One choice of several that a form keeps under one name. */
export function RadioOptionField({
  input,
  meta,
  option,
  label,
  required,
  disabled,
  readOnly,
  formError,
  showErrorsWithoutSubmitting,
  synchroError,
  removeErrorHandler,
  onChange,
  defaultValue,
}: RadioOptionFieldProps) {
  useDefaultValueWarning(defaultValue);
  const error = findFieldError({ formError, meta, showErrorsWithoutSubmitting, synchroError });
  return (
    <>
      <Radio
        name={input.name}
        value={option}
        label={label}
        required={required}
        disabled={disabled || readOnly}
        checked={input.value === option}
        onChange={(event) => {
          removeErrorHandler?.();
          if (onChange) onChange(event, { name: input.name, value: option });
          else input.onChange(option);
        }}
      />
      {error && <FieldError error={error} inputName={input.name} pointing="above" />}
    </>
  );
}
