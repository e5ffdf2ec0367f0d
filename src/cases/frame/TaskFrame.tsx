import type { ReactNode } from 'react';
import { Link } from '#/core/routes/Link';
import { useIntl } from '#/i18n/useIntl';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { classNames } from '#/ui/kit/classNames';
import { MenuBar, MenuBarItem } from '#/ui/kit/MenuBar';
import { BackTitleMenu } from '#/ui/panels/BackTitleMenu';
import { BodyClassName } from '#/ui/theme/BodyClassName';
import styles from './TaskFrame.module.css';

export interface TaskTab {
  readonly text: string;
  /** Takes the place of the address that is open. Without it there is nothing to see there yet. */
  readonly to?: string;
  readonly isOpen: boolean;
}

interface TaskFrameProps {
  readonly title: ReactNode;
  readonly tabs?: readonly TaskTab[];
  /** The address names the task; else it only stands beside the list. */
  readonly isActive: boolean;
  /** A conversation is as high as the column, and scrolls in itself. */
  readonly isConversation?: boolean;
  readonly children: ReactNode;
}

/** A case or an approval in the detail column: what it is called, its tabs, and the one that is open. */
export function TaskFrame({ title, tabs, isActive, isConversation, children }: TaskFrameProps) {
  const { formatMessage } = useIntl();
  return (
    <Boundaries>
      <BodyClassName className={isActive ? 'main-padding main-active' : 'main-padding'} />
      <div className={classNames(isConversation ? 'case-conversation' : 'case-info', styles.frame)}>
        <BackTitleMenu title={title} />
        {tabs && (
          <MenuBar className={styles.tabs} aria-label={formatMessage({ id: 'ui.frame.detail' })}>
            {tabs.map(({ text, to, isOpen }) => (
              <MenuBarItem
                key={text}
                active={isOpen}
                disabled={!to}
                render={to ? <Link to={to} replace /> : undefined}
              >
                {text}
              </MenuBarItem>
            ))}
          </MenuBar>
        )}
        <div className={styles.page}>{children}</div>
      </div>
    </Boundaries>
  );
}
