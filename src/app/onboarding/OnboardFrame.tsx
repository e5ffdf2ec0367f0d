import type { ReactNode } from 'react';
import { usePageTitle } from '#/core/routes/pageTitles';
import { useAppSelector } from '#/core/store/hooks';
import { LoginBackground } from '#/sign-in/LoginBackground';
import { BodyClassName } from '#/ui/theme/BodyClassName';
import { getTaskView } from '#/workflow/workflowSelectors';
import styles from './OnboardFrame.module.css';

interface OnboardFrameProps {
  readonly className: string;
  readonly children: ReactNode;
}

/** A workflow that fills the page, on the company's picture. */
export function OnboardFrame({ className, children }: OnboardFrameProps) {
  // Before somebody is signed in, only the card has a title.
  const title = useAppSelector(
    (state) =>
      state.workflowState.sessionId.workflowName || getTaskView(state).nav.toolbar?.title || '',
  );
  usePageTitle(title);
  return (
    <main className={styles.page}>
      <BodyClassName className={className} />
      <LoginBackground />
      {title && <h1 className="only-heard">{title}</h1>}
      <div className={styles.card}>{children}</div>
    </main>
  );
}
