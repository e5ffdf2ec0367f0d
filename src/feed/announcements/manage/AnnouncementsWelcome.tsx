import { AgentSpeech } from '#/agent/speech/AgentSpeech';
import { useIntl } from '#/i18n/useIntl';
import { BodyClassName } from '#/ui/theme/BodyClassName';

/** Beside the list while no announcement is chosen. */
export function AnnouncementsWelcome() {
  const { formatMessage } = useIntl();
  return (
    <BodyClassName className="main-padding">
      <AgentSpeech
        isAlone
        mood="happy"
        bubbles={[
          formatMessage({ id: 'message.communicate_key_messages' }),
          formatMessage({ id: 'message.filter_recipients_based_location' }),
          formatMessage({ id: 'message.announcements_can_either_be' }),
        ]}
      />
    </BodyClassName>
  );
}
