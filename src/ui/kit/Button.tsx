import { cloneElement, type ComponentProps, type MouseEvent, type ReactElement } from 'react';
import { classNames } from './classNames';
import { Icon } from './Icon';
import type { IconName } from './icons';

export interface ButtonProps extends ComponentProps<'button'> {
  /** The one thing that the screen wants done, in the tenant's colour. */
  readonly primary?: boolean;
  /** Confirms something good, in green. */
  readonly positive?: boolean;
  /** Deletes or refuses, in red. */
  readonly negative?: boolean;
  /** Light, with a thin border: for everything that isn't the main step. Mixes with the three above. */
  readonly basic?: boolean;
  /** No surface until the pointer is on it: for rows of icons, and on coloured ground. */
  readonly transparent?: boolean;
  /** Looks like a link inside a text. */
  readonly text?: boolean;
  /** Without children the button shows only this icon and needs an `aria-label`. */
  readonly icon?: IconName;
  /** Puts the icon behind the text. */
  readonly iconAtEnd?: boolean;
  /** Shows a spinner in place of the text and ignores presses; the button keeps its size and its focus. */
  readonly loading?: boolean;
  /** Looks pressed; say `aria-pressed` too where it is a switch. */
  readonly active?: boolean;
  readonly circular?: boolean;
  /** As wide as its surroundings. */
  readonly fluid?: boolean;
  readonly size?: 'small' | 'large';
  /** Draws this element in the button's look, for links: `render={<Link to={path} />}`. */
  readonly render?: ReactElement<{ className?: string }>;
}

/**
 * A button. It never submits a form unless told to with `type="submit"`.
 *
 * `<Button primary onClick={save}>Save</Button>`
 * `<Button basic icon="trash" aria-label="Delete" onClick={remove} />`
 */
export function Button({
  primary,
  positive,
  negative,
  basic,
  transparent,
  text,
  icon,
  iconAtEnd,
  loading,
  active,
  circular,
  fluid,
  size,
  render,
  className,
  children,
  onClick,
  ...rest
}: ButtonProps) {
  const isIconOnly = icon != null && (children == null || children === '');
  const picture = icon && <Icon name={icon} />;
  const props = {
    ...rest,
    className: classNames(
      'ui',
      size,
      fluid && 'fluid',
      circular && 'circular',
      basic && 'basic',
      transparent && 'transparent',
      text && 'text',
      primary && 'primary',
      positive && 'positive',
      negative && 'negative',
      loading && 'loading',
      active && 'active',
      isIconOnly && 'icon',
      'button',
      className,
    ),
    'aria-busy': loading || undefined,
    'aria-disabled': loading || rest['aria-disabled'],
    onClick: loading ? (event: MouseEvent<HTMLButtonElement>) => event.preventDefault() : onClick,
    children: (
      <>
        {!iconAtEnd && picture}
        {isIconOnly || typeof children !== 'string' ? children : <span>{children}</span>}
        {iconAtEnd && picture}
      </>
    ),
  };
  return render ? cloneElement(render, props) : <button type="button" {...props} />;
}
