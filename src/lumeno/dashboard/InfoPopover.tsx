import { useId, type CSSProperties } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Popover } from '../Popover';
import styles from './InfoPopover.module.css';

interface InfoPopoverProps {
  readonly message?: string;
  /** What is explained. */
  readonly subject?: string;
  /** Where the button stands. */
  readonly style?: CSSProperties;
}

/** A small button that explains what is beside it: `<InfoPopover subject="Countries" message="Interactions per country" />`. */
export function InfoPopover({ message, subject, style }: InfoPopoverProps) {
  const { formatMessage } = useIntl();
  const subjectId = useId();
  const info = formatMessage({ id: 'console.dashboard.info' });
  return (
    <>
      <span id={subjectId} hidden>
        {subject}
      </span>
      <Popover
        aria-label={info}
        tabIndex={-1}
        className={styles.message}
        trigger={
          <Button
            basic
            circular
            size="small"
            icon="info circle"
            aria-label={info}
            aria-describedby={subjectId}
            style={style}
          />
        }
      >
        {message || formatMessage({ id: 'console.dashboard.no_message' })}
      </Popover>
    </>
  );
}
