import { useIntl } from '#/i18n/useIntl';

/** What it means that the agent reads the mailbox. */
export function ReadInboxHint() {
  const { formatMessage } = useIntl();
  return (
    <em>
      {formatMessage({ id: 'console.inboxes.read_what' })}
      <br />
      {formatMessage({ id: 'console.inboxes.read_how' })}
    </em>
  );
}
