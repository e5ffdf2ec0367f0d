import { useIntl } from '#/i18n/useIntl';
import { ConfirmDialog, type ConfirmDialogProps } from '#/ui/kit/ConfirmDialog';

interface AbandonQuestionProps extends Pick<ConfirmDialogProps, 'open' | 'onCancel' | 'onConfirm'> {
  /** In the page's own words. */
  readonly question?: string;
}

/** Asks before changes are lost that nobody has saved. */
export function AbandonQuestion({ question, ...props }: AbandonQuestionProps) {
  const { formatMessage } = useIntl();
  return (
    <ConfirmDialog
      {...props}
      negative
      header={question ?? formatMessage({ id: 'console.lumeno.abandon_changes' })}
      cancelButton={formatMessage({ id: 'console.lumeno.keep_editing' })}
      confirmButton={formatMessage({ id: 'console.lumeno.discard' })}
    />
  );
}
