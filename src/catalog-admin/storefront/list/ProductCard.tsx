import { PRODUCT_STATUSES, type Product } from '#/catalog/records';
import { formatLocalizedDate } from '#/core/dates/formatLocalizedDate';
import { appRoutes } from '#/core/routes/appRoutes';
import { useIntl } from '#/i18n/useIntl';
import { CatalogGridItem } from '#/lumeno/admin/CatalogGridItem';
import { getImageSource } from '#/ui/movement/getImageSource';
import { RecordPrices } from '../../list/RecordPrices';
import { STATUS_WORDS } from '../../list/statusWords';

/** A product in the list of the storefront designer. What people can order needs no mark. */
export function ProductCard({ product }: { readonly product: Product }) {
  const { formatMessage } = useIntl();
  const { id: productID, images = [], status = '' } = product;
  const [picture] = images;
  const word = status === PRODUCT_STATUSES.ACTIVE ? undefined : STATUS_WORDS[status];
  const added = formatLocalizedDate(product.sys_date_created);
  return (
    <CatalogGridItem
      header={product.name}
      to={appRoutes.genPath('admin.storefrontDesigner.detail', { productID })}
      image={picture && (picture.image_480 || getImageSource(picture))}
      ribbon={word && { text: formatMessage({ id: word }), tone: 'primary' }}
      content={<RecordPrices record={product} />}
      description={product.short_description}
      meta={added && formatMessage({ id: 'console.product.date_added' }, { date: added })}
    />
  );
}
