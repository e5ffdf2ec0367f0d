/** The row of a headline, by the name of the top shelf on which all that a step offers stands. 0 is for the rest. */
export const GEAR_CATEGORY_INDEX: Readonly<Record<string, number | undefined>> = {
  Hardware: 1,
  Software: 2,
  Accessories: 3,
  Furniture: 4,
  Communication: 5,
  Other: 6,
  'Company Store': 7,
  Services: 8,
  'Office Supplies': 9,
};

/** Its column: one variant, one product, all of a bundle, one of it, or any. */
export const GEAR_SELECTION_INDEX = {
  single_pf: 0,
  single_pi: 1,
  pb_all: 2,
  pb_1: 3,
  pb_any: 4,
} as const;
