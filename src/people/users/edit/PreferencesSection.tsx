import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { DEVICE_TYPE_OPTIONS } from '#/core/utilities/deviceTypes';
import { intlThunks } from '#/i18n/intlCommands';
import { selectSupportedLanguages } from '#/i18n/intlSelectors';
import { useIntl } from '#/i18n/useIntl';
import { Section } from '#/lumeno/Section';
import { SelectField } from '#/ui/fields/SelectField';
import { Fields } from '#/ui/kit/Fields';
import type { UserSectionProps } from './UserField';

/** The language and the devices with which somebody works. */
export function PreferencesSection({ isEditing }: UserSectionProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const languages = useAppSelector(selectSupportedLanguages);
  const isKnown = languages.length > 0;
  useEffect(() => {
    // People hear of a failure from the client.
    if (!isKnown) dispatch(intlThunks.loadSupportedLanguages()).catch(passOver);
  }, [dispatch, isKnown]);
  const shared = { search: true, readOnly: !isEditing };
  const hint = (id: Parameters<typeof formatMessage>[0]['id']) =>
    isEditing ? formatMessage({ id }) : '-';
  return (
    <Section title={formatMessage({ id: 'console.users.preferences' })}>
      <Fields layout="equal">
        <SelectField
          {...shared}
          name="preferred_language_id"
          label={formatMessage({ id: 'console.users.language' })}
          placeholder={hint('console.users.select_language')}
          options={languages.map(({ beCode, language }) => ({ value: beCode, text: language }))}
        />
        <SelectField
          {...shared}
          name="mobile_type"
          label={formatMessage({ id: 'console.users.mobile_type' })}
          placeholder={hint('console.users.select_mobile')}
          options={DEVICE_TYPE_OPTIONS.mobile}
        />
        <SelectField
          {...shared}
          name="computer_type"
          label={formatMessage({ id: 'console.users.computer' })}
          placeholder={hint('console.users.select_computer')}
          options={DEVICE_TYPE_OPTIONS.computer}
        />
      </Fields>
    </Section>
  );
}
