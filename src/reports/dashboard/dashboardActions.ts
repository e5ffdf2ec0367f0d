/*
 * Builds the plain actions through which the loading, results and failures of the dashboard's
 * figures reach the store, along with those of the interactions table. Requests come as sets of
 * three, a start, a success and a failure, each with its own type, so that figures can load and
 * fail independently. Some payloads are the server's counts as they came and others are entries
 * prepared for a chart; the parameter type tells which. Where a failure goes differs: under
 * `errors`, under `error`, or nowhere. Importing this module also loads dashboardLateRules for its
 * side effects.
 */
import { ACTION_TYPES } from '#/core/actionTypes';
import type { UnknownRecord } from '#/core/entities/entityRecords';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { readCounters, type CountersAnswer } from './readCounters';
import './dashboardLateRules';
import type {
  ChartEntry,
  DeflectedPeriod,
  FeedbackRow,
  Frequency,
  Interaction,
  OsClientRow,
  RankedEntry,
} from './records';

/** What the server has counted for each intent. */
export interface IntentCounts {
  /**
   * An intent may be blank, null or absent, so readers of the payload have to allow for it.
   */
  readonly results: readonly { readonly intent?: string | null; readonly total: number }[];
}

export interface CountryCounts {
  readonly results: readonly { readonly country: string; readonly total: number }[];
}

export interface DeflectedAnswer {
  /**
   * May be absent, so a reader needs a default.
   */
  readonly frequency?: Frequency;
  readonly results: readonly DeflectedPeriod[];
}

/**
 * Feedback in two forms: totals for each kind, and rows for each period, which are each wrapped in
 * an object under `userFeedback`.
 */
interface FeedbackPayload {
  readonly feedbackDetails: readonly ChartEntry[];
  readonly userFeedback: readonly { readonly userFeedback: FeedbackRow }[];
}

type Entries = readonly ChartEntry[];
/**
 * Rows of a top list, which carry a share beside the count.
 */
type Ranking = readonly RankedEntry[];

export const dashboardActions = {
  getDashboardCountersStart: () => ({ type: ACTION_TYPES.DASHBOARD_GET_COUNTERS_START }),
  // The counters are converted while the action is made, so the payload isn't the server's answer,
  // and a throw in readCounters would reach the caller before anything is dispatched.
  getDashboardCountersSuccess: (counters: CountersAnswer) => ({
    type: ACTION_TYPES.DASHBOARD_GET_COUNTERS_SUCCESS,
    payload: readCounters(counters),
  }),
  // The failure travels as it was passed, typed `unknown`, so a reader has to narrow it first.
  getDashboardCountersFail: (errors: unknown) => ({
    type: ACTION_TYPES.DASHBOARD_GET_COUNTERS_FAIL,
    errors,
  }),

  getDashboardTopUnansweredQuestionsStart: () => ({
    type: ACTION_TYPES.DASHBOARD_GET_TOP_UNANSWERED_QUESTIONS_START,
  }),
  // Hands on the counts unsorted and unfiltered; the test expects blank intents gone from the
  // state and the order reversed.
  getDashboardTopUnansweredQuestionsSuccess: (payload: IntentCounts) => ({
    type: ACTION_TYPES.DASHBOARD_GET_TOP_UNANSWERED_QUESTIONS_SUCCESS,
    payload,
  }),
  getDashboardTopUnansweredQuestionsFail: (errors: unknown) => ({
    type: ACTION_TYPES.DASHBOARD_GET_TOP_UNANSWERED_QUESTIONS_FAIL,
    errors,
  }),

  getDashboardTopMatchedIntentsStart: () => ({
    type: ACTION_TYPES.DASHBOARD_GET_TOP_MATCHED_INTENTS_START,
  }),
  getDashboardTopMatchedIntentsSuccess: (payload: IntentCounts) => ({
    type: ACTION_TYPES.DASHBOARD_GET_TOP_MATCHED_INTENTS_SUCCESS,
    payload,
  }),
  getDashboardTopMatchedIntentsFail: (errors: unknown) => ({
    type: ACTION_TYPES.DASHBOARD_GET_TOP_MATCHED_INTENTS_FAIL,
    errors,
  }),

  getContentFeedbackStart: () => ({ type: ACTION_TYPES.DASHBOARD_GET_CONTENT_FEEDBACK_START }),
  // Both forms go in one action, so periods and details change in the same dispatch.
  getDashboardContentFeedbackSuccess: (payload: FeedbackPayload) => ({
    type: ACTION_TYPES.DASHBOARD_GET_CONTENT_FEEDBACK_SUCCESS,
    payload,
  }),
  getDashboardContentFeedbackFail: (errors: unknown) => ({
    type: ACTION_TYPES.DASHBOARD_GET_CONTENT_FEEDBACK_FAIL,
    errors,
  }),

  getInteractionsByOSClientStart: () => ({
    type: ACTION_TYPES.DASHBOARD_GET_INTERACTION_BY_OS_CLIENT_START,
  }),
  // Takes an object with `widgetData` but passes the rows on as `results`, not as `payload` as its
  // neighbours do; a handler has to read that name.
  getInteractionsByOSClientSuccess: ({
    widgetData,
  }: {
    readonly widgetData: readonly OsClientRow[];
  }) => ({
    type: ACTION_TYPES.DASHBOARD_GET_INTERACTION_BY_OS_CLIENT_SUCCESS,
    results: widgetData,
  }),
  getInteractionsByOSClientFail: (errors: unknown) => ({
    type: ACTION_TYPES.DASHBOARD_GET_INTERACTION_BY_OS_CLIENT_FAIL,
    errors,
  }),

  getInteractionChannelStart: () => ({
    type: ACTION_TYPES.DASHBOARD_GET_INTERACTION_BY_CHANNEL_START,
  }),
  // Takes finished entries, such as toChannelEntries makes.
  getInteractionChannelSuccess: (payload: Entries) => ({
    type: ACTION_TYPES.DASHBOARD_GET_INTERACTION_BY_CHANNEL_SUCCESS,
    payload,
  }),
  getInteractionChannelFail: (errors: unknown) => ({
    type: ACTION_TYPES.DASHBOARD_GET_INTERACTION_BY_CHANNEL_FAIL,
    errors,
  }),

  getGeoDistributionStart: () => ({ type: ACTION_TYPES.DASHBOARD_GET_GEO_DISTRIBUTION_START }),
  // Unlike the channels, countries go in as counted; the state shows them as entries, DEU with 2
  // becoming `id` and `value`.
  getDashboardGeoDistributionSuccess: (payload: CountryCounts) => ({
    type: ACTION_TYPES.DASHBOARD_GET_GEO_DISTRIBUTION_SUCCESS,
    payload,
  }),
  getDashboardGeoDistributionFail: (errors: unknown) => ({
    type: ACTION_TYPES.DASHBOARD_GET_GEO_DISTRIBUTION_FAIL,
    errors,
  }),

  getDeflectedNonDeflectedDataStart: () => ({
    type: ACTION_TYPES.DASHBOARD_GET_DEFLECTED_DATA_START,
  }),
  getDeflectedNonDeflectedDataSuccess: (payload: DeflectedAnswer) => ({
    type: ACTION_TYPES.DASHBOARD_GET_DEFLECTED_DATA_SUCCESS,
    payload,
  }),
  getDeflectedNonDeflectedDataFail: (errors: unknown) => ({
    type: ACTION_TYPES.DASHBOARD_GET_DEFLECTED_DATA_FAIL,
    errors,
  }),

  getTopInteractionsByTopicStart: () => ({
    type: ACTION_TYPES.GET_DASHBOARD_TOP_INTERACTIONS_BY_TOPIC_START,
  }),
  getTopInteractionsByTopicSuccess: (payload: Entries) => ({
    type: ACTION_TYPES.GET_DASHBOARD_TOP_INTERACTIONS_BY_TOPIC_SUCCESS,
    payload,
  }),
  getTopInteractionsByTopicFail: (errors: unknown) => ({
    type: ACTION_TYPES.GET_DASHBOARD_TOP_INTERACTIONS_BY_TOPIC_FAIL,
    errors,
  }),

  getTopInteractionsByMatchedArchetypeStart: () => ({
    type: ACTION_TYPES.GET_DASHBOARD_INTERACTIONS_BY_MATCHED_ARCHETYPE_START,
  }),
  // The shares are worked out before this point: totals of 3 and 1 arrive as 75% and 25%.
  getTopInteractionsByMatchedArchetypeSuccess: (payload: Ranking) => ({
    type: ACTION_TYPES.GET_DASHBOARD_INTERACTIONS_BY_MATCHED_ARCHETYPE_SUCCESS,
    payload,
  }),
  getTopInteractionsByMatchedArchetypeFail: (errors: unknown) => ({
    type: ACTION_TYPES.GET_DASHBOARD_INTERACTIONS_BY_MATCHED_ARCHETYPE_FAIL,
    errors,
  }),

  getTopMatchedIntentsDrivingDeflectionStart: () => ({
    type: ACTION_TYPES.GET_DASHBOARD_TOP_MATCHED_INTENTS_DRIVING_DEFLECTION_START,
  }),
  getTopMatchedIntentsDrivingDeflectionSuccess: (payload: Ranking) => ({
    type: ACTION_TYPES.GET_DASHBOARD_TOP_MATCHED_INTENTS_DRIVING_DEFLECTION_SUCCESS,
    payload,
  }),
  getTopMatchedIntentsDrivingDeflectionFail: (errors: unknown) => ({
    type: ACTION_TYPES.GET_DASHBOARD_TOP_MATCHED_INTENTS_DRIVING_DEFLECTION_FAIL,
    errors,
  }),

  getTopUnansweredQuestionsByKeywordsGroupStart: () => ({
    type: ACTION_TYPES.GET_TOP_UNANSWERED_QUESTIONS_BY_KEYWORDS_GROUP_START,
  }),
  getTopUnansweredQuestionsByKeywordsGroupSuccess: (payload: Entries) => ({
    type: ACTION_TYPES.GET_TOP_UNANSWERED_QUESTIONS_BY_KEYWORDS_GROUP_SUCCESS,
    payload,
  }),
  // Carries no error, so a handler learns that it failed but not why. The two KB lists below do
  // the same.
  getTopUnansweredQuestionsByKeywordsGroupFail: () => ({
    type: ACTION_TYPES.GET_TOP_UNANSWERED_QUESTIONS_BY_KEYWORDS_GROUP_FAIL,
  }),

  // Without KB and with KB have types of their own, so either list can load or fail while the
  // other stands.
  getTopUnansweredWithoutKBStart: () => ({
    type: ACTION_TYPES.GET_TOP_UNANSWERED_QUESTIONS_WITHOUT_KB_START,
  }),
  getTopUnansweredWithoutKBSuccess: (payload: Ranking) => ({
    type: ACTION_TYPES.GET_TOP_UNANSWERED_QUESTIONS_WITHOUT_KB_SUCCESS,
    payload,
  }),
  getTopUnansweredWithoutKBFail: () => ({
    type: ACTION_TYPES.GET_TOP_UNANSWERED_QUESTIONS_WITHOUT_KB_FAIL,
  }),

  getTopUnansweredWithKBStart: () => ({
    type: ACTION_TYPES.GET_TOP_UNANSWERED_QUESTIONS_WITH_KB_START,
  }),
  getTopUnansweredWithKBSuccess: (payload: Ranking) => ({
    type: ACTION_TYPES.GET_TOP_UNANSWERED_QUESTIONS_WITH_KB_SUCCESS,
    payload,
  }),
  getTopUnansweredWithKBFail: () => ({
    type: ACTION_TYPES.GET_TOP_UNANSWERED_QUESTIONS_WITH_KB_FAIL,
  }),

  /** A page of interactions. */
  getReportDataStart: () => ({ type: ACTION_TYPES.GET_REPORT_DATA_START }),
  getReportDataSuccess: (payload: ListAnswer<Interaction>) => ({
    type: ACTION_TYPES.GET_REPORT_DATA_SUCCESS,
    payload,
  }),
  getReportDataFail: (errors: unknown) => ({ type: ACTION_TYPES.GET_REPORT_DATA_FAIL, errors }),

  /** One interaction, beside those that are there. */
  getTableDetailsInteractionStart: () => ({
    type: ACTION_TYPES.TABLE_DETAIL_GET_INTERACTION_START,
  }),
  // Undefined is allowed, so a handler has to cope with no interaction. With one, the state lists
  // it among `report.data.results`.
  getTableDetailsInteractionSuccess: (payload: Interaction | undefined) => ({
    type: ACTION_TYPES.TABLE_DETAIL_GET_INTERACTION_SUCCESS,
    payload,
  }),
  // Here the key is `error`, while the figures above use `errors`; a handler shared between them
  // would have to mind that.
  getTableDetailsInteractionFailure: (error: unknown) => ({
    type: ACTION_TYPES.TABLE_DETAIL_GET_INTERACTION_FAILURE,
    error,
  }),

  /** Who has said it. */
  getInteractionUserDetailsStart: () => ({ type: ACTION_TYPES.GET_INTERACTION_USER_DETAILS_START }),
  getInteractionUserDetailsSuccess: (payload: UnknownRecord | undefined) => ({
    type: ACTION_TYPES.GET_INTERACTION_USER_DETAILS_SUCCESS,
    payload,
  }),
  getInteractionUserDetailsFail: () => ({ type: ACTION_TYPES.GET_INTERACTION_USER_DETAILS_FAIL }),

  updateInteractionStart: () => ({ type: ACTION_TYPES.UPDATE_INTERACTION_START }),
  // Wants the whole interaction, not just the changed fields, even where the server confirms a
  // change without content.
  updateInteractionSuccess: (payload: Interaction) => ({
    type: ACTION_TYPES.UPDATE_INTERACTION_SUCCESS,
    payload,
  }),
  // The type ends in ERROR, not FAIL, and nothing of the cause goes along.
  updateInteractionFail: () => ({ type: ACTION_TYPES.UPDATE_INTERACTION_ERROR }),

  /** What the server knows of interactions. */
  loadFieldOptionsStart: () => ({ type: ACTION_TYPES.LOAD_INTERACTIONS_FIELD_OPTIONS_START }),
  loadFieldOptionsSucess: (payload: readonly UnknownRecord[]) => ({
    type: ACTION_TYPES.LOAD_INTERACTIONS_FIELD_OPTIONS_SUCCESS,
    payload,
  }),
  loadFieldOptionsFailure: (error: unknown) => ({
    type: ACTION_TYPES.LOAD_INTERACTIONS_FIELD_OPTIONS_ERROR,
    error,
  }),

  getLocationsStart: () => ({ type: ACTION_TYPES.GET_LOCATIONS_START }),
  getLocationsSuccess: (payload: readonly UnknownRecord[]) => ({
    type: ACTION_TYPES.GET_LOCATIONS_SUCCESS,
    payload,
  }),
  getLocationsError: () => ({ type: ACTION_TYPES.GET_LOCATIONS_ERROR }),

  /** What the table of interactions is filtered by, for its export. */
  setReportDataQvrFilter: (filters: string | null) => ({
    type: ACTION_TYPES.SET_REPORT_DATA_QVR_FILTER,
    filters,
  }),
  // This is the `interaction_eid`, which differs from the `eid` of the same record: the test has
  // "i1" beside "e1".
  setDetailedInteractionEID: (interaction_eid: string) => ({
    type: ACTION_TYPES.SET_INTERACTION_EID_TO_SHOW_DETAILS,
    interaction_eid,
  }),
  resetReportData: () => ({ type: ACTION_TYPES.RESET_REPORT_DATA }),
};
