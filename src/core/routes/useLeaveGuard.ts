import type { Transition } from 'history';
import { useEffect, useState } from 'react';
import { appRoutes } from './appRoutes';
import { useHistory } from './routerContext';

/**
 * Holds back whoever leaves the page, by a link, the browser's buttons or a reload, for as long as something there isn't
 * saved. Ask while `isAsking`, and answer with `leave` or `stay`. Where several pages belong together, `area` is what their
 * addresses begin with: from one to the other nothing is lost.
 */
export function useLeaveGuard(isUnsaved: boolean, area?: string) {
  const history = useHistory();
  const [held, setHeld] = useState<{ readonly go: () => void }>();

  useEffect(() => {
    if (!isUnsaved) return undefined;
    let unblock = () => {};
    let stopWaiting = () => {};
    const handleLeave = (transition: Transition) => {
      const go = () => {
        unblock();
        transition.retry();
      };
      const { pathname } = transition.location;
      const isSamePage =
        pathname === history.location.pathname || (area !== undefined && pathname.startsWith(area));
      // Whose session has ended can't save any more.
      const isSignedOut = pathname === appRoutes.genPath('logout');
      if (!isSamePage && !isSignedOut) {
        setHeld({ go });
        return;
      }
      if (isSamePage) {
        // The browser's buttons take a moment. Held back before it is over, they would be pressed again without end.
        stopWaiting = history.listen(() => {
          stopWaiting();
          unblock = history.block(handleLeave);
        });
      }
      go();
    };
    unblock = history.block(handleLeave);
    return () => {
      stopWaiting();
      unblock();
    };
  }, [history, isUnsaved, area]);

  return {
    isAsking: held !== undefined,
    stay: () => setHeld(undefined),
    leave: () => {
      setHeld(undefined);
      held?.go();
    },
  };
}
