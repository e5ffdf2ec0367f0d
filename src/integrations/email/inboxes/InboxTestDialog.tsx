/*
 * Puts the state of an inbox's connection test into words for the shared test dialog. The test
 * belongs to the caller, who starts it; here it is just read and closed.
 */
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { ConnectionTestDialog } from '../../connection/ConnectionTestDialog';
import type { useInboxTest } from './useInboxTest';

/**
 * Indexed directly by the result, so a further result would need its entry here.
 */
const WORDS = {
  running: 'console.sources.testing',
  passed: 'console.inboxes.test_passed',
  failed: 'console.inboxes.test_failed',
} as const;

export function InboxTestDialog({ test }: { readonly test: ReturnType<typeof useInboxTest> }) {
  const { formatMessage } = useIntl();
  const { close, isOpen, name, result } = test;
  // A running test and a passed one share a title; a failure has its own.
  const title =
    result === 'failed' ? 'console.inboxes.test_failed_title' : 'console.inboxes.test_title';
  return (
    <ConnectionTestDialog
      open={isOpen}
      onClose={close}
      title={formatMessage({ id: title }, { name })}
      result={result}
      actions={
        <Button primary onClick={close}>
          {formatMessage({ id: 'label.ok' })}
        </Button>
      }
    >
      {formatMessage({ id: WORDS[result] })}
    </ConnectionTestDialog>
  );
}
