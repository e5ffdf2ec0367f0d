import { tableReducer } from '#/core/store/tableReducer';
import type {
  AgentEntity,
  ArchetypeConditionElement,
  EntityValue,
  EntityValueSynonym,
  ExamplePhrase,
  MatchingTemplate,
} from './records';

/** The wizard that says which question a template answers: what it offers, and what was chosen. */
export interface MatchingWizardState {
  /** Eid of the match that the question has already. */
  readonly archetypeConditionEid: string;
  readonly entityIsLoading: boolean;
  /** Categories. */
  readonly entityResults: readonly AgentEntity[];
  readonly entityWordsIsLoading: boolean;
  /** Keywords of the chosen category. */
  readonly entityWordsResults: readonly EntityValue[];
  readonly exampleResults: readonly ExamplePhrase[];
  readonly examplesAreLoading: boolean;
  readonly faqEid: string;
  readonly isLoading: boolean;
  readonly isOpen: boolean;
  /** Whose match `wizardData` is; empty while nobody knows it. */
  readonly matchedFaqEid: string;
  readonly searchQueries: Readonly<Record<string, string>>;
  readonly selections: MatchingWizardSelections;
  readonly templatesIsLoading: boolean;
  readonly templatesResults: readonly MatchingTemplate[];
  /** What the question is matched by; an empty record for nothing. */
  readonly wizardData: ArchetypeConditionElement;
  readonly wordSynonymsIsLoading: boolean;
  readonly wordSynonymsResults: readonly EntityValueSynonym[];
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

export const NOTHING_SELECTED: MatchingWizardSelections = {
  entityEid: '',
  entityWordEid: '',
  isRequestingKeywordsList: false,
  isRequestingTemplate: false,
  templateEid: '',
};

export const MATCHING_WIZARD_CLOSED: MatchingWizardState = {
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
  matchedFaqEid: '',
  searchQueries: { FaqKeywordQuery: '' },
  selections: NOTHING_SELECTED,
  templatesIsLoading: false,
  templatesResults: [],
  wizardData: {},
  wordSynonymsIsLoading: false,
  wordSynonymsResults: [],
};

export const matchingWizardReducer = tableReducer<MatchingWizardState>(MATCHING_WIZARD_CLOSED, {});
