import { useRef, useState } from 'react';
import { passOver } from '#/core/store/passOver';
import type { ConnectionTestDialogProps } from './ConnectionTestDialog';

/**
 * A test and how it stands. One that couldn't be made has failed: nobody is shown the result of an earlier one.
 *
 * `const test = useConnectionTest(() => dispatch(findOut()));` with `test.start` for the button, and for the dialog
 * `open={test.isOpen} result={test.result} onClose={test.close}`.
 */
export function useConnectionTest(findOut: () => Promise<boolean>) {
  const newest = useRef<object>(undefined);
  const [isOpen, setOpen] = useState(false);
  const [result, setResult] = useState<ConnectionTestDialogProps['result']>('running');
  const start = async () => {
    const test = {};
    newest.current = test;
    setOpen(true);
    setResult('running');
    const isValid = await findOut().catch(passOver);
    if (newest.current === test) setResult(isValid ? 'passed' : 'failed');
  };
  return { isOpen, result, start: () => void start(), close: () => setOpen(false) };
}
