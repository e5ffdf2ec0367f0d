import { appHistory } from '#/core/routes/appHistory';
import { readQueryText } from '#/core/urls/queryText';

/** How the agent hands on the article that the page's address names; empty where it names none. */
export function kbReferenceText(): string {
  const { table, sys_id: id, title } = readQueryText(appHistory.location.search);
  if (table !== 'kb_knowledge') return '';
  return `I found an answer for you in one of our knowledge articles: [${String(title)}](snow.KB ${String(id)})`;
}
