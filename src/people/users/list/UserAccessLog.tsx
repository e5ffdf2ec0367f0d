import { useCallback, useState } from 'react';
import { activeSessionThunks } from '#/backend/session/activeSessionCommands';
import type { ActiveSessionDetail } from '#/backend/session/records';
import { DATE_FORMATS } from '#/core/dates/dateFormats';
import { readDate } from '#/core/dates/readDate';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { Button } from '#/ui/kit/Button';
import { Dialog } from '#/ui/kit/Dialog';
import { SimpleTable } from '#/ui/paging/SimpleTable';
import type { AdminUser } from '../../records';

interface UserAccessLogProps {
  readonly user: AdminUser;
  readonly onClose: () => void;
}

/** Where somebody is signed in, and the way to end that everywhere. */
export function UserAccessLog({ user, onClose }: UserAccessLogProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [isExpiring, setExpiring] = useState(false);
  const { username = '' } = user;
  const entry = useAppSelector(({ session }) => session.userAccessTokens[username]);
  const tokens = entry?.results?.flatMap(({ details }) => details ?? []) ?? [];
  const load = useCallback(async () => {
    if (username) await dispatch(activeSessionThunks.loadActiveSessions(username));
  }, [dispatch, username]);
  const { state, reload } = useLoad(load);

  const expire = async () => {
    setExpiring(true);
    // People hear of a failure from the client, and then see what is still there.
    await dispatch(activeSessionThunks.removeAccessTokensFor(user)).catch(reload);
    setExpiring(false);
  };
  return (
    <Dialog
      open
      onClose={onClose}
      size="large"
      header={formatMessage({ id: 'console.users.access_log' })}
      actions={
        <Button
          basic
          loading={isExpiring}
          disabled={tokens.length === 0}
          onClick={() => void expire()}
        >
          {formatMessage({ id: 'console.users.expire_tokens' })}
        </Button>
      }
    >
      <p>
        {formatMessage({ id: 'console.users.active_tokens' }, { name: user.full_name || username })}
      </p>
      <LoadFrame
        state={state}
        onRetry={reload}
        isEmpty={tokens.length === 0}
        empty={formatMessage({ id: 'console.users.no_tokens' })}
      >
        <SimpleTable
          headers={[
            formatMessage({ id: 'console.users.device' }),
            formatMessage({ id: 'console.users.last_login' }),
          ]}
          data={tokens.map((token) => [describeDevice(token), writeTime(token)])}
        />
      </LoadFrame>
    </Dialog>
  );
}

function describeDevice({ browser, os, remote_ip: address }: ActiveSessionDetail): string {
  return `Browser: ${browser?.[0] ?? '-'} | OS: ${os?.[0] ?? '-'} | IP: ${address ?? '-'}`;
}

function writeTime({ last_logged_in: time }: ActiveSessionDetail): string {
  return time ? readDate(time, { isUTC: true }).local().format(DATE_FORMATS.DATE_TIME_FORMAT) : '-';
}
