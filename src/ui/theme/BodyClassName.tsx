import { useLayoutEffect, type ReactNode } from 'react';

interface BodyClassNameProps {
  /** Words between blanks. */
  readonly className: string;
  readonly children?: ReactNode;
}

/** Puts class words on the page's body while it is shown, so that a screen can change the whole page. */
export function BodyClassName({ className, children }: BodyClassNameProps) {
  useLayoutEffect(() => {
    const words = className.split(' ').filter(Boolean);
    document.body.classList.add(...words);
    return () => document.body.classList.remove(...words);
  }, [className]);
  return children;
}
