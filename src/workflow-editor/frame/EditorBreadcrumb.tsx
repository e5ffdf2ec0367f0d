import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { matchPath } from '#/core/routes/matchPath';
import { useLocation } from '#/core/routes/useLocation';
import { useIntl } from '#/i18n/useIntl';
import { Breadcrumb, type BreadcrumbItem } from '#/ui/kit/Breadcrumb';
import type { EditedTask } from '../records';

interface EditorBreadcrumbProps {
  /** Of the open workflow. */
  readonly tasks?: readonly EditedTask[];
  readonly workflowName?: string;
}

const NO_TASKS: readonly EditedTask[] = [];

/** The way from the list of workflows to the open task. */
export function EditorBreadcrumb({
  tasks = NO_TASKS,
  workflowName = 'no name',
}: EditorBreadcrumbProps) {
  const { formatMessage } = useIntl();
  const { pathname } = useLocation();
  const link = (text: string, to: string): BreadcrumbItem => ({
    text,
    render: <Link to={to} aria-current={pathname === to ? 'page' : undefined} />,
  });
  const items = [link('Tessary', appRoutes.genPath('editor'))];
  const workflow = matchPath(pathname, appRoutes.genFullPattern('editor.workflow'));
  if (workflow) {
    const workflowID = Number(workflow.params.workflowID);
    items.push(link(workflowName, appRoutes.genPath('editor.workflow', { workflowID })));
  }
  const task = matchPath(pathname, appRoutes.genFullPattern('editor.workflowTask'));
  if (task) {
    const id = Number(task.params.workflowTaskID);
    items.push({ text: tasks.find((one) => one.id === id)?.name ?? '' });
  }
  return <Breadcrumb aria-label={formatMessage({ id: 'console.workflow.way' })} items={items} />;
}
