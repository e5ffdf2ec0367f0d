import type { CSSProperties } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Popover } from '../Popover';
import styles from './InfoPopover.module.css';

interface InfoPopoverProps {
  readonly message?: string;
  /** Where the button stands. */
  readonly style?: CSSProperties;
}

/** A small button that explains what is beside it: `<InfoPopover message="Interactions per country" />`. */
export function InfoPopover({ message, style }: InfoPopoverProps) {
  const { formatMessage } = useIntl();
  const info = formatMessage({ id: 'console.dashboard.info' });
  return (
    <Popover
      aria-label={info}
      tabIndex={-1}
      className={styles.message}
      trigger={
        <Button basic circular size="small" icon="info circle" aria-label={info} style={style} />
      }
    >
      {message || formatMessage({ id: 'console.dashboard.no_message' })}
    </Popover>
  );
}
