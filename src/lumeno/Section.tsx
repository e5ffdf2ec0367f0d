/*
 * Draws a block of a page inside `Boundaries`, with an optional heading row above its children.
 * The title props are split off for `Title`, and the remaining ones go to the outer element.
 */
import type { ComponentProps, ElementType } from 'react';
import { classNames } from '#/ui/kit/classNames';
import { Boundaries } from '#/ui/boundary/Boundaries';
import styles from './Section.module.css';
import { Title, type TitleProps } from './Title';

export interface SectionProps
  extends
    Omit<ComponentProps<'section'>, 'title'>,
    Pick<TitleProps, 'title' | 'titleAs' | 'titleSub' | 'titlePre' | 'titlePost'> {
  readonly as?: ElementType;
  /** Without ground, edge and room inside. */
  readonly isBasic?: boolean;
}

/** A titled block of a page: `<Section title="Members">...</Section>`. */
export function Section({
  as: Element = 'section',
  isBasic,
  title,
  titleAs,
  titleSub,
  titlePre,
  titlePost,
  className,
  children,
  ...rest
}: SectionProps) {
  // These must not stay in `rest`: there `title` would become the element's tooltip attribute.
  const titleProps = { title, titleAs, titleSub, titlePre, titlePost };
  // Without a `title` the whole row is left out, `titlePre` and `titlePost` included, although
  // `Title` by itself would still draw those two.
  return (
    <Boundaries>
      <Element
        data-component="Section"
        {...rest}
        className={classNames(
          'ui',
          isBasic && 'basic fitted',
          'segment',
          styles.section,
          className,
        )}
      >
        {title && <Title {...titleProps} />}
        {children}
      </Element>
    </Boundaries>
  );
}
