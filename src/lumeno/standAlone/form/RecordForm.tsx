import { useMemo, useRef, useState, type ReactNode } from 'react';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { Form } from '#/ui/kit/Form';
import { ActionButton } from '../../actions/ActionButton';
import { EditButton } from '../../actions/EditButton';
import { SaveButtons } from '../../actions/SaveButtons';
import { useEditFocus } from '../../actions/useEditFocus';
import { useSaving } from '../../actions/useSaving';
import { LeaveQuestion } from '../../admin/LeaveQuestion';
import { useRecordForm } from '../../data/useRecordForm';
import type { EditAction } from '../../records';
import type { FormProps } from './Form';
import { FormFields } from './FormFields';
import styles from './RecordForm.module.css';

interface RecordFormProps<Row extends object> extends FormProps<Row> {
  readonly data: Row;
}

/** The record for reading, until somebody edits it. */
export function RecordForm<Row extends object>(props: RecordFormProps<Row>) {
  const { data, dataDisplay, actions, onAction, isInitialEditing = false } = props;
  const [isEditing, setEditing] = useState(isInitialEditing);
  const holder = useRef<HTMLFormElement>(null);
  useEditFocus(holder, isEditing);

  const handleEdit = () => {
    onAction?.({ name: 'edit.start' }, { ...data });
    setEditing(true);
  };
  return (
    <Form ref={holder} className={styles.form}>
      {isEditing ? (
        <EditedFields {...props} onExit={() => setEditing(false)} />
      ) : (
        <>
          <FormFields record={data} entries={dataDisplay} />
          <ActionBar>
            {actions?.modules?.map((action) =>
              action.module === 'edit' ? (
                <EditButton key="edit" action={action} onClick={handleEdit} />
              ) : (
                <ActionButton
                  key={action.name}
                  action={action}
                  onPress={(event) => onAction?.(event, data)}
                />
              ),
            )}
          </ActionBar>
        </>
      )}
    </Form>
  );
}

interface EditedFieldsProps<Row extends object> extends RecordFormProps<Row> {
  readonly onExit: () => void;
}

/** What was typed lives as long as the editing. */
function EditedFields<Row extends object>(props: EditedFieldsProps<Row>) {
  const { data, dataDisplay, actions, hasLeaveQuestion, onAction, onExit } = props;
  const fields = useMemo(
    () => dataDisplay?.flatMap((entry) => (entry.module === 'row' ? (entry.fields ?? []) : entry)),
    [dataDisplay],
  );
  const form = useRecordForm(data, fields ?? []);
  const edit = actions?.modules?.find((action): action is EditAction => action.module === 'edit');

  const { isSaving, closeAfter } = useSaving();
  const end = (name: string, record: Row) => closeAfter(onAction?.({ name }, record), onExit);
  return (
    <>
      {hasLeaveQuestion && <LeaveQuestion isDirty={form.isDirty && !isSaving} />}
      <FormFields record={data} entries={dataDisplay} form={form} />
      <ActionBar>
        {edit && (
          <SaveButtons
            action={edit}
            isDirty={form.isDirty}
            isSaving={isSaving}
            onCancel={() => end('edit.cancel', { ...data })}
            onSave={() => end('edit.save', { ...data, ...form.getChanges() })}
          />
        )}
      </ActionBar>
    </>
  );
}

function ActionBar({ children }: { readonly children: ReactNode }) {
  return (
    <Boundaries>
      <div className={styles.actions}>{children}</div>
    </Boundaries>
  );
}
