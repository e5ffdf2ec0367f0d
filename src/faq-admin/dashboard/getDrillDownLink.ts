import type { AddressQuery } from '#/core/urls/queryText';

/** The query of the table of articles that shows those of the dashboard's sources and languages. */
export function getDrillDownLink({ sources, languages }: AddressQuery): string {
  const language = languages ? `&article_language_id=${encode(languages)}` : '';
  const source = sources ? `&operator_origin=in&origin_name_id=${encode(sources)}` : '';
  return `?${language}${source}&limit=10&page=1`;
}

/** Only what would end the value: commas part one from the next. */
function encode(value: string | readonly string[]): string {
  return String(value).replace(/[&#%+]/g, encodeURIComponent);
}
