import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { useCanOpen } from '#/core/routes/useCanOpen';

interface FaqResponsesLinkProps {
  /** Eid of the question. */
  readonly id: string;
  readonly title: string;
}

/** Leads to what the agent answers to a question. Articles are also read by people who can't open questions. */
export function FaqResponsesLink({ id, title }: FaqResponsesLinkProps) {
  const hasFaqs = useCanOpen('admin.faqsV2.detail.responses');
  if (!hasFaqs) return title;
  const path = appRoutes.genPath('admin.faqsV2.detail.responses', {
    faqEID: id,
    applicationEID: 0,
    categoryID: 0,
    departmentID: 0,
    intentSearch: 0,
  });
  return <Link to={path}>{title}</Link>;
}
