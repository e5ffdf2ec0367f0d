import { useEffect, useRef, useState } from 'react';
import { loadPage } from '#/core/routes/loadPage';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getTenantFeatureFlags } from '#/core/tenant/tenantSelectors';
import { getCurrentUser } from '#/core/users/currentUser';
import { hasMenuPermission } from '#/core/users/hasMenuPermission';
import { isAdmin, isManagerConfirmed, isManagerGroup } from '#/core/users/userRoleHelpers';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { WORKFLOW_EIDS } from '#/workflow/records';
import { directoryThunks } from './directoryCommands';

/** Begins the workflow in which a new employee is described. Only some people, of some companies, have it. */
export function AddEmployeeButton() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const viewer = useAppSelector(getCurrentUser);
  const flags = useAppSelector(getTenantFeatureFlags);
  const [isStarting, setStarting] = useState(false);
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

  const start = async () => {
    setStarting(true);
    const { workflowStartThunks } = await loadPage(
      () => import('#/workflow/workflowStartCommands'),
    );
    const eid = WORKFLOW_EIDS.CREATE_NEW_EMPLOYEE;
    await dispatch(workflowStartThunks.openInstalledWorkflow(eid, 'error.workflow_not_installed'));
  };
  const handleClick = () => {
    start().then(
      () => setStarting(false),
      () => setStarting(false),
    );
  };
  return (
    <Button basic size="small" loading={isStarting} onClick={handleClick}>
      {formatMessage({ id: 'label.add_employee' })}
    </Button>
  );
}
