/*
 * Shows a product family as a table with a row for each variant, a column for each option and a
 * checkbox at the start of the row. It keeps no ticks of its own: chosenIds decides which boxes
 * are ticked, and a click only passes the variant's id to onToggle. A box therefore changes only
 * once the parent hands down new chosenIds.
 */
import type { ProductFamily } from '#/catalog/records';
import { joinNames } from '#/i18n/joinNames';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { Checkbox } from '#/ui/kit/Checkbox';
import { Table } from '#/ui/kit/Table';
import { TableRow } from '#/ui/kit/TableRow';
import { getOptionValue, listFamilyOptions } from '../storefront/familyOptions';

interface VariantChoiceProps {
  readonly family: ProductFamily;
  readonly chosenIds: readonly number[];
  readonly onToggle: (productId: number) => void;
}

/** Which variants of a product a group of people sees. */
export function VariantChoice({ family, chosenIds, onToggle }: VariantChoiceProps) {
  const { formatMessage } = useIntl();
  const options = listFamilyOptions(family);
  const missing = formatMessage({ id: 'console.visibility.no_value' });
  return (
    <Table
      compact
      aria-label={formatMessage({ id: 'console.visibility.variants' })}
      headers={[
        {
          key: 'enable',
          content: formatMessage({ id: 'console.visibility.enable' }),
          width: '6rem',
        },
        ...options.map(({ name }) => name),
      ]}
    >
      {family.products.map((variant) => {
        // The checkbox label and the cells both come from this list, so the two can't disagree. An
        // option without a value still gets an entry, which keeps the cells under their headers.
        const values = options.map(({ id, name }) => ({
          name,
          value: getOptionValue(variant, id) ?? missing,
        }));
        return (
          <TableRow key={variant.id}>
            <td>
              <Checkbox
                aria-label={joinNames(values.map(({ name, value }) => withLabel(name, value)))}
                checked={chosenIds.includes(variant.id)}
                onChange={() => onToggle(variant.id)}
              />
            </td>
            {values.map(({ name, value }) => (
              <td key={name}>{value}</td>
            ))}
          </TableRow>
        );
      })}
    </Table>
  );
}
