/*
 * Turns the one-time price, the recurring price and the cost of a record into labels, in that
 * order, with `writePrice` making the text of each amount.
 */
import type { Bundle, Product } from '#/catalog/records';
import { writePrice } from '#/catalog/writePrice';
import { useIntl } from '#/i18n/useIntl';
import { Label } from '#/ui/kit/Label';
import { PERIODS } from '../storefront/form/periods';

type Priced = Pick<
  Bundle & Product,
  'cost' | 'price' | 'recurring_price' | 'recurring_price_time_period'
>;

/** What a product or bundle costs, as labels of its card. Nothing for what has no price. */
export function RecordPrices({ record }: { readonly record: Priced }) {
  const { formatMessage } = useIntl();
  const price = formatMessage({ id: 'label.price' });
  const period = record.recurring_price_time_period ?? '';
  // A recurring price is named by its period: translated if `PERIODS` knows it, otherwise as it
  // stands in the record, and with the plain word for price if there is none.
  const labels = [
    { id: 'price', name: price, amount: record.price },
    {
      id: 'recurring',
      name: PERIODS[period] ? formatMessage({ id: PERIODS[period] }) : period || price,
      amount: record.recurring_price,
    },
    { id: 'cost', name: formatMessage({ id: 'console.catalog.cost' }), amount: record.cost },
  ];
  return labels.map(({ amount, id, name }) => {
    const text = writePrice({ price: amount });
    return text && <Label key={id}>{`${name} ${text}`}</Label>;
  });
}
