/*
 * Gives the detail column its common shell: error boundaries, a title bar with a way back, and the
 * scroll ground around the children. `active` decides whether the page behaves as opened by its
 * address, with a back button, a body class and a window title.
 */
import type { ReactNode } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { WindowTitle } from '#/core/routes/pageTitles';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { BackTitleMenu } from '#/ui/panels/BackTitleMenu';
import { MainPanel } from '#/ui/panels/MainPanel';
import { BodyClassName } from '#/ui/theme/BodyClassName';
import styles from './equipment.module.css';

interface EquipmentFrameProps {
  /**
   * May be absent while the record loads; the window title is left alone until there is one.
   */
  readonly title?: string;
  /** The address names it; else it only stands beside the list. */
  readonly active: boolean;
  readonly children: ReactNode;
}

/** A thing or an order in the detail column. */
export function EquipmentFrame({ title, active, children }: EquipmentFrameProps) {
  return (
    <Boundaries>
      <BodyClassName className={active ? 'main-active' : ''} />
      <MainPanel>
        <BackTitleMenu
          noBack={!active}
          fallbackUrl={appRoutes.genPath('app.equipment')}
          title={title}
        />
        {active && title && <WindowTitle title={title} />}
        <div className={styles.ground}>
          <div className={styles.page}>{children}</div>
        </div>
      </MainPanel>
    </Boundaries>
  );
}
