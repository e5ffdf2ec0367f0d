import type { ReactNode } from 'react';
import { NavLink } from '#/core/routes/NavLink';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { BackButton } from '#/ui/panels/BackButton';
import { PageTitle } from '../../PageTitle';
import { SectionTabs } from '../SectionTabs';
import styles from './ConsolePage.module.css';

export interface PageTab {
  readonly label: string;
  /** The tab's address. */
  readonly to: string;
  /** What the addresses of the tab begin with, where `to` is only the first of its pages. */
  readonly area?: string;
  /** Can't be opened yet, such as before a connection stands. */
  readonly isOff?: boolean;
}

export interface ConsolePageProps {
  /** Heads the page, and names the window. */
  readonly title: string;
  /** A quieter line below: what kind of thing it is, or where it belongs. */
  readonly sub?: string;
  /** Shows the way back. It leads to where the person came from, or here when they came from outside. */
  readonly backTo?: string;
  /** The same, but it always leads here, whatever was visited before. */
  readonly alwaysBackTo?: string;
  /** The page's buttons, the main one last and `primary`. The one that saves stands in the `SaveForm`. */
  readonly actions?: ReactNode;
  /** Pages of their own below this one, which draw the children. */
  readonly tabs?: readonly PageTab[];
  readonly children?: ReactNode;
}

/**
 * A page of the console: its head, and below it a `RecordList`, a `SaveForm`, figures, or anything else.
 *
 * `<ConsolePage title="Locations" actions={<Button primary icon="add">New location</Button>}><RecordList ...>...</RecordList></ConsolePage>`
 */
export function ConsolePage({
  title,
  sub,
  backTo,
  alwaysBackTo,
  actions,
  tabs,
  children,
}: ConsolePageProps) {
  const hasWayBack = backTo !== undefined || alwaysBackTo !== undefined;
  return (
    <div className={styles.page}>
      <div className={styles.head}>
        <PageTitle
          title={title}
          sub={sub}
          pre={hasWayBack && <BackButton to={alwaysBackTo} fallbackUrl={backTo} />}
          post={actions && <div className={styles.actions}>{actions}</div>}
        />
      </div>
      {tabs && tabs.length > 0 && (
        <SectionTabs
          links={tabs.map(({ label, to, area, isOff }) => ({
            label,
            isOff,
            linkComponent: NavLink,
            // One tab's address may begin with that of another.
            linkComponentProps: {
              to,
              area,
              // The way back leads to the list, not through each tab that was looked at.
              replace: hasWayBack,
              exact: tabs.some((tab) => tab.to.startsWith(`${to}/`)),
            },
          }))}
        />
      )}
      <div className={styles.body}>
        <Boundaries>{children}</Boundaries>
      </div>
    </div>
  );
}
