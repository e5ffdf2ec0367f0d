import { useAppSelector } from '#/core/store/hooks';
import { getTenantFeatureFlags } from '#/core/tenant/tenantSelectors';
import { canViewEmployeeNumber } from '#/core/users/canViewEmployeeNumber';
import { useIntl } from '#/i18n/useIntl';
import { ExternalLink } from '#/ui/text/ExternalLink';
import { getManagerId } from '../getManagerId';
import { SOCIAL_NETWORKS } from '../socialNetworks';
import { formatStartDay } from './formatStartDay';
import { InfoItem } from './InfoItem';
import { PersonLink } from './PersonLink';
import { PhoneLink } from './PhoneLink';
import styles from './profile.module.css';
import { ProfileSection } from './ProfileSection';
import type { ProfileRecord } from './records';
import { UserLocationDetails } from './UserLocationDetails';

interface WorkInfoProps {
  readonly user: ProfileRecord;
  readonly isViewingMyself: boolean;
}

export function WorkInfo({ user, isViewingMyself }: WorkInfoProps) {
  const { formatMessage } = useIntl();
  const configurationTenantMenu = useAppSelector(getTenantFeatureFlags);
  const { email, employee_number: number, location, start_date: startDate } = user;
  const { mobile, work } = user.phone_numbers ?? {};
  const linkedIn = findOldLinkedInName(user);
  const managerId = getManagerId(user);
  return (
    <ProfileSection title={formatMessage({ id: 'label.work_info' })}>
      <dl className={styles.items}>
        <InfoItem icon="tag" label={formatMessage({ id: 'label.employee_number' })}>
          {canViewEmployeeNumber({ user, isViewingMyself, configurationTenantMenu }) && number}
        </InfoItem>
        <InfoItem icon="calendar" label={formatMessage({ id: 'ui.people.start_date' })}>
          {formatStartDay(startDate)}
        </InfoItem>
        <InfoItem icon="phone" label={formatMessage({ id: 'label.work_phone' })}>
          {work?.number && <PhoneLink phone={work} />}
        </InfoItem>
        <InfoItem icon="mobile" label={formatMessage({ id: 'label.mobile_phone' })}>
          {mobile?.number && mobile.public && <PhoneLink phone={mobile} />}
        </InfoItem>
        <InfoItem icon="mail" label={formatMessage({ id: 'label.work_email' })}>
          {email && <a href={`mailto:${email}`}>{email}</a>}
        </InfoItem>
        <InfoItem icon="link" label={formatMessage({ id: 'label.linkedin_profile' })}>
          {linkedIn && (
            <ExternalLink href={`${SOCIAL_NETWORKS.social[0]?.url}${linkedIn}`}>
              {linkedIn}
            </ExternalLink>
          )}
        </InfoItem>
        <InfoItem icon="user" label={formatMessage({ id: 'label.manager' })}>
          {managerId && <PersonLink userId={managerId} />}
        </InfoItem>
        <InfoItem icon="location" label={formatMessage({ id: 'label.office_location' })}>
          {location && <UserLocationDetails user={user} />}
        </InfoItem>
        <InfoItem icon="laptop" label={formatMessage({ id: 'label.office_number' })}>
          {user.office_location}
        </InfoItem>
      </dl>
    </ProfileSection>
  );
}

/** Older records hold their accounts by network instead of in a list. */
function findOldLinkedInName({ social_coordinates: accounts }: ProfileRecord): string | undefined {
  if (!accounts || Array.isArray(accounts)) return undefined;
  const { linkedin } = accounts as { readonly linkedin?: unknown };
  return typeof linkedin === 'string' ? linkedin : undefined;
}
