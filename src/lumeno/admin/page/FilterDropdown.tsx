import { withLabel } from '#/i18n/withLabel';
import { Dropdown } from '#/ui/kit/Dropdown';
import type { DropdownOption } from '#/ui/kit/dropdownTypes';

interface FilterDropdownProps {
  readonly label: string;
  /** The first one stands for all. */
  readonly options: readonly DropdownOption<string>[];
  readonly value: string;
  readonly disabled?: boolean;
  readonly onChange: (value: string) => void;
}

/** One filter among several: closed, it says what it filters by, and what for. */
export function FilterDropdown({ label, options, ...rest }: FilterDropdownProps) {
  return (
    <Dropdown
      {...rest}
      size="small"
      aria-label={label}
      placeholder={label}
      options={options.map((option, index) => ({
        ...option,
        shortText: index === 0 ? label : withLabel(label, option.text),
      }))}
    />
  );
}
