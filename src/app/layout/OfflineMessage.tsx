import { useAppSelector } from '#/core/store/hooks';
import { getTenantFeatureFlags } from '#/core/tenant/tenantSelectors';
import { useIntl } from '#/i18n/useIntl';
import { Icon } from '#/ui/kit/Icon';
import styles from './OfflineMessage.module.css';
import { useIsOffline } from './useIsOffline';

/** Says over the page that the device has no connection, where the company wants that. Nothing moves for it. */
export function OfflineMessage() {
  const { formatMessage } = useIntl();
  const isWanted = useAppSelector((state) => Boolean(getTenantFeatureFlags(state).offlineMessage));
  const isShown = useIsOffline() && isWanted;
  return (
    <output className={styles.place}>
      {isShown && (
        <span data-component="OfflineMessage" className={styles.message}>
          <Icon name="warning" />
          <span>
            <b>{formatMessage({ id: 'ui.frame.warning' })}</b>{' '}
            {formatMessage({ id: 'ui.frame.offline' })}
          </span>
        </span>
      )}
    </output>
  );
}
