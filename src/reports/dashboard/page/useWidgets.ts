import { useCallback, useMemo } from 'react';
import { useHistory } from '#/core/routes/routerContext';
import { useAppSelector } from '#/core/store/hooks';
import { readQueryText, writeQueryText } from '#/core/urls/queryText';
import { useIntl } from '#/i18n/useIntl';
import type { AutomationStats } from '../automationFigures';
import { drillDownLink } from '../drillDownLink';
import { HELPFUL_FEEDBACK_TEXTS, type HelpfulFeedback } from '../helpfulFeedback';
import type { DashboardView } from '../savedViews';
import { buildInteractionWidgets } from '../widgets/buildInteractionWidgets';
import { periodAxisLabel, toDeflectedSeries } from '../widgets/deflectedSeries';
import { getWidgetDrillDown } from '../widgets/getWidgetDrillDown';
import type { ClickHandler } from '../widgets/widgetBuilders';
import { createTiles } from './dashboardTiles';
import type { FigureRequest } from './useDashboardFilters';
import { usePageFigures, useStoreFigures } from './useFigures';

const UNKNOWN_STATS: AutomationStats = {
  automation_escalations: '-',
  automation_rate: '-',
  automation_success_rate: '-',
  successful_automations: '-',
  total_automations: '-',
};

/** The widgets of a view, with the figures that are wanted. Null while there is no view. */
export function useWidgets(
  preset: DashboardView | null,
  request: FigureRequest | undefined,
  search: string,
) {
  const intl = useIntl();
  const history = useHistory();
  const { askedAt, isLoading } = useStoreFigures(request);
  const { stats, byStatus, intents, sources } = usePageFigures(request);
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
  const deflectedSeries = useMemo(
    () => (deflected.results ? toDeflectedSeries(deflected, intl) : undefined),
    [deflected, intl],
  );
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
    /** What is empty may only be on its way. */
    const unlessAwaited = <Row>({ results }: { readonly results: readonly Row[] }) =>
      results.length === 0 && isLoading ? undefined : results;
    return buildInteractionWidgets(
      {
        preset,
        ...createTiles(dashboard, callCost, intl),
        automationReportsStats: stats ?? UNKNOWN_STATS,
        automationReportsByStatus: byStatus,
        topIntentsDrivingAutomation: intents,
        interactionsBySource: sources,
        contentFeedback: unlessAwaited(dashboard.contentFeedback),
        feedbackDetails: unlessAwaited({ results: feedbackSlices }),
        deflectedVsNoDeflected: deflectedSeries,
        deflectedPeriodLabel: periodAxisLabel(dashboard.deflectedNoDeflectedData, intl),
        geoDistribution: unlessAwaited(dashboard.geoDistribution),
        interactionChannels: unlessAwaited(dashboard.interactionChannels),
        interactionsByOsClient: unlessAwaited(dashboard.interactionsByOsClient),
        topMatchedIntents: unlessAwaited(dashboard.topMatchedIntents),
        unansweredQuestions: unlessAwaited(dashboard.unansweredQuestions),
        unansweredQuestionsList: unlessAwaited(dashboard.unansweredQuestionsList),
        interactionsByMatchedArchetype: unlessAwaited(dashboard.interactionsByMatchedArchetype),
        topMatchedIntentsDrivingDeflection: unlessAwaited(
          dashboard.topMatchedIntentsDrivingDeflection,
        ),
        unansweredQuestionsWithoutKB: unlessAwaited(dashboard.topUnansweredWithoutKB),
        unansweredQuestionsWithKB: unlessAwaited(dashboard.topUnansweredWithKB),
        topUnansweredQuestionsByKeywordsGroup: unlessAwaited(
          dashboard.topUnansweredQuestionsByKeywordsGroup,
        ),
        interactionsByTopic: unlessAwaited(dashboard.interactionsByTopic),
        interactionsTableUrl: drillDownLink(search),
        handleClickOnWidget,
      },
      intl,
    );
  }, [
    preset,
    dashboard,
    callCost,
    intl,
    isLoading,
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
