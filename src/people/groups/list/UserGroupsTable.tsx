import { useMemo } from 'react';
import { readDate } from '#/core/dates/readDate';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Table } from '#/lumeno/table/Table';
import { useTextColumns } from '#/lumeno/table/useTextColumns';
import type { MenuEntry } from '#/ui/actions/menuEntry';
import { Button } from '#/ui/kit/Button';
import { BreakableAddress } from '../../names/BreakableAddress';
import type { UserGroup } from '../records';

export type GroupAction = 'view' | 'edit' | 'clone' | 'delete';

interface UserGroupsTableProps {
  readonly groups: readonly UserGroup[];
  readonly onAction: (action: GroupAction, group: UserGroup) => void;
}

const COLUMNS = {
  name: 'console.common.name',
  sys_date_created: 'label.created',
  owner: 'console.groups.created_by',
} as const;

export function UserGroupsTable({ groups, onAction }: UserGroupsTableProps) {
  const { formatMessage, locale } = useIntl();
  const currentUserID = useAppSelector(({ session }) => session.currentUser);
  const columns = useTextColumns(COLUMNS);
  const cells = useMemo(
    () => ({
      name: (group: UserGroup) => (
        <Button text onClick={() => onAction('view', group)}>
          {group.name}
        </Button>
      ),
      owner: ({ owner }: UserGroup) => <BreakableAddress address={owner?.email ?? ''} />,
      sys_date_created: ({ sys_date_created: time }: UserGroup) => {
        const date = readDate(time, { isUTC: true, locale }).local();
        return date.isValid() ? date.format('L') : '';
      },
    }),
    [locale, onAction],
  );
  const menu = useMemo<readonly MenuEntry<UserGroup>[]>(() => {
    const isOwn = ({ owner }: UserGroup) => owner != null && owner.id === Number(currentUserID);
    const open = (action: GroupAction) => (group: UserGroup) => async () => onAction(action, group);
    return [
      { icon: 'eye', text: 'label.view', opensDialog: true, run: open('view') },
      { icon: 'edit', text: 'label.edit', opensDialog: true, isOffered: isOwn, run: open('edit') },
      { icon: 'copy', text: 'console.groups.clone', opensDialog: true, run: open('clone') },
      {
        icon: 'trash',
        text: 'label.delete',
        opensDialog: true,
        isNegative: true,
        isOffered: isOwn,
        run: open('delete'),
      },
    ];
  }, [currentUserID, onAction]);
  return (
    <Table
      aria-label={formatMessage({ id: 'label.admin_title_user_groups' })}
      data={groups}
      dataDisplay={columns}
      cells={cells}
      menu={menu}
      uniqueIdAttribute="id"
      singleLined
    />
  );
}
