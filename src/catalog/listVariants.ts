import { joinNames } from '#/i18n/joinNames';
import { withLabel } from '#/i18n/withLabel';
import type { ProductFamily } from './records';

/** The variants of a product as options: "Wood: Oak, Legs: Steel". */
export function listVariants(products: ProductFamily['products']) {
  return products.map(({ id, pf_options: differences = [] }) => ({
    value: id,
    text: joinNames(differences.map(({ option, value }) => withLabel(option, value))),
  }));
}
