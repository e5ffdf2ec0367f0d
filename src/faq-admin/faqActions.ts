import type { KnowledgeArticle } from '#/agent/records';
import { ACTION_TYPES } from '#/core/actionTypes';
import type { EntityId, UnknownRecord } from '#/core/entities/entityRecords';
import type {
  AgentEntity,
  EntityValue,
  EntityValueSynonym,
  Faq,
  MatchingTemplate,
} from './records';

type Faqs = readonly Faq[];

/** For those who write the agent's questions and answers. */
export const faqActions = {
  faqsGeneralListStart: () => ({ type: ACTION_TYPES.TELLWYN_FAQS_GENERAL_START }),
  faqsGeneralListSuccess: (results: Faqs = [], count = 0) => ({
    type: ACTION_TYPES.TELLWYN_FAQS_GENERAL_SUCCESS,
    results,
    count,
  }),
  faqsGeneralListFail: () => ({ type: ACTION_TYPES.TELLWYN_FAQS_GENERAL_FAIL }),
  faqsTopicListStart: () => ({ type: ACTION_TYPES.TELLWYN_FAQS_TOPIC_START }),
  faqsTopicListSuccess: (results: Faqs = [], count = 0) => ({
    type: ACTION_TYPES.TELLWYN_FAQS_TOPIC_SUCCESS,
    results,
    count,
  }),
  faqsTopicListFail: () => ({ type: ACTION_TYPES.TELLWYN_FAQS_TOPIC_FAIL }),
  fAQWorkflowRequestStart: () => ({ type: ACTION_TYPES.TELLWYN_FAQ_WF_REQUEST_START }),
  fAQWorkflowRequestSuccess: (workflowRequest: UnknownRecord) => ({
    type: ACTION_TYPES.TELLWYN_FAQ_WF_REQUEST_SUCCEED,
    workflowRequest,
  }),
  fAQWorkflowRequestFail: () => ({ type: ACTION_TYPES.TELLWYN_FAQ_WF_REQUEST_FAIL }),
  faqSelectDepartment: (departmentID?: EntityId | null, departmentTypeID?: EntityId | null) => ({
    type: ACTION_TYPES.TELLWYN_FAQ_SELECT_DEPT,
    departmentID,
    departmentTypeID,
  }),
  faqSelectFAQtoEdit: (faqID: string) => ({ type: ACTION_TYPES.TELLWYN_FAQ_EDIT_FAQ_ID, faqID }),
  faqUpdate: (faq: Faq, displayFilter?: string, keepLoadingFAQ = false) => ({
    type: ACTION_TYPES.TELLWYN_FAQS_UPDATE_SUCCESS,
    faq,
    displayFilter,
    keepLoadingFAQ,
  }),
  faqAdd: (faq: Faq) => ({ type: ACTION_TYPES.TELLWYN_FAQS_ADD_SUCCESS, faq }),
  addFAQResult: (faq: Faqs) => ({ type: ACTION_TYPES.TELLWYN_FAQS_ADD_RESULT_SUCCESS, faq }),
  faqUpdateStart: (eid: string) => ({ type: ACTION_TYPES.TELLWYN_FAQ_UPDATE_START, eid }),
  faqUpdateStop: (eid: string) => ({ type: ACTION_TYPES.TELLWYN_FAQ_UPDATE_STOP, eid }),
  faqUpdateFail: (eid: string) => ({ type: ACTION_TYPES.TELLWYN_FAQ_UPDATE_FAIL, eid }),
  setSearchFAQTerm: (searchTerm: string) => ({
    type: ACTION_TYPES.TELLWYN_FAQ_SEARCH_TERM,
    searchTerm,
  }),
  faqLoadImgStart: () => ({ type: ACTION_TYPES.TELLWYN_FAQS_LOAD_IMG_START }),
  faqLoadImgSuccess: (eid: string, responseEid: string, url: string, selectedFaqEid: string) => ({
    type: ACTION_TYPES.TELLWYN_FAQS_LOAD_IMG_SUCCESS,
    eid,
    responseEid,
    url,
    selectedFaqEid,
  }),
  faqLoadImgFail: () => ({ type: ACTION_TYPES.TELLWYN_FAQS_LOAD_IMG_FAIL }),
  isSearchingFAQTerm: () => ({ type: ACTION_TYPES.TELLWYN_FAQ_IS_SEARCHING_TERM }),
  addFiletoFAQ: (files: Readonly<Record<string, File>>) => ({
    type: ACTION_TYPES.TELLWYN_FAQ_ADD_FILE,
    files,
  }),
  loadFAQTriggerStart: () => ({ type: ACTION_TYPES.TELLWYN_FAQ_LOAD_TRIGGER_START }),
  loadFAQTriggerFail: () => ({ type: ACTION_TYPES.TELLWYN_FAQ_LOAD_TRIGGER_FAIL }),
  loadFAQTriggerSuccess: (results: Faqs) => ({
    type: ACTION_TYPES.TELLWYN_FAQ_LOAD_TRIGGER_SUCCESS,
    results,
  }),
  loadFAQArchetypeStart: () => ({ type: ACTION_TYPES.TELLWYN_FAQ_LOAD_ARCHETYPE_START }),
  loadFAQArchetypeFail: () => ({ type: ACTION_TYPES.TELLWYN_FAQ_LOAD_ARCHETYPE_FAIL }),
  loadFAQArchetypeSuccess: (results: readonly MatchingTemplate[]) => ({
    type: ACTION_TYPES.TELLWYN_FAQ_LOAD_ARCHETYPE_SUCCESS,
    results,
  }),
  addFAQArchetypeSuccess: (results: readonly MatchingTemplate[]) => ({
    type: ACTION_TYPES.TELLWYN_FAQ_ADD_ARCHETYPE_SUCCESS,
    results,
  }),
  loadArchetypeEntityStart: () => ({ type: ACTION_TYPES.TELLWYN_FAQ_LOAD_ENTITY_START }),
  loadArchetypeEntityFail: () => ({ type: ACTION_TYPES.TELLWYN_FAQ_LOAD_ENTITY_FAIL }),
  loadArchetypeEntitySuccess: (results: readonly EntityValue[]) => ({
    type: ACTION_TYPES.TELLWYN_FAQ_LOAD_ENTITY_SUCCESS,
    results,
  }),
  getPrimaryEntityFromArchetypeStart: () => ({
    type: ACTION_TYPES.TELLWYN_FAQ_LOAD_PRIMARY_ENTITY_START,
  }),
  getPrimaryEntityFromArchetypeFail: () => ({
    type: ACTION_TYPES.TELLWYN_FAQ_LOAD_PRIMARY_ENTITY_FAIL,
  }),
  getPrimaryEntityFromArchetypeSuccess: (archetypeEID: string, primaryEntity: AgentEntity) => ({
    type: ACTION_TYPES.TELLWYN_FAQ_LOAD_PRIMARY_ENTITY_SUCCESS,
    archetypeEID,
    primaryEntity,
  }),
  loadArchetypeEntitySynonymStart: () => ({
    type: ACTION_TYPES.TELLWYN_FAQ_LOAD_ENTITY_SYNONYM_START,
  }),
  loadArchetypeEntitySynonymFail: () => ({
    type: ACTION_TYPES.TELLWYN_FAQ_LOAD_ENTITY_SYNONYM_FAIL,
  }),
  loadArchetypeEntitySynonymSuccess: (results: readonly EntityValueSynonym[]) => ({
    type: ACTION_TYPES.TELLWYN_FAQ_LOAD_ENTITY_SYNONYM_SUCCESS,
    results,
  }),
  loadKbSupportError: () => ({ type: ACTION_TYPES.TELLWYN_LOAD_KB_SUPPORT_ERROR }),
  loadKbSupportStart: () => ({ type: ACTION_TYPES.TELLWYN_LOAD_KB_SUPPORT_START }),
  loadKbSupportSuccess: (results: readonly KnowledgeArticle[], count: number) => ({
    type: ACTION_TYPES.TELLWYN_LOAD_KB_SUPPORT_SUCCESS,
    results,
    count,
  }),
  loadKnowledgeArticleError: () => ({ type: ACTION_TYPES.TELLWYN_LOAD_KNOWLEDGE_ARTICLE_ERROR }),
  loadKnowledgeArticleStart: () => ({ type: ACTION_TYPES.TELLWYN_LOAD_KNOWLEDGE_ARTICLE_START }),
  loadKnowledgeArticleSuccess: (data: KnowledgeArticle) => ({
    type: ACTION_TYPES.TELLWYN_LOAD_KNOWLEDGE_ARTICLE_SUCCESS,
    data,
  }),
  updateKnowledgeArticleError: () => ({
    type: ACTION_TYPES.TELLWYN_UPDATE_KNOWLEDGE_ARTICLE_ERROR,
  }),
  updateKnowledgeArticleStart: () => ({
    type: ACTION_TYPES.TELLWYN_UPDATE_KNOWLEDGE_ARTICLE_START,
  }),
  updateKnowledgeArticleSuccess: (data: KnowledgeArticle) => ({
    type: ACTION_TYPES.TELLWYN_UPDATE_KNOWLEDGE_ARTICLE_SUCCESS,
    data,
  }),
};
