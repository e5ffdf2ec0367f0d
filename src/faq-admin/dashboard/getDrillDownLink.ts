import type { AddressQuery } from '#/core/urls/queryText';

/** The query of the table of articles that shows those of the dashboard's sources and languages; null asks for none. */
export function getDrillDownLink({ sources, languages }: AddressQuery): string {
  const language = languages ? `&article_language_id=${encode(languages)}` : '';
  const source = sources ? `&operator_origin=in&origin_name_id=${encode(sources)}` : '';
  const without = [
    languages === null ? askForEmpty('article_language_id') : '',
    sources === null ? askForEmpty('origin_name_id') : '',
  ];
  return `?${language}${source}${without.join('')}&limit=10&page=1`;
}

function askForEmpty(field: string): string {
  return `&${field}&operator_${field}=isNull`;
}

/** Only what would end the value: commas part one from the next. */
function encode(value: string | readonly string[]): string {
  return String(value).replace(/[&#%+]/g, encodeURIComponent);
}
