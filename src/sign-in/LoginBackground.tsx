import { useState } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import { useTenantImage } from '#/tenant/images/useTenantImage';
import { TENANT_IMAGE_TYPES } from '#/tenant/records';
import { classNames } from '#/ui/kit/classNames';
import { Backdrop } from '#/ui/pictures/Backdrop';
import styles from './LoginBackground.module.css';

/** The company's picture behind a whole page; a company without one has its colour there. */
export function LoginBackground({ zIndex = -1 }: { readonly zIndex?: number }) {
  const source = useTenantImage(TENANT_IMAGE_TYPES.BACKGROUND);
  const areImagesLoaded = useAppSelector(({ tenant }) => tenant.images.loaded);
  const [drawnSource, setDrawnSource] = useState<string>();
  return (
    <div className={styles.ground} style={{ zIndex }}>
      {source && (
        <img
          src={source}
          alt=""
          className={classNames(styles.picture, drawnSource === source && styles.drawn)}
          onLoad={() => setDrawnSource(source)}
        />
      )}
      {!source && areImagesLoaded && <Backdrop />}
    </div>
  );
}
