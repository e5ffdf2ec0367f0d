import type { KnowledgeArticle } from '#/agent/records';
import { tableReducer } from '#/core/store/tableReducer';
import type { AudienceNames } from '#/service-desk/audienceCommands';
import type { ServiceDepartment, ServiceTeam, TaskCategory } from '#/service-desk/records';
import type { AudienceCondition } from './audience/records';
import type {
  AgentEntity,
  EntityValue,
  EntityValueSynonym,
  Faq,
  FaqAdditionalText,
  FaqCandidates,
  FaqListLoad,
  MatchingTemplate,
} from './records';

/** By id or code. */
export type ConditionNames = Partial<AudienceNames>;

type ByEid<Row> = Readonly<Record<string, Row | undefined>>;

/** The list of questions and answers, the one being edited, and what its editors look up. */
export interface AdminFaqsState {
  readonly activeEditFaqEid: string | null;
  /** Templates. */
  readonly archetypeList: readonly MatchingTemplate[];
  /** By answer, "" for a new one: names of the places, departments and roles in its condition. */
  readonly conditionsNamesMap: ByEid<ConditionNames>;
  readonly count: number | null;
  /** Whichever was opened last: compare its eid with that of the address. */
  readonly currentFaq: Partial<Faq> & { readonly additionalInformation?: FaqAdditionalText };
  /** By answer, "" for a new one. */
  readonly editedConditionsByAnswer: ByEid<AudienceCondition>;
  readonly entityList: readonly EntityValue[];
  readonly entitySynonymList: readonly EntityValueSynonym[];
  readonly faqAsKbIsDisabledModal?: { readonly isOpen: boolean };
  /** The answer that is being saved. */
  readonly faqGroupEid: string | null;
  readonly faqMatch: Partial<Faq>;
  readonly faqToEdit: Partial<Faq>;
  readonly faqsList: readonly Faq[];
  readonly faqsListResult: readonly Faq[];
  /** Files picked for new answers, by name. */
  readonly imageNewFaq: Readonly<Record<string, File>>;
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
  /** Somebody is writing a new answer: it stands first in its question, without an eid. */
  readonly isTemporaryResponse: boolean;
  readonly listLoad?: FaqListLoad;
  readonly kbSupport: {
    readonly count: number | null;
    readonly isLoading: boolean;
    readonly results: readonly KnowledgeArticle[] | null;
  };
  /** By template. */
  readonly primaryEntities: ByEid<AgentEntity>;
  readonly searchTerm?: string;
  readonly selectedFAQtoEdit: string | null;
  readonly serviceDepartmentMap: ByEid<ServiceDepartment>;
  readonly serviceTeamMap: ByEid<ServiceTeam>;
  readonly taskCategorytMap: ByEid<TaskCategory>;
  /** What may already answer a new question. */
  readonly topCandidateFaqsMatches: Required<FaqCandidates> & {
    readonly isLoading: boolean;
    readonly name: string;
  };
  readonly triggerList: readonly Faq[];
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
