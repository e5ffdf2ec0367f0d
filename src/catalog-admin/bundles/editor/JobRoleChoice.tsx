import { toastActions } from '#/backend/toasts/toastActions';
import { bundleActions } from '#/catalog/bundles/bundleActions';
import { selectEntityList } from '#/core/entities/entitySelectors';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { formatMessage as say } from '#/i18n/formatMessage';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { bundlePermissionThunks } from '../../bundlePermissionCommands';
import { getJobRolePermissionsOfBundle } from '../../bundlePermissionSelectors';

/** To whom a bundle is offered. For one that is there already, each choice counts at once. */
export function JobRoleChoice({ bundleID }: { readonly bundleID?: number }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const roles = useAppSelector((state) => selectEntityList(state, 'jobRoles'));
  const permitted = useAppSelector((state) => getJobRolePermissionsOfBundle(state, bundleID));
  const waiting = useAppSelector(({ bundles }) => bundles.temporaryPermissions);
  const isBusy = useAppSelector(({ bundles }) => bundles.isLoadingPermissions);
  const chosen = bundleID === undefined ? waiting : Object.values(permitted).map(({ id }) => id);

  const choose = (roleIds: readonly number[]) => {
    if (bundleID === undefined) {
      dispatch(bundleActions.setBundleJobRoleTemporaryPermissions(roleIds));
    } else {
      const change = { bundleID, newValues: roleIds };
      const isAdded = roleIds.length > chosen.length;
      dispatch(
        isAdded ? bundlePermissionThunks.addBundlePermission(change) : hideBundle(change),
      ).catch(passOver);
    }
  };
  return (
    <Field label={formatMessage({ id: 'label.job_roles' })}>
      <Dropdown
        multiple
        search
        options={roles.map(({ id, name }) => ({ value: id, text: name }))}
        value={chosen}
        loading={isBusy}
        disabled={isBusy}
        onRetry={() => void dispatch(bundlePermissionThunks.loadBundleJobRoles()).catch(passOver)}
        onChange={choose}
      />
    </Field>
  );
}

function hideBundle(
  change: Parameters<typeof bundlePermissionThunks.removeBundlePermission>[0],
): Command<Promise<void>> {
  return async (dispatch) => {
    if (await dispatch(bundlePermissionThunks.removeBundlePermission(change))) return;
    const message = say({ id: 'console.bundles.role_kept' });
    dispatch(toastActions.error({ title: say({ id: 'label.error' }), message }));
  };
}
