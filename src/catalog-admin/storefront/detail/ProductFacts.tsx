import type { Product } from '#/catalog/records';
import { selectEntityList } from '#/core/entities/entitySelectors';
import { formatLocalizedDate } from '#/core/dates/formatLocalizedDate';
import { Link } from '#/core/routes/Link';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { FactList } from '#/lumeno/admin/page/FactList';
import { Label } from '#/ui/kit/Label';
import { getBundlePath } from '../../bundleCommands';
import styles from '../storefront.module.css';

/** Where a product comes from, and which bundles hold it. Nothing for one that stands alone. */
export function ProductFacts({ product }: { readonly product: Product }) {
  const { formatMessage } = useIntl();
  const { id, product_family: familyID, sys_dpc_parent: link } = product;
  const family = useAppSelector(({ catalog }) => catalog.productFamilies[familyID ?? '']);
  const bundles = useAppSelector((state) => selectEntityList(state, 'bundles')).filter(
    ({ items = [] }) => items.some((item) => item.product === id),
  );
  const copied = formatLocalizedDate(link?.last_import_date);
  const facts = [
    family && {
      label: formatMessage({ id: 'console.reference.type' }),
      value: formatMessage({ id: 'console.reference.family' }, { count: family.products.length }),
    },
    copied && { label: formatMessage({ id: 'console.reference.date_added' }), value: copied },
    bundles.length > 0 && {
      label: formatMessage({ id: 'label.admin_title_bundles' }),
      value: (
        <span className={styles.bundles}>
          {bundles.map((bundle) => (
            <Label key={bundle.id}>
              <Link to={getBundlePath(bundle)}>{bundle.name}</Link>
            </Label>
          ))}
        </span>
      ),
      isWide: true,
    },
  ].filter((fact) => fact !== undefined && fact !== null && fact !== false && fact !== '');
  return (
    facts.length > 0 && (
      <div className={styles.facts}>
        <FactList facts={facts} />
      </div>
    )
  );
}
