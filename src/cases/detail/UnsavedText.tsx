import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Message } from '#/ui/kit/Message';
import styles from './CaseDetail.module.css';
import { selectTypedNote, selectTypedSummary } from './caseForm';

/** What somebody was writing when a colleague gave the case away. It can be copied at least. */
export function UnsavedText({ taskId }: { readonly taskId: number }) {
  const { formatMessage } = useIntl();
  const summary = useAppSelector((state) => selectTypedSummary(state, taskId));
  const note = useAppSelector((state) => selectTypedNote(state, taskId));
  if (!summary && !note) return null;
  return (
    <Message kind="warning" header={formatMessage({ id: 'ui.profile.not_saved' })}>
      {summary && <p className={styles.typed}>{summary}</p>}
      {note && <p className={styles.typed}>{note}</p>}
    </Message>
  );
}
