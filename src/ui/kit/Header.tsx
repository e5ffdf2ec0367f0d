import type { ComponentProps, ReactNode } from 'react';
import { classNames } from './classNames';
import { Icon } from './Icon';
import type { IconName } from './icons';

export interface HeaderProps extends ComponentProps<'h2'> {
  /** The level in the page's order of headings; its size follows unless `size` is given. */
  readonly as?: 'h1' | 'h2' | 'h3' | 'h4' | 'h5' | 'h6' | 'div';
  readonly size?: 'small' | 'medium' | 'large' | 'huge';
  readonly icon?: IconName;
  /** A quieter line below. */
  readonly sub?: ReactNode;
  /** Draws a line under it. */
  readonly dividing?: boolean;
}

/** A heading: `<Header as="h2" sub="12 open">Cases</Header>`. */
export function Header({
  as: Element = 'h2',
  size,
  icon,
  sub,
  dividing,
  className,
  children,
  ...rest
}: HeaderProps) {
  return (
    <Element
      {...rest}
      className={classNames('ui', size, dividing && 'dividing', 'header', className)}
    >
      {icon && <Icon name={icon} />}
      {children}
      {sub != null && <span className="sub">{sub}</span>}
    </Element>
  );
}
