import type { ProxyKey } from './records';

const LINK = /<a\s(?:[^>\n]*?\s)?href=["'](.*?)["']/;
const SOURCE = /src=["'](.*?)["']/;
const LINKS_AND_SOURCES = new RegExp(`${LINK.source}|${SOURCE.source}`, 'g');

/** Carries its own place or content: a scheme and a host, "www.", or held data. */
const ABSOLUTE = /^(?:data:|blob:|[a-z][\w+.-]*:\/\/)|^www\.[\w.@:%+~#=-]+\.[a-z]{2,3}/i;

/** Lets the links and pictures of a ServiceNow article lead through the server's proxy. */
export function rewriteKbHtml(html: string, proxyUrl: string, { key, user_id }: ProxyKey): string {
  return html.replace(LINKS_AND_SOURCES, (match, link?: string, source?: string) => {
    if (ABSOLUTE.test(link ?? source ?? '')) return match;
    if (link !== undefined) return `<a href="${proxyUrl}${link}"`;
    return `src="${proxyUrl}?url=${source}&key=${key}&user_id=${user_id}"`;
  });
}
