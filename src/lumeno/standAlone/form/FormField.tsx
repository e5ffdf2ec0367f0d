import { classNames } from '#/ui/kit/classNames';
import { Field } from '#/ui/kit/Field';
import { DataControl } from '../../data/DataControl';
import { dataModules } from '../../data/dataModules';
import { ModuleError } from '../../data/ModuleError';
import type { RecordForm } from '../../data/useRecordForm';
import { readAttribute, type DataDisplayEntry } from '../../records';
import styles from './FormField.module.css';

interface FormFieldProps {
  readonly entry: DataDisplayEntry;
  readonly record: object;
  /** Given while the record is edited. */
  readonly form?: RecordForm;
}

/** One value of the record with its label. */
export function FormField({ entry, record, form }: FormFieldProps) {
  const { module, label, isEditable = true, isLabeled = true } = entry;
  // The entry may come from the server's description of its fields.
  if (!Object.hasOwn(dataModules, module)) {
    return <ModuleError moduleName={module} moduleOptions={['row', ...Object.keys(dataModules)]} />;
  }
  const { show, hasOwnLabel } = dataModules[module];
  const isTick = module === 'checkbox';
  if (!form || !isEditable) {
    const caption = label && (
      <span className={isLabeled ? styles.label : 'only-heard'}>{label}</span>
    );
    return (
      <div className={classNames('field', isTick && styles.tick)}>
        {!isTick && caption}
        <span className={styles.value}>{show(readAttribute(record, entry.attribute), entry)}</span>
        {isTick && caption}
      </div>
    );
  }
  const control = <DataControl entry={entry} form={form} />;
  return hasOwnLabel ? (
    <div className={classNames('field', isTick && styles.tick)}>{control}</div>
  ) : (
    <Field label={label} isLabelHidden={!isLabeled}>
      {control}
    </Field>
  );
}
