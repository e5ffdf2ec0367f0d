import { Boundaries } from '#/ui/boundary/Boundaries';
import type { RecordForm } from '../data/useRecordForm';
import type { DataDisplayEntry, FieldRowEntry } from '../records';
import { FormField } from './FormField';
import styles from './FormFields.module.css';

interface FormFieldsProps {
  readonly entries?: readonly (DataDisplayEntry | FieldRowEntry)[];
  readonly record: object;
  readonly form?: RecordForm;
}

/** The fields in their order. Each may fail without the others. */
export function FormFields({ entries = [], ...rest }: FormFieldsProps) {
  return entries.map((entry, index) => (
    <Boundaries key={entry.module === 'row' ? index : (entry.attribute ?? index)}>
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
  const gridTemplateColumns = ratio?.map((part) => `${part}fr`).join(' ');
  return (
    <div className={styles.row} style={{ gridTemplateColumns }}>
      {fields.map((entry, index) => (
        <Boundaries key={entry.attribute ?? index}>
          <FormField entry={entry} {...rest} />
        </Boundaries>
      ))}
    </div>
  );
}
