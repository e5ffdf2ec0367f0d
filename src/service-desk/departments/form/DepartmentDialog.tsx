import { useCallback, useMemo, useState } from 'react';
import { readCreated } from '#/backend/http/partlyCreated';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { pickChanges } from '#/core/forms/pickChanges';
import { useInterruptedForm } from '#/core/forms/useInterruptedForm';
import { useLocalForm } from '#/core/forms/useLocalForm';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl, type ViewIntl } from '#/i18n/useIntl';
import { FormDialog } from '#/lumeno/admin/page/FormDialog';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { departmentThunks } from '../../departmentCommands';
import { toDepartmentValues, type DepartmentValues } from '../../departmentValues';
import type { ServiceDepartment } from '../../records';
import { DepartmentFields } from './DepartmentFields';

interface DepartmentDialogProps {
  /** The one to edit; without it, a new one is made. */
  readonly department?: ServiceDepartment;
  readonly onClose: () => void;
  /** Half of it may be saved. */
  readonly onFailed: () => void;
  readonly onSaved: () => void;
}

/** Makes or edits a department. What was made before a creation failed is completed by the next try. */
export function DepartmentDialog({
  department,
  onClose,
  onFailed,
  onSaved,
}: DepartmentDialogProps) {
  const intl = useIntl();
  const { formatMessage } = intl;
  const dispatch = useAppDispatch();
  const [begun, setBegun] = useState<ServiceDepartment>();
  const editedID = department?.id;

  // The row behind the dialog may be older than what a colleague has saved.
  const { state, answer, reload } = useLoad(
    useCallback(
      async () =>
        editedID ? dispatch(departmentThunks.loadDepartmentForEdit(editedID)) : undefined,
      [dispatch, editedID],
    ),
  );
  const initialValues = useMemo(
    () => toDepartmentValues(answer?.department, answer?.route),
    [answer],
  );
  const form = useLocalForm<DepartmentValues>({
    initialValues,
    enableReinitialize: true,
    validate: (values) => checkDepartment(values, intl),
  });
  useInterruptedForm({ ...form, form: 'Department', subject: editedID, initialValues });

  const save = async () => {
    const { values } = form;
    const savedID = editedID ?? begun?.id;
    try {
      await dispatch(
        savedID === undefined
          ? departmentThunks.createNewDepartment(values)
          : departmentThunks.saveDepartment(
              begun ? values : pickChanges(values, initialValues),
              savedID,
            ),
      );
    } catch (error) {
      const created = readCreated<ServiceDepartment>(error);
      if (created) setBegun(created);
      onFailed();
      throw error;
    }
    dispatch(
      tellSuccess(
        department ? 'console.desk.department_edited' : 'console.desk.department_created',
        { title: 'console.toast.success', values: { name: values.service_department } },
      ),
    );
    onSaved();
  };
  return (
    <FormDialog
      open
      size="small"
      title={formatMessage({
        id: department ? 'console.desk.edit_department' : 'console.desk.new_department',
      })}
      submitLabel={formatMessage({ id: department ? 'label.save' : 'label.create' })}
      canSubmit={form.isValid}
      isDirty={form.dirty}
      onSubmit={save}
      onClose={onClose}
    >
      <LoadFrame state={state} onRetry={reload} isEmpty={Boolean(department) && !answer}>
        <DepartmentFields form={form} department={department} />
      </LoadFrame>
    </FormDialog>
  );
}

function checkDepartment(values: DepartmentValues, { formatMessage }: ViewIntl) {
  const messages = {
    service_department: 'console.desk.select_department',
    display_name: 'console.common.not_empty',
    technical_contact: 'console.desk.select_contact',
    route_to: 'console.desk.select_route',
    description: 'console.common.not_empty',
  } as const;
  return Object.fromEntries(
    Object.entries(messages)
      .filter(([name]) => !String(values[name as keyof DepartmentValues] ?? '').trim())
      .map(([name, id]) => [name, formatMessage({ id })]),
  );
}
