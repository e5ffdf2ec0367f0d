import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Icon } from '#/ui/kit/Icon';
import styles from './lines.module.css';
import { findLineFile, type LineValue } from './lineValue';

/** A picture, or the name of another file. */
export function LineFileView({ value }: { readonly value: LineValue }) {
  const { formatMessage } = useIntl();
  const files = useAppSelector(({ adminFaqs }) => adminFaqs.imageNewFaq);
  const file = findLineFile(value, files);
  if (!file) return null;
  if (file.picture) return <img className={styles.picture} src={file.picture} alt={file.name} />;
  return (
    <p className={styles.file}>
      <Icon name="file outline" />
      <span>
        {file.name}
        {file.isMissing && (
          <span className={styles.missing}>{formatMessage({ id: 'console.teach.file_gone' })}</span>
        )}
      </span>
    </p>
  );
}
