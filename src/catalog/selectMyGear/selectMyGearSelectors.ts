import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/core/store/rootState';
import type { GearFamily, GearItem, GearProduct, GearStep, GearVariant } from './records';

/** The steps, with a mark at each product that is chosen; null while there are none. */
export const getStepsWithSelection = createSelector(
  [
    ({ selectMyGear }: RootState) => selectMyGear.steps.values,
    ({ selectMyGear }: RootState) => selectMyGear.selectedProductIDs,
  ],
  (steps, chosen): readonly GearStep[] | null =>
    steps && steps.map((step, index) => markStep(step, chosen[index] ?? [])),
);

/** The step that is shown, or null. */
export function getCurrentGearStep(state: RootState): GearStep | null {
  return getStepsWithSelection(state)?.[state.selectMyGear.currentStep ?? -1] ?? null;
}

/** Of the step that is shown: the chosen products that still have questions, in its order. */
export const getSelectedProductsWithFulfillmentQuestions = createSelector(
  [getCurrentGearStep],
  (step): readonly number[] => {
    if (!step) return [];
    const items = step.type === 'PRODUCT_BUNDLE' ? step.items : [step];
    return items.flatMap((item) => findAsking(item)?.entity.id ?? []);
  },
);

function markStep(step: GearStep, chosen: readonly number[]): GearStep {
  if (step.type !== 'PRODUCT_BUNDLE') return markItem(step, chosen);
  return { ...step, items: step.items.map((item) => markItem(item, chosen)) };
}

function markItem(item: GearItem, chosen: readonly number[]): GearItem {
  const mark = <Entry extends GearProduct | GearVariant>(entry: Entry): Entry => ({
    ...entry,
    isSelected: chosen.includes(entry.entity.id),
  });
  return item.type === 'PRODUCT_FAMILY' ? { ...item, items: item.items.map(mark) } : mark(item);
}

function findAsking(item: GearProduct | GearFamily): GearProduct | GearVariant | undefined {
  const entries = item.type === 'PRODUCT_FAMILY' ? item.items : [item];
  return entries.find(
    ({ isSelected, hasFulfillmentQuestions }) => isSelected && hasFulfillmentQuestions,
  );
}
