import type { Transition } from 'history';
import { useEffect, useState } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { useRouter } from '#/core/routes/routerContext';
import { AbandonQuestion } from '../actions/AbandonQuestion';

/**
 * Asks before somebody leaves a page with changes that aren't saved, by a link, the browser's buttons or a reload:
 * `<LeaveQuestion isDirty={form.dirty} />`.
 */
export function LeaveQuestion({ isDirty }: { readonly isDirty: boolean }) {
  const { history } = useRouter();
  const [leave, setLeave] = useState<{ readonly go: () => void }>();

  useEffect(() => {
    if (!isDirty) return undefined;
    let unblock = () => {};
    const handleLeave = (transition: Transition) => {
      const go = () => {
        unblock();
        transition.retry();
      };
      const { pathname } = transition.location;
      const isSamePage = pathname === history.location.pathname;
      // Whose session has ended can't save any more.
      const isSignedOut = pathname === appRoutes.genPath('logout');
      if (!isSamePage && !isSignedOut) {
        setLeave({ go });
        return;
      }
      go();
      if (isSamePage) unblock = history.block(handleLeave);
    };
    unblock = history.block(handleLeave);
    return () => unblock();
  }, [history, isDirty]);

  return (
    <AbandonQuestion
      open={leave !== undefined}
      onCancel={() => setLeave(undefined)}
      onConfirm={() => {
        setLeave(undefined);
        leave?.go();
      }}
    />
  );
}
