import { memo } from 'react';
import { Dropdown } from '#/ui/kit/Dropdown';
import type { DropdownOption } from '#/ui/kit/dropdownTypes';
import { BoundField } from './BoundField';
import type { BoundFieldProps } from './fieldProps';
import { findFieldError } from './findFieldError';
import { useDefaultValueWarning } from './useDefaultValueWarning';

export interface DropdownFieldProps extends BoundFieldProps {
  readonly options: readonly DropdownOption<unknown>[];
  /** Stores a list of values. */
  readonly multiple?: boolean;
  readonly placeholder?: string;
  /** "outside": the owner brings fitting options in answer to `onSearchChange`. */
  readonly search?: boolean | 'outside';
  readonly onSearchChange?: (term: string) => void;
  readonly loading?: boolean;
  readonly upward?: boolean;
  /** Tab takes the option that the arrow keys have reached. */
  readonly selectOnBlur?: boolean;
  readonly noResultsMessage?: string;
  /** Called when the focus leaves, before the form hears of it. */
  readonly handleBlur?: () => void;
}

/** One choice, or several, in a form. */
export const DropdownField = memo(function DropdownField({
  input,
  meta,
  label,
  multiple = false,
  selectOnBlur = true,
  required,
  inline,
  formError,
  showErrorsWithoutSubmitting,
  synchroError,
  removeErrorHandler,
  onChange,
  handleBlur,
  defaultValue,
  ...rest
}: DropdownFieldProps) {
  useDefaultValueWarning(defaultValue);
  const handleChange = (value: unknown) => {
    removeErrorHandler?.();
    if (onChange) onChange(undefined, { name: input.name, value });
    else input.onChange(value);
  };
  const shared = {
    ...rest,
    selectOnBlur,
    fluid: true,
    onChange: handleChange,
    onFocus: input.onFocus,
    onBlur: () => {
      handleBlur?.();
      input.onBlur();
    },
  };
  return (
    <BoundField
      name={input.name}
      label={label}
      error={findFieldError({ formError, meta, showErrorsWithoutSubmitting, synchroError })}
      required={required}
      inline={inline}
    >
      {multiple ? (
        <Dropdown {...shared} multiple value={toList(input.value)} />
      ) : (
        <Dropdown {...shared} value={input.value} />
      )}
    </BoundField>
  );
});

function toList(value: unknown): readonly unknown[] {
  return typeof value === 'object' && value !== null && Symbol.iterator in value
    ? [...(value as Iterable<unknown>)]
    : [];
}
