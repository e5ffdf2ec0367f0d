/*
 * Turns filter definitions into the values chosen at the start, and works out the next values when
 * one option changes. Nothing is altered in place.
 */
import type {
  FilterValue,
  FilterValues,
  ListFilterDefinition,
  ListFilterSection,
  SectionValues,
} from './filterRecords';

/** What the definitions say is chosen. */
export function readFilterValues(sections: readonly ListFilterSection[]): SectionValues {
  // Titles and keys become property names, so of two equal ones the last wins.
  return Object.fromEntries(
    sections.map(({ title, filters }): [string, FilterValues] => [
      title,
      Object.fromEntries(filters.map((filter) => [filter.key, readOptions(filter)])),
    ]),
  );
}

function readOptions({ options }: ListFilterDefinition): FilterValue[] {
  return options.map(({ value, checked }) => ({ value, checked: Boolean(checked) }));
}

/** A filter's values after a change of one option. */
export function changeFilterValue(
  { type, isForced }: ListFilterDefinition,
  values: readonly FilterValue[],
  change: Partial<FilterValue> & Pick<FilterValue, 'value'>,
): readonly FilterValue[] {
  // Options match by strict equality: 900000 is not '900000'. Ticking one radio unticks the rest,
  // while a change without `checked` leaves them alone.
  const isRadio = type === 'radio';
  const isAnyOtherTicked = values.some(({ value, checked }) => checked && value !== change.value);
  // With only "tasks" ticked, unticking it returns the same array.
  if (isForced && !isRadio && change.checked === false && !isAnyOtherTicked) return values;
  return values.map((old) => {
    if (old.value === change.value) return { ...old, ...change };
    return isRadio && change.checked ? { ...old, checked: false } : old;
  });
}
