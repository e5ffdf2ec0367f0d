/*
 * Loads the five lists of the wizard and returns their load states together with the search terms
 * and the functions that change them. Keywords wait for a category, synonyms and templates for a
 * keyword, and examples for a template. The category term and the found keywords are state of this
 * hook, so the panels have to share one instance.
 */
import { useCallback, useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { LoadState } from '#/core/store/loadState';
import { useLoad } from '#/core/store/useLoad';
import { faqWizardActions } from '../faqWizardActions';
import { matchingWizardThunks } from '../matchingWizardCommands';

/** How the load of a list stands; its rows are in `matchingWizard`. */
export interface ListLoad {
  readonly state: LoadState;
  readonly reload: () => void;
}

/**
 * One shared array, because a fresh one at each reset would change the keywords callback and load
 * the list again for nothing.
 */
const NO_EIDS: readonly string[] = [];
export const KEYWORD_QUERY = 'FaqKeywordQuery';

/** Loads what the wizard offers, each list anew when the choice changes on which it depends. */
export function useMatchingLists() {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector((state) => state.matchingWizard.isOpen);
  const { entityEid, entityWordEid, templateEid } = useAppSelector(
    (state) => state.matchingWizard.selections,
  );
  const keywordTerm = useAppSelector(
    (state) => state.matchingWizard.searchQueries[KEYWORD_QUERY] ?? '',
  );
  const [categoryTerm, setCategoryTerm] = useState('');
  /** The keywords by which a search has found the category. */
  const [foundEids, setFoundEids] = useState(NO_EIDS);

  const categories = useList(
    useCallback(
      () =>
        categoryTerm
          ? dispatch(matchingWizardThunks.searchEntities(categoryTerm))
          : dispatch(matchingWizardThunks.getEntityChoices()),
      [dispatch, categoryTerm],
    ),
    isOpen,
  );
  // foundEids narrows the keywords to those by which a category search matched; an empty array
  // stands for no such restriction.
  const keywords = useList(
    useCallback(
      () => dispatch(matchingWizardThunks.getEntityWords(entityEid, keywordTerm, foundEids)),
      [dispatch, entityEid, keywordTerm, foundEids],
    ),
    isOpen && entityEid !== '',
  );
  const synonyms = useList(
    useCallback(
      () => dispatch(matchingWizardThunks.getWordSynonyms(entityEid, entityWordEid)),
      [dispatch, entityEid, entityWordEid],
    ),
    isOpen && entityWordEid !== '',
  );
  const templates = useList(
    useCallback(
      () => dispatch(matchingWizardThunks.getTemplates(entityEid, entityWordEid)),
      [dispatch, entityEid, entityWordEid],
    ),
    isOpen && entityWordEid !== '',
  );
  const examples = useList(
    useCallback(
      () => dispatch(matchingWizardThunks.getExamples(templateEid)),
      [dispatch, templateEid],
    ),
    isOpen && templateEid !== '',
  );

  return {
    categories,
    keywords,
    synonyms,
    templates,
    examples,
    categoryTerm,
    keywordTerm,
    // The selections are reset along with the term, since the new results may lack the chosen
    // category.
    searchCategories: (term: string) => {
      dispatch(faqWizardActions.resetWizardSelections());
      setCategoryTerm(term);
    },
    // A typed term replaces the restriction left by a category search, so it looks through the
    // whole category.
    searchKeywords: (term: string) => {
      dispatch(faqWizardActions.resetSelectedWord());
      dispatch(faqWizardActions.saveSearchQuery(KEYWORD_QUERY, term));
      setFoundEids(NO_EIDS);
    },
    // Choosing the same category again keeps the keyword term, while choosing another drops it.
    chooseCategory: (eid: string, wordEids = NO_EIDS) => {
      // The search was for keywords of another one.
      if (eid !== entityEid) dispatch(faqWizardActions.resetSearchQuery(KEYWORD_QUERY));
      dispatch(faqWizardActions.selectEntity(eid));
      setFoundEids(wordEids);
    },
    showAllKeywords: () => setFoundEids(NO_EIDS),
    forgetSearch: () => {
      setCategoryTerm('');
      setFoundEids(NO_EIDS);
    },
  };
}

export type MatchingLists = ReturnType<typeof useMatchingLists>;

/**
 * The identity of load is what marks a changed choice, so callers wrap it in useCallback. While
 * the list isn't needed, load isn't called and no request goes out with an empty eid.
 */
function useList(load: () => Promise<unknown>, isNeeded: boolean): ListLoad {
  const { state, reload } = useLoad(
    useCallback(async () => (isNeeded ? load() : 'dropped'), [isNeeded, load]),
  );
  return { state, reload };
}
