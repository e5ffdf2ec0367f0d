import { useLocation } from '#/core/routes/useLocation';

/** What the agent is taught from: the address names a case, or an article. */
export function useTeachSubject() {
  const { taskId, title, sys_id: articleId } = useLocation().query;
  return { taskId: Number(taskId) || undefined, title: read(title), articleId: read(articleId) };
}

function read(value: unknown): string | undefined {
  return typeof value === 'string' && value !== '' ? value : undefined;
}
