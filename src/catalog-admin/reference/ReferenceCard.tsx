import { PRODUCT_STATUSES, type Product } from '#/catalog/records';
import { formatLocalizedDate } from '#/core/dates/formatLocalizedDate';
import { appRoutes } from '#/core/routes/appRoutes';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { CatalogGridItem } from '#/lumeno/admin/CatalogGridItem';
import { Checkbox } from '#/ui/kit/Checkbox';
import { dpcThunks } from '../dpcCommands';
import type { ReferenceProduct } from '../dpcState';
import { STATUS_WORDS } from '../list/statusWords';

interface ReferenceCardProps {
  readonly product: ReferenceProduct;
  /** The company's own product that was copied from it. */
  readonly copy: Product | undefined;
  readonly isSelected: boolean;
}

/** A product of the reference catalog. Only what its maker offers can be copied. */
export function ReferenceCard({ product, copy, isSelected }: ReferenceCardProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { eid, id: productID, images = [], name = '', short_description: line, status } = product;
  const isOffered = status === PRODUCT_STATUSES.ACTIVE;
  const word = STATUS_WORDS[status ?? ''];
  const added = formatLocalizedDate(copy?.sys_dpc_parent?.last_import_date);
  return (
    <CatalogGridItem
      header={name}
      to={appRoutes.genPath('admin.dpc.detail', { productID })}
      image={images[0]?.thumbnail}
      description={line}
      ribbon={
        !isOffered && word ? { text: formatMessage({ id: word }), tone: 'primary' } : undefined
      }
      control={
        isOffered && (
          <Checkbox
            aria-label={formatMessage({ id: 'console.reference.select' }, { name })}
            checked={isSelected}
            onChange={() => dispatch(dpcThunks.toggleDpcProductSelect(eid))}
          />
        )
      }
      meta={copy && added && formatMessage({ id: 'console.reference.added' }, { date: added })}
    />
  );
}
