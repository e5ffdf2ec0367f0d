/*
 * Requests the job roles when the store has none, and shows a message with a retry button only
 * once loading has ended without them.
 */
import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { TryAgainButton } from '#/ui/text/TryAgainButton';
import { audienceThunks } from '../audienceCommands';

/** Loads the job roles for whoever offers or names them. Shows itself when they don't come. */
export function JobRolesNotice() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isMissing = useAppSelector(({ announcement }) => announcement.jobRoles === null);
  const { loading, loadDone } = useAppSelector(
    ({ announcement }) => announcement.loadStates.jobRoles,
  );
  // A failure leaves `isMissing` true, so the effect doesn't run again by itself and can't loop;
  // the next request comes from the button or a new mount.
  useEffect(() => {
    if (isMissing) void dispatch(audienceThunks.loadJobRoles());
  }, [dispatch, isMissing]);
  if (!isMissing || loading || !loadDone) return null;
  return (
    <output>
      {formatMessage({ id: 'ui.announcements.no_job_roles' })}{' '}
      <TryAgainButton onTry={() => void dispatch(audienceThunks.loadJobRoles())} />
    </output>
  );
}
