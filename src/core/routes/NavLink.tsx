import { parsePath } from 'history';
import { Link, type LinkProps } from './Link';
import { useLocation } from './useLocation';

interface NavLinkProps extends LinkProps {
  /** Marks the link for all addresses below this one; otherwise for those below its own. */
  readonly area?: string;
  /** Whether deeper addresses leave the link unmarked. */
  readonly exact?: boolean;
}

/** A link of a menu: it carries the class "active" and `aria-current` while its page is shown. */
export function NavLink({ area, exact = false, className, ...link }: NavLinkProps) {
  const { pathname } = useLocation();
  const target = (area ?? parsePath(link.to).pathname ?? '').replace(/\/$/, '');
  const isActive = pathname === target || (!exact && pathname.startsWith(`${target}/`));
  return (
    <Link
      {...link}
      className={[className, isActive && 'active'].filter(Boolean).join(' ') || undefined}
      aria-current={isActive ? 'page' : undefined}
    />
  );
}
