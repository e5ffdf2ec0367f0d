/*
 * Draws the inputs of the team form; their values live in the form around them, under the field
 * names. The department picked last is also kept here as a whole record, because the
 * classification field needs its kind and the form value is only its id. A department handed in
 * from outside takes the place of the picker. When people pick one of another kind, the
 * classification is emptied first, since its choices depend on that kind.
 */
import { useCallback, useState } from 'react';
import { useStoreField } from '#/core/forms/useStoreField';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { takeStart } from '#/core/utilities/takeStart';
import { useIntl } from '#/i18n/useIntl';
import { usePersonSearch } from '#/people/pickers/usePersonSearch';
import { FormField } from '#/ui/fields/FormField';
import { SearchDropdownField } from '#/ui/fields/SearchDropdownField';
import { SelectField } from '#/ui/fields/SelectField';
import { TextAreaField } from '#/ui/fields/TextAreaField';
import { departmentThunks } from '../../departmentCommands';
import type { ServiceDepartment } from '../../records';
import { TeamClassificationField } from './TeamClassificationField';

/**
 * Longer input is cut while it is typed or pasted, so these two limits need no message in the
 * form's check.
 */
const LONGEST_NAME = 128;
const LONGEST_DESCRIPTION = 5000;

interface ServiceTeamFieldsProps {
  /** Without it, people choose one. */
  readonly department?: ServiceDepartment;
  /** The team is in its department already, and can't move. */
  readonly isPlaced: boolean;
}

export function ServiceTeamFields({ department, isPlaced }: ServiceTeamFieldsProps) {
  const { formatMessage } = useIntl();
  // Spread ahead of the field's own props, so that those win where both set the same one.
  const people = usePersonSearch();
  // Begins with the given department, so the classifications are narrowed from the first render;
  // without one it stays undefined until people choose.
  const [chosen, setChosen] = useState(department);
  return (
    <>
      {!department && <DepartmentField disabled={isPlaced} chosen={chosen} onChoose={setChosen} />}
      <TeamClassificationField departmentName={chosen?.service_department} />
      <FormField
        name="team_name"
        required
        label={formatMessage({ id: 'console.desk.team_name' })}
        placeholder={formatMessage({ id: 'console.desk.type_name' })}
        normalize={(text) => takeStart(String(text), LONGEST_NAME)}
      />
      <FormField
        {...people}
        name="team_lead"
        component={SearchDropdownField}
        required
        label={formatMessage({ id: 'console.desk.team_lead' })}
        placeholder={formatMessage({ id: 'ui.workflow.search_by_name' })}
      />
      <FormField
        name="description"
        component={TextAreaField}
        required
        label={formatMessage({ id: 'console.desk.team_description' })}
        hint={formatMessage({ id: 'console.desk.team_description_hint' })}
        rows={3}
        placeholder={formatMessage({ id: 'console.desk.describe_team' })}
        normalize={(text) => takeStart(String(text), LONGEST_DESCRIPTION)}
      />
    </>
  );
}

interface DepartmentFieldProps {
  readonly disabled: boolean;
  readonly chosen: ServiceDepartment | undefined;
  readonly onChoose: (department: ServiceDepartment) => void;
}

function DepartmentField({ disabled, chosen, onChoose }: DepartmentFieldProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  // Reaches into a field drawn elsewhere in the same form, so this has to stand inside the form.
  const { onChange: setClassification } = useStoreField('classification').input;
  const { state, answer, reload } = useLoad(
    useCallback(
      () => dispatch(departmentThunks.loadServiceDepartmenList({ limit: 1000 })),
      [dispatch],
    ),
  );
  // Empty while loading and after a failure; the select then shows its loading state or offers the
  // retry.
  const departments = answer?.results ?? [];
  return (
    <SelectField
      name="service_department"
      required
      disabled={disabled}
      label={formatMessage({ id: 'label.admin_title_service_department' })}
      search
      placeholder={formatMessage({ id: 'label.select_one' })}
      options={departments.map(({ id, display_name: name }) => ({
        value: id,
        text: name || formatMessage({ id: 'console.desk.no_name' }),
      }))}
      loading={state === 'loading'}
      onRetry={state === 'failed' ? reload : undefined}
      onChange={(id) => {
        // The select reports an id only, while the parent keeps the record.
        const next = departments.find((candidate) => candidate.id === id);
        if (!next) return;
        // Each kind of department has kinds of teams of its own.
        if (next.service_department !== chosen?.service_department) setClassification(null);
        onChoose(next);
      }}
    />
  );
}
