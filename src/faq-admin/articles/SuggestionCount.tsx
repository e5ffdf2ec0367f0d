import { DateTools } from '#/core/dates/DateTools';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { useCanOpen } from '#/core/routes/useCanOpen';
import { useAppSelector } from '#/core/store/hooks';
import { writeQueryText } from '#/core/urls/queryText';
import { selectEarliestDashboardDate } from '#/reports/dashboard/dashboardSelectors';

interface SuggestionCountProps {
  readonly articleNumber: string;
  readonly total: number;
}

/** How often the agent has suggested an article. Leads whoever may read them to the conversations in which it did. */
export function SuggestionCount({ articleNumber, total }: SuggestionCountProps) {
  const hasInteractions = useCanOpen('admin.interactionsDashboard.drillDown');
  const earliest = useAppSelector(selectEarliestDashboardDate);
  if (!hasInteractions) return total;
  const query = writeQueryText({
    kb_articles: articleNumber,
    operator_kb_articles: 'contains',
    // Without days, only those of the last four would be listed.
    start_date: earliest,
    end_date: DateTools.getTodaysDate(),
  });
  return (
    <Link to={`${appRoutes.genPath('admin.interactionsDashboard.drillDown')}?${query}`}>
      {total}
    </Link>
  );
}
