import { cloneElement, type ComponentProps, type ElementType, type ReactElement } from 'react';
import { classNames } from '#/ui/kit/classNames';
import styles from './Flex.module.css';

export interface FlexProps extends ComponentProps<'div'> {
  readonly as?: ElementType;
  /** From top to bottom instead of side by side. */
  readonly column?: boolean;
  /** As wide as its surroundings; it is, unless told otherwise. */
  readonly fluid?: boolean;
  /** Where the free room goes along the row or column. */
  readonly space?: 'around' | 'between' | 'end' | 'evenly' | 'start';
  /** Where the children stand across the row or column. */
  readonly vAlign?: 'end' | 'stretch' | 'center' | 'start';
}

function FlexContainer({
  as: Element = 'div',
  column,
  fluid = true,
  space = 'between',
  vAlign = 'start',
  className,
  ...rest
}: FlexProps) {
  return (
    <Element
      {...rest}
      className={classNames(
        styles.flex,
        className,
        column && styles.column,
        fluid && styles.fluid,
        styles[`space-${space}`],
        styles[`vAlign-${vAlign}`],
      )}
    />
  );
}

export interface FlexItemProps extends Omit<ComponentProps<'div'>, 'children'> {
  /** One element, whose own class words give way to the item's, or a text. */
  readonly children: ReactElement<ComponentProps<'div'>> | string;
  /** Takes up the free room. */
  readonly grow?: boolean;
  /** Moves to the far end, with all that follows. */
  readonly push?: boolean;
  /** Never gets narrower than its content. */
  readonly shrink?: boolean;
}

function FlexItem({ children, grow, push, shrink, className, ...rest }: FlexItemProps) {
  const child = typeof children === 'string' ? <div>{children}</div> : children;
  return cloneElement(child, {
    ...rest,
    className: classNames(
      className,
      styles.item,
      grow && styles.grow,
      push && styles.push,
      shrink && styles.shrink,
    ),
  });
}

/** Children in a row or column, 1rem apart: `<Flex><h2>Team</h2><Flex.Item push><div>...</div></Flex.Item></Flex>`. */
export const Flex = Object.assign(FlexContainer, { Item: FlexItem });
