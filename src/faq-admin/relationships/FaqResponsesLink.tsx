import { appRoutes } from '#/core/routes/appRoutes';
import { isBuilt } from '#/core/routes/builtPages';
import { Link } from '#/core/routes/Link';

interface FaqResponsesLinkProps {
  /** Eid of the question. */
  readonly id: string;
  readonly title: string;
}

/** Leads to what the agent answers to a question. */
export function FaqResponsesLink({ id, title }: FaqResponsesLinkProps) {
  if (!isBuilt('admin.faqsV2.detail.responses')) return title;
  const path = appRoutes.genPath('admin.faqsV2.detail.responses', {
    faqEID: id,
    applicationEID: 0,
    categoryID: 0,
    departmentID: 0,
    intentSearch: 0,
  });
  return <Link to={path}>{title}</Link>;
}
