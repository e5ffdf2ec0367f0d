import { ConfirmDialog, type ConfirmDialogProps } from '#/ui/kit/ConfirmDialog';

/** The kit's question before something that can't be taken back, as the screens' tests find it. */
export function ConfirmModal(props: ConfirmDialogProps) {
  return <ConfirmDialog {...props} data-testid="confirm_modal" />;
}
