import type { ReactNode } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';
import { TenantImage } from '#/tenant/images/TenantImage';
import { TENANT_IMAGE_TYPES } from '#/tenant/records';
import { classNames } from '#/ui/kit/classNames';
import { Loader } from '#/ui/kit/Loader';
import { LoginBackground } from './LoginBackground';
import styles from './SignInFrame.module.css';

interface SignInFrameProps {
  /** False while the page can't say yet what it shows: the card stands there, as large as it will be. */
  readonly isReady?: boolean;
  /** In place of the company's. */
  readonly logo?: ReactNode;
  readonly logoHeight?: string;
  /** Quiet things at the lower edge of the card. */
  readonly foot?: ReactNode;
  readonly className?: string;
  readonly children?: ReactNode;
}

/** A card with the company's logo on its picture: the pages through which people come in and go out. */
export function SignInFrame({
  isReady = true,
  logo,
  logoHeight,
  foot,
  className = 'login-page',
  children,
}: SignInFrameProps) {
  const isCompanyKnown = useAppSelector((state) =>
    Boolean(logo ?? getTenantRecord(state) ?? state.tenant.entity.error),
  );
  return (
    <main className={classNames(className, styles.page)}>
      <LoginBackground />
      <div className={classNames(styles.card, !isCompanyKnown && styles.unknown)}>
        <div className={styles.logo}>
          {logo ?? (
            <TenantImage
              type={TENANT_IMAGE_TYPES.ALTERNATE_LOGO}
              loading="eager"
              className="logo"
              style={{ height: logoHeight }}
            />
          )}
        </div>
        <div className={styles.content}>{isReady ? children : <Loader />}</div>
        {foot}
      </div>
    </main>
  );
}
