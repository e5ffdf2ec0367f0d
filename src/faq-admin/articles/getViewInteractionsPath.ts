import { appRoutes } from '#/core/routes/appRoutes';
import { isBuilt } from '#/core/routes/builtPages';
import { writeQueryText } from '#/core/urls/queryText';

/** Leads to the conversations in which the agent has suggested an article; nothing where nobody can see them. */
export function getViewInteractionsPath(articleNumber: string): string | undefined {
  if (!isBuilt('admin.interactionsDashboard.drillDown')) return undefined;
  const query = writeQueryText({ kb_articles: articleNumber, operator_kb_articles: 'contains' });
  return `${appRoutes.genPath('admin.interactionsDashboard.drillDown')}?${query}`;
}
