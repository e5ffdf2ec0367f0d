import { shorten } from '#/core/utilities/shorten';
import { useIntl } from '#/i18n/useIntl';
import { ExternalLink } from '#/ui/text/ExternalLink';
import { findProfileUrl, SOCIAL_NETWORKS, type SocialNetworkKind } from '../socialNetworks';
import { InfoItem } from './InfoItem';
import styles from './profile.module.css';
import { ProfileSection } from './ProfileSection';
import type { ProfileRecord } from './records';

interface SocialAccountListProps {
  readonly type: SocialNetworkKind;
  readonly user: ProfileRecord;
}

const LONGEST_NAME = 40;

/** Somebody's accounts of one kind; nothing where there is none. */
export function SocialAccountList({ type, user }: SocialAccountListProps) {
  const { formatMessage } = useIntl();
  const accounts = listAccounts(user, type);
  if (accounts.length === 0) return null;
  return (
    <ProfileSection
      title={formatMessage({ id: type === 'social' ? 'label.social' : 'label.collaborator' })}
    >
      <dl className={styles.items}>
        {accounts.map(({ network, username, url }, index) => {
          const name = shorten(username, LONGEST_NAME);
          return (
            <InfoItem
              key={index}
              icon={type === 'social' ? 'globe' : 'chat'}
              label={<span className={styles.network}>{network}</span>}
            >
              {url ? <ExternalLink href={url}>{name}</ExternalLink> : name}
            </InfoItem>
          );
        })}
      </dl>
    </ProfileSection>
  );
}

function listAccounts({ social_coordinates: accounts }: ProfileRecord, type: SocialNetworkKind) {
  if (!Array.isArray(accounts)) return [];
  return (accounts as NonNullable<ProfileRecord['social_coordinates']>).flatMap((account) => {
    const { network, username } = account;
    const known = SOCIAL_NETWORKS[type].find(({ value }) => value === network?.toLowerCase());
    if (!known || !username) return [];
    return { network, username, url: findProfileUrl(known, username) };
  });
}
