import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Message } from '#/ui/kit/Message';
import { EMAIL_TEST_CONTEXTS } from '../records';
import styles from './PrimaryTestResult.module.css';

/** Whether the message has left that the company's mailbox has sent to itself. */
export function PrimaryTestResult({ address }: { readonly address: string }) {
  const { formatMessage } = useIntl();
  const hasPassed = useAppSelector(({ integration }) => integration.emailTestConnectionSuccess);
  const isAnswered = useAppSelector(
    ({ integration }) =>
      integration.testConnectionSent &&
      integration.emailAccountTestConnection === EMAIL_TEST_CONTEXTS.PRIMARY,
  );
  return (
    <output className={styles.result}>
      {isAnswered && hasPassed && (
        <Message kind="success" header={formatMessage({ id: 'console.common.connection_test' })}>
          {formatMessage({ id: 'console.inboxes.sent_to' }, { address })}
          <br />
          {formatMessage({ id: 'console.inboxes.verify' })}
        </Message>
      )}
      {isAnswered && !hasPassed && (
        <Message kind="error" header={formatMessage({ id: 'console.inboxes.primary_failed' })} />
      )}
    </output>
  );
}
