import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/core/store/rootState';

const selectSelections = ({ matchingWizard }: RootState) => matchingWizard.selections;

/** Which columns the wizard shows. */
export const selectPath = createSelector([selectSelections], (chosen): readonly number[] => {
  if (chosen.isRequestingKeywordsList) return [0, 0];
  if (!chosen.entityEid) return [0];
  if (!chosen.entityWordEid) return [0, 1];
  // Synonyms and templates come together.
  const words = [0, 1, 0, 0];
  if (chosen.isRequestingTemplate) return [...words, 0];
  return chosen.templateEid ? [...words, 1] : words;
});

/** What the chosen category and keyword are called. Lists that are searched may lack them. */
export const selectWizardNames = createSelector(
  [({ matchingWizard }: RootState) => matchingWizard],
  ({
    entityResults,
    entityWordsResults,
    selections,
    wizardData: { entity, entity_value: word },
  }) => ({
    category:
      entityResults.find(({ eid }) => eid === selections.entityEid)?.name ??
      (entity?.eid === selections.entityEid ? entity.name : ''),
    keyword:
      entityWordsResults.find(({ eid }) => eid === selections.entityWordEid)?.label ??
      (word?.eid === selections.entityWordEid ? word.name : ''),
  }),
);

/** Somebody has chosen another keyword or template than the question has. */
export function selectIsWizardDirty({ matchingWizard }: RootState): boolean {
  const { selections, wizardData } = matchingWizard;
  return (
    selections.entityWordEid !== '' &&
    (selections.entityWordEid !== wizardData.entity_value?.eid ||
      selections.templateEid !== wizardData.archetype?.eid)
  );
}
