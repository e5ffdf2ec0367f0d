import type { ComponentProps, ElementType } from 'react';
import { classNames } from '#/ui/kit/classNames';
import { Icon } from '#/ui/kit/Icon';
import type { IconName } from '#/ui/kit/icons';

export interface ButtonProps
  extends
    Omit<ComponentProps<'button'>, 'children' | 'content'>,
    Pick<ComponentProps<'a'>, 'href' | 'target' | 'rel'> {
  /** "a" with an `href`, or a component that draws a link or a button. */
  readonly as?: ElementType;
  /** The button's text; without it its `name` is shown. */
  readonly content?: string;
  /** Shown in place of the text, which then has to be an `aria-label`. */
  readonly icon?: IconName;
  /** Whether it leads to something good or bad; without either the button only has an edge. */
  readonly outcome?: 'positive' | 'negative';
  readonly size?: 'small' | 'regular' | 'large';
  /** As wide as its surroundings. */
  readonly fluid?: boolean;
}

/** A button told by what it means: `<Button content="Remove" outcome="negative" onClick={remove} />`. */
export function Button({
  as: Element = 'button',
  content = 'Default Content',
  icon,
  outcome,
  size,
  fluid,
  className,
  ...rest
}: ButtonProps) {
  const opensElsewhere = Boolean(rest.rel || rest.target);
  return (
    <Element
      type={Element === 'button' ? 'button' : undefined}
      {...rest}
      rel={opensElsewhere ? 'noopener noreferrer' : undefined}
      className={classNames(
        className,
        !outcome && 'basic',
        fluid && 'fluid',
        icon && 'icon',
        size === 'large' && 'large',
        outcome,
        size === 'small' && 'small',
        'ui button',
      )}
    >
      {icon ? <Icon name={icon} /> : content || rest.name}
    </Element>
  );
}
