import { Boundaries } from '#/ui/boundary/Boundaries';
import { createKeys } from '../../createKeys';
import type { RecordForm } from '../../data/useRecordForm';
import type { DataDisplayEntry, FieldRowEntry } from '../../records';
import { FormField } from './FormField';
import styles from './FormFields.module.css';

interface FormFieldsProps {
  readonly entries?: readonly (DataDisplayEntry | FieldRowEntry)[];
  readonly record: object;
  readonly form?: RecordForm;
}

/** The fields in their order. Each may fail without the others. */
export function FormFields({ entries = [], ...rest }: FormFieldsProps) {
  const keys = createKeys(
    entries.map((entry) => (entry.module === 'row' ? undefined : entry.attribute)),
  );
  return entries.map((entry, index) => (
    <Boundaries key={keys[index]}>
      {entry.module === 'row' ? (
        <FieldRow row={entry} {...rest} />
      ) : (
        <FormField entry={entry} {...rest} />
      )}
    </Boundaries>
  ));
}

interface FieldRowProps extends Omit<FormFieldsProps, 'entries'> {
  readonly row: FieldRowEntry;
}

function FieldRow({ row: { fields = [], ratio }, ...rest }: FieldRowProps) {
  if (ratio && ratio.length !== fields.length) {
    throw new Error('The length of the ratio array must match the number of form row fields');
  }
  const keys = createKeys(fields.map(({ attribute }) => attribute));
  const gridTemplateColumns = ratio?.map((part) => `${part}fr`).join(' ');
  return (
    <div className={styles.row} style={{ gridTemplateColumns }}>
      {fields.map((entry, index) => (
        <Boundaries key={keys[index]}>
          <FormField entry={entry} {...rest} />
        </Boundaries>
      ))}
    </div>
  );
}
