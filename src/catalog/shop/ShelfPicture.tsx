/*
 * Chooses a shelf's picture from its custom fields. An image goes before an icon, and the icon
 * also steps in when the image can't be shown.
 */
import { Icon } from '#/ui/kit/Icon';
import type { IconName } from '#/ui/kit/icons';
import { Image } from '#/ui/kit/Image';
import type { LineIcon } from '#/ui/pictures/createLineIcon';
import { findPathPicture } from '#/ui/pictures/findPathPicture';
import type { CatalogCategory } from '../records';
import styles from './ShopCategoryList.module.css';

/**
 * Serves twice: as the icon when the shelf names none, and as the fallback for a name that Icon
 * can't draw.
 */
const FOLDER = 'folder outline';

/** The picture of a shelf: one of ours, the company's own, or an icon. */
export function ShelfPicture({ shelf }: { readonly shelf: CatalogCategory }) {
  const { icon, image } = shelf.sys_custom_fields ?? {};
  const standIn = (
    <Icon name={(icon || FOLDER) as IconName} fallback={FOLDER} className={styles.picture} />
  );
  if (!image) return standIn;
  const picture = findPathPicture(image);
  // The lookup gives either an address as a string or a component to draw, and the type tells them
  // apart.
  if (typeof picture !== 'string') return <OwnPicture icon={picture} />;
  return <Image src={picture} alt="" className={styles.picture} fallback={standIn} />;
}

/**
 * The prop is renamed because JSX takes a lower-case tag for an HTML element. Inside here it hides
 * the imported Icon.
 */
function OwnPicture({ icon: Icon }: { readonly icon: LineIcon }) {
  return <Icon className={styles.picture} />;
}
