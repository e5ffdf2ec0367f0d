import { useIntl } from '#/i18n/useIntl';
import { Label } from '#/ui/kit/Label';
import styles from './MainNavigation.module.css';

/** How many messages nobody has read yet; nothing when there are none. */
export function UnreadBadge({ count }: { readonly count: number }) {
  const { formatMessage } = useIntl();
  if (count <= 0) return null;
  return (
    <Label circular size="small" tone="primary" className={styles.badge}>
      <span aria-hidden>{count > 9 ? '9+' : count}</span>
      <span className="only-heard">{formatMessage({ id: 'ui.frame.unread' }, { count })}</span>
    </Label>
  );
}
