import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { FormField } from '#/ui/fields/FormField';
import { RuledField } from '../RuledField';

export interface UserSectionProps {
  /** Otherwise the values are there to be read. */
  readonly isEditing: boolean;
}

interface UserFieldProps extends UserSectionProps {
  readonly name: string;
  readonly label: MessageId;
  readonly type?: string;
  readonly required?: boolean;
}

/** A line of text of somebody's record. */
export function UserField({ isEditing, label, required, ...rest }: UserFieldProps) {
  const { formatMessage } = useIntl();
  return (
    <FormField
      {...rest}
      component={RuledField}
      label={formatMessage({ id: label })}
      required={required && isEditing}
      readOnly={!isEditing}
      transparent={!isEditing}
      placeholder={isEditing ? undefined : '-'}
    />
  );
}
