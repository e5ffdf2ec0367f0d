import { useIntl } from '#/i18n/useIntl';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { joinLevels, type Hierarchy } from './mapping';
import { useMapping } from './MappingContext';
import { MappingStep } from './MappingStep';
import { useColumnNames } from './useColumnNames';

/** Where departments stand in the list. */
export function CsvDepartmentHierarchyStep() {
  return <HierarchyStep hierarchy="department" />;
}

/** Where places of work stand in it. */
export function CsvLocationHierarchyStep() {
  return <HierarchyStep hierarchy="location" />;
}

const WORDS = {
  department: {
    title: 'console.csv.step_departments_hint',
    hint: 'console.csv.departments_intro',
  },
  location: { title: 'console.csv.step_locations_hint', hint: 'console.csv.locations_intro' },
} as const;

/** One column for each level, from the top. There is always room for one more. */
function HierarchyStep({ hierarchy }: { readonly hierarchy: Hierarchy }) {
  const { formatMessage } = useIntl();
  const names = useColumnNames();
  const { draft, change } = useMapping();
  const { list, choices } = draft;
  const levels = choices.levels[hierarchy];
  const example = list?.rows.map((row) => joinLevels(row, levels)).find(Boolean);

  const setLevels = (next: readonly number[]) =>
    change({ choices: { ...choices, levels: { ...choices.levels, [hierarchy]: next } } });
  const setLevel = (place: number, column: number) =>
    setLevels([...levels.slice(0, place), column, ...levels.slice(place + 1)]);
  return (
    <MappingStep
      title={formatMessage({ id: WORDS[hierarchy].title })}
      hint={formatMessage({ id: WORDS[hierarchy].hint })}
    >
      {[...levels, undefined].slice(0, names.length).map((column, place) => (
        <Field
          // oxlint-disable-next-line react/no-array-index-key -- a level is its place
          key={place}
          label={formatMessage({ id: 'console.csv.level' }, { number: place + 1 })}
        >
          <Dropdown
            search
            placeholder={formatMessage({ id: 'console.csv.choose_column' })}
            options={names.map((text, value) => ({
              value,
              text,
              disabled: value !== column && levels.includes(value),
            }))}
            value={column}
            onChange={(next) => setLevel(place, next)}
            onClear={
              column === undefined
                ? undefined
                : () => setLevels(levels.filter((other) => other !== column))
            }
          />
        </Field>
      ))}
      {example && <p>{formatMessage({ id: 'console.csv.for_example' }, { example })}</p>}
    </MappingStep>
  );
}
