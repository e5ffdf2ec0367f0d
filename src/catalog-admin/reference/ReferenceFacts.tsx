import type { Product, ProductFamily } from '#/catalog/records';
import { formatLocalizedDate } from '#/core/dates/formatLocalizedDate';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { FactList } from '#/lumeno/admin/page/FactList';
import type { ReferenceProduct } from '../dpcState';

interface ReferenceFactsProps {
  readonly product: ReferenceProduct;
  readonly copy: Product | undefined;
  readonly family: ProductFamily | null;
}

/** What its maker says of a product, and since when the company has it. */
export function ReferenceFacts({ product, copy, family }: ReferenceFactsProps) {
  const { formatMessage } = useIntl();
  const isLoadingFamily = useAppSelector(({ dpc }) => dpc.isLoadingProductFamily);
  const link = copy?.sys_dpc_parent;
  const type = family
    ? formatMessage({ id: 'console.reference.family' }, { count: family.products.length })
    : formatMessage({ id: 'console.reference.single' });
  const { brand_name, model_name, model_no, short_description: line } = product;
  return (
    <FactList
      facts={[
        ...(line
          ? [{ label: formatMessage({ id: 'label.description' }), value: line, isWide: true }]
          : []),
        {
          label: formatMessage({ id: 'console.reference.type' }),
          value: isLoadingFamily ? formatMessage({ id: 'category.loading' }) : type,
          isWide: true,
        },
        { label: formatMessage({ id: 'console.product.brand' }), value: brand_name },
        { label: formatMessage({ id: 'console.product.model_name' }), value: model_name },
        { label: formatMessage({ id: 'console.product.model' }), value: model_no },
        ...(link?.created_by_dpc
          ? [
              {
                label: formatMessage({ id: 'console.reference.date_added' }),
                value: formatLocalizedDate(link.last_import_date),
              },
            ]
          : []),
      ]}
    />
  );
}
