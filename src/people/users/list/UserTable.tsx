import { useMemo } from 'react';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { useHistory } from '#/core/routes/routerContext';
import type { Command } from '#/core/store/command';
import { getCurrentUserId } from '#/core/users/currentUser';
import { joinNames } from '#/i18n/joinNames';
import { useIntl } from '#/i18n/useIntl';
import { Table } from '#/lumeno/table/Table';
import { useTextColumns } from '#/lumeno/table/useTextColumns';
import type { MenuEntry } from '#/ui/actions/menuEntry';
import { Label } from '#/ui/kit/Label';
import { BreakableAddress } from '../../names/BreakableAddress';
import type { AdminUser } from '../../records';
import { userChangeThunks } from '../userChangeCommands';
import { userEntityActions } from '../userEntityActions';
import { writeSignIn } from '../writeSignIn';
import styles from './UserTable.module.css';

interface UserTableProps {
  readonly users: readonly AdminUser[];
  readonly onShowLog: (user: AdminUser) => void;
  /** Somebody was taken out of the list. */
  readonly onDisabled: () => void;
}

const COLUMNS = {
  full_name: 'console.users.employee',
  username: 'label.user_name',
  groups: 'console.users.roles',
  last_logged_in: 'console.users.last_logged_in',
  is_active: 'label.status',
} as const;

export function UserTable({ users, onShowLog, onDisabled }: UserTableProps) {
  const intl = useIntl();
  const history = useHistory();
  const columns = useTextColumns(COLUMNS);
  const cells = useMemo(
    () => ({
      full_name: (user: AdminUser) => (
        <Link to={genUserPath(user)}>{user.full_name || getSignInName(user)}</Link>
      ),
      username: (user: AdminUser) => <BreakableAddress address={getSignInName(user)} />,
      groups: ({ groups }: AdminUser) => joinNames(listRoles(groups)),
      last_logged_in: ({ last_logged_in: time }: AdminUser) => (
        <span className={styles.time}>{writeSignIn(time, intl)}</span>
      ),
      is_active: ({ is_active: isActive }: AdminUser) => (
        <Label tone={isActive ? 'positive' : undefined}>
          {intl.formatMessage({ id: isActive ? 'label.active' : 'label.inactive' })}
        </Label>
      ),
    }),
    [intl],
  );
  const menu = useMemo<readonly MenuEntry<AdminUser>[]>(
    () => [
      {
        icon: 'edit',
        text: 'label.view',
        opensPage: true,
        run: (user) => async () => history.push(genUserPath(user)),
      },
      {
        icon: 'key',
        text: 'console.users.access_log',
        opensDialog: true,
        run: (user) => async () => onShowLog(user),
      },
      {
        icon: 'ban',
        text: 'console.users.disable',
        isNegative: true,
        isOffered: ({ is_active: isActive }) => isActive === true,
        question: { text: 'console.users.disable_question' },
        run: (user) => disableUser(user, onDisabled),
      },
    ],
    [history, onShowLog, onDisabled],
  );
  return (
    <Table
      aria-label={intl.formatMessage({ id: 'label.admin_title_users' })}
      data={users}
      dataDisplay={columns}
      cells={cells}
      menu={menu}
      uniqueIdAttribute="id"
    />
  );
}

function genUserPath({ id: userId }: AdminUser): string {
  return appRoutes.genPath('admin.users_v2.editUser', { userId });
}

/** Who has no username signs in by address. */
function getSignInName({ username, email }: AdminUser): string {
  return username || email || '';
}

/** The names of rules are no roles, and those that begin with "_" belong to the server. */
function listRoles(groups: AdminUser['groups']): readonly string[] {
  if (!Array.isArray(groups)) return [];
  return groups.filter((name) => !name.startsWith('_') && !name.split('_').includes('rule'));
}

/** People hear of a failure from the client. */
function disableUser({ id }: AdminUser, onDisabled: () => void): Command<Promise<void>> {
  return async (dispatch, getState) => {
    try {
      await dispatch(userChangeThunks.terminateUser(id));
    } catch {
      return;
    }
    // Whoever has disabled their own account needs their record until the session ends.
    const isOwn = getCurrentUserId(getState()) === id;
    dispatch(isOwn ? userEntityActions.addUserSuccess() : userEntityActions.removeUserEntity(id));
    dispatch(tellSuccess('console.users.disabled_text', { title: 'console.users.disabled' }));
    onDisabled();
  };
}
