import { useEffect, useRef } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getTenantFeatureFlags } from '#/core/tenant/tenantSelectors';
import { getCurrentUser } from '#/core/users/currentUser';
import { hasMenuPermission } from '#/core/users/hasMenuPermission';
import { isAdmin, isManagerConfirmed, isManagerGroup } from '#/core/users/userRoleHelpers';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { directoryThunks } from './directoryCommands';

/** Begins the workflow in which a new employee is described. Only some people, of some companies, have it. */
export function AddEmployeeButton() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const viewer = useAppSelector(getCurrentUser);
  const flags = useAppSelector(getTenantFeatureFlags);
  const isStarting = useAppSelector(({ directory }) => directory.openAddEmployeeWorkflow.isLoading);
  const isRunning = useAppSelector(({ appUI }) => appUI.workflowModal.isOpen);
  const wasRunning = useRef(isRunning);
  useEffect(() => {
    // Whoever was added in the workflow stands in the list once it is closed.
    if (wasRunning.current && !isRunning) dispatch(directoryThunks.getDirectoryUsers(true));
    wasRunning.current = isRunning;
  }, [dispatch, isRunning]);
  const isOffered =
    (isAdmin(viewer) || (isManagerGroup(viewer) && isManagerConfirmed(viewer))) &&
    hasMenuPermission({ web_menu: 'addEmployee' }, viewer, flags);
  if (!isOffered) return null;

  return (
    <Button
      basic
      size="small"
      loading={isStarting}
      onClick={() => dispatch(directoryThunks.openAddEmployeeWorkflow())}
    >
      {formatMessage({ id: 'label.add_employee' })}
    </Button>
  );
}
