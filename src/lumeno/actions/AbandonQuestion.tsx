import { useIntl } from '#/i18n/useIntl';
import { ConfirmDialog, type ConfirmDialogProps } from '#/ui/kit/ConfirmDialog';

/** Asks before changes are lost that nobody has saved. */
export function AbandonQuestion(
  props: Pick<ConfirmDialogProps, 'open' | 'onCancel' | 'onConfirm'>,
) {
  const { formatMessage } = useIntl();
  return (
    <ConfirmDialog
      {...props}
      negative
      header={formatMessage({ id: 'console.lumeno.abandon_changes' })}
      cancelButton={formatMessage({ id: 'console.lumeno.keep_editing' })}
      confirmButton={formatMessage({ id: 'label.discard' })}
    />
  );
}
