import { countBy } from 'es-toolkit/array';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getCurrentUserId } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { Section } from '#/lumeno/Section';
import { CheckboxField } from '#/ui/fields/CheckboxField';
import { FormField } from '#/ui/fields/FormField';
import { SearchDropdownField } from '#/ui/fields/SearchDropdownField';
import { SelectField } from '#/ui/fields/SelectField';
import { Fields } from '#/ui/kit/Fields';
import { LocationSelectField } from '../../hierarchy/LocationSelectField';
import { findManagers, nameManagers } from './findManagers';
import type { AdministeredUser } from './loadUserForEdit';
import { useChoices, type Choice } from './useChoices';
import { UserField, type UserSectionProps } from './UserField';

interface OrganizationSectionProps extends UserSectionProps {
  readonly user: AdministeredUser;
}

const TYPING_PAUSE = 500;

/** Where somebody stands in the company. */
export function OrganizationSection({ isEditing, user }: OrganizationSectionProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isSelf = useAppSelector((state) => getCurrentUserId(state) === user.id);
  const departments = useChoices('qvrUser.department');
  const jobRoles = useChoices('qvrUser.jobRoles');
  return (
    <Section title={formatMessage({ id: 'console.users.organization' })}>
      <Fields layout="equal">
        <UserField isEditing={isEditing} name="title" label="console.users.job_title" />
        <SelectField
          name="department"
          label={formatMessage({ id: 'label.department' })}
          // The record holds a name alone, and several departments may have it.
          placeholder={user.department || formatMessage({ id: 'console.users.select_department' })}
          options={nameDepartments(departments)}
          search
          readOnly={!isEditing}
        />
      </Fields>
      <Fields layout="equal">
        <FormField
          name="manager"
          component={SearchDropdownField}
          label={formatMessage({ id: 'label.manager' })}
          wait={TYPING_PAUSE}
          onSearch={(words: string) => dispatch(findManagers(user.id, words))}
          onLookUp={(ids: readonly unknown[]) => dispatch(nameManagers(ids))}
          isClearable
          readOnly={!isEditing || isSelf}
        />
        <SelectField
          name="job_role"
          label={formatMessage({ id: 'console.users.job_category' })}
          placeholder={isEditing ? formatMessage({ id: 'console.users.select_job' }) : '-'}
          options={jobRoles.map(({ id, name }) => ({ value: id, text: name }))}
          search
          readOnly={!isEditing}
        />
      </Fields>
      <Fields layout="equal">
        <FormField
          name="location"
          component={LocationSelectField}
          label={formatMessage({ id: 'label.location' })}
          placeholder={isEditing ? undefined : '-'}
          noRootPreselect
          fluid
          disabled={!isEditing}
        />
        <CheckboxField
          name="remote_worker"
          label={formatMessage({ id: 'console.users.remote' })}
          alignLabel
          disabled={!isEditing}
        />
      </Fields>
    </Section>
  );
}

/** Those of one name are told apart by what is above them. */
function nameDepartments(departments: readonly Choice[]) {
  const namesakes = countBy(departments, ({ name }) => name);
  const names = new Map(departments.map(({ id, name }) => [id, name]));
  return departments.map(({ id, name, parent }) => ({
    value: id,
    text: name,
    description: (namesakes[name] ?? 0) > 1 ? names.get(parent ?? 0) : undefined,
  }));
}
