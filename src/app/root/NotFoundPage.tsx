import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { usePageTitle } from '#/core/routes/pageTitles';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { AgentPicture } from '#/ui/pictures/AgentPicture';
import styles from './NotFoundPage.module.css';

export function NotFoundPage() {
  const { formatMessage } = useIntl();
  usePageTitle('404: Resource Not Found');
  return (
    <main className={styles.page}>
      <h1>Error 404: Page not found</h1>
      <div className={styles.agent}>
        <AgentPicture mood="sorry" className={styles.picture} />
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
