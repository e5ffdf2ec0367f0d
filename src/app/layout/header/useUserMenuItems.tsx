import { Link } from '#/core/routes/Link';
import { useRouter } from '#/core/routes/routerContext';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { User } from '#/core/users/records';
import { useIntl } from '#/i18n/useIntl';
import { UserNameById } from '#/people/names/UserNameById';
import { UserAvatar } from '#/people/avatars/UserAvatar';
import type { MenuItem, MenuProps } from '#/ui/kit/Menu';
import { getEntryPath } from '../navigation/getEntryPath';
import { isEntryOffered } from '../navigation/isEntryOffered';
import { CONSOLE_ENTRY, LOGOUT_ENTRY, PROFILE_ENTRY } from '../navigation/navigationEntries';
import { useMenuSituation } from '../navigation/useMenuSituation';
import { actAs } from './actAs';
import { selectDelegators } from './selectDelegators';
import styles from './UserMenu.module.css';

const ENTRIES = [PROFILE_ENTRY, CONSOLE_ENTRY, LOGOUT_ENTRY];

/** What concerns only the person who is signed in. */
export function useUserMenuItems(user: User): MenuProps['items'] {
  const { formatMessage } = useIntl();
  const delegates = useDelegateItems();
  const situation = useMenuSituation(user);
  const personal = ENTRIES.filter((entry) => isEntryOffered(entry, situation)).map(
    (entry): MenuItem => ({
      text: formatMessage({ id: entry.text }),
      icon: entry.icon,
      render: <Link to={getEntryPath(entry, user)} />,
    }),
  );
  return [...delegates, ...personal];
}

/** The people in whose place somebody may act, under a heading of their own. */
function useDelegateItems(): MenuProps['items'] {
  const { formatMessage } = useIntl();
  const { history } = useRouter();
  const dispatch = useAppDispatch();
  const delegators = useAppSelector(selectDelegators);
  if (delegators.length === 0) return [];
  return [
    { text: formatMessage({ id: 'label.delegate_select' }), disabled: true },
    ...delegators.map((id): MenuItem => ({
      key: String(id),
      text: (
        <span className={styles.person}>
          <span className={styles.picture}>
            <UserAvatar userId={id} />
          </span>
          <UserNameById userId={id} />
        </span>
      ),
      onSelect: () => void dispatch(actAs(id, history)),
    })),
    'divider',
  ];
}
