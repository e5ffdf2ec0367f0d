import { useCallback } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { Button } from '#/ui/kit/Button';
import { Dialog } from '#/ui/kit/Dialog';
import { Icon } from '#/ui/kit/Icon';
import { Message } from '#/ui/kit/Message';
import { LongCardList } from '#/ui/lists/LongCardList';
import { csvHistoryThunks } from '../csvHistoryCommands';
import styles from './CsvImportReportModal.module.css';

interface CsvImportReportModalProps {
  readonly instanceId: number;
  readonly title: string;
  readonly negative: boolean;
  readonly onClose: () => void;
}

/** What the server has to say of one list: often a line for each row that it could not read. */
export function CsvImportReportModal({
  instanceId,
  title,
  negative,
  onClose,
}: CsvImportReportModalProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const record = useAppSelector(({ integration }) => integration.csv_upload_instances[instanceId]);
  const { state, reload } = useLoad(
    useCallback(
      () => dispatch(csvHistoryThunks.loadHistoryInstance(instanceId)),
      [dispatch, instanceId],
    ),
  );
  const messages = [record?.parse_json_response?.message ?? []].flat();
  return (
    <Dialog
      open
      header={
        <span className={negative ? styles.negative : undefined}>
          <Icon name={negative ? 'warning' : 'info circle'} /> {title}
        </span>
      }
      onClose={onClose}
      actions={
        <Button primary icon="check" onClick={onClose}>
          {formatMessage({ id: 'label.close' })}
        </Button>
      }
    >
      <LoadFrame
        state={state}
        onRetry={reload}
        isEmpty={messages.length === 0}
        empty={formatMessage({ id: 'console.csv.empty_report' })}
      >
        {/* So that the arrow keys scroll through it. */}
        <LongCardList
          tabIndex={0}
          aria-label={title}
          cardIds={messages.map((_message, index) => index)}
        >
          {(index) => (
            <li className={styles.message}>
              <Message kind={negative ? 'error' : 'info'} role="none">
                {messages[index]}
              </Message>
            </li>
          )}
        </LongCardList>
      </LoadFrame>
    </Dialog>
  );
}
