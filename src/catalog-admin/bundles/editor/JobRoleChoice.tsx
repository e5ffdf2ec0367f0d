import { useState } from 'react';
import { toastActions } from '#/backend/toasts/toastActions';
import { bundleActions } from '#/catalog/bundles/bundleActions';
import { selectEntityList } from '#/core/entities/entitySelectors';
import { ToldFailure } from '#/core/forms/ToldFailure';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { formatMessage as say } from '#/i18n/formatMessage';
import { useIntl } from '#/i18n/useIntl';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { bundlePermissionThunks } from '../../bundlePermissionCommands';
import { getJobRolePermissionsOfBundle } from '../../bundlePermissionSelectors';
import { useTurns } from '../../useTurns';
import { useFocusBack } from '../../useFocusBack';

interface JobRoleChoiceProps {
  /** Absent for a bundle that isn't there yet. */
  readonly bundleID?: number;
  /** Something of what it stands on didn't come. Then nobody knows who sees the bundle, and nothing can be chosen. */
  readonly hasFailed: boolean;
  readonly onRetry: () => void;
}

/** Whether people with a job role are to see the bundle. */
interface Wish {
  readonly id: number;
  readonly isPermitted: boolean;
}

/** To whom a bundle is offered. For one that is there already, each choice counts at once. */
export function JobRoleChoice({ bundleID, hasFailed, onRetry }: JobRoleChoiceProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const takeTurn = useTurns();
  const part = useFocusBack();
  const roles = useAppSelector((state) => selectEntityList(state, 'jobRoles'));
  const permitted = useAppSelector((state) => getJobRolePermissionsOfBundle(state, bundleID));
  const waiting = useAppSelector(({ bundles }) => bundles.temporaryPermissions);
  const isBusy = useAppSelector(({ bundles }) => bundles.isLoadingPermissions);
  const chosen = bundleID === undefined ? waiting : Object.values(permitted).map(({ id }) => id);
  const [wishes, setWishes] = useState<readonly Wish[]>([]);
  // Until the server tells that it is so, the role takes no further press.
  const openWishes = wishes.filter(({ id, isPermitted }) => chosen.includes(id) !== isPermitted);
  const isSaving = (id: number) => openWishes.some((wish) => wish.id === id);

  const options = roles.map(({ id, name }) => ({ value: id, text: name, disabled: isSaving(id) }));
  const failure = hasFailed ? formatMessage({ id: 'ui.load.failed' }) : undefined;
  const choose = (roleIds: readonly number[]) => {
    if (bundleID === undefined) {
      dispatch(bundleActions.setBundleJobRoleTemporaryPermissions(roleIds));
      return;
    }
    const added = roleIds.find((id) => !chosen.includes(id));
    const roleId = added ?? chosen.find((id) => !roleIds.includes(id));
    if (roleId === undefined || isSaving(roleId)) return;
    setWishes([...openWishes, { id: roleId, isPermitted: added !== undefined }]);
    // The list is still open while a choice is being saved, and takes the next one.
    takeTurn(() =>
      dispatch(added === undefined ? hideBundle(bundleID, roleId) : showBundle(bundleID, roleId)),
    ).catch(() => setWishes((all) => all.filter(({ id }) => id !== roleId)));
  };
  return (
    <Field label={formatMessage({ id: 'label.job_roles' })}>
      <div ref={part}>
        <Dropdown
          multiple
          search
          fluid
          options={hasFailed ? [] : options}
          value={hasFailed ? [] : chosen}
          placeholder={failure}
          noResultsMessage={failure}
          loading={isBusy}
          disabled={isBusy}
          onRetry={hasFailed ? onRetry : undefined}
          onOpenChange={(isOpen) => {
            // What the server told after the last change got lost.
            if (isOpen && !isBusy && openWishes.length > 0) onRetry();
          }}
          onChange={choose}
        />
      </div>
    </Field>
  );
}

function showBundle(bundleID: number, roleId: number): Command<Promise<void>> {
  return (dispatch, getState) => {
    const newValues = [...listPermitted(getState(), bundleID), roleId];
    return dispatch(bundlePermissionThunks.addBundlePermission({ bundleID, newValues }));
  };
}

function hideBundle(bundleID: number, roleId: number): Command<Promise<void>> {
  return async (dispatch, getState) => {
    const newValues = listPermitted(getState(), bundleID).filter((id) => id !== roleId);
    const change = { bundleID, newValues };
    if (await dispatch(bundlePermissionThunks.removeBundlePermission(change))) return;
    // A colleague may have done it meanwhile.
    await dispatch(bundlePermissionThunks.getBundleJobRolePermissions());
    if (!listPermitted(getState(), bundleID).includes(roleId)) return;
    const message = say({ id: 'console.bundles.role_kept' });
    dispatch(toastActions.error({ title: say({ id: 'label.error' }), message }));
    throw new ToldFailure(message);
  };
}

function listPermitted(
  state: Parameters<typeof getJobRolePermissionsOfBundle>[0],
  bundleID: number,
): readonly number[] {
  return Object.values(getJobRolePermissionsOfBundle(state, bundleID)).map(({ id }) => id);
}
