import type { UnknownRecord } from '#/core/entities/entityRecords';
import { tableReducer } from '#/core/store/tableReducer';

type Records = readonly UnknownRecord[];

/** A field of an interaction, and the value or values to look for in it. */
type DrillDown = Readonly<Record<string, unknown>>;

export interface CounterTile {
  readonly drillDownIdentifier?: DrillDown;
  readonly label: string;
  readonly sub?: string;
  /** A number, or a text such as "12.34%". */
  readonly value: number | string;
  readonly widget: string;
}

/** How often people asked from one system, by the program they used. */
export interface OsClientRow {
  readonly os: string;
  readonly drillDownIdentifier: DrillDown;
  readonly totalInteractionsByOs: number;
  readonly [client: string]: unknown;
}

interface Chart<Row = UnknownRecord> {
  readonly loading: boolean;
  readonly results: readonly Row[];
}

interface List {
  readonly isLoading: boolean;
  readonly results: Records;
}

/** How people use the virtual agent: counters, charts, and the interactions behind them. */
export interface DashboardState {
  readonly abandonment: {
    readonly totalPossibleAbandoned: CounterTile;
    readonly totalPossibleAbandonedRate: CounterTile;
  };
  readonly contentFeedback: Chart;
  readonly deflectedNoDeflectedData: {
    readonly frequency?: string;
    readonly loading: boolean;
    readonly results?: Records;
  };
  readonly deflections: {
    readonly deflectionPercent: CounterTile;
    readonly loading: boolean;
    readonly totalDeflections: CounterTile;
    readonly transferredToAgent: CounterTile;
  };
  readonly errors: unknown;
  readonly feedbackDetails: List;
  readonly fieldsInfo: List;
  readonly geoDistribution: Chart;
  readonly interactionChannels: Chart;
  readonly interactions: {
    readonly deflectionByKbs?: string;
    readonly kbDeflections?: number;
    readonly loading: boolean;
    readonly onMobile: CounterTile;
    readonly qvrFilters: string | null;
    readonly totalInteractions: CounterTile;
    readonly uniqueUsers: CounterTile;
  };
  readonly interactionsByMatchedArchetype: Chart;
  readonly interactionsByOsClient: Chart<OsClientRow>;
  readonly isUpdatingInteractions: boolean;
  readonly locations: List;
  readonly report: {
    readonly data: { readonly results?: Records; readonly count?: number };
    readonly detailedInteractionEID?: string;
    readonly errors: unknown;
    readonly interactionUserDetails: UnknownRecord;
    readonly isLoading: boolean;
  };
  readonly topMatchedIntents: Chart;
  readonly topMatchedIntentsDrivingDeflection: Chart;
  readonly topUnansweredQuestionsByKeywordsGroup: List;
  readonly topUnansweredWithKB: List;
  readonly topUnansweredWithoutKB: List;
  readonly unansweredQuestions: Chart;
  readonly unansweredQuestionsList: { readonly results: Records };
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly dashboard: DashboardState;
  }
}

const EMPTY_CHART: Chart<never> = { loading: false, results: [] };
const EMPTY_LIST: List = { isLoading: false, results: [] };

const NO_CLIENTS = {
  Tellwyn: 0,
  Chrome: 0,
  Edge: 0,
  'Mobile Chrome': 0,
  'Mobile Safari': 0,
  Other: 0,
  Safari: 0,
};

const INITIAL: DashboardState = {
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
  interactionsByOsClient: {
    loading: false,
    results: ['Windows', 'iOS', 'Android', 'macOS', 'Other'].map((os) => ({
      os,
      drillDownIdentifier: {},
      totalInteractionsByOs: 0,
      ...NO_CLIENTS,
    })),
  },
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

export const dashboardReducer = tableReducer<DashboardState>(INITIAL, {});
