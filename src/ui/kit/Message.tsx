import type { ComponentProps, ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from './Button';
import { classNames } from './classNames';
import { Icon } from './Icon';
import type { IconName } from './icons';

export type MessageKind = 'info' | 'success' | 'warning' | 'error';

export interface MessageProps extends ComponentProps<'div'> {
  readonly kind?: MessageKind;
  readonly header?: ReactNode;
  /** Replaces the icon of the kind; `null` shows none. */
  readonly icon?: IconName | null;
  readonly size?: 'tiny';
  /** Shows a close button. */
  readonly onDismiss?: () => void;
  /** The name of that button; otherwise "Close". */
  readonly dismissLabel?: string;
}

const KIND_ICONS = {
  info: 'info circle',
  success: 'check circle',
  warning: 'warning',
  error: 'exclamation circle',
} as const;

/** A note inside the page: `<Message kind="error" header="Not saved">Try again in a minute.</Message>`. Errors are read out at once. */
export function Message({
  kind = 'info',
  header,
  icon = KIND_ICONS[kind],
  size,
  onDismiss,
  dismissLabel,
  className,
  children,
  ...rest
}: MessageProps) {
  const intl = useIntl();
  return (
    <div
      role={kind === 'error' ? 'alert' : undefined}
      {...rest}
      className={classNames('ui', size, kind, 'message', className)}
    >
      {icon && <Icon name={icon} />}
      <div className="content">
        {header != null && header !== '' && <div className="header">{header}</div>}
        {children}
      </div>
      {onDismiss && (
        <Button
          transparent
          size="small"
          icon="close"
          aria-label={dismissLabel ?? intl.formatMessage({ id: 'label.close' })}
          onClick={onDismiss}
        />
      )}
    </div>
  );
}
