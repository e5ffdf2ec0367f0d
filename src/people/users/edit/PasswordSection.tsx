import { useIntl } from '#/i18n/useIntl';
import { Section } from '#/lumeno/Section';
import { FormField } from '#/ui/fields/FormField';
import { Fields } from '#/ui/kit/Fields';
import { RuledField } from '../RuledField';

/** Lets somebody sign in to the control center. Left empty, the password stays as it is. */
export function PasswordSection() {
  const { formatMessage } = useIntl();
  const password = { component: RuledField, type: 'password', autoComplete: 'new-password' };
  return (
    <Section
      title={formatMessage({ id: 'console.users.control_center' })}
      titleSub={formatMessage({ id: 'console.users.control_center_hint' })}
    >
      <Fields layout="equal">
        <FormField
          {...password}
          name="control_center_password"
          label={formatMessage({ id: 'label.password' })}
        />
        <FormField
          {...password}
          name="confirm_control_center_password"
          label={formatMessage({ id: 'label.confirm_password' })}
        />
      </Fields>
    </Section>
  );
}
