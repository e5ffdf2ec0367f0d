import { useState } from 'react';
import { readCreated } from '#/backend/http/partlyCreated';
import { formActions } from '#/core/forms/formActions';
import type { FormValues } from '#/core/forms/formRecord';
import { getFormValues } from '#/core/forms/formSelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { StoreFormDialog } from '#/lumeno/admin/page/StoreFormDialog';
import { CheckboxField } from '#/ui/fields/CheckboxField';
import { DropdownField } from '#/ui/fields/DropdownField';
import { FormField } from '#/ui/fields/FormField';
import { Fields } from '#/ui/kit/Fields';
import type { CsvImportSchedule } from '../records';
import type { useBusinessObjects } from '../useBusinessObjects';
import { FrequencyField } from './FrequencyField';
import { saveSchedule } from './saveSchedule';
import {
  checkSchedule,
  needsPassword,
  toScheduleValues,
  type ScheduleValues,
} from './scheduleValues';

interface CsvScheduleFormProps {
  /** The one to edit; without it, a new one is made. */
  readonly schedule?: CsvImportSchedule;
  readonly objects: ReturnType<typeof useBusinessObjects>;
  readonly onClose: () => void;
  /** Nobody knows how much of it is saved. */
  readonly onUnsure: () => void;
  readonly onTest: (schedule: CsvImportSchedule) => void;
}

const FORM = 'CsvSchedule';

const PROTOCOLS = ['SFTP', 'SCP'].map((value) => ({ value, text: value }));

/** Where the server fetches a list, and when. What it begins with can be tested by saving it. */
export function CsvScheduleForm({
  schedule,
  objects,
  onClose,
  onUnsure,
  onTest,
}: CsvScheduleFormProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [initialValues] = useState(() => toScheduleValues(schedule));
  const isSaved = schedule !== undefined;
  const isPasswordNeeded = useAppSelector((state) =>
    needsPassword({ ...initialValues, ...getFormValues(state, FORM) }, isSaved),
  );
  const text = (name: string, label: 'filepath' | 'server' | 'username') => (
    <FormField name={name} required label={formatMessage({ id: `console.csv.${label}` })} />
  );

  const save = async (values: FormValues) => {
    const { import_frequency: rows } = values as ScheduleValues;
    try {
      const saved = await dispatch(saveSchedule(values as ScheduleValues, schedule));
      if (saved) onTest(saved);
      else onUnsure();
    } catch (error) {
      onUnsure();
      const made = readCreated<readonly CsvImportSchedule[]>(error)?.length ?? 0;
      // Those stand in the list now. The next try would make them again.
      const left = rows.toSpliced(isSaved ? 1 : 0, made);
      if (made > 0) dispatch(formActions.change(FORM, ['import_frequency'], left));
      throw error;
    }
  };
  return (
    <StoreFormDialog
      form={FORM}
      subject={schedule?.id}
      size="large"
      initialValues={initialValues}
      isInitialValid
      validate={(values) => checkSchedule(values as ScheduleValues, isSaved)}
      title={formatMessage({ id: 'console.csv.schedule_title' })}
      submitLabel={formatMessage({
        id: isSaved ? 'console.csv.save_and_edit' : 'console.csv.save_and_test',
      })}
      onSubmit={save}
      onClose={onClose}
    >
      <FormField
        name="business_object"
        component={DropdownField}
        required
        label={formatMessage({ id: 'console.csv.mapping' })}
        placeholder={formatMessage({ id: 'console.csv.select_type' })}
        {...objects}
        disabled={objects.loading}
      />
      <FormField name="import_frequency" component={FrequencyField} />
      <Fields label={formatMessage({ id: 'console.csv.retrieval' })} layout="equal">
        <FormField
          name="protocol"
          component={DropdownField}
          label={formatMessage({ id: 'console.csv.connection_type' })}
          placeholder={formatMessage({ id: 'console.csv.select_type' })}
          options={PROTOCOLS}
        />
        {text('remote_file_path', 'filepath')}
      </Fields>
      <Fields layout="equal">
        {text('server', 'server')}
        <FormField
          name="port_number"
          type="number"
          required
          label={formatMessage({ id: 'console.csv.port' })}
        />
      </Fields>
      <Fields label={formatMessage({ id: 'console.common.credentials' })} layout="equal">
        {text('username', 'username')}
        <FormField
          name="password"
          type="password"
          autoComplete="new-password"
          required={isPasswordNeeded}
          label={formatMessage({ id: 'console.common.password' })}
          hint={
            isSaved &&
            formatMessage({
              id: isPasswordNeeded ? 'console.csv.password_needed' : 'console.csv.password_hint',
            })
          }
        />
      </Fields>
      <CheckboxField
        name="parse_now"
        label={formatMessage({ id: 'console.csv.parse_now' })}
        hint={formatMessage({ id: 'console.csv.parse_now_hint' })}
      />
    </StoreFormDialog>
  );
}
