import { useState, type ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { FormDialog } from '#/lumeno/admin/page/FormDialog';
import type { DialogSubmit } from '#/lumeno/admin/page/useDialogSubmit';
import type { DialogProps } from '#/ui/kit/Dialog';
import { Trigger, type TriggerElement } from '#/ui/kit/Trigger';
import { EditorModalForm } from './EditorModalForm';

interface EditorModalProps {
  /** Opens the dialog, and stays where it is. */
  readonly trigger: TriggerElement;
  readonly headerContent: string;
  readonly acceptContent?: string;
  readonly isAcceptDisabled?: boolean;
  readonly modalSize?: DialogProps['size'];
  /**
   * Gets what closes the dialog, which stays open until then. While a promise runs the dialog is busy, and when that
   * rejects it says why.
   */
  readonly onAccept: (close: () => void) => ReturnType<DialogSubmit>;
  /** People have closed it themselves. */
  readonly onCancel?: () => void;
  readonly children?: ReactNode;
}

/**
 * A dialog of the workflow editor with the button that opens it. It begins anew each time:
 *
 * `<EditorModal trigger={<Button>Add</Button>} headerContent="Add Task" onAccept={(close) => add().then(close)}><EditorModal.Form form="AddTaskForm" initialValues={{ name: '' }}>...</EditorModal.Form></EditorModal>`
 */
export function EditorModal({
  trigger,
  headerContent,
  acceptContent,
  isAcceptDisabled = false,
  modalSize,
  onAccept,
  onCancel,
  children,
}: EditorModalProps) {
  const { formatMessage } = useIntl();
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <Trigger element={trigger} onClick={() => setOpen(true)} />
      <FormDialog
        open={isOpen}
        size={modalSize}
        title={headerContent}
        submitLabel={acceptContent ?? formatMessage({ id: 'label.accept' })}
        canSubmit={!isAcceptDisabled}
        closeOnDimmerClick
        onClose={() => {
          close();
          onCancel?.();
        }}
        onDone={() => undefined}
        onSubmit={() => onAccept(close)}
      >
        {children}
      </FormDialog>
    </>
  );
}

EditorModal.Form = EditorModalForm;
