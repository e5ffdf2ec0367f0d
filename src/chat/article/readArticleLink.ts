import type { KbArticleRef } from '#/agent/records';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';

/** A file that hangs on an article: by its id, or by its address. */
export type ArticleFile = { readonly sys_id: string } | { readonly zendeskUrl: string };

export type ArticleLink =
  | { readonly kind: 'article'; readonly article: KbArticleRef }
  | { readonly kind: 'file'; readonly file: ArticleFile }
  /** A place further up or down. */
  | { readonly kind: 'place'; readonly id: string }
  | { readonly kind: 'outside'; readonly url: string };

const ZENDESK_DOMAIN = 'zendesk.com';

/** Where a link inside an article leads; the attributes are those of the pressed element. */
export function readArticleLink(
  href: string | null,
  linkedResourceId: string | null = null,
): ArticleLink | undefined {
  if (href && /sys_(?:kb_)?id=/.test(href)) return readServiceNowLink(href);
  if (linkedResourceId) return { kind: 'article', article: { confluenceId: linkedResourceId } };
  if (href?.includes(ZENDESK_DOMAIN)) return readZendeskLink(href);

  // What had no host was given that of the proxy.
  const place = href?.replace(apiEndpoints.genPath('serviceNowIntegration.proxy.serve'), '');
  if (place?.startsWith('#')) return { kind: 'place', id: place.slice(1) };
  if (href && /^(?:https?|ftp):\/\//i.test(href)) return { kind: 'outside', url: href };
  return href?.startsWith('www.') ? { kind: 'outside', url: `https://${href}` } : undefined;
}

function readServiceNowLink(href: string): ArticleLink | undefined {
  const query = new URLSearchParams(href.slice(href.indexOf('?')));
  const id = query.get('sys_id');
  if (href.includes('sys_attachment.do')) {
    return id ? { kind: 'file', file: { sys_id: id } } : undefined;
  }
  const articleId = id ?? query.get('sys_kb_id');
  return articleId ? { kind: 'article', article: { sys_id: articleId } } : undefined;
}

function readZendeskLink(href: string): ArticleLink {
  const segments = href.split('/');
  const position = segments.lastIndexOf('articles');
  const zendeskId = position < 0 ? undefined : segments[position + 1];
  return zendeskId
    ? { kind: 'article', article: { zendeskId } }
    : { kind: 'file', file: { zendeskUrl: href } };
}
