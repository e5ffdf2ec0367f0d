import type { ComponentProps, ReactNode } from 'react';
import { classNames } from './classNames';
import { useFieldWiring } from './fieldWiring';
import { Icon } from './Icon';
import type { IconName } from './icons';

export interface InputProps extends Omit<ComponentProps<'input'>, 'size'> {
  readonly icon?: IconName;
  /** Puts the icon before the text. */
  readonly iconAtStart?: boolean;
  /** Shows that something is being looked up for what was typed. */
  readonly loading?: boolean;
  /** Without border and ground, for text edited in place. */
  readonly transparent?: boolean;
  /** As wide as its surroundings; inside a `Field` it always is. */
  readonly fluid?: boolean;
  readonly size?: 'small' | 'large';
  /** Stands joined to the start of the input: "https://", a unit. */
  readonly addon?: ReactNode;
  /** Stands joined to the end of the input, mostly a `Button`. */
  readonly action?: ReactNode;
}

/**
 * A line of text of any input type; numbers have their own `NumberInput`. All properties of an `input` element go to it, `ref` too; `className` and `style` go to the box around it.
 *
 * `<Input type="search" icon="search" aria-label="Search" value={term} onChange={(event) => setTerm(event.target.value)} />`
 */
export function Input({
  icon,
  iconAtStart,
  loading,
  transparent,
  fluid,
  size,
  addon,
  action,
  className,
  style,
  type = 'text',
  ...rest
}: InputProps) {
  const wiring = useFieldWiring(rest);
  const hasIcon = icon != null || loading === true;
  return (
    <div
      className={classNames(
        'ui',
        size,
        transparent && 'transparent',
        fluid && 'fluid',
        hasIcon && iconAtStart && 'left',
        hasIcon && 'icon',
        loading && 'loading',
        addon != null && 'addon',
        action != null && 'action',
        'input',
        className,
      )}
      style={style}
    >
      {addon != null && <span className="addon">{addon}</span>}
      <input {...rest} {...wiring} required={undefined} type={type} />
      {icon && !loading && <Icon name={icon} />}
      {action}
    </div>
  );
}
