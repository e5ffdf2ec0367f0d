import { useIntl } from '#/i18n/useIntl';
import { FormField } from '#/ui/fields/FormField';
import { FormRadioField } from '#/ui/fields/FormRadioField';
import { Fields } from '#/ui/kit/Fields';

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
          component={FormRadioField}
          option={method}
          label={formatMessage({ id: label })}
        />
      ))}
    </Fields>
  );
}
