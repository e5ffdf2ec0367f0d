import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Toast } from './Toast';
import styles from './ToastStack.module.css';

/** The short notices over the page, the latest at the bottom. */
export function ToastStack() {
  const { formatMessage } = useIntl();
  const toasts = useAppSelector((state) => state.toastNotifications);
  return (
    <section
      aria-label={formatMessage({ id: 'ui.toasts.name' })}
      aria-live="polite"
      data-above-dialogs
      className={styles.stack}
    >
      {toasts.map((toast) => (
        <Toast key={toast.key} toast={toast} />
      ))}
    </section>
  );
}
