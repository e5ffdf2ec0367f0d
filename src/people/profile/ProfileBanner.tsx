import { appRoutes } from '#/core/routes/appRoutes';
import type { User } from '#/core/users/records';
import { useIntl } from '#/i18n/useIntl';
import { drawBackground } from '../hero/drawBackground';
import { ProfileHero } from '../hero/ProfileHero';
import { ProfileActionsMenu } from './actions/ProfileActionsMenu';
import { FavoriteUserButton } from './FavoriteUserButton';
import styles from './profile.module.css';

interface ProfileBannerProps {
  readonly user: User;
  readonly isViewingMyself: boolean;
}

/** The banner of a profile, with what can be done about a colleague. */
export function ProfileBanner({ user, isViewingMyself }: ProfileBannerProps) {
  const { formatMessage } = useIntl();
  const chat = {
    content: formatMessage({ id: 'label.chat_now' }),
    icon: 'chat',
    to: appRoutes.genPath('app.messages.navigation.direct.user', { userID: user.id }),
  } as const;
  return (
    <div className={styles.banner}>
      <ProfileHero
        user={user}
        background={drawBackground(user)}
        buttons={
          isViewingMyself
            ? []
            : [
                chat,
                <FavoriteUserButton key="" userID={user.id} />,
                <ProfileActionsMenu key="" userID={user.id} />,
              ]
        }
      />
    </div>
  );
}
