import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { useCanOpen } from '#/core/routes/useCanOpen';
import { writeQueryText } from '#/core/urls/queryText';

interface SuggestionCountProps {
  readonly articleNumber: string;
  readonly total: number;
}

/** How often the agent has suggested an article. Leads whoever may read them to the conversations in which it did. */
export function SuggestionCount({ articleNumber, total }: SuggestionCountProps) {
  const hasInteractions = useCanOpen('admin.interactionsDashboard.drillDown');
  if (!hasInteractions) return total;
  const query = writeQueryText({ kb_articles: articleNumber, operator_kb_articles: 'contains' });
  return (
    <Link to={`${appRoutes.genPath('admin.interactionsDashboard.drillDown')}?${query}`}>
      {total}
    </Link>
  );
}
