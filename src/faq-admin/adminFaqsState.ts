import type { UnknownRecord } from '#/core/entities/entityRecords';
import { tableReducer } from '#/core/store/tableReducer';

type Records = readonly UnknownRecord[];
type RecordsByEid = Readonly<Record<string, UnknownRecord>>;

/** The list of questions and answers, the one being edited, and what its editors look up. */
export interface AdminFaqsState {
  readonly activeEditFaqEid: string | null;
  readonly archetypeList: Records;
  /** By answer, "" for a new one: names of the places, departments and roles in its condition. */
  readonly conditionsNamesMap: RecordsByEid;
  readonly count: number | null;
  readonly currentFaq: UnknownRecord;
  /** By answer, "" for a new one. */
  readonly editedConditionsByAnswer: RecordsByEid;
  readonly entityList: Records;
  readonly entitySynonymList: Records;
  readonly faqAsKbIsDisabledModal?: { readonly isOpen: boolean };
  /** The answer that is being saved. */
  readonly faqGroupEid: string | null;
  readonly faqMatch: UnknownRecord;
  readonly faqToEdit: UnknownRecord;
  readonly faqsList: Records;
  readonly faqsListResult: Records;
  /** Files picked for new answers, by name. */
  readonly imageNewFaq: Readonly<Record<string, unknown>>;
  readonly isEmptyResults: boolean;
  readonly isLoading: boolean;
  readonly isLoadingArchetypeList: boolean;
  readonly isLoadingEntityList: boolean;
  readonly isLoadingEntitySynonymList: boolean;
  readonly isLoadingFAQ: boolean;
  readonly isLoadingFAQGroup: boolean;
  readonly isLoadingFAQMatch: boolean;
  readonly isLoadingFAQWorkflow: boolean;
  readonly isLoadingImage: boolean;
  readonly isLoadingTriggerList: boolean;
  readonly isSearching?: boolean;
  readonly isSendingFAQReport: boolean;
  readonly isTemporaryResponse: boolean;
  readonly kbSupport: {
    readonly count: number | null;
    readonly isLoading: boolean;
    readonly results: Records | null;
  };
  readonly primaryEntities: RecordsByEid;
  readonly searchTerm?: string;
  readonly selectedFAQtoEdit: string | null;
  readonly serviceDepartmentMap: RecordsByEid;
  readonly serviceTeamMap: RecordsByEid;
  readonly taskCategorytMap: RecordsByEid;
  /** What may already answer a new question. */
  readonly topCandidateFaqsMatches: {
    readonly faqs: UnknownRecord;
    readonly isLoading: boolean;
    readonly name: string;
    readonly templates: UnknownRecord;
  };
  readonly triggerList: Records;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly adminFaqs: AdminFaqsState;
  }
}

const INITIAL: AdminFaqsState = {
  activeEditFaqEid: null,
  archetypeList: [],
  conditionsNamesMap: {},
  count: null,
  currentFaq: {},
  editedConditionsByAnswer: {},
  entityList: [],
  entitySynonymList: [],
  faqGroupEid: null,
  faqMatch: {},
  faqToEdit: {},
  faqsList: [],
  faqsListResult: [],
  imageNewFaq: {},
  isEmptyResults: false,
  isLoading: false,
  isLoadingArchetypeList: false,
  isLoadingEntityList: false,
  isLoadingEntitySynonymList: false,
  isLoadingFAQ: false,
  isLoadingFAQGroup: false,
  isLoadingFAQMatch: false,
  isLoadingFAQWorkflow: false,
  isLoadingImage: false,
  isLoadingTriggerList: false,
  isSendingFAQReport: false,
  isTemporaryResponse: false,
  kbSupport: { count: null, isLoading: false, results: null },
  primaryEntities: {},
  selectedFAQtoEdit: null,
  serviceDepartmentMap: {},
  serviceTeamMap: {},
  taskCategorytMap: {},
  topCandidateFaqsMatches: { faqs: {}, isLoading: false, name: '', templates: {} },
  triggerList: [],
};

export const adminFaqsReducer = tableReducer<AdminFaqsState>(INITIAL, {});
