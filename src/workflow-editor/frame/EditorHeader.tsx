import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import type { User } from '#/core/users/records';
import { useIntl } from '#/i18n/useIntl';
import styles from './EditorHeader.module.css';

interface EditorHeaderProps {
  readonly currentUser?: Pick<User, 'first_name'>;
  readonly title?: string;
  readonly linkTitle?: string;
}

/** The bar above every page of the editor. */
export function EditorHeader({
  currentUser,
  title = 'Tessary',
  linkTitle = appRoutes.genPath('editor'),
}: EditorHeaderProps) {
  const { formatMessage } = useIntl();
  return (
    <header className={styles.bar}>
      <h1>
        <Link to={linkTitle}>{title}</Link>
      </h1>
      {currentUser && (
        <span className={styles.greeting}>
          {formatMessage(
            { id: 'console.workflow.greeting' },
            { name: currentUser.first_name ?? '' },
          )}
        </span>
      )}
      <Link to={appRoutes.genPath('app.toDo')}>{formatMessage({ id: 'label.app' })}</Link>
      {currentUser && (
        <Link to={appRoutes.genPath('logout')}>{formatMessage({ id: 'label.Logout' })}</Link>
      )}
    </header>
  );
}
