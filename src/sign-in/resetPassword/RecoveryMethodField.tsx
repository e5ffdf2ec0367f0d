import { useIntl } from '#/i18n/useIntl';
import { FormField } from '#/ui/fields/FormField';
import { Fields } from '#/ui/kit/Fields';
import { RadioOptionField } from './RadioOptionField';

const METHODS = [
  ['PRIMARY_EMAIL', 'label.work_email'],
  ['SECONDARY_EMAIL', 'ui.reset_password.personal_email'],
  ['SMS', 'ui.reset_password.phone'],
] as const;

/** Where the code is sent. */
export function RecoveryMethodField() {
  const { formatMessage } = useIntl();
  return (
    <Fields label={formatMessage({ id: 'label.recovery_method' })}>
      {METHODS.map(([method, label]) => (
        <FormField
          key={method}
          name="recoveryMethod"
          component={RadioOptionField}
          option={method}
          label={formatMessage({ id: label })}
        />
      ))}
    </Fields>
  );
}
