import { useIntl } from '#/i18n/useIntl';
import { CheckboxField } from '#/ui/fields/CheckboxField';
import { FormField } from '#/ui/fields/FormField';
import { TextAreaField } from '#/ui/fields/TextAreaField';
import { Header } from '#/ui/kit/Header';
import { MonthDayPicker } from '../../fields/MonthDayPicker';
import { SocialAccountsField } from '../../fields/SocialAccountsField';
import { getLength } from './checkProfile';
import styles from './edit.module.css';
import { OwnPhoneField } from './OwnPhoneField';

const LONGEST_ABOUT = 300;

/** Who somebody is apart from their work. */
export function PersonalFields() {
  const { formatMessage } = useIntl();
  return (
    <>
      <Header as="h3" className={styles.heading}>
        {formatMessage({ id: 'label.personal_info' })}
      </Header>
      <FormField
        name="nickname"
        label={formatMessage({ id: 'label.preferred_name' })}
        placeholder={formatMessage({ id: 'label.nickname' })}
        autoCapitalize="none"
        autoComplete="nickname"
      />
      <OwnPhoneField
        name="mobile_phone"
        autoComplete="mobile tel"
        label={formatMessage({ id: 'label.mobile_phone' })}
      />
      <CheckboxField name="mobile_phone.public" label={formatMessage({ id: 'label.public' })} />
      <OwnPhoneField
        name="home_phone"
        autoComplete="home tel"
        label={formatMessage({ id: 'label.home_phone' })}
      />
      <FormField
        name="secondary_email"
        type="email"
        autoComplete="home email"
        label={formatMessage({ id: 'label.home_email' })}
      />
      <FormField
        name="about_me"
        component={TextAreaField}
        label={formatMessage({ id: 'label.about_me' })}
        charLimit={LONGEST_ABOUT}
        onChange={(text, previous) =>
          getLength(text) <= Math.max(LONGEST_ABOUT, getLength(previous))
        }
      />
      <FormField
        name="date_of_birth"
        component={MonthDayPicker}
        label={formatMessage({ id: 'label.birthday' })}
      />
      <SocialAccountsField
        name="social_coordinates"
        label={formatMessage({ id: 'label.social_media' })}
        mediaType="social"
        multiple={false}
        noNetworkElegibility
      />
    </>
  );
}
