import { useMemo } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { toTitleWords } from '#/lumeno/admin/filter/attributeFilterOptions';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import styles from './mapping.module.css';
import { findFields, listHierarchies } from './mapping';
import { useMapping } from './MappingContext';
import { MappingStep } from './MappingStep';
import { useColumnNames } from './useColumnNames';

/** Which field of the server each column belongs to. */
export function CsvMapFieldsStep() {
  const { formatMessage } = useIntl();
  const names = useColumnNames();
  const { draft, change, fields } = useMapping();
  const { list, choices } = draft;
  const chosen = useMemo(
    () => (list ? findFields(list, choices, fields) : []),
    [list, choices, fields],
  );
  /** Something to recognise each column by. */
  const examples = useMemo(
    () =>
      list?.headers.map(
        (_header, column) => list.rows.find((row) => row[column]?.trim())?.[column],
      ),
    [list],
  );
  const taken = new Set<string>([...chosen, ...listHierarchies(choices)]);
  return (
    <MappingStep
      title={formatMessage({ id: 'console.csv.step_fields_hint' })}
      hint={formatMessage({ id: 'console.csv.fields_intro' })}
    >
      <div className={styles.fields}>
        {names.map((name, column) => (
          <Field
            // oxlint-disable-next-line react/no-array-index-key -- a column is its place
            key={column}
            label={name}
            hint={<span className={styles.example}>{examples?.[column]}</span>}
          >
            <Dropdown
              search
              options={[
                { value: '', text: formatMessage({ id: 'console.csv.not_imported' }) },
                ...fields.map(({ attribute }) => ({
                  value: attribute,
                  text: toTitleWords(attribute),
                  disabled: attribute !== chosen[column] && taken.has(attribute),
                })),
              ]}
              value={chosen[column]}
              onChange={(field) =>
                change({ choices: { ...choices, fields: { ...choices.fields, [column]: field } } })
              }
            />
          </Field>
        ))}
      </div>
    </MappingStep>
  );
}
