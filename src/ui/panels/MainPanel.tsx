import type { ReactNode } from 'react';
import { classNames } from '#/ui/kit/classNames';
import './mainPanel.css';

interface MainPanelProps {
  readonly className?: string;
  readonly children?: ReactNode;
}

/** Holds a screen of the detail column: `<MainPanel><BackTitleMenu title="CS-7" />...</MainPanel>`. */
export function MainPanel({ className, children }: MainPanelProps) {
  return <div className={classNames('qvr-main-panel', className)}>{children}</div>;
}
