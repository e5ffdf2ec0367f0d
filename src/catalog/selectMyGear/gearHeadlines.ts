/*
 * Picks the sentence shown above a step from a table of English phrases. The row comes from the
 * category that all items of the step share, the column from the kind of step and, for a bundle,
 * its selection mode. Where the table has no phrase for the language or the cell, a translated
 * message chosen by the kind alone takes its place. The rows of the table must stay in the order
 * of the category index, and its columns in that of the selection index, as they are joined by
 * number only.
 */
import { formatMessage } from '#/i18n/formatMessage';
import { pickTranslation } from '#/i18n/pickTranslation';
import { getSecondaryCategory } from '../getSecondaryCategory';
import { BUNDLE_SELECTION_MODES, type CatalogCategory, type Product } from '../records';
import { listStepItems } from './gearChoices';
import type { GearItem, GearStep } from './records';

/** The row of a headline, by the name of the top shelf on which all that a step offers stands. 0 is for the rest. */
const GEAR_CATEGORY_INDEX: Readonly<Record<string, number | undefined>> = {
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
const GEAR_SELECTION_INDEX = {
  single_pf: 0,
  single_pi: 1,
  pb_all: 2,
  pb_1: 3,
  pb_any: 4,
} as const;

/** By row and column. They load with the steps, and not with all other texts. */
const ENGLISH = [
  [
    undefined,
    undefined,
    "Now let's review the following items that will be provided",
    'Great news! Please pick one of the items below. Choose wisely!',
    'Anything else needed to be productive? Add any of the items below.',
  ],
  [
    'We are setting up the following device – sweet! Please choose one from the available options below.',
    'We are setting up the following device – sweet!',
    "Now let's review the hardware that will be provided.",
    'Great news! Please pick from one of the hardware items below. Choose wisely!',
    'Is additional hardware needed to be productive? Pick from any of the items below.',
  ],
  [
    "It's time to set up the software! Make sure to choose one from the available options below.",
    'We are going to set up this software!',
    "Now let's review the software that will be provided.",
    'Great news!\u00A0Please pick from one of the software items below. Choose wisely!',
    'Is additional software needed to be productive? Pick from any of the items below.',
  ],
  [
    'Time to accessorize. \u00A0Here is one of the provided accessories. Make sure to choose one from the available options below.',
    'Time to accessorize. \u00A0Here is one of the provided accessories.',
    "Now let's review the provided accessories.",
    'Great news!\u00A0Please pick from one of the accessory items below. Choose wisely!',
    'Are additional accessories needed to be productive? Pick from any of the items below.',
  ],
  [
    'Get ready for comfort as we prepare this furniture item! Make sure to choose one from the available options below.',
    'Get ready for comfort as we prepare this furniture item!',
    "Now let's review the comfy furniture.",
    'Great news!\u00A0Please pick from one of the furniture items below. Choose wisely!',
    'Is additional furniture required to be productive? Pick from any of the items below.',
  ],
  [
    'Get connected! \u00A0 Check out the available communication devices. Make sure to choose one from the available options below.',
    'Get connected! Check out the selected communication device that is being prepared.',
    "Now let's review the communication items that will be provided.",
    'Great news!\u00A0Please pick from one of the communications items below. Choose wisely!',
    'Is additional communications gear needed to be productive? Pick from any of the items below.',
  ],
  [
    'The following item is included. Make sure to choose one from the available options below.',
    'The following item will be made ready.',
    "Now let's review the other items that will be provided.",
    'Great news!\u00A0Please pick from the items below.\u00A0Choose wisely!',
    'Are additional things needed to be productive? Pick from any of the items below.',
  ],
  [
    'And now a gift from our company store :) Make sure to choose one from the available options below.',
    'And now a gift from our company store :)',
    "Now let's review the company store items that will be provided.",
    'Great news!\u00A0Please pick from one of the items in the company store. Choose wisely!',
    'Need swag? Pick from any of the items below.',
  ],
  [
    'The following service will be provided! Make sure to choose one from the available options below.',
    'The following service will be provided!',
    "Now let's review the services that will be provided.",
    'Great news! \u00A0Please pick from one of the services below.\u00A0Choose wisely!',
    'Are additional services needed to be productive? Pick from any of the items below.',
  ],
  [
    'The following office supplies are included. Make sure to choose one from the available options below.',
    'The following office supplies are included.',
    "Now let's review the office supplies that will be provided.",
    'Great news!\u00A0Please pick from one of the office supplies below. Choose wisely!',
    'Are additional office supplies needed to be productive? Pick from any of the items below.',
  ],
] as const;

/** For all other languages, and where no phrase fits. */
const PLAIN = {
  single_pf: 'ui.gear.step_family',
  single_pi: 'ui.gear.step_product',
  pb_all: 'ui.gear.step_all',
  pb_1: 'ui.gear.step_one',
  pb_any: 'ui.gear.step_any',
} as const;

/** What the agent says above a step. */
export function getGearHeadline(
  step: GearStep,
  categories: readonly CatalogCategory[],
  language: string,
): string {
  // The set reduces the items to their distinct shelves. Three items on shelf 12 leave shelf 12
  // and no others; shelves 12, 12 and 15 leave one in others, which makes the step a mixed one. An
  // item without a shelf counts as a value of its own, so it also makes a step mixed when it
  // stands beside one that has a shelf.
  const [shelf, ...others] = new Set(listStepItems(step).map(findTopShelf));
  // A mixed step gets no name, and neither does a shelf that is not among the categories passed
  // in.
  const name = others.length > 0 ? undefined : categories.find(({ id }) => id === shelf)?.name;
  // The match is on the exact name of the category, so one that is renamed or not in the index
  // falls back to row 0.
  const row = GEAR_CATEGORY_INDEX[name ?? ''] ?? 0;
  const kind = getKind(step);
  // A bundle of software with SELECT_ONE has row 2 and column 3, which gives "Please pick from one
  // of the software items below". The optional steps let a language without a table end in
  // undefined instead of an error.
  const phrase = pickTranslation({ en: ENGLISH }, language)?.[row]?.[GEAR_SELECTION_INDEX[kind]];
  // Row 0 has no phrase for a single product or family, so those take the plain message even in
  // English.
  return phrase ?? formatMessage({ id: PLAIN[kind] });
}

/** The product that stands for an item: itself, or the first of its variants. */
export function getShownProduct(item: GearItem): Product {
  // A family keeps this record apart from its variants, because callers need a full product, and a
  // variant's entity has a type of its own.
  return item.type === 'PRODUCT' ? item.entity : item.representativeEntity;
}

/**
 * For a family only the first variant's shelf counts; the others are not looked at.
 */
function findTopShelf(item: GearItem): number | undefined {
  return getSecondaryCategory(getShownProduct(item));
}

/**
 * The result is a key of both the column index and the plain messages, so a new kind needs an
 * entry in each. The two type checks come first because only a bundle has a selection mode.
 */
function getKind(step: GearStep): keyof typeof GEAR_SELECTION_INDEX {
  if (step.type === 'PRODUCT') return 'single_pi';
  if (step.type === 'PRODUCT_FAMILY') return 'single_pf';
  if (step.selects === BUNDLE_SELECTION_MODES.SELECT_ALL) return 'pb_all';
  // SELECT_ONE is not tested by name: whatever is neither SELECT_ALL nor SELECT_ANY ends up here
  // as pb_1.
  return step.selects === BUNDLE_SELECTION_MODES.SELECT_ANY ? 'pb_any' : 'pb_1';
}
