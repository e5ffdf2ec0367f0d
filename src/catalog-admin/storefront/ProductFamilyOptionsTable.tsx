import type { ProductFamily } from '#/catalog/records';
import { useIntl } from '#/i18n/useIntl';
import { Table } from '#/ui/kit/Table';
import { TableRow } from '#/ui/kit/TableRow';
import { getOptionValue, listFamilyOptions } from './familyOptions';

interface ProductFamilyOptionsTableProps {
  /** Absent while it isn't loaded. */
  readonly productFamily?: ProductFamily | null;
}

/** The variants of a product, and what they differ in. */
export function ProductFamilyOptionsTable({ productFamily }: ProductFamilyOptionsTableProps) {
  const { formatMessage } = useIntl();
  const options = productFamily ? listFamilyOptions(productFamily) : [];
  return (
    <Table
      compact
      selectable
      aria-label={formatMessage({ id: 'console.visibility.variants' })}
      headers={[formatMessage({ id: 'console.product.model' }), ...options.map(({ name }) => name)]}
    >
      {productFamily?.products.map((variant) => (
        <TableRow key={variant.id}>
          <td>{variant.model_no}</td>
          {options.map(({ id }) => (
            <td key={id}>{getOptionValue(variant, id)}</td>
          ))}
        </TableRow>
      ))}
    </Table>
  );
}
