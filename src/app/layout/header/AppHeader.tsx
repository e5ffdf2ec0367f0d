import { platformDetect } from '#/backend/shells/platformDetect';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { useAppSelector } from '#/core/store/hooks';
import { SearchBox } from '#/search/SearchBox';
import { TenantImage } from '#/tenant/images/TenantImage';
import { classNames } from '#/ui/kit/classNames';
import styles from './AppHeader.module.css';
import { HeaderCart } from './HeaderCart';
import { UserMenu } from './UserMenu';

/** The bar across the top: the company, the search, and who is signed in. */
export function AppHeader() {
  const { value: company, error } = useAppSelector(({ tenant }) => tenant.entity);
  return (
    <header
      className={classNames(
        'qvr-app-header',
        styles.header,
        platformDetect.isDesktopShell() && styles.draggable,
      )}
    >
      <Link className={classNames('brand', styles.brand)} to={appRoutes.genPath('app.toDo')}>
        {company || !error ? <TenantImage loading="eager" className={styles.logo} /> : 'Quarvel'}
      </Link>
      <div className={styles.search}>
        <SearchBox />
      </div>
      <div className={classNames('actions', styles.actions)}>
        <HeaderCart />
        <UserMenu />
      </div>
    </header>
  );
}
