import { cloneElement, type MouseEventHandler, type ReactElement, type ReactNode } from 'react';
import { classNames } from './classNames';

export interface ListEntryProps {
  /** An icon, picture or avatar before the words. */
  readonly image?: ReactNode;
  readonly header?: ReactNode;
  readonly description?: ReactNode;
  /** Stands at the end and is pressed on its own. */
  readonly action?: ReactNode;
  readonly active?: boolean;
  readonly disabled?: boolean;
  readonly onClick?: MouseEventHandler<HTMLElement>;
  /** Makes the entry a link: `render={<Link to={path} />}`. */
  readonly render?: ReactElement<{ className?: string }>;
  readonly className?: string;
  readonly children?: ReactNode;
}

/** One entry of a `List`: `<ListEntry image={<Icon name="user" />} header="Ada" description="HR" onClick={open} />`. */
export function ListEntry({
  image,
  header,
  description,
  action,
  active,
  disabled,
  onClick,
  render,
  className,
  children,
}: ListEntryProps) {
  const inside = (
    <>
      {image != null && <span className="picture">{image}</span>}
      <span className="content">
        {header != null && <span className="header">{header}</span>}
        {children}
        {description != null && <span className="description">{description}</span>}
      </span>
    </>
  );
  const props = {
    className: 'body',
    'aria-current': active || undefined,
    onClick,
    children: inside,
  };
  return (
    <li className={classNames(active && 'active', disabled && 'disabled', 'item', className)}>
      {render && !disabled && cloneElement(render, props)}
      {!render && onClick && <button type="button" disabled={disabled} {...props} />}
      {(render ? disabled : !onClick) && <div className="body">{inside}</div>}
      {action != null && <div className="action">{action}</div>}
    </li>
  );
}
