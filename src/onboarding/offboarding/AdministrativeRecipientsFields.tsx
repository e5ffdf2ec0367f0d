import { useCallback } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { usePersonSearch } from '#/people/pickers/usePersonSearch';
import { FormField } from '#/ui/fields/FormField';
import { SearchDropdownField } from '#/ui/fields/SearchDropdownField';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import { ADMINISTRATIVE_ROLES } from './offboardingSchedule';
import { searchScheduleUsers } from './searchScheduleUsers';

interface AdministrativeRecipientsFieldsProps {
  /** People are chosen once the schedule is stored. */
  readonly isNew: boolean;
  readonly disabled: boolean;
}

/** Who helps when somebody leaves, one person for each role. */
export function AdministrativeRecipientsFields({
  isNew,
  disabled,
}: AdministrativeRecipientsFieldsProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { onLookUp, wait } = usePersonSearch();
  const search = useCallback((words: string) => dispatch(searchScheduleUsers(words)), [dispatch]);
  return (
    <>
      {isNew && (
        <NoticeMessage content={formatMessage({ id: 'console.offboarding.choose_later' })} />
      )}
      {Object.entries(ADMINISTRATIVE_ROLES).map(([role, label]) => (
        <FormField
          key={role}
          name={`administrativeRecipients.${role}`}
          component={SearchDropdownField}
          label={formatMessage({ id: label })}
          placeholder={formatMessage({ id: 'console.offboarding.choose' })}
          disabled={disabled}
          isClearable
          hasFirstOptions
          wait={wait}
          onSearch={search}
          onLookUp={onLookUp as (ids: readonly unknown[]) => ReturnType<typeof onLookUp>}
        />
      ))}
    </>
  );
}
