import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { Button, type ButtonProps } from '#/ui/kit/Button';

export interface CloseButtonProps extends Omit<ButtonProps, 'text'> {
  /** What it reads. Screen readers always hear that it closes something. */
  readonly text?: MessageId;
}

/** The way out of a dialog: `<CloseButton onClick={close} />`. */
export function CloseButton({ text = 'label.exit', ...rest }: CloseButtonProps) {
  const intl = useIntl();
  return (
    <Button
      // See `DialogFrame`.
      data-dialog-dismiss=""
      transparent
      size="small"
      icon="close"
      aria-label={intl.formatMessage({ id: 'label.close' })}
      {...rest}
    >
      {intl.formatMessage({ id: text })}
    </Button>
  );
}
