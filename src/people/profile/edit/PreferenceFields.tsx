import { useAppSelector } from '#/core/store/hooks';
import { isFormPristine } from '#/core/forms/formSelectors';
import { DEVICE_TYPE_OPTIONS } from '#/core/utilities/deviceTypes';
import { useIntl } from '#/i18n/useIntl';
import { LanguageSelectField } from '#/ui/fields/LanguageSelectField';
import { SelectField } from '#/ui/fields/SelectField';
import { Fields } from '#/ui/kit/Fields';
import { Header } from '#/ui/kit/Header';
import type { ProfileRecord } from '../records';
import styles from './edit.module.css';
import { PROFILE_FORM } from './profileValues';

/** The language and the devices with which somebody wants to work. */
export function PreferenceFields({ user }: { readonly user: ProfileRecord }) {
  const { formatMessage } = useIntl();
  const isChanged = useAppSelector((state) => !isFormPristine(state, PROFILE_FORM));
  return (
    <>
      <Header as="h3" className={styles.heading}>
        {formatMessage({ id: 'label.profile_your_preferences' })}
      </Header>
      <LanguageSelectField
        name="preferred_language_id"
        labelText={formatMessage({ id: 'label.preferred_language' })}
        formName={PROFILE_FORM}
        initialValues={{ preferred_language_id: user.preferred_language_id }}
      />
      <Fields layout="equal">
        <SelectField
          name="computer_type"
          label={formatMessage({ id: 'label.preferred_computer' })}
          options={listDevices(DEVICE_TYPE_OPTIONS.computer, user.computer_type)}
          synchroError={isChanged}
        />
        <SelectField
          name="mobile_type"
          label={formatMessage({ id: 'label.preferred_mobile_device' })}
          options={listDevices(DEVICE_TYPE_OPTIONS.mobile, user.mobile_type)}
          synchroError={isChanged}
        />
      </Fields>
    </>
  );
}

/** Nobody chooses "Other", but whoever has it keeps it. */
function listDevices<Option extends { readonly value: string }>(
  options: readonly Option[],
  chosen: string | null | undefined,
): readonly Option[] {
  return options.filter(({ value }) => value !== 'Other' || value === chosen);
}
