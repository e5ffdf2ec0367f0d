import { useEffect, useRef } from 'react';
import { useHistory } from '#/core/routes/routerContext';

/**
 * For the first field of a form that somebody has just asked for: they begin to write at once. Whoever comes by Back or
 * by a reload looks around first. Give the ref to an element around the field.
 */
export function useFirstFocus<Frame extends HTMLElement>() {
  const frame = useRef<Frame>(null);
  const history = useHistory();
  useEffect(() => {
    if (history.action === 'POP') return undefined;
    // A dialog in which something was chosen for the form keeps the focus until it has gone.
    const wait = () => {
      if (document.querySelector('[role=dialog]')) request = requestAnimationFrame(wait);
      else frame.current?.querySelector('input')?.focus();
    };
    let request = requestAnimationFrame(wait);
    return () => cancelAnimationFrame(request);
  }, [history]);
  return frame;
}
