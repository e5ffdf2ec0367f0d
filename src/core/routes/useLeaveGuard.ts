import type { Transition } from 'history';
import { useEffect, useState } from 'react';
import { isLedOut } from './isLedOut';
import { useHistory } from './routerContext';

/** Several forms of a page may hold back the same person. The first one deals with it. */
const handled = new WeakSet<Transition>();
/** Where somebody goes who has agreed to lose what isn't saved: the other forms needn't ask again. */
let agreedPath: string | undefined;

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
      if (handled.has(transition)) return;
      handled.add(transition);
      const go = () => {
        unblock();
        transition.retry();
      };
      const { pathname } = transition.location;
      const isSamePage =
        pathname === history.location.pathname || (area !== undefined && pathname.startsWith(area));
      // Whose session has ended can't save any more.
      if (!isSamePage && !isLedOut(transition.location) && pathname !== agreedPath) {
        const leave = () => {
          agreedPath = pathname;
          const forget = history.listen(() => {
            forget();
            agreedPath = undefined;
          });
          go();
        };
        setHeld({ go: leave });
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
