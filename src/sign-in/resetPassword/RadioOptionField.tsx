import { FieldError } from '#/ui/fields/FieldError';
import type { BoundFieldProps } from '#/ui/fields/fieldProps';
import { useBoundField } from '#/ui/fields/useBoundField';
import { Radio } from '#/ui/kit/Radio';

interface RadioOptionFieldProps extends BoundFieldProps {
  /** The value that it stands for. */
  readonly option: string;
}

/** One choice of several that a form keeps under one name. */
export function RadioOptionField(props: RadioOptionFieldProps) {
  const { input, frame, change, rest } = useBoundField(props);
  const { option, label, disabled, readOnly } = rest;
  return (
    <>
      <Radio
        name={input.name}
        value={option}
        label={label}
        required={frame.required}
        disabled={disabled || readOnly}
        checked={input.value === option}
        onChange={(event) => change({ value: option }, event)}
      />
      {frame.error && <FieldError error={frame.error} inputName={input.name} pointing="above" />}
    </>
  );
}
