import { useCallback, useState } from 'react';
import { tellFailure } from '#/backend/toasts/tellFailure';
import { toastActions } from '#/backend/toasts/toastActions';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { AddressedList } from '#/lumeno/admin/page/AddressedList';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { useListAddress } from '#/lumeno/admin/page/useListAddress';
import { Button } from '#/ui/kit/Button';
import { ConfirmDialog } from '#/ui/kit/ConfirmDialog';
import { ITEMS_PER_PAGE_OPTIONS_DEFAULT } from '../../records';
import { UserGroupEditor } from '../editor/UserGroupEditor';
import { UserGroupView } from '../editor/UserGroupView';
import type { UserGroup } from '../records';
import { userGroupThunks, type GroupUse } from '../userGroupCommands';
import { DeleteGroupRefusal } from './DeleteGroupRefusal';
import { UserGroupsTable, type GroupAction } from './UserGroupsTable';

/** The company's saved audiences, the newest first. */
export function UserGroupsPage({ location }: RouteViewProps<'admin.user_groups'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [opened, setOpened] = useState<{ action: GroupAction | 'create'; group?: UserGroup }>();
  const address = useListAddress(location, {
    perPage: 20,
    afterResize: 'first page',
    steps: 'replace',
  });
  const { limit, offset } = address.paging;

  const load = useCallback(
    () => dispatch(userGroupThunks.getGroups({ limit, offset })),
    [dispatch, limit, offset],
  );
  const { state, answer: list, reload } = useLoad(load);
  const showNewest = () => {
    if (address.page === 1) reload();
    else address.change({});
  };
  const { isDeleting, uses, deleteGroup, forgetUses } = useDeletion(showNewest);
  const openGroup = useCallback(
    (action: GroupAction, group: UserGroup) => setOpened({ action, group }),
    [],
  );
  const close = () => setOpened(undefined);

  return (
    <ConsolePage
      title={formatMessage({ id: 'label.admin_title_user_groups' })}
      actions={
        <Button primary icon="add" onClick={() => setOpened({ action: 'create' })}>
          {formatMessage({ id: 'label.create_new' })}
        </Button>
      }
    >
      <AddressedList
        address={address}
        state={isDeleting ? 'loading' : state}
        onRetry={reload}
        count={list?.count}
        pager={{
          itemsPerPageOptions: ITEMS_PER_PAGE_OPTIONS_DEFAULT,
          isAllOptionAvailable: false,
          entityNameSingular: formatMessage({ id: 'label.group' }),
          entityNamePlural: formatMessage({ id: 'label.groups' }),
        }}
      >
        <UserGroupsTable groups={list?.results ?? []} onAction={openGroup} />
      </AddressedList>
      {opened?.group && opened.action === 'view' && (
        <UserGroupView group={opened.group} onClose={close} />
      )}
      {opened && opened.action !== 'view' && opened.action !== 'delete' && (
        <UserGroupEditor
          state={opened.action}
          group={opened.group}
          onClose={close}
          onSave={showNewest}
        />
      )}
      <ConfirmDialog
        open={opened?.action === 'delete'}
        negative
        header={formatMessage({ id: 'console.groups.delete' })}
        content={
          <>
            {formatMessage({ id: 'console.groups.delete_question' })} <b>{opened?.group?.name}</b>
          </>
        }
        confirmButton={formatMessage({ id: 'console.groups.delete' })}
        onCancel={close}
        onConfirm={() => {
          close();
          if (opened?.group) void deleteGroup(opened.group);
        }}
      />
      <DeleteGroupRefusal uses={uses} onClose={forgetUses} />
    </ConsolePage>
  );
}

function useDeletion(onDeleted: () => void) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [isDeleting, setDeleting] = useState(false);
  const [uses, setUses] = useState<readonly GroupUse[]>([]);
  const deleteGroup = async (group: UserGroup) => {
    setDeleting(true);
    try {
      const found = await dispatch(userGroupThunks.deleteGroup(group));
      setUses(found);
      if (found.length > 0) return;
      const message = formatMessage({ id: 'console.groups.deleted' }, { name: group.name });
      dispatch(toastActions.success({ message }));
      onDeleted();
    } catch (error) {
      dispatch(tellFailure('console.toast.error', error));
    } finally {
      setDeleting(false);
    }
  };
  return { isDeleting, uses, deleteGroup, forgetUses: () => setUses([]) };
}
