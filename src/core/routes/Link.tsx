import { createPath, parsePath } from 'history';
import { useContext, type ComponentProps, type MouseEvent } from 'react';
import { LinkTargetContext } from './LinkTargetContext';
import { preloadPages } from './preloadPages';
import { useHistory } from './routerContext';

export interface LinkProps extends Omit<ComponentProps<'a'>, 'href'> {
  /** An address of `appRoutes.genPath`. */
  readonly to: string;
  /** Whether Back should skip the page that is left. */
  readonly replace?: boolean;
  /** What the page that it leads to finds in `location.state`, also after a reload. */
  readonly state?: unknown;
}

/**
 * A link inside the application. Pointing at it starts loading its page. A click with a modifier key or
 * another button belongs to the browser.
 */
export function Link({
  to,
  replace = false,
  state,
  target: ownTarget,
  onClick,
  onPointerEnter,
  onFocus,
  children,
  ...rest
}: LinkProps) {
  const history = useHistory();
  const commonTarget = useContext(LinkTargetContext);
  const target = ownTarget ?? commonTarget;
  const preload = () => void preloadPages(parsePath(to).pathname ?? history.location.pathname);

  const handleClick = (event: MouseEvent<HTMLAnchorElement>) => {
    onClick?.(event);
    if (event.defaultPrevented || !isPlainClick(event, target)) return;
    event.preventDefault();
    const isSamePage = createPath(history.location) === to;
    if (replace || isSamePage) history.replace(to, state);
    else history.push(to, state);
  };

  return (
    <a
      {...rest}
      target={target}
      href={history.createHref(to)}
      onClick={handleClick}
      onPointerEnter={(event) => {
        onPointerEnter?.(event);
        preload();
      }}
      onFocus={(event) => {
        onFocus?.(event);
        preload();
      }}
    >
      {children}
    </a>
  );
}

function isPlainClick(event: MouseEvent, target: string | undefined): boolean {
  const hasModifier = event.metaKey || event.altKey || event.ctrlKey || event.shiftKey;
  return event.button === 0 && !hasModifier && (!target || target === '_self');
}
