import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { usePageTitle } from '#/core/routes/pageTitles';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import styles from './NotFoundPage.module.css';

export function NotFoundPage() {
  const { formatMessage } = useIntl();
  usePageTitle('404: Resource Not Found');
  return (
    <main className={styles.page}>
      <h1>Error 404: Page not found</h1>
      <div className={styles.agent}>
        <LostAgent />
        <div className={styles.speech}>
          <p>Hello there!</p>
          <p>The page you are trying to reach does not exist, or has been removed</p>
          <p>Please check and try another url</p>
        </div>
      </div>
      <Button primary render={<Link to={appRoutes.genPath('app.toDo')} />}>
        {formatMessage({ id: 'label.navigation_home' })}
      </Button>
    </main>
  );
}

/** The agent, who doesn't know the way either. */
function LostAgent() {
  return (
    <svg viewBox="0 0 120 108" className={styles.picture} aria-hidden>
      <ellipse cx="58" cy="102" rx="34" ry="4" className={styles.shadow} />
      <path
        d="M58 10C29 10 6 29 6 53c0 13 6 24 17 32-1 5-3 9-7 13 9 0 17-3 23-7 6 2 12 3 19 3 29 0 52-18 52-41S87 10 58 10Z"
        className={styles.head}
      />
      <g className={styles.face}>
        <circle cx="40" cy="50" r="6" />
        <circle cx="76" cy="50" r="6" />
        <path d="M31 37c4-4 10-5 16-3M70 31c6-1 11 1 15 6" />
        <path d="M44 72c4-5 8-5 12 0s8 5 12 0 6-4 8-2" />
      </g>
    </svg>
  );
}
