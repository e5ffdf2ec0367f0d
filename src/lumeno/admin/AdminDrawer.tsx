/*
 * Lets a page fill the frame's drawer column from wherever this component stands in the tree. Once
 * mounted, it claims the column by putting its own id into the shared `drawer` state. The frame
 * then renders the host element, and the content is drawn into that through a portal.
 */
import { useContext, useId, useLayoutEffect, type ComponentProps, type ReactNode } from 'react';
import { createPortal } from 'react-dom';
import { classNames } from '#/ui/kit/classNames';
import { Header } from '#/ui/kit/Header';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { SuspenseFallback } from '#/ui/boundary/SuspenseFallback';
import styles from './AdminDrawer.module.css';
import { AdminStructureContext } from './AdminStructureContext';

export interface AdminDrawerProps extends ComponentProps<'div'> {
  readonly header?: ReactNode;
  /** Room around the content; there is, unless told otherwise. */
  readonly isPadded?: boolean;
  readonly isLoading?: boolean;
}

/** Stands in the page, but is drawn in the column beside it, which is there only for this. */
export function AdminDrawer({
  header,
  isPadded = true,
  isLoading = false,
  className,
  children,
  ...rest
}: AdminDrawerProps) {
  const key = useId();
  const { drawer, setDrawer, drawerHost } = useContext(AdminStructureContext);
  useLayoutEffect(() => {
    setDrawer(() => key);
    // Gives up only its own claim: if another drawer has taken the column over in the meantime,
    // that one's id stays.
    return () => setDrawer((current) => (current === key ? null : current));
  }, [key, setDrawer]);

  // The first render draws nothing, since the claim is made in the effect above and the host
  // appears only after the frame has rendered again.
  if (drawer !== key || !drawerHost) return null;
  return createPortal(
    <Boundaries>
      <div
        {...rest}
        className={classNames(isPadded && styles.padded, isLoading && styles.loading, className)}
      >
        {header && <Header as="h3">{header}</Header>}
        {children}
        {isLoading && !children && <SuspenseFallback />}
      </div>
    </Boundaries>,
    drawerHost,
  );
}
