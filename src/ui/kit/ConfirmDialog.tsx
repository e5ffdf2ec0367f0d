import { cloneElement, type CSSProperties, type ReactElement, type ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button, type ButtonProps } from './Button';
import { Dialog } from './Dialog';

export interface ConfirmDialogProps {
  readonly open: boolean;
  readonly header?: ReactNode;
  /** The question; otherwise "Are you sure?". */
  readonly content?: ReactNode;
  /** The text of the button, or a button of its own, which gets the handler. */
  readonly confirmButton?: string | ReactElement<ButtonProps>;
  readonly cancelButton?: string | ReactElement<ButtonProps>;
  /** What is confirmed deletes something: the button is red. */
  readonly negative?: boolean;
  /** The confirmed step is running. */
  readonly loading?: boolean;
  readonly onConfirm: () => void;
  readonly onCancel: () => void;
  readonly className?: string;
  readonly style?: CSSProperties;
}

/** Asks before something happens that can't be taken back: `<ConfirmDialog open={isAsking} negative content="Delete this group?" onConfirm={remove} onCancel={close} />`. */
export function ConfirmDialog({
  header,
  content,
  confirmButton,
  cancelButton,
  negative,
  loading,
  onConfirm,
  onCancel,
  ...rest
}: ConfirmDialogProps) {
  const intl = useIntl();
  const question = content ?? intl.formatMessage({ id: 'label.are_you_sure' });
  return (
    <Dialog
      {...rest}
      role="alertdialog"
      onClose={onCancel}
      closeButton={null}
      header={header ?? question}
      actions={
        <>
          {typeof cancelButton === 'object' ? (
            cloneElement(cancelButton, { onClick: onCancel })
          ) : (
            <Button basic onClick={onCancel}>
              {cancelButton ?? intl.formatMessage({ id: 'label.cancel' })}
            </Button>
          )}
          {typeof confirmButton === 'object' ? (
            cloneElement(confirmButton, { onClick: onConfirm })
          ) : (
            <Button primary={!negative} negative={negative} loading={loading} onClick={onConfirm}>
              {confirmButton ?? intl.formatMessage({ id: 'label.ok' })}
            </Button>
          )}
        </>
      }
    >
      {header == null ? null : question}
    </Dialog>
  );
}
