import type { UnknownRecord } from '#/core/entities/entityRecords';
import { tableReducer } from '#/core/store/tableReducer';

/** The wizard that says which question a template answers: what it offers, and what was chosen. */
export interface MatchingWizardState {
  /** Eid of the match that the question has already. */
  readonly archetypeConditionEid: string;
  readonly entityIsLoading: boolean;
  /** Categories. */
  readonly entityResults: readonly UnknownRecord[];
  readonly entityWordsIsLoading: boolean;
  /** Keywords of the chosen category. */
  readonly entityWordsResults: readonly UnknownRecord[];
  readonly exampleResults: readonly UnknownRecord[];
  readonly examplesAreLoading: boolean;
  readonly faqEid: string;
  readonly isLoading: boolean;
  readonly isOpen: boolean;
  readonly searchQueries: Readonly<Record<string, string>>;
  readonly selections: MatchingWizardSelections;
  readonly templateExamplesResult: readonly UnknownRecord[];
  readonly templatesIsLoading: boolean;
  readonly templatesResults: readonly UnknownRecord[];
  readonly wizardData: UnknownRecord;
  readonly wordSynonymsIsLoading: boolean;
  readonly wordSynonymsResults: readonly UnknownRecord[];
}

export interface MatchingWizardSelections {
  readonly entityEid: string;
  readonly entityWordEid: string;
  readonly isRequestingKeywordsList: boolean;
  readonly isRequestingTemplate: boolean;
  readonly templateEid: string;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly matchingWizard: MatchingWizardState;
  }
}

const NOTHING_SELECTED: MatchingWizardSelections = {
  entityEid: '',
  entityWordEid: '',
  isRequestingKeywordsList: false,
  isRequestingTemplate: false,
  templateEid: '',
};

const INITIAL: MatchingWizardState = {
  archetypeConditionEid: '',
  entityIsLoading: false,
  entityResults: [],
  entityWordsIsLoading: false,
  entityWordsResults: [],
  exampleResults: [],
  examplesAreLoading: false,
  faqEid: '',
  isLoading: false,
  isOpen: false,
  searchQueries: { FaqKeywordQuery: '' },
  selections: NOTHING_SELECTED,
  templateExamplesResult: [],
  templatesIsLoading: false,
  templatesResults: [],
  wizardData: {},
  wordSynonymsIsLoading: false,
  wordSynonymsResults: [],
};

export const matchingWizardReducer = tableReducer<MatchingWizardState>(INITIAL, {});
