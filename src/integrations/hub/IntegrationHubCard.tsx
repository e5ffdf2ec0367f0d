import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Image } from '#/ui/kit/Image';
import type { IntegrationCatalogEntry } from './integrationCatalog';
import styles from './IntegrationCatalogGrid.module.css';

/** An outside product: leads to where it is set up, or says who does that. */
export function IntegrationHubCard({ name, image, route }: IntegrationCatalogEntry) {
  const { formatMessage } = useIntl();
  const configure = formatMessage({ id: 'console.hub.configure' });
  return (
    <li className={styles.card}>
      <Image src={image} alt="" className={styles.logo} />
      <div className={styles.words}>
        <h3 className={styles.name}>{name}</h3>
        {route ? (
          <Button
            primary
            size="small"
            // They all read the same.
            aria-label={`${configure} ${name}`}
            render={<Link to={appRoutes.genPath(route)} />}
          >
            {configure}
          </Button>
        ) : (
          <p className={styles.advice}>{formatMessage({ id: 'console.hub.advice' })}</p>
        )}
      </div>
    </li>
  );
}
