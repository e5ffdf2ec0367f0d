import { useRef } from 'react';

/**
 * For work that must not happen twice. When the step after it has failed, the next press only takes the step again,
 * unless something else is to be done by then:
 *
 *     const doOnce = useOnce();
 *     useSubmitHook(async (proceed) => {
 *       await doOnce(system, () => dispatch(sendAppLink(system)));
 *       await proceed();
 *     });
 */
export function useOnce() {
  const done = useRef<unknown>(undefined);
  return async (task: unknown, work: () => Promise<unknown>): Promise<void> => {
    if (done.current === task) return;
    await work();
    done.current = task;
  };
}
