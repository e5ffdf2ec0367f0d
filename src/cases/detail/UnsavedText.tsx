import { useAppSelector } from '#/core/store/hooks';
import type { RootState } from '#/core/store/rootState';
import { useIntl } from '#/i18n/useIntl';
import { Message } from '#/ui/kit/Message';
import styles from './CaseDetail.module.css';
import { getCaseFormName, getNoteFormName } from './caseForm';

/** What somebody was writing when a colleague gave the case away. It can be copied at least. */
export function UnsavedText({ taskId }: { readonly taskId: number }) {
  const { formatMessage } = useIntl();
  const summary = useAppSelector((state) => selectTyped(state, getCaseFormName(taskId), 'title'));
  const note = useAppSelector((state) => selectTyped(state, getNoteFormName(taskId), 'notes'));
  if (!summary && !note) return null;
  return (
    <Message kind="warning" header={formatMessage({ id: 'ui.profile.not_saved' })}>
      {summary && <p className={styles.typed}>{summary}</p>}
      {note && <p className={styles.typed}>{note}</p>}
    </Message>
  );
}

function selectTyped(state: RootState, form: string, field: string): string {
  const { initialValues, values } = state.form[form] ?? {};
  const text = values?.[field];
  return typeof text === 'string' && text !== initialValues?.[field] ? text : '';
}
