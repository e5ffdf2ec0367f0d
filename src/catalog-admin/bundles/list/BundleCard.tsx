import { BUNDLE_STATUS, type Bundle, type ProductImage } from '#/catalog/records';
import { formatLocalizedDate } from '#/core/dates/formatLocalizedDate';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { CatalogGridItem } from '#/lumeno/admin/CatalogGridItem';
import { Image } from '#/ui/kit/Image';
import { Label } from '#/ui/kit/Label';
import { getBundlePath } from '../../bundleCommands';
import { RecordPrices } from '../../list/RecordPrices';
import { SELECTION_MODES } from '../selectionModes';
import { useItemPictures } from '../useItemPictures';
import styles from './BundleCard.module.css';

const RIBBONS: Readonly<Record<string, MessageId>> = {
  [BUNDLE_STATUS.DRAFT]: 'label.draft',
  [BUNDLE_STATUS.ARCHIVED]: 'label.archived',
  [BUNDLE_STATUS.INACTIVE]: 'label.inactive',
};

/** A bundle in its list. One that is offered to job roles shows what it holds. */
export function BundleCard({ bundle }: { readonly bundle: Bundle }) {
  const { formatMessage } = useIntl();
  const { description, images = [], role_bundle: isRoleBundle, selects, status } = bundle;
  const showsItems = isRoleBundle || images.length === 0;
  const itemPictures = useItemPictures(showsItems ? bundle.items : undefined);
  const [picture, ...others] = showsItems ? itemPictures : images;
  const ribbon = RIBBONS[status ?? ''];
  const mode = SELECTION_MODES[selects ?? ''];
  const created = bundle.sys_date_created && formatLocalizedDate(bundle.sys_date_created);
  return (
    <CatalogGridItem
      header={bundle.name}
      to={getBundlePath(bundle)}
      image={picture?.thumbnail}
      ribbon={ribbon && { text: formatMessage({ id: ribbon }), tone: 'primary' }}
      content={
        <>
          {isRoleBundle ? (
            <SmallPictures pictures={others as readonly ProductImage[]} />
          ) : (
            mode && <Label>{formatMessage({ id: mode })}</Label>
          )}
          <RecordPrices record={bundle} />
        </>
      }
      description={description || formatMessage({ id: 'console.catalog.no_description' })}
      meta={created && formatMessage({ id: 'console.catalog.created' }, { date: created })}
    />
  );
}

function SmallPictures({ pictures }: { readonly pictures: readonly ProductImage[] }) {
  if (pictures.length === 0) return null;
  return (
    <ul className={styles.pictures}>
      {pictures.map(({ id, caption, qvr_catalog_name: name, thumbnail }) => (
        <li key={id}>
          <Image src={thumbnail ?? undefined} alt="" />
          {caption || name}
        </li>
      ))}
    </ul>
  );
}
