import type { ReactNode } from 'react';
import { Dialog, type DialogProps } from '#/ui/kit/Dialog';
import { Icon } from '#/ui/kit/Icon';
import { Loader } from '#/ui/kit/Loader';
import styles from './ConnectionTestDialog.module.css';

export interface ConnectionTestDialogProps extends Pick<
  DialogProps,
  'open' | 'onClose' | 'actions' | 'closeOnDimmerClick'
> {
  readonly title: string;
  /** How the test stands. A test that couldn't be made at all has failed. */
  readonly result: 'running' | 'passed' | 'failed';
  /** That in words. */
  readonly children: ReactNode;
}

/**
 * Whether the server gets into another system.
 *
 * `<ConnectionTestDialog open={isOpen} title="Testing Authentication" result="passed" onClose={close} actions={<Button basic onClick={close}>Close</Button>}>Settings test passed</ConnectionTestDialog>`
 */
export function ConnectionTestDialog({
  title,
  result,
  children,
  ...rest
}: ConnectionTestDialogProps) {
  return (
    <Dialog {...rest} header={title}>
      <output className={styles[result]}>
        {result === 'running' ? (
          <Loader role="none">{children}</Loader>
        ) : (
          <>
            <Icon name={result === 'passed' ? 'check circle' : 'exclamation circle'} size="huge" />
            <span>{children}</span>
          </>
        )}
      </output>
    </Dialog>
  );
}
