import { useIntl } from '#/i18n/useIntl';
import { classNames } from '#/ui/kit/classNames';
import { TenantImage } from '../images/TenantImage';
import type { TenantImageRecord } from '../records';
import styles from './linkMetadata.module.css';
import { useMetaImage } from './useMetaImage';

/** The picture as a shared link shows it. */
export function LinkImagePreview() {
  const { formatMessage } = useIntl();
  const image = useMetaImage();
  if (!image)
    return <p className={styles.none}>{formatMessage({ id: 'console.link_metadata.no_image' })}</p>;
  return <TenantImage type="meta" className={classNames(styles.meta, findShape(image))} />;
}

/** Nothing is known of an old picture's size. */
function findShape({ width, height }: TenantImageRecord) {
  if (!width || !height) return undefined;
  return width > height ? styles.landscape : styles.portrait;
}
