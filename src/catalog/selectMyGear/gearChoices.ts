import { pick } from 'es-toolkit/object';
import { BUNDLE_SELECTION_MODES } from '../records';
import type { GearItem, GearProgress, GearStep } from './records';

/** A product of a step, with its place there. */
interface PlacedProduct {
  readonly productId: number;
  readonly position: number;
}

export function listStepItems(step: GearStep): readonly GearItem[] {
  return step.type === 'PRODUCT_BUNDLE' ? step.items : [step];
}

/** The products of an item: one, or all variants. */
export function listItemProducts(item: GearItem): readonly number[] {
  return item.type === 'PRODUCT' ? [item.entity.id] : item.items.map(({ entity }) => entity.id);
}

/** The product of an item that is chosen. */
export function findChosen(item: GearItem): number | undefined {
  const entries = item.type === 'PRODUCT' ? [item] : item.items;
  return entries.find(({ isSelected }) => isSelected)?.entity.id;
}

/** What a step gives to everybody, because there is nothing to choose. */
export function listGiven(step: GearStep): readonly PlacedProduct[] {
  if (step.type === 'PRODUCT_BUNDLE' && step.selects !== BUNDLE_SELECTION_MODES.SELECT_ALL) {
    return [];
  }
  return listStepItems(step).flatMap((item, position) => {
    const [productId, ...others] = listItemProducts(item);
    return productId === undefined || others.length > 0 ? [] : [{ productId, position }];
  });
}

/** Whether all is chosen that the step asks for. */
export function isStepComplete(step: GearStep): boolean {
  const items = listStepItems(step);
  const mode = step.type === 'PRODUCT_BUNDLE' ? step.selects : BUNDLE_SELECTION_MODES.SELECT_ALL;
  if (mode === BUNDLE_SELECTION_MODES.SELECT_ONE) return items.some(isChosen);
  if (mode !== BUNDLE_SELECTION_MODES.SELECT_ALL) return true;
  return items.every((item) => item.type === 'PRODUCT' || isChosen(item));
}

const isChosen = (item: GearItem) => findChosen(item) !== undefined;

/** What was chosen on an earlier day, as far as the steps still offer it. */
export function fitProgress(
  { currentStep, selectedProductIDs, weights, fulfillmentAnswers }: GearProgress,
  steps: readonly GearStep[],
): GearProgress {
  const chosen = steps.map((step, index) => {
    const offered = listStepItems(step).flatMap(listItemProducts);
    return (selectedProductIDs[index] ?? []).filter((id) => offered.includes(id));
  });
  const keepChosen = <Value>(records: readonly Readonly<Record<string, Value>>[]) =>
    chosen.map((ids, index) => pick(records[index] ?? {}, ids.map(String)));
  return {
    currentStep: Math.max(0, Math.min(currentStep ?? 0, steps.length - 1)),
    selectedProductIDs: chosen,
    weights: keepChosen(weights),
    fulfillmentAnswers: keepChosen(fulfillmentAnswers),
  };
}
