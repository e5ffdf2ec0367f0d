/*
 * Holds the shape of the dashboard's part of the store, its first value and the reducer that
 * starts from it. Many slices pair a loading flag with rows, and the name of that flag decides
 * which helpers in dashboardLateRules.ts can serve them. The reducer is made here with an empty
 * table, and its rules are added when that module loads. INITIAL_DASHBOARD is needed again later,
 * when the report is reset.
 */
import type { UnknownRecord } from '#/core/entities/entityRecords';
import { tableReducer } from '#/core/store/tableReducer';
import type {
  ChartEntry,
  CounterTile,
  DeflectedPeriod,
  FeedbackRow,
  Frequency,
  Interaction,
  OsClientRow,
  RankedEntry,
  UnansweredQuestion,
} from './records';

interface Chart<Row> {
  readonly loading: boolean;
  readonly results: readonly Row[];
}

interface List<Row> {
  readonly isLoading: boolean;
  readonly results: readonly Row[];
}

/** How people use the virtual agent: counters, charts, and the interactions behind them. */
export interface DashboardState {
  readonly abandonment: {
    readonly totalPossibleAbandoned: CounterTile;
    readonly totalPossibleAbandonedRate: CounterTile;
  };
  readonly contentFeedback: Chart<FeedbackRow>;
  /**
   * Has no rows until the first success, so `results` can be undefined here, unlike in a Chart.
   */
  readonly deflectedNoDeflectedData: {
    readonly frequency?: Frequency;
    readonly loading: boolean;
    readonly results?: readonly DeflectedPeriod[];
  };
  readonly deflections: {
    readonly deflectionPercent: CounterTile;
    readonly loading: boolean;
    readonly totalDeflections: CounterTile;
    readonly transferredToAgent: CounterTile;
  };
  /**
   * The latest failure of the counters or of a chart that keeps its error; the report has its own
   * field.
   */
  readonly errors: unknown;
  readonly feedbackDetails: List<ChartEntry>;
  readonly fieldsInfo: List<UnknownRecord>;
  readonly geoDistribution: Chart<ChartEntry>;
  readonly interactionChannels: Chart<ChartEntry>;
  readonly interactions: {
    readonly deflectionByKbs?: string;
    readonly kbDeflections?: number | string;
    readonly loading: boolean;
    readonly onMobile: CounterTile;
    readonly qvrFilters: string | null;
    readonly totalInteractions: CounterTile;
    readonly uniqueUsers: CounterTile;
  };
  readonly interactionsByMatchedArchetype: Chart<RankedEntry>;
  readonly interactionsByOsClient: Chart<OsClientRow>;
  readonly interactionsByTopic: Chart<ChartEntry>;
  readonly isUpdatingInteractions: boolean;
  readonly locations: List<UnknownRecord>;
  readonly report: {
    /**
     * Starts as an empty object, so readers have to expect each field to be missing, `results`
     * too.
     */
    readonly data: {
      readonly count?: number;
      readonly next?: string | null;
      readonly previous?: string | null;
      readonly results?: readonly Interaction[];
    };
    readonly detailedInteractionEID?: string;
    readonly errors: unknown;
    readonly interactionUserDetails: UnknownRecord;
    readonly isLoading: boolean;
  };
  readonly topMatchedIntents: Chart<ChartEntry>;
  readonly topMatchedIntentsDrivingDeflection: Chart<RankedEntry>;
  readonly topUnansweredQuestionsByKeywordsGroup: List<ChartEntry>;
  readonly topUnansweredWithKB: List<RankedEntry>;
  readonly topUnansweredWithoutKB: List<RankedEntry>;
  readonly unansweredQuestions: Chart<UnansweredQuestion>;
  /**
   * Has no flag of its own: the action that fills `unansweredQuestions` fills this as well, with
   * all the questions where the chart keeps ten.
   */
  readonly unansweredQuestionsList: { readonly results: readonly RankedEntry[] };
}

/**
 * Declaration merging adds the slice to the type of the whole state. It exists for the compiler
 * only and puts no reducer into the store.
 */
declare module '#/core/store/rootState' {
  interface RootState {
    readonly dashboard: DashboardState;
  }
}

/**
 * Rows of type `never` fit a chart of any kind. Several slices begin with this same object, so a
 * write outside an Immer draft would show in all of them.
 */
const EMPTY_CHART: Chart<never> = { loading: false, results: [] };
const EMPTY_LIST: List<never> = { isLoading: false, results: [] };

/**
 * Spread into each default row, so that a row has a count for every client before the first
 * answer.
 */
const NO_CLIENTS = {
  Tellwyn: 0,
  Chrome: 0,
  Edge: 0,
  'Mobile Chrome': 0,
  'Mobile Safari': 0,
  Other: 0,
  Safari: 0,
};

/** The chart before anybody has asked anything: a row for each system. */
export const DEFAULT_OS_CLIENT_ROWS: readonly OsClientRow[] = [
  'Windows',
  'iOS',
  'Android',
  'macOS',
  'Other',
].map((os) => ({ os, drillDownIdentifier: {}, totalInteractionsByOs: 0, ...NO_CLIENTS }));

/**
 * The rules in dashboardLateRules.ts write just `value` into a tile, so each tile has to exist
 * from the start, with its label and widget.
 */
export const INITIAL_DASHBOARD: DashboardState = {
  abandonment: {
    totalPossibleAbandoned: {
      label: 'Possibly Abandoned',
      value: 0,
      widget: 'possibly_abandoned',
    },
    totalPossibleAbandonedRate: {
      label: 'Possibly Abandoned Rate',
      value: 0,
      widget: 'possible_abandoned_rate',
    },
  },
  contentFeedback: EMPTY_CHART,
  deflectedNoDeflectedData: { loading: false },
  deflections: {
    deflectionPercent: { label: 'Deflection Rate', value: 0, widget: 'deflection_rate' },
    loading: false,
    totalDeflections: { label: 'Total Deflections', value: 0, widget: 'total_deflections' },
    transferredToAgent: {
      label: 'Transferred to agent',
      value: 0,
      widget: 'transferred_to_agent',
    },
  },
  errors: [],
  feedbackDetails: EMPTY_LIST,
  fieldsInfo: EMPTY_LIST,
  geoDistribution: EMPTY_CHART,
  interactionChannels: EMPTY_CHART,
  interactions: {
    qvrFilters: '',
    loading: false,
    onMobile: {
      drillDownIdentifier: { os: ['Android', 'iOS'] },
      label: 'Mobile Interactions',
      sub: 'Interactions via Virtual Agent',
      value: 0,
      widget: 'mobile_interactions',
    },
    totalInteractions: { label: 'Total Interactions', value: 0, widget: 'total_interactions' },
    uniqueUsers: { label: 'Unique Users', value: 0, widget: 'unique_users' },
  },
  interactionsByMatchedArchetype: EMPTY_CHART,
  interactionsByOsClient: { loading: false, results: DEFAULT_OS_CLIENT_ROWS },
  interactionsByTopic: EMPTY_CHART,
  isUpdatingInteractions: false,
  locations: EMPTY_LIST,
  report: { data: {}, errors: [], interactionUserDetails: {}, isLoading: false },
  topMatchedIntents: EMPTY_CHART,
  topMatchedIntentsDrivingDeflection: EMPTY_CHART,
  topUnansweredQuestionsByKeywordsGroup: EMPTY_LIST,
  topUnansweredWithKB: EMPTY_LIST,
  topUnansweredWithoutKB: EMPTY_LIST,
  unansweredQuestions: EMPTY_CHART,
  unansweredQuestionsList: { results: [] },
};

export const dashboardReducer = tableReducer<DashboardState>(INITIAL_DASHBOARD, {});
