import { useCallback, useState } from 'react';
import type { LocalForm } from '#/core/forms/useLocalForm';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { takeStart } from '#/core/utilities/takeStart';
import { useIntl } from '#/i18n/useIntl';
import { usePersonSearch } from '#/people/pickers/usePersonSearch';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { Input } from '#/ui/kit/Input';
import { SearchDropdown } from '#/ui/kit/SearchDropdown';
import { TextArea } from '#/ui/kit/TextArea';
import { departmentThunks } from '../../departmentCommands';
import type { ServiceDepartment } from '../../records';
import type { TeamValues } from '../../teamCommands';
import { TeamClassificationSelect } from './TeamClassificationSelect';

const LONGEST_NAME = 128;
const LONGEST_DESCRIPTION = 5000;

export type TeamForm = TeamValues & { readonly service_department: number | null };

interface ServiceTeamFieldsProps {
  readonly form: LocalForm<TeamForm>;
  /** Without it, people choose one. */
  readonly department?: ServiceDepartment;
  /** The team is in its department already, and can't move. */
  readonly isPlaced: boolean;
}

export function ServiceTeamFields({ form, department, isPlaced }: ServiceTeamFieldsProps) {
  const { formatMessage } = useIntl();
  const people = usePersonSearch();
  const [chosen, setChosen] = useState(department);
  const { values, setFieldValue } = form;
  const frame = (name: keyof TeamForm) => ({
    required: true,
    error: form.touched[name] && form.errors[name],
    onBlur: () => form.setFieldTouched(name),
  });
  return (
    <>
      {!department && (
        <Field
          label={formatMessage({ id: 'label.admin_title_service_department' })}
          {...frame('service_department')}
        >
          <DepartmentDropdown
            value={values.service_department}
            disabled={isPlaced}
            onChange={(next) => {
              setFieldValue('service_department', next.id);
              // Each kind of department has kinds of teams of its own.
              if (next.service_department !== chosen?.service_department) {
                setFieldValue('classification', null);
              }
              setChosen(next);
            }}
          />
        </Field>
      )}
      <Field
        label={formatMessage({ id: 'console.desk.team_classification' })}
        {...frame('classification')}
      >
        <TeamClassificationSelect
          departmentName={chosen?.service_department}
          value={values.classification}
          onChange={(id) => setFieldValue('classification', id)}
        />
      </Field>
      <Field label={formatMessage({ id: 'console.desk.team_name' })} {...frame('team_name')}>
        <Input
          placeholder={formatMessage({ id: 'console.desk.type_name' })}
          value={values.team_name}
          onChange={(event) =>
            setFieldValue('team_name', takeStart(event.target.value, LONGEST_NAME))
          }
        />
      </Field>
      <Field label={formatMessage({ id: 'console.desk.team_lead' })} {...frame('team_lead')}>
        <SearchDropdown
          {...people}
          placeholder={formatMessage({ id: 'ui.workflow.search_by_name' })}
          value={values.team_lead}
          onChange={(id) => setFieldValue('team_lead', id)}
        />
      </Field>
      <Field
        label={formatMessage({ id: 'console.desk.team_description' })}
        hint={formatMessage({ id: 'console.desk.team_description_hint' })}
        {...frame('description')}
      >
        <TextArea
          rows={3}
          placeholder={formatMessage({ id: 'console.desk.describe_team' })}
          value={values.description}
          onChange={(event) =>
            setFieldValue('description', takeStart(event.target.value, LONGEST_DESCRIPTION))
          }
        />
      </Field>
    </>
  );
}

function DepartmentDropdown({
  onChange,
  ...props
}: {
  readonly value: number | null;
  readonly disabled: boolean;
  readonly onChange: (department: ServiceDepartment) => void;
}) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { state, answer, reload } = useLoad(
    useCallback(
      () => dispatch(departmentThunks.loadServiceDepartmenList({ limit: 1000 })),
      [dispatch],
    ),
  );
  const departments = answer?.results ?? [];
  return (
    <Dropdown
      {...props}
      search
      placeholder={formatMessage({ id: 'label.select_one' })}
      options={departments.map(({ id, display_name: name }) => ({
        value: id,
        text: name || formatMessage({ id: 'console.desk.no_name' }),
      }))}
      loading={state === 'loading'}
      onRetry={state === 'failed' ? reload : undefined}
      onChange={(id) => {
        const department = departments.find((candidate) => candidate.id === id);
        if (department) onChange(department);
      }}
    />
  );
}
