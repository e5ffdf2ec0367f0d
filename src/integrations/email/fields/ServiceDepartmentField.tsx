/*
 * Lets the user choose the department of a mailbox from the options that the caller hands in. The
 * choice is kept under `qvr_service_department`.
 */
import { useIntl } from '#/i18n/useIntl';
import type { MessageId } from '#/i18n/messageIds';
import { SelectField } from '#/ui/fields/SelectField';
import type { DropdownOption } from '#/ui/kit/dropdownTypes';

interface ServiceDepartmentFieldProps {
  /**
   * Replaces only the label; the placeholder stays the same.
   */
  readonly label?: MessageId;
  /**
   * A `null` value is sent as all departments by `getCredentialChanges`.
   */
  readonly serviceDepartmentOptions: readonly DropdownOption<unknown>[];
}

/** For whom the agent reads a mailbox. */
export function ServiceDepartmentField({
  label = 'console.common.service_department',
  serviceDepartmentOptions,
}: ServiceDepartmentFieldProps) {
  const { formatMessage } = useIntl();
  return (
    <SelectField
      name="qvr_service_department"
      label={formatMessage({ id: label })}
      placeholder={formatMessage({ id: 'console.common.service_department' })}
      options={serviceDepartmentOptions}
    />
  );
}
