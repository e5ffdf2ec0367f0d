import { useEffect, useEffectEvent } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button, type ButtonProps } from '../kit/Button';

interface TryAgainButtonProps extends Omit<ButtonProps, 'onClick' | 'children'> {
  /** Loads what could not be loaded. */
  readonly onTry: () => void;
}

/** For so many milliseconds after the device has come online, what was asked for before may still fail. */
const LATE_FAILURES = 5000;
const PAUSE = 1000;

let onlineSince = 0;
globalThis.window?.addEventListener('online', () => {
  onlineSince = Date.now();
});

/** Stands beside the words that something could not be loaded. When the device is online again, it presses itself. */
export function TryAgainButton({ onTry, ...look }: TryAgainButtonProps) {
  const { formatMessage } = useIntl();
  const handleOnline = useEffectEvent(() => {
    if (!look.loading) onTry();
  });
  useEffect(() => {
    const listen = () => handleOnline();
    const isLate = Date.now() - onlineSince < LATE_FAILURES;
    const timer = isLate ? setTimeout(listen, PAUSE) : undefined;
    window.addEventListener('online', listen);
    return () => {
      clearTimeout(timer);
      window.removeEventListener('online', listen);
    };
  }, []);
  return (
    <Button basic {...look} onClick={onTry}>
      {formatMessage({ id: 'ui.failure.try_again' })}
    </Button>
  );
}
