/*
 * Shows the required line for an account's name, with a hint as its placeholder, stored under
 * `name`.
 */
import { useIntl } from '#/i18n/useIntl';
import { AccountInput } from './AccountInput';

export function EmailNameField() {
  const { formatMessage } = useIntl();
  return (
    <AccountInput
      name="name"
      required
      label={formatMessage({ id: 'console.common.name' })}
      placeholder={formatMessage({ id: 'console.inboxes.name_hint' })}
    />
  );
}
