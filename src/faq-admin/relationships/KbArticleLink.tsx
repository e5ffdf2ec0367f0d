import { appRoutes } from '#/core/routes/appRoutes';
import { isBuilt } from '#/core/routes/builtPages';
import { Link } from '#/core/routes/Link';

interface KbArticleLinkProps {
  readonly id: string;
  readonly text: string;
}

/** Leads to the page of a knowledge article. */
export function KbArticleLink({ id, text }: KbArticleLinkProps) {
  if (!isBuilt('admin.knowledgeArticles.detail')) return text;
  return <Link to={appRoutes.genPath('admin.knowledgeArticles.detail', { id })}>{text}</Link>;
}
