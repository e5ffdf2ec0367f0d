import type { ComponentProps, ReactNode } from 'react';
import { classNames } from '#/ui/kit/classNames';
import { Flex } from '../Flex';
import styles from './AdminHeader.module.css';

export interface AdminHeaderProps extends Omit<ComponentProps<'div'>, 'title'> {
  /** The logo's address. With one, only screen readers get the title. */
  readonly logo?: string;
  readonly title: string;
  /** Stands at the far end. */
  readonly post?: ReactNode;
}

/** A bar in the company's second colour, for frames without a bar of their own. */
export function AdminHeader({ logo, title, post, className, ...rest }: AdminHeaderProps) {
  return (
    <Flex space="start" vAlign="center" {...rest} className={classNames(styles.bar, className)}>
      <a href="." className={styles.home}>
        <h1 className={logo && 'only-heard'}>{title}</h1>
        {logo && <img src={logo} alt={title} />}
      </a>
      {post && (
        <Flex.Item push>
          <div>{post}</div>
        </Flex.Item>
      )}
    </Flex>
  );
}
