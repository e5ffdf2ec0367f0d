import { type CSSProperties, useSyncExternalStore } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Toast } from './Toast';
import styles from './ToastStack.module.css';

/** The short notices over the page, the latest at the bottom. */
export function ToastStack() {
  const { formatMessage } = useIntl();
  const toasts = useAppSelector((state) => state.toastNotifications);
  const covered = useSyncExternalStore(watchCovered, getCovered);
  return (
    <section
      aria-label={formatMessage({ id: 'ui.toasts.name' })}
      aria-live="polite"
      data-above-dialogs
      className={styles.stack}
      style={{ '--covered': `${covered}px` } as CSSProperties}
    >
      {toasts.map((toast) => (
        <Toast key={toast.key} toast={toast} />
      ))}
    </section>
  );
}

function watchCovered(onChange: () => void) {
  window.visualViewport?.addEventListener('resize', onChange);
  window.visualViewport?.addEventListener('scroll', onChange);
  return () => {
    window.visualViewport?.removeEventListener('resize', onChange);
    window.visualViewport?.removeEventListener('scroll', onChange);
  };
}

/** How much of the window's foot is out of sight, in pixels: a phone's keyboard lies over it. */
function getCovered(): number {
  const view = window.visualViewport;
  return view ? Math.max(0, Math.round(window.innerHeight - view.offsetTop - view.height)) : 0;
}
