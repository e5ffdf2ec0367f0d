/** What the company's search finds besides people: products of its shop, and what people have been given. */
export const CATEGORIES = [
  { pk: 801, parent: null, label: 'Workplace' },
  { pk: 802, parent: 801, label: 'Chairs' },
  { pk: 803, parent: 801, label: 'Lamps' },
  { pk: 804, parent: null, label: 'Devices' },
  { pk: 805, parent: 804, label: 'Laptops' },
  { pk: 806, parent: 804, label: 'Screens' },
] as const;

/**
 * Derived from the list above, so a product with a category that isn't there fails to compile.
 */
type CategoryId = (typeof CATEGORIES)[number]['pk'];

/**
 * Ids follow the order of the rows: the third, the lamp, gets 813. An eleventh row would get 821,
 * which EQUIPMENT already uses. The rows are mapped while the module loads, so CATEGORIES must
 * stand above.
 */
export const PRODUCTS = (
  [
    ['Fen chair', 'Our own, in oak. Forgives long afternoons.', 802],
    ['Reed stool', 'For short afternoons.', 802],
    ['Heron lamp', 'Looks over your shoulder, kindly.', 803],
    ['Laptop 14"', 'Light, quiet, lasts a working day.', 805],
    ['Laptop 16"', 'For large drawings.', 805],
    ['Screen 27"', 'With a foot that goes up and down.', 806],
  ] as const
).map(([name, description, category], index) => ({
  pk: 811 + index,
  display_value: name,
  description,
  image: null,
  category: findCategories(category),
}));

export const EQUIPMENT = [
  { pk: 821, display_value: 'Laptop 16", silver', description: 'Since last spring', image: null },
  { pk: 822, display_value: 'Screen 27"', description: 'On your drawing table', image: null },
  { pk: 823, display_value: 'Phone', description: 'Number ending in 1501', image: null },
] as const;

/**
 * Gives a list rather than a single category, since that is the shape a product's `category` has.
 */
function findCategories(id: CategoryId) {
  return CATEGORIES.filter(({ pk }) => pk === id);
}
