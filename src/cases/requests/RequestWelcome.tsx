import { AgentSpeech } from '#/agent/speech/AgentSpeech';
import { useIntl } from '#/i18n/useIntl';
import { BodyClassName } from '#/ui/theme/BodyClassName';

/** Beside the list while no request is chosen. */
export function RequestWelcome() {
  const { formatMessage } = useIntl();
  return (
    <BodyClassName className="main-padding">
      <AgentSpeech
        isAlone
        mood="happy"
        bubbles={[
          formatMessage({ id: 'message.welcome_request' }),
          formatMessage({ id: 'message.welcome_request_description' }),
        ]}
      />
    </BodyClassName>
  );
}
