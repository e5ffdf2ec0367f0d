import type { ComponentProps } from 'react';
import styles from './CatalogGrid.module.css';

/**
 * Records that people know by their looks, side by side: three in a row, fewer where there is less room.
 *
 * `<CatalogGrid aria-label="Bundles">{bundles.map((bundle) => <CatalogGridItem key={bundle.id} ... />)}</CatalogGrid>`
 */
export function CatalogGrid(props: ComponentProps<'ul'>) {
  return <ul {...props} className={styles.grid} />;
}
