import { memo } from 'react';
import { Dropdown } from '#/ui/kit/Dropdown';
import type { DropdownOption } from '#/ui/kit/dropdownTypes';
import { BoundField } from './BoundField';
import type { BoundFieldProps } from './fieldProps';
import { useBoundField } from './useBoundField';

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
export const DropdownField = memo(function DropdownField(props: DropdownFieldProps) {
  const { input, frame, change, rest } = useBoundField(props);
  const { label, multiple = false, selectOnBlur = true, handleBlur, ...control } = rest;
  const shared = {
    ...control,
    selectOnBlur,
    fluid: true,
    onChange: (value: unknown) => change({ value }),
    onFocus: input.onFocus,
    onBlur: () => {
      handleBlur?.();
      input.onBlur();
    },
  };
  return (
    <BoundField {...frame} label={label}>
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
