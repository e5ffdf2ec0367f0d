import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { usePageTitle } from '#/core/routes/pageTitles';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { AgentPicture } from '#/ui/pictures/AgentPicture';
import styles from './NotFoundPage.module.css';

export function NotFoundPage() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage({ id: 'ui.not_found.window' }));
  return (
    <main className={styles.page}>
      <h1>{formatMessage({ id: 'ui.not_found.title' })}</h1>
      <div className={styles.agent}>
        <AgentPicture mood="sorry" className={styles.picture} />
        <div className={styles.speech}>
          <p>{formatMessage({ id: 'ui.not_found.hello' })}</p>
          <p>{formatMessage({ id: 'ui.not_found.gone' })}</p>
          <p>{formatMessage({ id: 'ui.not_found.check' })}</p>
        </div>
      </div>
      <Button primary render={<Link to={appRoutes.genPath('app.toDo')} />}>
        {formatMessage({ id: 'label.navigation_home' })}
      </Button>
    </main>
  );
}
