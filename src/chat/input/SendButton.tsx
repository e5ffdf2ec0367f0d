import { useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Icon } from '#/ui/kit/Icon';
import styles from './SendButton.module.css';

interface SendButtonProps {
  readonly disabled: boolean;
  readonly onClick: () => void;
}

/** Its paper plane takes off with each message. A double click is one. */
export function SendButton({ disabled, onClick }: SendButtonProps) {
  const { formatMessage } = useIntl();
  const [flights, setFlights] = useState(0);
  return (
    <Button
      primary
      circular
      className={styles.button}
      aria-label={formatMessage({ id: 'label.send' })}
      disabled={disabled}
      // The text keeps the focus, and a phone its keyboard.
      onMouseDown={(event) => event.preventDefault()}
      onClick={({ detail }) => {
        if (detail > 1) return;
        setFlights(flights + 1);
        onClick();
      }}
    >
      <Icon key={flights} name="send" className={flights > 0 ? styles.flying : undefined} />
    </Button>
  );
}
