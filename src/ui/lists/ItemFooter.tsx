import type { ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';

export interface ItemFooterProps {
  readonly meta?: ReactNode;
  readonly price?: ReactNode;
  readonly quantity?: number;
  /** Mostly a button; it is pressed on its own. */
  readonly action?: ReactNode;
}

/** What stands below an entry: a note, what it costs, and its button. */
export function ItemFooter({ meta, price, quantity, action }: ItemFooterProps) {
  const { formatMessage } = useIntl();
  if (meta == null && price == null && action == null) return null;
  const hasWords = meta != null || price != null;
  return (
    <div className="item-footer">
      {meta != null && <div className="meta">{meta}</div>}
      {price != null && Boolean(quantity) && (
        <div className="meta">{withLabel(formatMessage({ id: 'label.quantity' }), quantity)}</div>
      )}
      {price != null && <div className="price">{price}</div>}
      {action != null && <div className={hasWords ? 'action' : 'action fluid'}>{action}</div>}
    </div>
  );
}
