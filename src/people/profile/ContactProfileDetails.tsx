import { useEffect, useEffectEvent } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { useRouter } from '#/core/routes/routerContext';
import type { User } from '#/core/users/records';
import { isManagerConfirmed } from '#/core/users/userRoleHelpers';
import { useIntl } from '#/i18n/useIntl';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { DelegateSection } from './DelegateSection';
import { EditProfileButton } from './edit/EditProfileButton';
import { PersonalInfo } from './PersonalInfo';
import styles from './profile.module.css';
import { ProfileSection } from './ProfileSection';
import type { ProfileRecord } from './records';
import { SocialAccountList } from './SocialAccountList';
import { WorkInfo } from './WorkInfo';

interface ContactProfileDetailsProps {
  readonly user: User;
  readonly isViewingMyself: boolean;
}

/** Everything about somebody that colleagues may know, and on one's own profile the rest. */
export function ContactProfileDetails({ user, isViewingMyself }: ContactProfileDetailsProps) {
  const { formatMessage } = useIntl();
  const profile = user as ProfileRecord;
  useWayOutOfOldProfile(user);
  return (
    <Boundaries>
      <div className={styles.details}>
        {(profile.about_me || isViewingMyself) && (
          <ProfileSection
            title={formatMessage({ id: 'label.about_me' })}
            action={isViewingMyself && <EditProfileButton user={profile} />}
          >
            {profile.about_me && <p className={styles.about}>{profile.about_me}</p>}
          </ProfileSection>
        )}
        <WorkInfo user={profile} isViewingMyself={isViewingMyself} />
        {isViewingMyself && <PersonalInfo user={profile} />}
        {isViewingMyself && isManagerConfirmed(user) && <DelegateSection user={user} />}
        <SocialAccountList type="social" user={profile} />
        <SocialAccountList type="collab" user={profile} />
      </div>
    </Boundaries>
  );
}

/** Who has left the company has no profile any more. */
function useWayOutOfOldProfile({ is_active: isActive }: User): void {
  const { history } = useRouter();
  const leave = useEffectEvent(() => {
    // Replaced, so that Back doesn't lead here again.
    if (isActive === false) history.replace(appRoutes.genPath('app.directory'));
  });
  useEffect(() => leave(), []);
}
