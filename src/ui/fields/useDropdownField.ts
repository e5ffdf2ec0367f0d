import type { BoundFieldProps } from './fieldProps';
import { useBoundField } from './useBoundField';

export interface DropdownFieldBase extends BoundFieldProps {
  /** Stores a list of values. */
  readonly multiple?: boolean;
  /** Called when the focus leaves, before the form hears of it. */
  readonly handleBlur?: () => void;
}

/** What the fields with a drop-down do alike: `frame` goes to the `BoundField`, `dropdown` to the control. */
export function useDropdownField<Props extends DropdownFieldBase>(props: Props) {
  const { input, frame, change, rest } = useBoundField(props);
  const { label, multiple, handleBlur, ...control } = rest;
  const shared = {
    ...control,
    fluid: true,
    onChange: (value: unknown) => change({ value }),
    onFocus: input.onFocus,
    onBlur: () => {
      handleBlur?.();
      input.onBlur();
    },
  };
  return {
    frame: { ...frame, label },
    dropdown: multiple
      ? ({ ...shared, multiple: true, value: toList(input.value) } as const)
      : ({ ...shared, multiple: false, value: input.value } as const),
    clear: () => change({ value: null }),
  };
}

function toList(value: unknown): readonly unknown[] {
  return typeof value === 'object' && value !== null && Symbol.iterator in value
    ? [...(value as Iterable<unknown>)]
    : [];
}
