import { useState } from 'react';
import { useTenantImage } from '#/tenant/images/useTenantImage';
import { TENANT_IMAGE_TYPES } from '#/tenant/records';
import { classNames } from '#/ui/kit/classNames';
import styles from './LoginBackground.module.css';

/** The company's picture behind a whole page, or a calm ground in its colour. */
export function LoginBackground({ zIndex = -1 }: { readonly zIndex?: number }) {
  const source = useTenantImage(TENANT_IMAGE_TYPES.BACKGROUND);
  const [loadedSource, setLoadedSource] = useState<string>();
  return (
    <div className={styles.ground} style={{ zIndex }}>
      {source && (
        <img
          src={source}
          alt=""
          className={classNames(styles.picture, loadedSource === source && styles.loaded)}
          onLoad={() => setLoadedSource(source)}
        />
      )}
    </div>
  );
}
