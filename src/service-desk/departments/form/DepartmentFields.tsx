import { useCallback, useEffect } from 'react';
import { highLevelTaskTypeOptions } from '#/cases/taskTypeOptions';
import type { LocalForm } from '#/core/forms/useLocalForm';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useLoad } from '#/core/store/useLoad';
import { getTenantFeatureFlags } from '#/core/tenant/tenantSelectors';
import { useIntl } from '#/i18n/useIntl';
import { adminLocationsThunks } from '#/people/locations/adminLocationsCommands';
import { usePersonSearch } from '#/people/pickers/usePersonSearch';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { Input } from '#/ui/kit/Input';
import { SearchDropdown } from '#/ui/kit/SearchDropdown';
import { TextArea } from '#/ui/kit/TextArea';
import { departmentThunks } from '../../departmentCommands';
import type { DepartmentValues } from '../../departmentValues';
import { filterAllowedTaskTypes } from '../../filterAllowedTaskTypes';
import type { ServiceDepartment } from '../../records';
import { listKinds, listLocationDisplays, listRoutes, withOwn } from './departmentOptions';

/** Only these have incidents from the beginning. */
const KINDS_WITH_INCIDENTS = ['IT', 'SECURITY'];

interface DepartmentFieldsProps {
  readonly form: LocalForm<DepartmentValues>;
  /** The one that is edited. */
  readonly department?: ServiceDepartment;
}

export function DepartmentFields({ form, department }: DepartmentFieldsProps) {
  const intl = useIntl();
  const { formatMessage } = intl;
  const flags = useAppSelector(getTenantFeatureFlags);
  const people = usePersonSearch();
  const { values, setFieldValue } = form;
  const selectOne = formatMessage({ id: 'label.select_one' });
  const frame = (name: keyof DepartmentValues) => ({
    error: form.touched[name] && form.errors[name],
    onBlur: () => form.setFieldTouched(name),
  });

  const listTaskTypes = (kind: string) =>
    department
      ? filterAllowedTaskTypes(department.allowed_high_level_task_types, true, formatMessage)
      : highLevelTaskTypeOptions(formatMessage).filter(
          ({ value }) => value !== 'incident' || KINDS_WITH_INCIDENTS.includes(kind),
        );
  const chooseKind = (kind: string) => {
    setFieldValue('service_department', kind);
    const type = values.default_task_type;
    if (type && listTaskTypes(kind).every(({ value }) => value !== type)) {
      setFieldValue('default_task_type', null);
    }
  };
  return (
    <>
      <Field
        label={formatMessage({ id: 'console.desk.department' })}
        required
        {...frame('service_department')}
      >
        {department ? (
          <Dropdown
            options={withOwn(listKinds(intl), department.service_department)}
            value={values.service_department}
            onChange={chooseKind}
          />
        ) : (
          <KindDropdown value={values.service_department} onChange={chooseKind} />
        )}
      </Field>
      <Field
        label={formatMessage({ id: 'console.desk.department_name' })}
        required
        {...frame('display_name')}
      >
        <Input
          placeholder={formatMessage({ id: 'console.desk.type_name' })}
          value={values.display_name}
          onChange={(event) => setFieldValue('display_name', event.target.value)}
        />
      </Field>
      <Field
        label={formatMessage({ id: 'console.desk.technical_contact' })}
        required
        {...frame('technical_contact')}
      >
        <SearchDropdown
          {...people}
          placeholder={formatMessage({ id: 'ui.workflow.search_by_name' })}
          value={values.technical_contact}
          onChange={(id) => setFieldValue('technical_contact', id)}
        />
      </Field>
      {flags['serviceRequest'] && (
        <Field label={formatMessage({ id: 'console.desk.default_task_type' })}>
          <Dropdown
            placeholder={formatMessage({ id: 'label.none' })}
            options={listTaskTypes(values.service_department)}
            value={values.default_task_type}
            onChange={(type) => setFieldValue('default_task_type', type)}
            onClear={() => setFieldValue('default_task_type', null)}
          />
        </Field>
      )}
      <Field label={formatMessage({ id: 'console.desk.route' })} required {...frame('route_to')}>
        <Dropdown
          placeholder={selectOne}
          options={listRoutes(intl)}
          value={values.route_to}
          onChange={(route) => setFieldValue('route_to', route)}
        />
      </Field>
      <Field
        label={formatMessage({ id: 'console.desk.department_description' })}
        hint={formatMessage({ id: 'console.desk.description_hint' })}
        required
        {...frame('description')}
      >
        <TextArea
          rows={3}
          placeholder={formatMessage({ id: 'console.desk.describe_department' })}
          value={values.description}
          onChange={(event) => setFieldValue('description', event.target.value)}
        />
      </Field>
      {flags.locations && (
        <Field label={formatMessage({ id: 'console.desk.location_preferences' })}>
          <LocationDisplayDropdown
            own={department?.loc_display_preference}
            value={values.loc_display_preference}
            onChange={(display) => setFieldValue('loc_display_preference', display)}
          />
        </Field>
      )}
    </>
  );
}

interface ChoiceProps {
  readonly value: string;
  readonly onChange: (value: string) => void;
}

/** The kinds of departments that the platform knows. */
function KindDropdown(props: ChoiceProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const kinds = useAppSelector(({ caseMgmt }) => caseMgmt.departmentClassification) ?? [];
  const { state, reload } = useLoad(
    useCallback(() => dispatch(departmentThunks.getServiceDepartmentClassification()), [dispatch]),
  );
  return (
    <Dropdown
      {...props}
      placeholder={formatMessage({ id: 'label.select_one' })}
      options={kinds.map(({ name }) => ({ value: name, text: name }))}
      loading={state === 'loading'}
      onRetry={state === 'failed' ? reload : undefined}
    />
  );
}

function LocationDisplayDropdown({
  own,
  ...props
}: ChoiceProps & { readonly own?: string | null }) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const types = useAppSelector(({ adminLocations }) => adminLocations.types);
  const isMissing = types.length === 0;
  useEffect(() => {
    // Without them a department can still show no location at all.
    if (isMissing) dispatch(adminLocationsThunks.getTypes()).catch(passOver);
  }, [dispatch, isMissing]);
  return (
    <Dropdown
      {...props}
      placeholder={intl.formatMessage({ id: 'label.select_one' })}
      options={withOwn(listLocationDisplays(intl, types), own)}
    />
  );
}
