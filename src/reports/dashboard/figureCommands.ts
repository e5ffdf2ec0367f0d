/*
 * Loads the figures of the dashboard, each with a command that asks its endpoint and puts the
 * converted answer into the store. `createFigure` makes such a command from an endpoint, a query
 * and three actions, and gives it a `NewestLoad` of its own, so a late answer to an earlier query
 * isn't stored. `getData` runs them all for one query: the charts at once, the counters one after
 * the other and only when the store holds a call cost. A single command throws its failure on to
 * the caller, while `getData` tells of it through `onEnd`.
 */
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import type { EndpointKey } from '#/backend/endpoints/endpointTable';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { joinFilters } from '#/backend/filters/joinConditions';
import { readFailure } from '#/backend/http/describeFailure';
import { forExtras } from '#/backend/http/forExtras';
import type { HttpResponse, ListAnswer, Query } from '#/backend/http/httpTypes';
import { readList } from '#/backend/http/readList';
import type { AppDispatch, Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { passOver } from '#/core/store/passOver';
import { reportSettingsThunks } from '../reportSettingsCommands';
import {
  rank,
  toChannelEntries,
  toEntries,
  toFeedbackDetails,
  toFeedbackRows,
  toKeywordEntries,
  toOsClientRows,
  type FeedbackPeriod,
} from './chartEntries';
import { dashboardActions as actions } from './dashboardActions';
import type {
  DeflectedPeriod,
  DrillDownIdentifier,
  Frequency,
  InteractionReportQuery,
} from './records';
import type { CountersAnswer } from './readCounters';

type Action = Parameters<AppDispatch>[0];
type List<Row> = HttpResponse<ListAnswer<Row>>;
/**
 * `frequency` stands in the body beside the list, so those who need it read `answer.body` as well
 * as `readList`.
 */
type Periods<Row> = HttpResponse<ListAnswer<Row> & { readonly frequency?: Frequency }>;

/**
 * What tells one figure from another; `createFigure` does the rest. `start` goes out before the
 * request, then `succeed` with the whole answer or `fail` with what `readFailure` made of the
 * error. After a dropped answer neither follows.
 */
interface Figure<Body> {
  /**
   * `createFigure` calls `genPath` without parameters. The path of a single interaction is built
   * with an `interactionEID`, so its key is kept out.
   */
  readonly endpoint: Exclude<
    Extract<EndpointKey, `qvrTellwyn.report.${string}`>,
    'qvrTellwyn.report.instance'
  >;
  /** What is sent in the place of the query. */
  readonly ask?: (query: InteractionReportQuery) => Query;
  readonly start: () => Action;
  readonly succeed: (answer: HttpResponse<Body>) => Action;
  readonly fail: (errors: unknown) => Action;
}

interface IntentCount {
  readonly intent: string;
  readonly total: number;
}

/** The client tells of failures; what was there before stays. */
const counters = {
  getCounters: createFigure({
    endpoint: 'qvrTellwyn.report.counters',
    start: actions.getDashboardCountersStart,
    // An answer without a body is stored as an empty object.
    succeed: ({ body }: HttpResponse<CountersAnswer | null>) =>
      actions.getDashboardCountersSuccess(body ?? {}),
    fail: actions.getDashboardCountersFail,
  }),
  /** Its shares are taken of the counters, so it comes after them. */
  getTopUnansweredQuestions: createFigure({
    endpoint: 'qvrTellwyn.report.unansweredQuestions',
    ask: (query) => ({ ...leaveOutAutomated(query), as_tabular: true }),
    start: actions.getDashboardTopUnansweredQuestionsStart,
    succeed: (answer: List<IntentCount>) =>
      actions.getDashboardTopUnansweredQuestionsSuccess(readList(answer)),
    fail: actions.getDashboardTopUnansweredQuestionsFail,
  }),
};

/**
 * None of these waits for another: `getData` starts each by itself, and one that fails holds up no
 * other. A figure that must come after another belongs in `counters`, where the order of the keys
 * is the order of loading.
 */
const charts = {
  getTopMatchedIntents: createFigure({
    endpoint: 'qvrTellwyn.report.topMatchedIntents',
    start: actions.getDashboardTopMatchedIntentsStart,
    succeed: (answer: List<IntentCount>) =>
      actions.getDashboardTopMatchedIntentsSuccess(readList(answer)),
    fail: actions.getDashboardTopMatchedIntentsFail,
  }),
  getGeoDistribution: createFigure({
    endpoint: 'qvrTellwyn.report.geoDistribution',
    start: actions.getGeoDistributionStart,
    succeed: (answer: List<{ readonly country: string; readonly total: number }>) =>
      actions.getDashboardGeoDistributionSuccess(readList(answer)),
    fail: actions.getDashboardGeoDistributionFail,
  }),
  getContentFeedback: createFigure({
    endpoint: 'qvrTellwyn.report.contentFeedback',
    start: actions.getContentFeedbackStart,
    // One list feeds both parts. The details take the results alone, the rows need the frequency
    // too, and each row is then wrapped as `{ userFeedback: row }`.
    succeed: (answer: Periods<FeedbackPeriod>) => {
      const { results } = readList(answer);
      const rows = toFeedbackRows(results, answer.body.frequency);
      return actions.getDashboardContentFeedbackSuccess({
        feedbackDetails: toFeedbackDetails(results),
        userFeedback: rows.map((userFeedback) => ({ userFeedback })),
      });
    },
    fail: actions.getDashboardContentFeedbackFail,
  }),
  getDeflectedNoDeflectedData: createFigure({
    endpoint: 'qvrTellwyn.report.deflectedData',
    start: actions.getDeflectedNonDeflectedDataStart,
    succeed: (answer: Periods<DeflectedPeriod>) =>
      actions.getDeflectedNonDeflectedDataSuccess({
        frequency: answer.body.frequency,
        results: readList(answer).results,
      }),
    fail: actions.getDeflectedNonDeflectedDataFail,
  }),
  getInteractionsByOsClient: createFigure({
    endpoint: 'qvrTellwyn.report.interactionsByOsClient',
    start: actions.getInteractionsByOSClientStart,
    succeed: (
      answer: List<{ readonly os: string; readonly client: string; readonly total: number }>,
    ) =>
      actions.getInteractionsByOSClientSuccess({
        widgetData: toOsClientRows(readList(answer).results),
      }),
    fail: actions.getInteractionsByOSClientFail,
  }),
  getInteractionsByChannel: createFigure({
    endpoint: 'qvrTellwyn.report.interactionsByChannels',
    start: actions.getInteractionChannelStart,
    succeed: (answer: List<{ readonly interaction_channel: string; readonly total: number }>) =>
      actions.getInteractionChannelSuccess(toChannelEntries(readList(answer).results)),
    fail: actions.getInteractionChannelFail,
  }),
  getInteractionsByTopic: createFigure({
    endpoint: 'qvrTellwyn.report.topInteractionsByTopic',
    start: actions.getTopInteractionsByTopicStart,
    // `toEntries` is given `name` and `total`, so `{ application: 'HR', total: 4 }` first becomes
    // `{ name: 'HR', total: 4 }`.
    succeed: (answer: List<{ readonly application: string; readonly total: number }>) =>
      actions.getTopInteractionsByTopicSuccess(
        toEntries(
          'actual_matched_application',
          readList(answer).results.map(({ application: name, total }) => ({ name, total })),
        ),
      ),
    fail: actions.getTopInteractionsByTopicFail,
  }),
  getInteractionsByMatchedArchetype: createFigure({
    endpoint: 'qvrTellwyn.report.interactionsByMatchedArchetype',
    ask: leaveOutAutomated,
    start: actions.getTopInteractionsByMatchedArchetypeStart,
    // The drill-down goes by archetype, while the id is the application. The title is the label,
    // or the archetype where the label is null or missing; an empty label stays empty.
    succeed: (
      answer: List<{
        readonly application: string;
        readonly archetype: string;
        readonly label?: string | null;
        readonly total: number;
      }>,
    ) =>
      actions.getTopInteractionsByMatchedArchetypeSuccess(
        rank(readList(answer).results, ({ application, archetype, label }) => ({
          drillDownIdentifier: { matched_archetype_intent: archetype },
          id: application,
          title: label ?? archetype,
        })),
      ),
    fail: actions.getTopInteractionsByMatchedArchetypeFail,
  }),
  getTopMatchedIntentsDrivingDeflection: createFigure({
    endpoint: 'qvrTellwyn.report.topMatchedIntentsDrivingDeflections',
    start: actions.getTopMatchedIntentsDrivingDeflectionStart,
    succeed: (answer: List<IntentCount>) =>
      actions.getTopMatchedIntentsDrivingDeflectionSuccess(
        rankIntents(answer, { deflected: 'true' }),
      ),
    fail: actions.getTopMatchedIntentsDrivingDeflectionFail,
  }),
  getTopUnansweredQuestionsByKeywordsGroup: createFigure({
    endpoint: 'qvrTellwyn.report.getTopUnansweredQuestionsByKeywordsGroup',
    ask: leaveOutAutomated,
    start: actions.getTopUnansweredQuestionsByKeywordsGroupStart,
    succeed: (answer: List<{ readonly keywords: string; readonly total: number }>) =>
      actions.getTopUnansweredQuestionsByKeywordsGroupSuccess(
        toKeywordEntries(readList(answer).results),
      ),
    fail: actions.getTopUnansweredQuestionsByKeywordsGroupFail,
  }),
  getTopUnansweredWithoutKB: createFigure({
    endpoint: 'qvrTellwyn.report.topUnansweredQuestionsWithAndWithoutKb',
    // `getTopUnansweredWithKB` asks the same endpoint with `'True'`. As each command has its own
    // `NewestLoad`, the two can run side by side without dropping each other's answers.
    ask: (query) => ({ ...leaveOutAutomated(query), kb_response: 'False' }),
    start: actions.getTopUnansweredWithoutKBStart,
    succeed: (answer: List<IntentCount>) =>
      actions.getTopUnansweredWithoutKBSuccess(
        rankIntents(answer, { no_response: true, kb_displayed: false }),
      ),
    fail: actions.getTopUnansweredWithoutKBFail,
  }),
  getTopUnansweredWithKB: createFigure({
    endpoint: 'qvrTellwyn.report.topUnansweredQuestionsWithAndWithoutKb',
    ask: (query) => ({ ...query, kb_response: 'True' }),
    start: actions.getTopUnansweredWithKBStart,
    succeed: (answer: List<IntentCount>) =>
      actions.getTopUnansweredWithKBSuccess(rankIntents(answer, { kb_displayed: true })),
    fail: actions.getTopUnansweredWithKBFail,
  }),
};

/**
 * One table, so that `getData` finds a command by its name whichever group it is from. Names must
 * differ between the groups, or a chart would take the place of a counter.
 */
const figures = { ...counters, ...charts };

/** A figure of the store, by the command that loads it. */
export type StoreFigure = keyof typeof figures;

/** Of several that overtake each other, only the last may begin to count. */
const passes = new NewestLoad();

/**
 * Each figure can also be dispatched alone. `getCounters` then doesn't wait for the call cost,
 * which `getData` loads beforehand.
 */
export const figureThunks = {
  ...figures,

  /**
   * All figures for one query, each as soon as it is there. Those of an earlier query count no longer. Ends when all have
   * come or failed; `onEnd` hears that of each.
   */
  getData:
    (
      query: InteractionReportQuery,
      onEnd: (figure: StoreFigure, hasCome: boolean) => void = () => undefined,
    ): Command<Promise<void>> =>
    async (dispatch) => {
      /** Those that need each other. What one of them can't bring, the next can't build upon. */
      const loadInTurn = async (
        names: readonly StoreFigure[],
        canBegin: boolean | Promise<boolean | 'dropped'> = true,
      ) => {
        // True lets the next figure load, false skips it, `'dropped'` ends the turn.
        let hasCome = await canBegin;
        for (const name of names) {
          // After a failure the rest are not asked for but still reported: if `getCounters` fails,
          // `onEnd` hears false for it and for `getTopUnansweredQuestions`, which sent no request.
          if (hasCome === true) {
            // A command that stored its answer resolves to undefined, which becomes true here;
            // `'dropped'` passes through. The error is already in the store, so it is turned into
            // a value instead of breaking off the loop.
            hasCome = await dispatch(figures[name](query)).then(
              (outcome) => outcome ?? true,
              (error: unknown) => passOver(error) ?? false,
            );
          }
          // A newer load has taken over, so this one leaves without a word to `onEnd`.
          if (hasCome === 'dropped') return;
          onEnd(name, hasCome);
        }
      };
      // The wait for the call cost goes through `passes` because the last load begun is the one
      // that counts. Say query A is followed by B, and the cost for A arrives after that for B: A
      // would then begin `getCounters` last and push out the answer for B. With `passes`, A ends
      // as `'dropped'` before it asks for any counter.
      await Promise.all([
        loadInTurn(Object.keys(counters) as StoreFigure[], passes.begin(dispatch(findCallCost()))),
        ...Object.keys(charts).map((name) => loadInTurn([name as StoreFigure])),
      ]);
    },
};

/** Counters need to know what an answered call saves. Where nobody has set that, a stand-in does. */
function findCallCost(): Command<Promise<boolean>> {
  return async (dispatch, getState) => {
    // A failure here doesn't decide anything by itself; what the store holds afterwards does.
    await dispatch(reportSettingsThunks.getCallCost()).catch(passOver);
    // With null, `getData` asks for neither of the counters and reports both as not come.
    return getState().adminReports.callCost !== null;
  };
}

/**
 * Runs once for each figure, when the module is loaded. What it returns takes a query and gives
 * the command to dispatch.
 */
function createFigure<Body>({
  endpoint,
  ask = (query) => ({ ...query }),
  start,
  succeed,
  fail,
}: Figure<Body>): (query: InteractionReportQuery) => Command<Promise<void | 'dropped'>> {
  // Kept outside the returned function, so that all calls for one figure share it. Made anew
  // within each call, it would know of no other load and drop nothing.
  const loads = new NewestLoad();
  return (query) =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(start());
      try {
        const url = apiEndpoints.genPath(endpoint);
        // `ask` and `genPath` run within the `try` as well, so an error in building the request
        // also reaches `fail` and doesn't leave the figure at its start.
        const answer = await loads.begin(
          forExtras(APIcall).get<Body>({ url, query: ask(query), token: true }),
        );
        // Nothing is dispatched, since the newer load of this figure has sent its own `start` and
        // will settle the state.
        if (answer === 'dropped') return answer;
        dispatch(succeed(answer));
      } catch (error) {
        // The store gets the readable failure, the caller the error itself. `getData` needs that
        // rejection to know that the figure has not come.
        dispatch(fail(readFailure(error)));
        throw error;
      }
    };
}

/** What was automated needed no answer. */
function leaveOutAutomated(query: InteractionReportQuery): Query {
  // The joined filters come after the spread, or the query's own `qvr_filters` would replace them
  // and the condition would be lost. The query itself isn't changed.
  const isNotAutomated = new FilterQueryBuilder().isNull('automation_status').asQueryString();
  return { ...query, qvr_filters: joinFilters(query.qvr_filters, isNotAutomated) };
}

/**
 * Ranks intents and adds the same identifier to each. With `{ deflected: 'true' }`, the intent
 * `vpn` gets the title `vpn` and the drill-down `{ actual_matched_intent: 'vpn', deflected: 'true'
 * }`.
 */
function rankIntents(answer: List<IntentCount>, identifier: DrillDownIdentifier) {
  return rank(readList(answer).results, ({ intent }) => ({
    drillDownIdentifier: { actual_matched_intent: intent, ...identifier },
    title: intent,
  }));
}
