import { useState, type ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Dialog, type DialogProps } from '#/ui/kit/Dialog';
import { Message } from '#/ui/kit/Message';
import { useDialogSubmit, type DialogSubmit } from './useDialogSubmit';
import { AbandonQuestion } from '../../actions/AbandonQuestion';

export interface FormDialogProps extends Pick<DialogProps, 'open' | 'size' | 'closeOnDimmerClick'> {
  readonly title: string;
  /** The dialog is done, or was given up. Its owner closes it, and forgets what was typed. */
  readonly onClose: () => void;
  /** Keeps the dialog open until it has worked. */
  readonly onSubmit: DialogSubmit;
  /** What that does: "Create", "Invite". */
  readonly submitLabel: string;
  /** False while something is missing or wrong. */
  readonly canSubmit?: boolean;
  /** Somebody has typed something: whoever closes the dialog is asked first. */
  readonly isDirty?: boolean;
  /** Runs when it has worked; otherwise `onClose`. */
  readonly onDone?: () => void;
  /** Given, a button for the way back takes the place of "Cancel". */
  readonly onBack?: () => void;
  /** The fields. The first one has the focus. */
  readonly children?: ReactNode;
}

/**
 * A short form over the page. When it fails it says why, and stays open with all that was typed.
 *
 * `<FormDialog open={isOpen} title="New location" submitLabel="Create" isDirty={name !== ''} onSubmit={create} onClose={close}><Field label="Name">...</Field></FormDialog>`
 */
export function FormDialog({
  title,
  onClose,
  onSubmit,
  submitLabel,
  canSubmit = true,
  isDirty = false,
  onDone = onClose,
  onBack,
  children,
  ...rest
}: FormDialogProps) {
  const { formatMessage } = useIntl();
  const [isAsking, setAsking] = useState(false);
  const { isBusy, failure, run, forgetFailure } = useDialogSubmit(onSubmit, onDone);

  const leave = () => {
    setAsking(false);
    forgetFailure();
    onClose();
  };
  const handleClose = () => {
    if (isBusy) return;
    if (isDirty) setAsking(true);
    else leave();
  };
  const handleBack = () => {
    forgetFailure();
    onBack?.();
  };
  return (
    <>
      <Dialog
        closeOnDimmerClick={false}
        {...rest}
        header={title}
        onClose={handleClose}
        onSubmit={() => {
          if (canSubmit) void run();
        }}
        actions={
          <>
            <Button basic disabled={isBusy} onClick={onBack ? handleBack : handleClose}>
              {formatMessage({ id: onBack ? 'label.back' : 'label.cancel' })}
            </Button>
            <Button type="submit" primary loading={isBusy} disabled={!canSubmit}>
              {submitLabel}
            </Button>
          </>
        }
      >
        {failure && <Message kind="error">{failure}</Message>}
        <div data-unsaved={isDirty || undefined}>{children}</div>
      </Dialog>
      <AbandonQuestion open={isAsking} onCancel={() => setAsking(false)} onConfirm={leave} />
    </>
  );
}
