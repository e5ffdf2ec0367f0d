import { ActingNotice } from '#/app/layout/header/ActingNotice';
import bar from '#/app/layout/header/AppHeader.module.css';
import { platformDetect } from '#/backend/shells/platformDetect';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { TenantImage } from '#/tenant/images/TenantImage';
import { classNames } from '#/ui/kit/classNames';
import styles from './AdminHeader.module.css';
import { AdminTitle } from './AdminTitle';
import { AdminUserMenu } from './AdminUserMenu';
import { FoldButton } from './FoldButton';

/** The console's bar, like that of the application: the company, the area, and who is signed in. */
export function AdminHeader() {
  return (
    <>
      <div className={classNames(bar.header, platformDetect.isDesktopShell() && bar.draggable)}>
        <FoldButton />
        <Link className={classNames(bar.brand, styles.brand)} to={appRoutes.genPath('app.toDo')}>
          <TenantImage loading="eager" className={classNames('tenant', bar.logo)} />
        </Link>
        <AdminTitle />
        <div className={bar.actions}>
          <AdminUserMenu />
        </div>
      </div>
      <ActingNotice />
    </>
  );
}
