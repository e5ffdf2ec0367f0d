/*
 * Hands three translated texts to AgentWelcome in the order they are listed; it keeps no state and
 * loads nothing itself.
 */
import { AgentWelcome } from '#/agent/speech/AgentWelcome';
import { useIntl } from '#/i18n/useIntl';

/** Beside the list while no announcement is chosen. */
export function AnnouncementsWelcome() {
  const { formatMessage } = useIntl();
  return (
    <AgentWelcome
      texts={[
        formatMessage({ id: 'message.communicate_key_messages' }),
        formatMessage({ id: 'message.filter_recipients_based_location' }),
        formatMessage({ id: 'message.announcements_can_either_be' }),
      ]}
    />
  );
}
