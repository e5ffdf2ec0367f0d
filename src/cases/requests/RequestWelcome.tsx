import { AgentWelcome } from '#/agent/speech/AgentWelcome';
import { useIntl } from '#/i18n/useIntl';

/** Beside the list while no request is chosen. */
export function RequestWelcome() {
  const { formatMessage } = useIntl();
  return (
    <AgentWelcome
      texts={[
        formatMessage({ id: 'message.welcome_request' }),
        formatMessage({ id: 'message.welcome_request_description' }),
      ]}
    />
  );
}
