import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Loader } from '#/ui/kit/Loader';
import styles from './IntlAppPage.module.css';
import { IntlBlockFields } from './IntlBlockFields';
import { IntlNavBlockFields } from './IntlNavBlockFields';
import { selectTranslatedTask } from './wfIntlSelectors';

/** All texts of the chosen task, in the order in which people meet them. */
export function IntlTaskBlocks() {
  const { formatMessage } = useIntl();
  const blob = useAppSelector(selectTranslatedTask)?.frontend_blob;
  const isLoading = useAppSelector(({ wfIntl }) => wfIntl.editorTaskIsLoading);
  if (isLoading) return <Loader />;
  return (
    <div className={styles.texts}>
      {blob?.nav?.footer && (
        <IntlNavBlockFields type="Footer" fields={blob.nav.footer} path={['nav', 'footer']} />
      )}
      {blob?.blocks?.map((block, place) => (
        <IntlBlockFields key={block.id} block={block} path={['blocks', place]} />
      ))}
      {!blob?.blocks && (
        <p className={styles.nothing}>
          <em>{formatMessage({ id: 'console.intl.no_task' })}</em>
        </p>
      )}
    </div>
  );
}
