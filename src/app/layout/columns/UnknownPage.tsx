import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { usePageTitle } from '#/core/routes/pageTitles';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { AgentPicture } from '#/ui/pictures/AgentPicture';
import styles from './UnknownPage.module.css';

/** For an address below the signed-in application that leads to nothing. */
export function UnknownPage() {
  const { formatMessage } = useIntl();
  const title = formatMessage({ id: 'ui.frame.unknown_page' });
  usePageTitle(title);
  return (
    <div className={styles.page}>
      <AgentPicture mood="sorry" className={styles.picture} />
      <h1>{title}</h1>
      <p>{formatMessage({ id: 'ui.frame.unknown_page_hint' })}</p>
      <Button primary render={<Link to={appRoutes.genPath('app.toDo')} />}>
        {formatMessage({ id: 'label.navigation_home' })}
      </Button>
    </div>
  );
}
