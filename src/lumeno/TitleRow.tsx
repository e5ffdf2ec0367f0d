import type { ReactNode } from 'react';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { Flex } from './Flex';
import styles from './TitleRow.module.css';

interface TitleRowProps {
  readonly pre?: ReactNode;
  readonly post?: ReactNode;
  /** The heading. */
  readonly children?: ReactNode;
}

/** Lays out a heading with what stands before it and at the far end. */
export function TitleRow({ pre, post, children }: TitleRowProps) {
  if (!pre && !post) return <Boundaries>{children}</Boundaries>;
  return (
    <Boundaries>
      <Flex space="start" vAlign="center" className={styles.row}>
        {pre}
        {children}
        {post && (
          <Flex.Item push>
            <div>{post}</div>
          </Flex.Item>
        )}
      </Flex>
    </Boundaries>
  );
}
