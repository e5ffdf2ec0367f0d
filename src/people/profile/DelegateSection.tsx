import type { User } from '#/core/users/records';
import { useIntl } from '#/i18n/useIntl';
import { DelegatePicker } from './DelegatePicker';
import { PersonLink } from './PersonLink';
import { ProfileSection } from './ProfileSection';

/** Who may act for the signed-in person. */
export function DelegateSection({ user }: { readonly user: User }) {
  const { formatMessage } = useIntl();
  return (
    <ProfileSection
      title={formatMessage({ id: 'label.delegate' })}
      action={<DelegatePicker user={user} />}
    >
      {user.delegates?.map((id) => (
        <PersonLink key={id} userId={id} />
      ))}
    </ProfileSection>
  );
}
