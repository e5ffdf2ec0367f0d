import type { ReactNode } from 'react';
import { Segment } from '#/ui/kit/Segment';
import styles from './SignInFrame.module.css';
import { VersionInfoPopup } from './VersionInfoPopup';

interface SignInFrameProps {
  readonly logo: ReactNode;
  /** Lies behind everything, in place of the company's colour. */
  readonly background?: ReactNode;
  readonly children?: ReactNode;
}

/** The pages before the sign-in: a logo, one card in the middle, and the versions at the foot. */
export function SignInFrame({ logo, background, children }: SignInFrameProps) {
  return (
    <main className={styles.page}>
      {background}
      <div className={styles.middle}>
        <div className={styles.logo}>{logo}</div>
        <Segment raised className={styles.card}>
          {children}
        </Segment>
      </div>
      <VersionInfoPopup />
    </main>
  );
}
