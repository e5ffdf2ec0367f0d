import type { ReactNode } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';
import { TenantImage } from '#/tenant/images/TenantImage';
import { TENANT_IMAGE_TYPES } from '#/tenant/records';
import { classNames } from '#/ui/kit/classNames';
import { Header } from '#/ui/kit/Header';
import { Backdrop } from '#/ui/pictures/Backdrop';
import { LoginBackground } from './LoginBackground';
import { QuarvelLogo } from './QuarvelLogo';
import styles from './SignInFrame.module.css';
import { UnreachableMessage } from './UnreachableMessage';

interface SignInFrameProps {
  readonly title?: string;
  /** For a page that knows no company yet. */
  readonly logo?: ReactNode;
  /** Of the company's logo. */
  readonly logoHeight?: string;
  /** Quiet things at the lower edge of the card. */
  readonly foot?: ReactNode;
  readonly className?: string;
  readonly children?: ReactNode;
}

/** A card with the company's logo on its picture: the pages through which people come in and go out. */
export function SignInFrame({
  title,
  logo,
  logoHeight,
  foot,
  className = 'login-page',
  children,
}: SignInFrameProps) {
  const isKnown = useAppSelector((state) => getTenantRecord(state) !== null);
  const hasFailed = useAppSelector(({ tenant }) => Boolean(tenant.entity.error));
  const ownLogo = logo ?? (hasFailed && <QuarvelLogo />);
  return (
    <main className={classNames(className, styles.page)}>
      {logo ? <Backdrop /> : <LoginBackground />}
      <div className={classNames(styles.card, !isKnown && !ownLogo && styles.unknown)}>
        <div className={styles.logo}>
          {ownLogo || (
            <TenantImage
              type={TENANT_IMAGE_TYPES.ALTERNATE_LOGO}
              loading="eager"
              className="logo"
              style={{ height: logoHeight }}
            />
          )}
        </div>
        {title && (
          <Header as="h1" className={styles.title}>
            {title}
          </Header>
        )}
        {!logo && <UnreachableMessage />}
        {children}
        {foot}
      </div>
    </main>
  );
}
