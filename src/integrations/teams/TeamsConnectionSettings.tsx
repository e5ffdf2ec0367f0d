import { useState } from 'react';
import { askToConfirm } from '#/backend/shells/askToConfirm';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { Section } from '#/lumeno/Section';
import { Button } from '#/ui/kit/Button';
import { botThunks } from './botCommands';
import { TeamsSetUp } from './TeamsSetUp';

/** Brings the agent into Microsoft Teams, or takes it away from there. */
export function TeamsConnectionSettings() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { status } = useAppSelector(({ integration }) => integration.msftTeams.tokenData);
  const [isSettingUp, setSettingUp] = useState(false);
  const [isRemoving, setRemoving] = useState(false);

  const remove = async () => {
    if (!(await askToConfirm({ text: 'message.remove_teams_integration' }))) return;
    setRemoving(true);
    try {
      await dispatch(botThunks.removeTeamsToken());
      dispatch(tellSuccess('console.bots.removed'));
    } catch (error) {
      // People have heard of it from the client.
      passOver(error);
    } finally {
      setRemoving(false);
    }
  };
  if (status === 'Connected') {
    return (
      <Section>
        <p>
          {formatMessage(
            { id: 'console.bots.status' },
            { status: formatMessage({ id: 'console.inboxes.connected' }) },
          )}
        </p>
        <Button basic negative icon="trash" loading={isRemoving} onClick={() => void remove()}>
          {formatMessage({ id: 'console.bots.remove' })}
        </Button>
      </Section>
    );
  }
  if (isSettingUp) return <TeamsSetUp />;
  return (
    <Section>
      <Button primary onClick={() => setSettingUp(true)}>
        {formatMessage({ id: 'console.bots.integrate' })}
      </Button>
    </Section>
  );
}
