import { cloneElement, type ComponentProps, type ReactElement, type ReactNode } from 'react';
import { classNames } from './classNames';

export interface MenuBarProps extends ComponentProps<'nav'> {
  readonly vertical?: boolean;
  /** Pages of a list, each a small box. */
  readonly pagination?: boolean;
}

/** Links or buttons that stay in sight, in a row or below each other: `<MenuBar aria-label="Settings" vertical>...</MenuBar>`. For a list that opens see `Menu`. */
export function MenuBar({ vertical, pagination, className, ...rest }: MenuBarProps) {
  return (
    <nav
      {...rest}
      className={classNames(
        'ui',
        vertical && 'vertical',
        pagination && 'pagination',
        'menu',
        className,
      )}
    />
  );
}

export interface MenuBarItemProps extends Omit<ComponentProps<'button'>, 'type'> {
  /** Leads to what is shown now. */
  readonly active?: boolean;
  /** Makes it a link: `render={<Link to={path} />}`. */
  readonly render?: ReactElement<{ className?: string; children?: ReactNode }>;
}

/** One entry of a `MenuBar`. */
export function MenuBarItem({ active, render, className, ...rest }: MenuBarItemProps) {
  const props = {
    ...rest,
    'aria-current': active ? ('page' as const) : undefined,
    className: classNames(active && 'active', 'item', className),
  };
  return render ? cloneElement(render, props) : <button type="button" {...props} />;
}
