import { useIntl } from '#/i18n/useIntl';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';

/** What is left of a tab in which somebody has read a conversation. */
export function AdminInteractionsPage() {
  const { formatMessage } = useIntl();
  return (
    <ConsolePage title={formatMessage({ id: 'label.admin_title_interactions' })}>
      <p>{formatMessage({ id: 'console.drill_down.closed' })}</p>
    </ConsolePage>
  );
}
