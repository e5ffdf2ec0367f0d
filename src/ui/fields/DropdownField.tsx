import { memo } from 'react';
import { Dropdown } from '#/ui/kit/Dropdown';
import type { DropdownOption } from '#/ui/kit/dropdownTypes';
import { BoundField } from './BoundField';
import { useDropdownField, type DropdownFieldBase } from './useDropdownField';

export interface DropdownFieldProps extends DropdownFieldBase {
  readonly options: readonly DropdownOption<unknown>[];
  /** Of what is chosen, where the options may not hold it. */
  readonly chosenOptions?: readonly DropdownOption<unknown>[];
  readonly placeholder?: string;
  /** "outside": the owner brings fitting options in answer to `onSearchChange`. */
  readonly search?: boolean | 'outside';
  readonly onSearchChange?: (term: string) => void;
  readonly loading?: boolean;
  /** The options could not be loaded: offers another try. */
  readonly onRetry?: () => void;
  readonly upward?: boolean;
  /** Tab takes the option that the arrow keys have reached. */
  readonly selectOnBlur?: boolean;
  readonly noResultsMessage?: string;
}

/** One choice, or several, in a form. */
export const DropdownField = memo(function DropdownField({
  selectOnBlur = true,
  ...props
}: DropdownFieldProps) {
  const { frame, dropdown } = useDropdownField(props);
  return (
    <BoundField {...frame}>
      <Dropdown {...dropdown} selectOnBlur={selectOnBlur} />
    </BoundField>
  );
});
