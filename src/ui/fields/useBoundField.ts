import type { BoundFieldProps, ControlData } from './fieldProps';
import { findFieldError } from './findFieldError';
import { useDefaultValueWarning } from './useDefaultValueWarning';

/**
 * What every field component does alike: `const { input, frame, change, rest } = useBoundField(props)`. `frame` goes to
 * the `BoundField`, `change` gets what was typed or chosen, and `rest` are the component's own properties.
 */
export function useBoundField<Props extends Omit<BoundFieldProps, 'label'>>(
  {
    input,
    meta,
    hint,
    required,
    inline,
    formError,
    showErrorsWithoutSubmitting,
    synchroError,
    removeErrorHandler,
    onChange,
    defaultValue,
    ...rest
  }: Props,
  lastError?: string,
) {
  useDefaultValueWarning(defaultValue);
  const error = findFieldError(
    { formError, input, meta, showErrorsWithoutSubmitting, synchroError },
    lastError,
  );
  const change = (data: Omit<ControlData, 'name'>, event?: unknown) => {
    removeErrorHandler?.();
    if (onChange) onChange(event, { name: input.name, ...data });
    else input.onChange('checked' in data ? data.checked : data.value);
  };
  return { input, frame: { name: input.name, hint, required, inline, error }, change, rest };
}
