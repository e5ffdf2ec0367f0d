import { useEffect } from 'react';
import { deploymentSettings } from '#/core/deploymentSettings';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { Section } from '#/lumeno/Section';
import { Message } from '#/ui/kit/Message';
import { Toggle } from '#/ui/kit/Toggle';
import { ExternalLink } from '#/ui/text/ExternalLink';
import { authThunks } from '../authCommands';

/** Whether the agent may give people a new password at Azure. */
export function RemotePasswordReset() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { isLoadingRemoteUserCreateFlag: isLoading, remoteUserCreateFlag: flag } = useAppSelector(
    ({ integration }) => integration,
  );
  const { azureHelpUrl } = deploymentSettings;
  useEffect(() => {
    void dispatch(toldByClient(authThunks.getRemoteUserCreateFlag()));
  }, [dispatch]);
  return (
    <Section>
      <Message>
        {formatMessage({ id: 'console.methods.reset_about' })}{' '}
        {azureHelpUrl && (
          <ExternalLink href={azureHelpUrl}>
            {formatMessage({ id: 'console.methods.azure_link' })}
          </ExternalLink>
        )}
      </Message>
      <Toggle
        label={formatMessage({ id: 'console.methods.reset_enabled' })}
        checked={flag.value === true}
        disabled={isLoading}
        onChange={({ target }) =>
          void dispatch(toldByClient(authThunks.setRemoteUserCreateFlag({ value: target.checked })))
        }
      />
    </Section>
  );
}

function toldByClient(command: Command<Promise<unknown>>): Command<Promise<unknown>> {
  return (dispatch) => dispatch(command).catch(passOver);
}
