import { useIntl } from '#/i18n/useIntl';
import { Section } from '#/lumeno/Section';
import { FormField } from '#/ui/fields/FormField';
import { TextAreaField } from '#/ui/fields/TextAreaField';
import { Fields } from '#/ui/kit/Fields';
import { BirthdayField } from './BirthdayField';
import { MomentField } from './MomentField';
import { UserField, type UserSectionProps } from './UserField';

interface GeneralSectionProps extends UserSectionProps {
  /** Only they change how people sign in. */
  readonly isSuperuser: boolean;
}

/** Who somebody is. */
export function GeneralSection({ isEditing, isSuperuser }: GeneralSectionProps) {
  const { formatMessage } = useIntl();
  const moment = { component: MomentField, readOnly: !isEditing };
  return (
    <Section title={formatMessage({ id: 'label.general' })}>
      <Fields layout="equal">
        <UserField isEditing={isEditing} name="first_name" label="label.first_name" required />
        <UserField isEditing={isEditing} name="last_name" label="label.last_name" required />
      </Fields>
      <Fields layout="equal">
        <UserField isEditing={isEditing} name="email" type="email" label="label.Email" required />
        <UserField isEditing={isEditing && isSuperuser} name="username" label="label.user_name" />
      </Fields>
      <Fields layout="equal">
        <UserField isEditing={isEditing} name="middle_name" label="console.users.middle_name" />
        <UserField isEditing={isEditing} name="nickname" label="label.preferred_name" />
      </Fields>
      <Fields layout="equal">
        <UserField
          isEditing={isEditing}
          name="secondary_email"
          type="email"
          label="console.users.other_email"
        />
        <UserField isEditing={isEditing} name="employee_number" label="label.employee_number" />
      </Fields>
      <Fields layout="equal">
        <FormField
          name="start_date"
          label={formatMessage({ id: 'ui.people.start_date' })}
          {...moment}
        />
        <FormField
          name="termination_date"
          label={formatMessage({ id: 'console.users.termination_date' })}
          {...moment}
        />
      </Fields>
      <BirthdayField isEditing={isEditing} />
      <FormField
        name="about_me"
        component={TextAreaField}
        label={formatMessage({ id: 'label.about_me' })}
        rows={3}
        placeholder={isEditing ? undefined : '-'}
        readOnly={!isEditing}
      />
    </Section>
  );
}
