/*
 * Adds to dashboardReducer the rules by which the dashboard's requests change its state, as a side
 * effect of loading the module. A request usually has three: its start raises the slice's loading
 * flag and leaves the old rows in place, its success lowers the flag and stores new rows, and its
 * failure lowers the flag, in some cases keeping the error too. Helpers at the end make the rules
 * that differ only in their slice; those written out reshape the answer or touch other fields. The
 * rules write straight into the state they get, which therefore has to be an Immer draft.
 */
import type { Draft } from '@reduxjs/toolkit';
import { createUuid } from '#/core/utilities/createUuid';
import type { dashboardActions, IntentCounts } from './dashboardActions';
import { dashboardReducer, INITIAL_DASHBOARD, type DashboardState } from './dashboardState';
import { toCountAndPercent } from './toCountAndPercent';

const BARS = 10;

// The helpers are called while the module loads, above their own code. That works because function
// declarations are hoisted; as `const` arrows they would throw here.
dashboardReducer.add<typeof dashboardActions>({
  DASHBOARD_GET_COUNTERS_START: (state) => {
    state.interactions.loading = true;
    state.deflections.loading = true;
  },
  // Only `value` is written in a tile, so the label and widget from INITIAL_DASHBOARD stay.
  DASHBOARD_GET_COUNTERS_SUCCESS: ({ abandonment, deflections, interactions }, { payload }) => {
    interactions.loading = false;
    interactions.kbDeflections = payload.kbDeflections;
    interactions.deflectionByKbs = payload.deflectionByKbs;
    interactions.totalInteractions.value = payload.totalInteractions;
    interactions.uniqueUsers.value = payload.uniqueUsers;
    interactions.onMobile.value = payload.onMobile;
    deflections.loading = false;
    deflections.totalDeflections.value = payload.totalDeflections;
    deflections.transferredToAgent.value = payload.transferredToAgent;
    const { deflectionPercent: percent } = payload;
    // A rate of 42 becomes "42%", while "-" is stored bare and not as "-%".
    deflections.deflectionPercent.value = percent === '-' ? percent : `${percent}%`;
    abandonment.totalPossibleAbandoned.value = payload.totalPossibleAbandoned;
    abandonment.totalPossibleAbandonedRate.value = payload.totalPossibleAbandonedRate;
  },
  DASHBOARD_GET_COUNTERS_FAIL: (state, { errors }) => {
    state.interactions.loading = false;
    state.deflections.loading = false;
    state.errors = errors;
  },

  DASHBOARD_GET_TOP_UNANSWERED_QUESTIONS_START: startChart('unansweredQuestions'),
  // One answer fills two slices: the chart gets the first ten questions in reverse, the list gets
  // all of them in the order received. Of twelve, the chart holds the tenth down to the first, and
  // the list the first to the twelfth.
  DASHBOARD_GET_TOP_UNANSWERED_QUESTIONS_SUCCESS: (state, { payload }) => {
    const questions = listIntents(payload).map(({ intent, total }) => ({
      drillDownIdentifier: { actual_matched_intent: intent, no_response: true },
      title: intent,
      total,
    }));
    state.unansweredQuestions = {
      loading: false,
      // The chart draws its first bar at the bottom.
      results: questions
        .slice(0, BARS)
        .toReversed()
        .map(({ title, total, ...rest }) => ({ ...rest, label: title, value: total })),
    };
    // Set by DASHBOARD_GET_COUNTERS_SUCCESS and 0 before it, so the rows are made with whatever
    // total is stored at this moment.
    const totalInteractions = state.interactions.totalInteractions.value;
    state.unansweredQuestionsList.results = questions.map((question) =>
      toCountAndPercent({ entry: { ...question, key: createUuid() }, totalInteractions }),
    );
  },
  DASHBOARD_GET_TOP_UNANSWERED_QUESTIONS_FAIL: failChart('unansweredQuestions'),

  DASHBOARD_GET_TOP_MATCHED_INTENTS_START: startChart('topMatchedIntents'),
  // Keys are made anew at each success, so they don't identify an intent from one answer to the
  // next; `id` does.
  DASHBOARD_GET_TOP_MATCHED_INTENTS_SUCCESS: (state, { payload }) => {
    state.topMatchedIntents = {
      loading: false,
      results: listIntents(payload).map(({ intent, total }) => ({
        drillDownIdentifier: { actual_matched_intent: intent },
        id: intent,
        key: createUuid(),
        label: intent,
        value: total,
      })),
    };
  },
  DASHBOARD_GET_TOP_MATCHED_INTENTS_FAIL: failChart('topMatchedIntents'),

  DASHBOARD_GET_CONTENT_FEEDBACK_START: startChart('contentFeedback'),
  // Each row comes wrapped in an object and is unwrapped first. The same answer carries the
  // details, which go to a second slice whose flag is named `isLoading`.
  DASHBOARD_GET_CONTENT_FEEDBACK_SUCCESS: (state, { payload }) => {
    const rows = payload.userFeedback.map(({ userFeedback }) => userFeedback);
    Object.assign(state.contentFeedback, { loading: false, results: rows });
    Object.assign(state.feedbackDetails, { isLoading: false, results: payload.feedbackDetails });
  },
  DASHBOARD_GET_CONTENT_FEEDBACK_FAIL: failChart('contentFeedback'),

  DASHBOARD_GET_INTERACTION_BY_OS_CLIENT_START: startChart('interactionsByOsClient'),
  // The rows sit on the action itself and not in a payload, so fillChart doesn't fit.
  DASHBOARD_GET_INTERACTION_BY_OS_CLIENT_SUCCESS: (state, { results }) => {
    Object.assign(state.interactionsByOsClient, { loading: false, results });
  },
  DASHBOARD_GET_INTERACTION_BY_OS_CLIENT_FAIL: failChart('interactionsByOsClient'),

  DASHBOARD_GET_INTERACTION_BY_CHANNEL_START: startChart('interactionChannels'),
  DASHBOARD_GET_INTERACTION_BY_CHANNEL_SUCCESS: fillChart('interactionChannels'),
  DASHBOARD_GET_INTERACTION_BY_CHANNEL_FAIL: failChart('interactionChannels'),

  DASHBOARD_GET_GEO_DISTRIBUTION_START: startChart('geoDistribution'),
  DASHBOARD_GET_GEO_DISTRIBUTION_SUCCESS: (state, { payload }) => {
    state.geoDistribution = {
      loading: false,
      results: payload.results.map(({ country, total }) => ({
        drillDownIdentifier: { iso_country_code: country },
        id: country,
        value: total,
      })),
    };
  },
  DASHBOARD_GET_GEO_DISTRIBUTION_FAIL: failChart('geoDistribution'),

  DASHBOARD_GET_DEFLECTED_DATA_START: startChart('deflectedNoDeflectedData'),
  DASHBOARD_GET_DEFLECTED_DATA_SUCCESS: (state, { payload: { frequency, results } }) => {
    Object.assign(state.deflectedNoDeflectedData, { frequency, loading: false, results });
  },
  DASHBOARD_GET_DEFLECTED_DATA_FAIL: failChart('deflectedNoDeflectedData'),

  GET_DASHBOARD_TOP_INTERACTIONS_BY_TOPIC_START: startChart('interactionsByTopic'),
  GET_DASHBOARD_TOP_INTERACTIONS_BY_TOPIC_SUCCESS: fillChart('interactionsByTopic'),
  GET_DASHBOARD_TOP_INTERACTIONS_BY_TOPIC_FAIL: endChart('interactionsByTopic'),

  GET_DASHBOARD_INTERACTIONS_BY_MATCHED_ARCHETYPE_START: startChart(
    'interactionsByMatchedArchetype',
  ),
  GET_DASHBOARD_INTERACTIONS_BY_MATCHED_ARCHETYPE_SUCCESS: fillChart(
    'interactionsByMatchedArchetype',
  ),
  GET_DASHBOARD_INTERACTIONS_BY_MATCHED_ARCHETYPE_FAIL: endChart('interactionsByMatchedArchetype'),

  GET_DASHBOARD_TOP_MATCHED_INTENTS_DRIVING_DEFLECTION_START: startChart(
    'topMatchedIntentsDrivingDeflection',
  ),
  GET_DASHBOARD_TOP_MATCHED_INTENTS_DRIVING_DEFLECTION_SUCCESS: fillChart(
    'topMatchedIntentsDrivingDeflection',
  ),
  GET_DASHBOARD_TOP_MATCHED_INTENTS_DRIVING_DEFLECTION_FAIL: endChart(
    'topMatchedIntentsDrivingDeflection',
  ),

  GET_TOP_UNANSWERED_QUESTIONS_BY_KEYWORDS_GROUP_START: startList(
    'topUnansweredQuestionsByKeywordsGroup',
  ),
  GET_TOP_UNANSWERED_QUESTIONS_BY_KEYWORDS_GROUP_SUCCESS: fillList(
    'topUnansweredQuestionsByKeywordsGroup',
  ),
  GET_TOP_UNANSWERED_QUESTIONS_BY_KEYWORDS_GROUP_FAIL: endList(
    'topUnansweredQuestionsByKeywordsGroup',
  ),

  GET_TOP_UNANSWERED_QUESTIONS_WITHOUT_KB_START: startList('topUnansweredWithoutKB'),
  GET_TOP_UNANSWERED_QUESTIONS_WITHOUT_KB_SUCCESS: fillList('topUnansweredWithoutKB'),
  GET_TOP_UNANSWERED_QUESTIONS_WITHOUT_KB_FAIL: endList('topUnansweredWithoutKB'),

  GET_TOP_UNANSWERED_QUESTIONS_WITH_KB_START: startList('topUnansweredWithKB'),
  GET_TOP_UNANSWERED_QUESTIONS_WITH_KB_SUCCESS: fillList('topUnansweredWithKB'),
  GET_TOP_UNANSWERED_QUESTIONS_WITH_KB_FAIL: endList('topUnansweredWithKB'),

  GET_LOCATIONS_START: startList('locations'),
  GET_LOCATIONS_SUCCESS: fillList('locations'),
  GET_LOCATIONS_ERROR: endList('locations'),

  // Drops the old options at once, unlike startList, which leaves rows in place while new ones
  // load.
  LOAD_INTERACTIONS_FIELD_OPTIONS_START: (state) => {
    state.fieldsInfo = { isLoading: true, results: [] };
  },
  LOAD_INTERACTIONS_FIELD_OPTIONS_SUCCESS: fillList('fieldsInfo'),
  LOAD_INTERACTIONS_FIELD_OPTIONS_ERROR: endList('fieldsInfo'),

  GET_REPORT_DATA_START: ({ report }) => {
    report.isLoading = true;
  },
  GET_REPORT_DATA_SUCCESS: ({ report }, { payload }) => {
    Object.assign(report, { data: payload, isLoading: false });
  },
  GET_REPORT_DATA_FAIL: ({ report }, { errors }) => {
    report.errors = errors;
    report.isLoading = false;
  },
  // Kept under `interactions` and not under `report`, so RESET_REPORT_DATA leaves the filter
  // alone.
  SET_REPORT_DATA_QVR_FILTER: ({ interactions }, { filters }) => {
    interactions.qvrFilters = filters;
  },

  TABLE_DETAIL_GET_INTERACTION_START: ({ report }) => {
    report.isLoading = true;
  },
  // Appends the single interaction to those already loaded; `results` is missing while `data` is
  // still empty, hence the default. Without a payload only the flag changes.
  TABLE_DETAIL_GET_INTERACTION_SUCCESS: ({ report }, { payload }) => {
    const { results = [] } = report.data;
    if (payload) Object.assign(report.data, { results: [...results, payload] });
    report.isLoading = false;
  },
  TABLE_DETAIL_GET_INTERACTION_FAILURE: ({ report }) => {
    report.isLoading = false;
  },
  SET_INTERACTION_EID_TO_SHOW_DETAILS: ({ report }, { interaction_eid: eid }) => {
    report.detailedInteractionEID = eid;
  },
  GET_INTERACTION_USER_DETAILS_SUCCESS: ({ report }, { payload = {} }) => {
    report.interactionUserDetails = payload;
  },
  // Puts back data, errors, the chosen interaction and the user details together. Object.assign
  // accepts the read-only initial value, which a plain assignment to the writable draft type would
  // refuse.
  RESET_REPORT_DATA: (state) => {
    Object.assign(state, { report: INITIAL_DASHBOARD.report });
  },

  UPDATE_INTERACTION_START: (state) => {
    state.isUpdatingInteractions = true;
  },
  // Swaps in the updated interaction by its id and keeps the order: [A, B] with a new B gives [A,
  // new B]. An id that isn't in the list changes no row, and a list not yet loaded stays
  // undefined.
  UPDATE_INTERACTION_SUCCESS: (state, { payload }) => {
    state.isUpdatingInteractions = false;
    const { data } = state.report;
    const results = data.results?.map((interaction) =>
      interaction.interaction_eid === payload.interaction_eid ? payload : interaction,
    );
    Object.assign(data, { results });
  },
  UPDATE_INTERACTION_ERROR: (state) => {
    state.isUpdatingInteractions = false;
  },
});

type State = Draft<DashboardState>;
/** Slices that say `loading`, and those that say `isLoading`. */
type ChartKey = {
  /**
   * `results` is optional in this test because deflectedNoDeflectedData has none at first. Slices
   * with `loading` but no rows, such as `interactions`, therefore pass too.
   */
  [Key in keyof State]: State[Key] extends { loading: boolean; results?: unknown } ? Key : never;
}[keyof State];
type ListKey = {
  /**
   * `results` is required, which keeps `report` out: it has `isLoading`, but its rows lie deeper,
   * in `data`.
   */
  [Key in keyof State]: State[Key] extends { isLoading: boolean; results: unknown } ? Key : never;
}[keyof State];

/**
 * The rows of a slice as DashboardState declares them, which ties the payload of a fill rule to
 * its slice; NonNullable takes away the `undefined` of an optional list.
 */
type Results<Key extends ChartKey | ListKey> = DashboardState[Key] extends {
  readonly results?: infer Rows;
}
  ? NonNullable<Rows>
  : never;

function startChart(key: ChartKey) {
  return (state: State) => {
    state[key].loading = true;
  };
}

/**
 * For failures whose error isn't stored: the earlier rows and `errors` stay as they were.
 */
function endChart(key: ChartKey) {
  return (state: State) => {
    state[key].loading = false;
  };
}

/**
 * `errors` is shared by the whole dashboard, so the latest failure replaces the one before.
 */
function failChart(key: ChartKey) {
  return (state: State, { errors }: { readonly errors: unknown }) => {
    state[key].loading = false;
    state.errors = errors;
  };
}

function fillChart<Key extends ChartKey>(key: Key) {
  return (state: State, { payload }: { readonly payload: Results<Key> }) => {
    Object.assign(state[key], { loading: false, results: payload });
  };
}

function startList(key: ListKey) {
  return (state: State) => {
    state[key].isLoading = true;
  };
}

function endList(key: ListKey) {
  return (state: State) => {
    state[key].isLoading = false;
  };
}

function fillList<Key extends ListKey>(key: Key) {
  return (state: State, { payload }: { readonly payload: Results<Key> }) => {
    Object.assign(state[key], { isLoading: false, results: payload });
  };
}

/**
 * Leaves out entries whose intent is missing or empty, as they would have neither a label nor a
 * value to drill down by: totals of 3 for "a" and 5 for "" give only the entry for "a".
 */
function listIntents({ results }: IntentCounts) {
  return results.flatMap(({ intent, total }) => (intent ? [{ intent, total }] : []));
}
