import { Link } from '#/core/routes/Link';
import { Button, type ButtonProps } from '#/ui/kit/Button';
import { classNames } from '#/ui/kit/classNames';
import { ExternalLink } from '#/ui/text/ExternalLink';
import styles from './actions.module.css';

export interface ActionButtonProps extends Omit<ButtonProps, 'render'> {
  /** A page of the application, or an address outside it, where pressing doesn't do something right here. */
  readonly to?: string;
  readonly href?: string;
}

/** How it may look elsewhere. */
export type ActionButtonLook = Pick<ActionButtonProps, 'basic' | 'primary'>;

/** The button on the front of a card. */
export function ActionButton({ to, href, className, ...rest }: ActionButtonProps) {
  const target = to !== undefined ? <Link to={to} /> : href && <ExternalLink href={href} />;
  return (
    <Button
      basic
      {...rest}
      className={classNames('card-action-button', styles.button, className)}
      render={target || undefined}
    />
  );
}
