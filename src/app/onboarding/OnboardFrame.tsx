import type { ReactNode } from 'react';
import { usePageTitle } from '#/core/routes/pageTitles';
import { useAppSelector } from '#/core/store/hooks';
import { LoginBackground } from '#/sign-in/LoginBackground';
import { BodyClassName } from '#/ui/theme/BodyClassName';
import styles from './OnboardFrame.module.css';

interface OnboardFrameProps {
  readonly className: string;
  readonly children: ReactNode;
}

/** A workflow that fills the page, on the company's picture. */
export function OnboardFrame({ className, children }: OnboardFrameProps) {
  const name = useAppSelector(({ workflowState }) => workflowState.sessionId.workflowName);
  usePageTitle(name ?? '');
  return (
    <main className={styles.page}>
      <BodyClassName className={className} />
      <LoginBackground />
      {name && <h1 className="only-heard">{name}</h1>}
      <div className={styles.card}>{children}</div>
    </main>
  );
}
