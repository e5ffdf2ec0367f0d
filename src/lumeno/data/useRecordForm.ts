import { useEffect, useLayoutEffect, useMemo, useReducer } from 'react';
import { areValuesEqual } from '#/core/forms/areValuesEqual';
import { formActions } from '#/core/forms/formActions';
import { createFormRecord, type FormRecord, type FormValues } from '#/core/forms/formRecord';
import { isRecordPristine } from '#/core/forms/isRecordPristine';
import { reduceForm } from '#/core/forms/reduceForm';
import { readAttribute, type DataDisplayEntry } from '../records';
import { dataModules } from './dataModules';

export interface RecordForm {
  /** What the controls hold, by field name. */
  readonly values: FormValues;
  readonly isDirty: boolean;
  readonly change: (entry: DataDisplayEntry, value: unknown) => void;
  /** The values that somebody changed, as their controls give them. */
  readonly getChanges: () => FormValues;
}

/** Keeps what was typed while the fields aren't drawn. Its owner empties it when the editing ends. */
export interface Draft {
  form?: FormRecord;
}

/**
 * One record while it is edited. Values that nobody touched never leave the record, so they keep their type. When the
 * record itself changes meanwhile, the fields concerned show its new values ("follow"), or only those in which nobody
 * has typed ("merge").
 */
export function useRecordForm(
  record: object,
  entries: readonly DataDisplayEntry[],
  draft: Draft = {},
  mode: 'follow' | 'merge' = 'follow',
): RecordForm {
  const contents = useMemo(() => readContents(record, entries), [record, entries]);
  const [form, dispatch] = useReducer(
    reduceForm,
    contents,
    (values) => draft.form ?? createFormRecord(values),
  );
  const { values, initialValues } = form;

  useLayoutEffect(() => {
    if (!areValuesEqual(initialValues, contents)) {
      dispatch(formActions.initialize('', contents, mode));
    }
  }, [initialValues, contents, mode]);

  useEffect(() => {
    draft.form = form;
  }, [draft, form]);

  return {
    values,
    isDirty: !isRecordPristine(form),
    // The name may be a label with dots in it, so it is handed over as one key.
    change: (entry, value) => dispatch(formActions.change('', [getFieldName(entry)], value)),
    getChanges: () =>
      Object.fromEntries(
        Object.entries(values).filter(
          ([name, value]) => !areValuesEqual(value, initialValues[name]),
        ),
      ),
  };
}

/** Under this name an edited value joins the record. */
export function getFieldName({ attribute, label }: DataDisplayEntry): string {
  return attribute || label || '';
}

function readContents(record: object, entries: readonly DataDisplayEntry[]): FormValues {
  return Object.fromEntries(
    entries
      .filter((entry) => Object.hasOwn(dataModules, entry.module))
      .map((entry) => [
        getFieldName(entry),
        dataModules[entry.module].toContent(readAttribute(record, entry.attribute)),
      ]),
  );
}
