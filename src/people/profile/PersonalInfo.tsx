import { useEffect, useEffectEvent } from 'react';
import { tellFailure } from '#/backend/toasts/tellFailure';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { intlThunks } from '#/i18n/intlCommands';
import {
  selectIsTenantMultiLanguageSupported,
  selectSupportedLanguages,
} from '#/i18n/intlSelectors';
import { useIntl } from '#/i18n/useIntl';
import { formatBirthday } from './formatBirthday';
import { formatHomeAddress } from './formatHomeAddress';
import { InfoItem } from './InfoItem';
import { PhoneLink } from './PhoneLink';
import styles from './profile.module.css';
import { ProfileSection } from './ProfileSection';
import type { ProfileRecord } from './records';

/** What only the signed-in person sees of their own profile. */
export function PersonalInfo({ user }: { readonly user: ProfileRecord }) {
  const { formatMessage, locale } = useIntl();
  const language = useLanguageName(user.preferred_language_id);
  const { computer_type: computer, mobile_type: device, secondary_email: email } = user;
  const { home, mobile } = user.phone_numbers ?? {};
  const visibility = formatMessage({ id: mobile?.public ? 'label.public' : 'label.private' });
  return (
    <ProfileSection title={formatMessage({ id: 'label.personal_info' })}>
      <dl className={styles.items}>
        <InfoItem icon="user" label={formatMessage({ id: 'label.user_name' })}>
          {user.username}
        </InfoItem>
        <InfoItem icon="phone" label={formatMessage({ id: 'label.home_phone' })}>
          {home?.number && <PhoneLink phone={home} />}
        </InfoItem>
        <InfoItem icon="mail" label={formatMessage({ id: 'label.home_email' })}>
          {email && <a href={`mailto:${email}`}>{email}</a>}
        </InfoItem>
        <InfoItem
          icon="mobile"
          label={`${formatMessage({ id: 'label.mobile_phone' })} (${visibility})`}
        >
          {mobile?.number && <PhoneLink phone={mobile} />}
        </InfoItem>
        <InfoItem icon="heart" label={formatMessage({ id: 'label.employee_birthday' })}>
          {formatBirthday(user.date_of_birth, locale)}
        </InfoItem>
        <InfoItem icon="home" label={formatMessage({ id: 'label.home_address' })}>
          {formatHomeAddress(user.home_address)}
        </InfoItem>
        <InfoItem icon="globe" label={formatMessage({ id: 'label.preferred_language' })}>
          {language}
        </InfoItem>
        <InfoItem icon="laptop" label={formatMessage({ id: 'label.preferred_computer' })}>
          {computer}
        </InfoItem>
        <InfoItem icon="mobile" label={formatMessage({ id: 'label.preferred_mobile_device' })}>
          {device}
        </InfoItem>
      </dl>
    </ProfileSection>
  );
}

function useLanguageName(code: string | null | undefined): string | undefined {
  const dispatch = useAppDispatch();
  const hasChoice = useAppSelector(selectIsTenantMultiLanguageSupported);
  const languages = useAppSelector(selectSupportedLanguages);
  const loadOnce = useEffectEvent(() => {
    if (hasChoice && languages.length === 0) void dispatch(loadSupportedLanguages());
  });
  useEffect(() => loadOnce(), []);
  return languages.find(({ beCode }) => beCode === code)?.language;
}

function loadSupportedLanguages(): Command<Promise<void>> {
  return async (dispatch) => {
    try {
      await dispatch(intlThunks.loadSupportedLanguages());
    } catch (error) {
      dispatch(tellFailure('label.error', error));
    }
  };
}
