import { usePageTitle } from '#/core/routes/pageTitles';
import { useLocation } from '#/core/routes/useLocation';
import { useIntl } from '#/i18n/useIntl';
import styles from './AdminHeader.module.css';
import { findAdminTitle } from './adminTitles';

/** Says in the console's bar which area is open. */
export function AdminTitle() {
  const { formatMessage } = useIntl();
  const { pathname } = useLocation();
  const id = findAdminTitle(pathname);
  const title = id ? formatMessage({ id }) : 'Missing title in <AdminTitle />';
  usePageTitle(title);
  return <h1 className={styles.title}>{title}</h1>;
}
