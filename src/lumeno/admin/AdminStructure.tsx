/*
 * Lays out the administration frame and shares its state with the parts inside it through
 * `AdminStructureContext`. Whether the navigation is open and which drawer holds the column are
 * both kept here. When a drawer sets its id, the frame renders the drawer section, the section's
 * ref stores the element as `drawerHost`, and the drawer can then draw into it.
 */
import { useLayoutEffect, useMemo, useRef, useState, type ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { classNames } from '#/ui/kit/classNames';
import { SkipLink } from '#/ui/panels/SkipLink';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { useMediaQuery } from '#/ui/useMediaQuery';
import { AdminDrawer } from './AdminDrawer';
import { AdminHeader } from './AdminHeader';
import { AdminMain } from './AdminMain';
import { AdminNav } from './AdminNav';
import styles from './AdminStructure.module.css';
import { AdminStructureContext } from './AdminStructureContext';
import type { AdminTheme } from './brandProperties';
import { useBrandProperties } from './useBrandProperties';

export interface AdminStructureProps {
  readonly header?: ReactNode;
  readonly nav?: ReactNode;
  readonly theme?: AdminTheme;
  readonly children?: ReactNode;
}

/**
 * Kept outside the component so that it is the same object on each render; a default written in
 * place would hand `useBrandProperties` a new theme every time.
 */
const DEFAULT_THEME: AdminTheme = { color: { primary: '#a00', secondary: '#0aa' } };

function AdminStructureFrame({
  header,
  nav,
  theme = DEFAULT_THEME,
  children,
}: AdminStructureProps) {
  const { formatMessage } = useIntl();
  const [drawer, setDrawer] = useState<string | null>(null);
  // State instead of a ref object, because the drawer has to render again once the element exists.
  // React calls the setter with null when the section goes away.
  const [drawerHost, setDrawerHost] = useState<HTMLElement | null>(null);
  const [isNavOpen, setNavOpen] = useState(false);
  const fold = () => setNavOpen(false);
  const isSizeMedium = useMediaQuery('(max-width: 768px)', fold, fold);
  const main = useRef<HTMLElement>(null);
  useBrandProperties(theme);
  usePageMark();

  // Memoised so that a render which changes none of these values does not give the context's
  // readers a new object. The setters can be left out of the list, as React keeps them the same.
  // `menuNav.isOpen` is true whenever `isSizeMedium` is false, even if `isNavOpen` is false.
  const structure = useMemo(
    () => ({
      drawer,
      setDrawer,
      drawerHost,
      isSizeMedium,
      menuNav: { isOpen: isNavOpen || !isSizeMedium, setOpen: setNavOpen },
    }),
    [drawer, drawerHost, isSizeMedium, isNavOpen],
  );
  return (
    <AdminStructureContext value={structure}>
      <div className={styles.frame}>
        <SkipLink content={main} />
        <header className={styles.header}>
          <Boundaries>{header}</Boundaries>
        </header>
        {isNavOpen && (
          <button
            type="button"
            tabIndex={-1}
            aria-label={formatMessage({ id: 'label.close' })}
            className={styles.scrim}
            onClick={fold}
          />
        )}
        <div id="administration" className={classNames(styles.nav, isNavOpen && styles.open)}>
          <Boundaries>{nav}</Boundaries>
        </div>
        <main ref={main} id="content" tabIndex={-1} className={styles.main}>
          <Boundaries>{children}</Boundaries>
        </main>
        {drawer && <section ref={setDrawerHost} className={styles.drawer} />}
      </div>
    </AdminStructureContext>
  );
}

function usePageMark() {
  // Marks the root element before the browser paints, and takes the mark away on unmounting so
  // that it does not outlast the frame.
  useLayoutEffect(() => {
    const { dataset } = document.documentElement;
    dataset['structure'] = 'Admin';
    return () => {
      delete dataset['structure'];
    };
  }, []);
}

/**
 * The frame of the administration pages: a bar across the top, the navigation, the page, and beside it a drawer when
 * the page has one. A failure stays in its region.
 *
 * `<AdminStructure header={...} nav={<AdminStructure.Nav links={links} />}><AdminStructure.Main>...</AdminStructure.Main></AdminStructure>`
 */
export const AdminStructure = Object.assign(AdminStructureFrame, {
  Drawer: AdminDrawer,
  Header: AdminHeader,
  Main: AdminMain,
  Nav: AdminNav,
});
