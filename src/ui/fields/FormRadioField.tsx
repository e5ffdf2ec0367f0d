/*
 * Draws one radio button bound to a form value, followed by the error if there is one.
 */
import { Radio } from '#/ui/kit/Radio';
import { FieldError } from './FieldError';
import type { BoundFieldProps } from './fieldProps';
import { useBoundField } from './useBoundField';

interface FormRadioFieldProps extends BoundFieldProps {
  /** The value that it stands for. */
  readonly option: string;
}

/** One choice of several that a form keeps under one name. */
export function FormRadioField(props: FormRadioFieldProps) {
  // The button is on only while the stored value is exactly `option`, and choosing it writes
  // `option`, so buttons of the same name exclude each other through the store.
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
