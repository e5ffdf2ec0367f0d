import type { ComponentProps, ElementType, ReactNode } from 'react';
import { classNames } from '#/ui/kit/classNames';
import { Header } from '#/ui/kit/Header';
import { Segment } from '#/ui/kit/Segment';
import { SuspenseFallback } from '#/ui/boundary/SuspenseFallback';
import styles from './AdminMain.module.css';
import { SectionTabs, type SectionLink } from './SectionTabs';

export interface AdminMainProps extends ComponentProps<'div'> {
  readonly as?: ElementType;
  readonly header?: string;
  readonly links?: readonly SectionLink[];
  /** Stands on a surface of its own, which hangs together with the links above and the footer below. */
  readonly body?: ReactNode;
  readonly footer?: ReactNode;
  readonly isLoading?: boolean;
}

/** What an administration page consists of, with room around it. */
export function AdminMain({
  as: Element = 'div',
  header,
  links,
  body,
  footer,
  isLoading,
  className,
  children,
  ...rest
}: AdminMainProps) {
  return (
    <Element {...rest} className={classNames(styles.page, className)}>
      {header && <Header as="h2">{header}</Header>}
      {links && <SectionTabs links={links} />}
      {body && (
        <Segment
          className={classNames(links && styles.joinedAbove, footer != null && styles.joinedBelow)}
        >
          {body}
          {isLoading && <SuspenseFallback />}
        </Segment>
      )}
      {children}
      {footer && (
        <Segment className={classNames(styles.footer, styles.joinedAbove)}>{footer}</Segment>
      )}
    </Element>
  );
}
