import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';

interface KbArticleLinkProps {
  readonly id: string;
  readonly text: string;
}

/** Leads to the page of a knowledge article. */
export function KbArticleLink({ id, text }: KbArticleLinkProps) {
  return <Link to={appRoutes.genPath('admin.knowledgeArticles.detail', { id })}>{text}</Link>;
}
