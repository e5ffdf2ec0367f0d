import { useState, type MouseEvent, type ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { classNames } from '#/ui/kit/classNames';
import { Dialog } from '#/ui/kit/Dialog';
import { Trigger, type TriggerElement } from '#/ui/kit/Trigger';
import styles from './Lightbox.module.css';

export interface LightboxProps {
  /** Given, the owner decides; otherwise the trigger opens it, and every way out closes it. */
  readonly open?: boolean;
  readonly trigger?: TriggerElement;
  /** Asks to close: a press beside the picture comes with its event, Escape without. */
  readonly onClick?: (event?: MouseEvent) => void;
  readonly id?: string;
  readonly className?: string;
  /** Names what is shown, for screen readers. */
  readonly 'aria-label'?: string;
  readonly children: ReactNode;
}

/** Shows a picture, a chart or a page over everything else, as large as it fits. */
export function Lightbox({
  open,
  trigger,
  onClick,
  id,
  className,
  children,
  ...rest
}: LightboxProps) {
  const intl = useIntl();
  const [isOpen, setOpen] = useState(false);
  const close = (event?: MouseEvent) => {
    setOpen(false);
    onClick?.(event);
  };
  return (
    <>
      {trigger && (
        <Trigger element={trigger} aria-haspopup="dialog" onClick={() => setOpen(true)} />
      )}
      <Dialog
        id={id}
        data-component="Lightbox"
        open={open ?? isOpen}
        onClose={() => close()}
        isBare
        size="full"
        closeButton={null}
        aria-label={rest['aria-label'] ?? intl.formatMessage({ id: 'label.preview' })}
        className={classNames(className, styles.lightbox, 'flex')}
      >
        {/* oxlint-disable-next-line jsx-a11y/click-events-have-key-events, jsx-a11y/no-static-element-interactions -- Escape and the button do the same */}
        <div
          className={styles.ground}
          onClick={(event) => event.target === event.currentTarget && close(event)}
        >
          {children}
        </div>
        <Button
          circular
          icon="close"
          className={styles.close}
          // Of what is shown, a gallery marks its own picture, which comes before this.
          data-autofocus
          aria-label={intl.formatMessage({ id: 'label.close' })}
          onClick={close}
        />
      </Dialog>
    </>
  );
}
