import { useState } from 'react';
import { AdminFeedbackModal } from '#/app/feedback/AdminFeedbackModal';
import userMenu from '#/app/layout/header/UserMenu.module.css';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { useAppSelector } from '#/core/store/hooks';
import { getCurrentUser } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { formatUserName } from '#/people/names/formatUserName';
import { UserAvatar } from '#/people/avatars/UserAvatar';
import { Menu } from '#/ui/kit/Menu';

/** The way back into the application, and to the support team. */
export function AdminUserMenu() {
  const { formatMessage } = useIntl();
  const user = useAppSelector(getCurrentUser);
  const [isWriting, setWriting] = useState(false);
  if (!user) return null;
  return (
    <>
      <Menu
        placement="bottom end"
        trigger={
          <button
            type="button"
            className={userMenu.trigger}
            aria-label={formatMessage({ id: 'ui.frame.user_menu' }, { name: formatUserName(user) })}
          >
            <span className={userMenu.picture}>
              <UserAvatar userId={user.id} />
            </span>
          </button>
        }
        items={[
          {
            text: formatMessage({ id: 'console.frame.back_to_app' }),
            icon: 'sign out',
            render: <Link to={appRoutes.genPath('app.toDo')} />,
          },
          {
            text: formatMessage({ id: 'console.frame.feedback' }),
            icon: 'help circle',
            onSelect: () => setWriting(true),
          },
        ]}
      />
      <AdminFeedbackModal open={isWriting} onClose={() => setWriting(false)} />
    </>
  );
}
