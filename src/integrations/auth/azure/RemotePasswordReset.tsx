import { useEffect, useState } from 'react';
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
  // Shows the press at once, until the answer decides.
  const [pressed, setPressed] = useState<boolean>();
  const { azureHelpUrl } = deploymentSettings;
  useEffect(() => {
    void dispatch(toldByClient(authThunks.getRemoteUserCreateFlag()));
  }, [dispatch]);
  const change = async (value: boolean) => {
    setPressed(value);
    await dispatch(toldByClient(authThunks.setRemoteUserCreateFlag({ value })));
    setPressed(undefined);
  };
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
        checked={pressed ?? flag.value === true}
        disabled={isLoading}
        onChange={({ target }) => void change(target.checked)}
      />
    </Section>
  );
}

function toldByClient(command: Command<Promise<unknown>>): Command<Promise<unknown>> {
  return (dispatch) => dispatch(command).catch(passOver);
}
