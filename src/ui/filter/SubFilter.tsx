/*
 * Draws the narrower choice that belongs to one option: a picker for places or users, a dropdown
 * for several types, or radios with a dropdown beside them. What is shown comes from `current`,
 * with the option's definition as the fallback. A change reports just the field it touches, and
 * `FilterGroup` adds the option's value to it.
 */
import { useId } from 'react';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Radio } from '#/ui/kit/Radio';
import type { FilterControlData, FilterValue, ListFilterOption, SubOption } from './filterRecords';
import styles from './SubFilter.module.css';

interface SubFilterProps {
  readonly option: ListFilterOption;
  readonly current: FilterValue;
  readonly isDisabled: boolean;
  readonly translate: (text: string) => string;
  readonly onChange: (change: Partial<FilterValue>, data: FilterControlData) => void;
}

/**
 * Five options get no search box, six do.
 */
const MOST_WITHOUT_SEARCH = 5;

/** A narrower choice under an option, open to those who have ticked it. */
export function SubFilter({ option, current, isDisabled, translate, onChange }: SubFilterProps) {
  const id = useId();
  const label = translate(option.input?.placeholder ?? option.text);
  // An empty list in `current` counts as stored and doesn't bring back the definition's.
  const options = current.options ?? option.options ?? [];
  const dropOptions = current.dropOptions ?? option.dropOptions ?? [];
  const toEntries = (entries: readonly SubOption[]) =>
    entries.map(({ value, text }) => ({ value, text: translate(text) }));
  const tell = (change: Partial<FilterValue>, value: string | number) =>
    onChange(change, { name: String(option.value), value });
  // Without a picker, these two types go on to the branches below.
  if (option.picker && (option.type === 'location' || option.type === 'user')) {
    const field = option.type === 'location' ? 'specificLocation' : 'specificUser';
    // "4,17" becomes [4, 17]. Splitting an empty text gives one empty part, which would turn into
    // the id 0 if it weren't filtered out.
    const ids = (current[field] ?? option[field] ?? '').split(',').filter(Boolean).map(Number);
    return (
      <div className={styles.sub}>
        <option.picker
          ids={ids}
          label={label}
          header={option.input?.header && translate(option.input.header)}
          disabled={isDisabled}
          onChange={(next) => tell({ [field]: next.join(',') }, next.join(','))}
        />
      </div>
    );
  }
  // Has to come after the picker, which needs no options. Having `dropOptions` alone also shows
  // nothing.
  if (options.length === 0) return null;

  if (option.type === 'dropdown') {
    // Kept as texts, so a numeric value is turned into a string before it is compared. The
    // dropdown's value follows the order of the options: "3,1" over options 1, 2, 3 gives [1, 3].
    const chosen = (current.specificTypes ?? option.specificTypes ?? '').split(',');
    return (
      <div className={styles.sub}>
        <Dropdown
          multiple
          fluid
          aria-label={label}
          placeholder={label}
          search={options.length > MOST_WITHOUT_SEARCH}
          disabled={isDisabled}
          options={toEntries(options)}
          value={options
            .map(({ value }) => value)
            .filter((value) => chosen.includes(String(value)))}
          onChange={(values) => tell({ specificTypes: values.join(',') }, values.join(','))}
        />
      </div>
    );
  }
  // The radios and the dropdown report separately, as `options` and `dropOptions`; a change in one
  // leaves the other out.
  return (
    <div className={styles.sub}>
      {options.map(({ value, text, checked }) => (
        <Radio
          key={value}
          name={id}
          label={translate(text)}
          checked={checked === true}
          disabled={isDisabled}
          onChange={() => tell({ options: choose(options, value, 'checked') }, value)}
        />
      ))}
      <Dropdown
        fluid
        aria-label={label}
        disabled={isDisabled}
        options={toEntries(dropOptions)}
        value={dropOptions.find(({ selected }) => selected)?.value}
        onChange={(value) => tell({ dropOptions: choose(dropOptions, value, 'selected') }, value)}
      />
    </div>
  );
}

/**
 * Marks one entry and unmarks the rest, on copies, so the definition's own entries stay unchanged.
 * The comparison is strict: choosing "2" wouldn't mark an entry whose value is the number 2.
 */
function choose(
  options: readonly SubOption[],
  chosen: SubOption['value'],
  mark: 'checked' | 'selected',
): SubOption[] {
  return options.map((option) => ({ ...option, [mark]: option.value === chosen }));
}
