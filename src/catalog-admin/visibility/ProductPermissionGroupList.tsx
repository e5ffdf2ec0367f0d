/*
 * Lists the permission groups of a product and runs their adding, saving and removing. The groups
 * and the progress of each request come from the store; kept here are the ids of groups with
 * unsaved changes, the restarts of their forms and the notice on display. A form that reports a
 * change gets its id into `changedIds`, which opens its save button and makes `LeaveQuestion` ask.
 * A save or removal that succeeds takes the id out again.
 */
import { useState } from 'react';
import { isHttpFailure } from '#/backend/http/httpFailure';
import type { ProductFamily } from '#/catalog/records';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { JobRolesNotice } from '#/feed/announcements/audience/JobRolesNotice';
import { useIntl } from '#/i18n/useIntl';
import { LeaveQuestion } from '#/lumeno/admin/LeaveQuestion';
import { Button } from '#/ui/kit/Button';
import { Message } from '#/ui/kit/Message';
import { productPermissionActions } from './productPermissionActions';
import { productPermissionThunks } from './productPermissionCommands';
import { ProductPermissionGroupForm } from './ProductPermissionGroupForm';
import { selectProductPermissionGroups } from './productPermissionSelectors';
import styles from './visibility.module.css';

interface ProductPermissionGroupListProps {
  readonly productId: number;
  /** All variants, when the product is one of several. */
  readonly family: ProductFamily | undefined;
}

/**
 * These are message ids, given to `formatMessage` as they stand.
 */
type Notice = 'console.visibility.both_hold' | 'console.visibility.empty_group';

/** One change at a time. The client tells what the server refuses. */
export function ProductPermissionGroupList({ productId, family }: ProductPermissionGroupListProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const groups = useAppSelector(selectProductPermissionGroups) ?? [];
  const adding = useAppSelector(({ productPermissions }) => productPermissions.addPermissionGroup);
  // Its `productPermissionGroupID`, like that of `removing`, tells which form shows the progress.
  const saving = useAppSelector(({ productPermissions }) => productPermissions.savePermissionGroup);
  const removing = useAppSelector(
    ({ productPermissions }) => productPermissions.removePermissionGroup,
  );
  // Holds each id once, however often its form reports a change, because `onChange` below goes
  // through a `Set`.
  const [changedIds, setChangedIds] = useState<readonly string[]>([]);
  const [notice, setNotice] = useState<Notice | null>(null);
  // Of the groups whose form begins anew with what the server holds.
  const [restartedIds, setRestartedIds] = useState<readonly string[]>([]);
  // One request of any kind switches off the buttons of all groups, apart from the one that shows
  // its own progress.
  const isBusy = adding.isLoading || saving.isLoading || removing.isLoading;

  const add = async () => {
    setNotice(null);
    try {
      await dispatch(productPermissionThunks.addProductPermissionGroup(productId));
    } catch (error) {
      // A failed request gets no notice here. Any other error is taken to mean that the group
      // would be empty.
      if (!isHttpFailure(error)) setNotice('console.visibility.empty_group');
    }
  };
  // Works on the latest ids instead of those from when the request began, so a change reported in
  // another group meanwhile isn't lost.
  const forget = (groupId: string) => setChangedIds((ids) => ids.filter((id) => id !== groupId));
  const remove = async (groupId: string) => {
    setNotice(null);
    try {
      await dispatch(productPermissionThunks.removeProductPermissionGroup(groupId));
      // Reached only when the removal succeeded. Without it, the id of a group that is gone would
      // keep `LeaveQuestion` asking.
      forget(groupId);
    } catch {
      // It stays, and the person has been told.
    }
  };
  // Ends in one of three ways. "saved" leaves the form as it is, any other ending shows a notice
  // and restarts the form, and an error keeps the group among the changed ones, so that it can be
  // saved again.
  const save = async (groupId: string, expression: string) => {
    setNotice(null);
    try {
      const ended = await dispatch(
        productPermissionThunks.saveProductPermissionGroup(groupId, expression),
      );
      // Right for both endings, since a restarted form has nothing unsaved either. No newer choice
      // is forgotten by this: the form's fields are inert while its group is being saved.
      forget(groupId);
      if (ended === 'saved') return;
      setNotice('console.visibility.both_hold');
      // The id is added even if it is there already, because the form's `key` counts how often it
      // occurs: ".0" becomes ".1", then ".2". Each new key mounts the form again, and its lists
      // are then read from the group in the store. Without duplicates, a second restart would
      // change nothing.
      setRestartedIds((ids) => [...ids, groupId]);
    } catch {
      // What was chosen stays, and the person has been told.
    }
  };
  return (
    <div className={styles.groups}>
      {groups.length === 0 && <p>{formatMessage({ id: 'console.visibility.everybody' })}</p>}
      <Button
        basic
        icon="add"
        loading={adding.isLoading}
        disabled={isBusy && !adding.isLoading}
        onClick={() => void add()}
      >
        {formatMessage({ id: 'console.visibility.add' })}
      </Button>
      {notice && (
        <Message kind="warning" role="alert" onDismiss={() => setNotice(null)}>
          {formatMessage({ id: notice })}
        </Message>
      )}
      {groups.length > 0 && <JobRolesNotice />}
      {groups.map((group, index) => (
        <ProductPermissionGroupForm
          key={`${group.id}.${restartedIds.filter((id) => id === group.id).length}`}
          group={group}
          name={`${formatMessage({ id: 'label.group' })} ${index + 1}`}
          family={family}
          isBusy={isBusy}
          isChanged={changedIds.includes(group.id)}
          isRemoving={removing.productPermissionGroupID === group.id}
          isSaving={saving.productPermissionGroupID === group.id}
          onChange={() => setChangedIds((ids) => [...new Set([...ids, group.id])])}
          onRemove={() => void remove(group.id)}
          onSave={(expression) => void save(group.id, expression)}
          onToggle={(id) => dispatch(productPermissionActions.toggleProduct(group.id, id))}
        />
      ))}
      <LeaveQuestion isDirty={changedIds.length > 0} />
    </div>
  );
}
