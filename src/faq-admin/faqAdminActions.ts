import { ACTION_TYPES } from '#/core/actionTypes';
import type { EntityId, UnknownRecord } from '#/core/entities/entityRecords';
import type { ServiceDepartment, ServiceTeam, TaskCategory } from '#/service-desk/records';
import type { ConditionNames } from './adminFaqsState';
import './adminFaqsLateRules';
import type { AudienceCondition } from './audience/records';
import type { Faq, FaqAdditionalText, FaqAnswer, FaqCandidates, FaqListRequest } from './records';
import './topicFaqsLateRules';

type Named = readonly { readonly eid: string; readonly name: string }[];

/** For those who write and look for the virtual agent's answers. */
export const faqAdminActions = {
  openFAQasKBisDisabledModal: () => ({ type: ACTION_TYPES.FAQ_AS_KB_IS_DISABLED_MODAL_OPEN }),
  closeFAQasKBisDisabledModal: () => ({ type: ACTION_TYPES.FAQ_AS_KB_IS_DISABLED_MODAL_CLOSE }),
  setFaqAdditionalInformation: (additionalInformation: FaqAdditionalText) => ({
    type: ACTION_TYPES.FAQ_AS_KB_ADDITIONAL_INFORMATION,
    additionalInformation,
  }),

  /** Begins a new answer, above the others. */
  addFAQAnswer: (eid: string) => ({ type: ACTION_TYPES.ADD_FAQ_ANSWER, eid }),
  /** Takes away what was never saved. */
  removeNewFAQAnswer: (eid: string) => ({ type: ACTION_TYPES.REMOVE_NEW_FAQ_ANSWER, eid }),
  markActiveEditFAQ: (eid: string | null) => ({
    type: ACTION_TYPES.FAQ_ADMIN_ACTIVE_EDIT_FAQ,
    eid,
  }),

  createFaqStart: () => ({ type: ACTION_TYPES.CREATE_FAQ_START }),
  createFaqEnd: () => ({ type: ACTION_TYPES.CREATE_FAQ_END }),
  updateFaqStart: () => ({ type: ACTION_TYPES.UPDATE_FAQ_START }),
  updateFaqSuccess: (faq: Faq) => ({ type: ACTION_TYPES.UPDATE_FAQ_SUCCESS, faq }),
  updateFaqFail: () => ({ type: ACTION_TYPES.UPDATE_FAQ_FAIL }),

  /** An answer of a question is being saved. */
  updateFaqGroupStart: (eid?: string) => ({ type: ACTION_TYPES.UPDATE_FAQ_GROUP_START, eid }),
  /** A record with one field changes that field; any other replaces the question. */
  updateFaqGroupSuccess: (data: Partial<Faq>, faqEid: string, answerEid?: string) => ({
    type: ACTION_TYPES.UPDATE_FAQ_GROUP_SUCCESS,
    data,
    faqEid,
    answerEid,
  }),
  /** Replaces an answer; without its eid it is a new one. */
  updateFaqAnswerSuccess: (data: FaqAnswer, faqEid: string, answerEid?: string) => ({
    type: ACTION_TYPES.UPDATE_FAQ_ANSWER_SUCCESS,
    data,
    faqEid,
    answerEid,
  }),
  updateFaqGroupFail: () => ({ type: ACTION_TYPES.UPDATE_FAQ_GROUP_FAIL }),

  getFAQStart: () => ({ type: ACTION_TYPES.GET_FAQ_TO_EDIT_START }),
  getFAQSuccess: (faq: Partial<Faq>) => ({ type: ACTION_TYPES.GET_CURRENT_FAQ_SUCCESS, faq }),
  getFAQFail: () => ({ type: ACTION_TYPES.GET_FAQ_TO_EDIT_FAIL }),

  loadTopCandidateFaqsMatchesStart: () => ({
    type: ACTION_TYPES.LOAD_TOP_CANDIDATE_MATCHES_FAQS_START,
  }),
  loadTopCandidateFaqsMatchesSuccess: (data: FaqCandidates, name: string) => ({
    type: ACTION_TYPES.LOAD_TOP_CANDIDATE_MATCHES_FAQS_SUCCESS,
    data,
    name,
  }),
  loadTopCandidateFaqsMatchesFail: () => ({
    type: ACTION_TYPES.LOAD_TOP_CANDIDATE_MATCHES_FAQS_FAIL,
  }),
  loadFAQMatchStart: () => ({ type: ACTION_TYPES.LOAD_FAQ_MATCH_START }),
  loadFAQMatchSuccess: (faq: Faq) => ({ type: ACTION_TYPES.LOAD_FAQ_MATCH_SUCCESS, faq }),
  loadFAQMatchFail: () => ({ type: ACTION_TYPES.LOAD_FAQ_MATCH_FAIL }),

  sendFAQReportStart: () => ({ type: ACTION_TYPES.SEND_FAQ_REPORT_START }),
  sendFAQReportSuccess: () => ({ type: ACTION_TYPES.SEND_FAQ_REPORT_SUCCESS }),
  sendFAQReportFail: () => ({ type: ACTION_TYPES.SEND_FAQ_REPORT_FAIL }),

  /** What an eid of an attribute stands for; nothing where it is gone. */
  setFaqServiceDepartmentSuccess: (department: ServiceDepartment | undefined, eid: string) => ({
    type: ACTION_TYPES.SET_FAQ_SERVICE_DEPARTMENT_SUCCESS,
    department,
    eid,
  }),
  setFaqServiceTeamSuccess: (team: ServiceTeam | undefined, eid: string) => ({
    type: ACTION_TYPES.SET_FAQ_SERVICE_TEAM_SUCCESS,
    team,
    eid,
  }),
  setFaqTaskCategorySuccess: (category: TaskCategory | undefined, eid: string) => ({
    type: ACTION_TYPES.SET_FAQ_TASK_CATEGORY_SUCCESS,
    category,
    eid,
  }),

  /** Names for the audience of an answer, "" for a new one. With `updatdeNew` those of the new one become its own. */
  setConditionLocDepJobNames: (
    answerEid: string,
    loadedNames: ConditionNames = {},
    updatdeNew = false,
  ) => ({
    type: ACTION_TYPES.SET_FAQ_CONDITION_LOCDEPJOB_NAMES,
    answerEid,
    loadedNames,
    updatdeNew,
  }),
  editConditionForAnswer: (answerEid: string, condition: AudienceCondition) => ({
    type: ACTION_TYPES.SET_FAQ_EDIT_CONDITION,
    answerEid,
    condition,
  }),
  resetEditCondition: (answerEid: string) => ({
    type: ACTION_TYPES.SET_FAQ_RESET_EDIT_CONDITION,
    answerEid,
  }),

  /** The search beside a case. The slice `cases` keeps what it finds. */
  casesSearchStart: () => ({ type: ACTION_TYPES.FAQ_CASES_SEARCH_START }),
  casesSearchSuccess: (results: readonly UnknownRecord[]) => ({
    type: ACTION_TYPES.FAQ_CASES_SEARCH_SUCCESS,
    results,
  }),

  /** What the agent can be asked for, for pickers. The slice `tellwyn` keeps it. */
  tellwynIntentLookupStart: () => ({ type: ACTION_TYPES.TELLWYN_INTENT_LOOKUP_START }),
  tellwynIntentLookupSuccess: (results: Named) => ({
    type: ACTION_TYPES.TELLWYN_INTENT_LOOKUP_SUCCESS,
    results,
  }),
  tellwynIntentLookupFail: () => ({ type: ACTION_TYPES.TELLWYN_INTENT_LOOKUP_FAIL }),
  /** The same for one picker among several. */
  tellwynScopedIntentLookupStart: (id: EntityId) => ({
    type: ACTION_TYPES.TELLWYN_SCOPED_INTENT_LOOKUP_START,
    id,
  }),
  tellwynScopedIntentLookupSuccess: (id: EntityId, results: Named) => ({
    type: ACTION_TYPES.TELLWYN_SCOPED_INTENT_LOOKUP_SUCCESS,
    id,
    results,
  }),
  tellwynScopedIntentLookupFail: (id: EntityId) => ({
    type: ACTION_TYPES.TELLWYN_SCOPED_INTENT_LOOKUP_FAIL,
    id,
  }),

  /** Loads a list, once nobody has asked for another for a moment. */
  loadFaqList: (payload: FaqListRequest) => ({ type: ACTION_TYPES.LOAD_FAQ_LIST, payload }),
  loadFaqListSuccess: (results: readonly Faq[] = [], count = 0) => ({
    type: ACTION_TYPES.LOAD_FAQ_LIST_SUCCESS,
    results,
    count,
  }),
  loadFaqListFailure: (err: unknown) => ({ type: ACTION_TYPES.LOAD_FAQ_LIST_FAILURE, err }),
};
