import { useCallback, useMemo } from 'react';
import { useHistory } from '#/core/routes/routerContext';
import { useAppSelector } from '#/core/store/hooks';
import { readQueryText, writeQueryText } from '#/core/urls/queryText';
import { useIntl } from '#/i18n/useIntl';
import type { AutomationStats } from '../automationFigures';
import { drillDownLink } from '../drillDownLink';
import { HELPFUL_FEEDBACK_TEXTS, type HelpfulFeedback } from '../helpfulFeedback';
import type { DashboardView } from '../savedViews';
import {
  buildInteractionWidgets,
  type DashboardChartKey,
} from '../widgets/buildInteractionWidgets';
import { periodAxisLabel, toDeflectedSeries } from '../widgets/deflectedSeries';
import { getWidgetDrillDown } from '../widgets/getWidgetDrillDown';
import type { ClickHandler } from '../widgets/widgetBuilders';
import { createTiles } from './dashboardTiles';
import type { FigureRequest } from './useDashboardFilters';
import { useFigures } from './useFigures';
import { WIDGET_FIGURES } from './widgetFigures';

const UNKNOWN_STATS: AutomationStats = {
  automation_escalations: '-',
  automation_rate: '-',
  automation_success_rate: '-',
  successful_automations: '-',
  total_automations: '-',
};

interface WantedWidgets {
  /** The chosen view; null until it is there. */
  readonly preset: DashboardView | null;
  readonly request: FigureRequest | undefined;
  /** The query of the dashboard's address. */
  readonly search: string;
  /** Asks for all figures anew. */
  readonly onRetry: () => void;
}

/** The widgets of a view, with the figures that are wanted. Null while there is no view. */
export function useWidgets({ preset, request, search, onRetry }: WantedWidgets) {
  const intl = useIntl();
  const history = useHistory();
  const { askedAt, getState, stats, byStatus, intents, sources } = useFigures(request);
  const dashboard = useAppSelector((state) => state.dashboard);
  const callCost = useAppSelector((state) => state.adminReports.callCost);

  const handleClickOnWidget = useCallback<ClickHandler>(
    (click) => {
      const query = getWidgetDrillDown(click, readQueryText(history.location.search));
      if (query) history.push(drillDownLink(writeQueryText(query)));
    },
    [history],
  );

  const { deflectedNoDeflectedData: deflected, feedbackDetails } = dashboard;
  const deflectedSeries = useMemo(() => toDeflectedSeries(deflected, intl), [deflected, intl]);
  const feedbackSlices = useMemo(
    () =>
      // A kind that nobody has chosen is no slice.
      feedbackDetails.results
        .filter(({ value }) => value > 0)
        .map((slice) => {
          const kind = slice.drillDownIdentifier?.['helpful_feedback'] as HelpfulFeedback;
          const label = intl.formatMessage({ id: HELPFUL_FEEDBACK_TEXTS[kind] });
          return { ...slice, id: label, label };
        }),
    [feedbackDetails, intl],
  );

  const widgets = useMemo(() => {
    const findState = (widget: DashboardChartKey) => getState(WIDGET_FIGURES[widget]);
    /** What is empty may only be on its way, or have failed. */
    const unlessAwaited = <Row>(
      widget: DashboardChartKey,
      { results }: { readonly results: readonly Row[] },
      isEmpty = results.length === 0,
    ) => (isEmpty && findState(widget) !== 'ready' ? undefined : results);
    const { interactionsByOsClient: clients } = dashboard;
    return buildInteractionWidgets(
      {
        preset,
        ...createTiles(dashboard, callCost, intl),
        automationReportsStats: stats ?? UNKNOWN_STATS,
        automationReportsByStatus: byStatus,
        topIntentsDrivingAutomation: intents,
        interactionsBySource: sources,
        contentFeedback: unlessAwaited('helpful_feedback', dashboard.contentFeedback),
        feedbackDetails: unlessAwaited('feedback_details', { results: feedbackSlices }),
        deflectedVsNoDeflected: unlessAwaited('deflected', { results: deflectedSeries }),
        deflectedPeriodLabel: periodAxisLabel(dashboard.deflectedNoDeflectedData, intl),
        geoDistribution: unlessAwaited('geo_distribution', dashboard.geoDistribution),
        interactionChannels: unlessAwaited('interactions_channel', dashboard.interactionChannels),
        interactionsByOsClient: unlessAwaited(
          'interactions_os_client',
          clients,
          clients.results.every(({ totalInteractionsByOs: total }) => total === 0),
        ),
        topMatchedIntents: unlessAwaited('top_matched_intents', dashboard.topMatchedIntents),
        unansweredQuestions: unlessAwaited(
          'top_unanswered_questions',
          dashboard.unansweredQuestions,
        ),
        unansweredQuestionsList: unlessAwaited(
          'top_unanswered_questions_list',
          dashboard.unansweredQuestionsList,
        ),
        interactionsByMatchedArchetype: unlessAwaited(
          'interactions_by_matched_archetype',
          dashboard.interactionsByMatchedArchetype,
        ),
        topMatchedIntentsDrivingDeflection: unlessAwaited(
          'intents_driving_deflection',
          dashboard.topMatchedIntentsDrivingDeflection,
        ),
        unansweredQuestionsWithoutKB: unlessAwaited(
          'top_unanswered_questions_without_kb',
          dashboard.topUnansweredWithoutKB,
        ),
        unansweredQuestionsWithKB: unlessAwaited(
          'top_answered_questions_with_kb',
          dashboard.topUnansweredWithKB,
        ),
        topUnansweredQuestionsByKeywordsGroup: unlessAwaited(
          'interactions_by_keywords_group',
          dashboard.topUnansweredQuestionsByKeywordsGroup,
        ),
        interactionsByTopic: unlessAwaited('interactions_by_topic', dashboard.interactionsByTopic),
        interactionsTableUrl: drillDownLink(search),
        handleClickOnWidget,
        describeLoad: (widget) => ({ state: findState(widget), onRetry }),
      },
      intl,
    );
  }, [
    preset,
    dashboard,
    callCost,
    intl,
    getState,
    onRetry,
    stats,
    byStatus,
    intents,
    sources,
    feedbackSlices,
    deflectedSeries,
    search,
    handleClickOnWidget,
  ]);
  return { widgets, askedAt };
}
