import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';

interface EditorSaveButtonProps {
  /** Something is missing or wrong: nothing can be saved yet. */
  readonly erroed?: boolean;
  /** There is nothing to save. */
  readonly saved?: boolean;
  readonly loading?: boolean;
  readonly text?: string;
  readonly onSaveFunc: () => void;
}

/** Saves, and shows how that stands. */
export function EditorSaveButton({
  erroed = false,
  saved = true,
  loading = false,
  text,
  onSaveFunc,
}: EditorSaveButtonProps) {
  const { formatMessage } = useIntl();
  if (erroed || saved) {
    const reason = formatMessage({
      id: erroed ? 'console.workflow.has_errors' : 'console.common.saved',
    });
    return (
      <Button
        basic
        // Unlike a disabled one it keeps the focus of whoever has just saved.
        aria-disabled
        icon={erroed ? 'exclamation' : 'check'}
        aria-label={reason}
        title={reason}
      />
    );
  }
  return (
    <Button primary loading={loading} onClick={onSaveFunc}>
      {text ?? formatMessage({ id: 'label.save' })}
    </Button>
  );
}
