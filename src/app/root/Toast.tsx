import { useCallback, useEffect, useState, type MouseEvent } from 'react';
import type { ToastRecord } from '#/backend/toasts/records';
import { toastActions } from '#/backend/toasts/toastActions';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Message } from '#/ui/kit/Message';
import styles from './ToastStack.module.css';

/** Goes away after its own time, but not while somebody points at it or has the focus in it. */
export function Toast({ toast }: { readonly toast: ToastRecord }) {
  const { title, message, className, clickHandler, dismissAfter, key } = toast;
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [isHeld, setHeld] = useState(false);
  const remove = useCallback(() => dispatch(toastActions.removeToast(key)), [dispatch, key]);

  useEffect(() => {
    if (!dismissAfter || isHeld) return undefined;
    const timer = setTimeout(remove, dismissAfter);
    return () => clearTimeout(timer);
  }, [dismissAfter, isHeld, remove]);

  const handlePress = () => {
    remove();
    clickHandler?.click();
  };
  // The whole notice can be pressed, but its buttons speak for themselves, and its text may be copied.
  const handleClick = ({ target }: MouseEvent) => {
    const isOnButton = target instanceof Element && target.closest('button') !== null;
    if (!isOnButton && !window.getSelection()?.toString()) handlePress();
  };

  return (
    <Message
      kind={className === 'warn' ? 'warning' : className}
      header={title}
      className={styles.toast}
      dismissLabel={formatMessage({ id: 'label.close' })}
      onDismiss={remove}
      onClick={handleClick}
      onPointerEnter={() => setHeld(true)}
      onPointerLeave={() => setHeld(false)}
      onFocus={() => setHeld(true)}
      onBlur={() => setHeld(false)}
    >
      {message && <p className={styles.text}>{message}</p>}
      {clickHandler?.action && (
        <Button text onClick={handlePress}>
          {clickHandler.action}
        </Button>
      )}
    </Message>
  );
}
