import type { KbArticleRef } from '#/agent/records';
import { deploymentSettings } from '#/core/deploymentSettings';
import { appRoutes } from '#/core/routes/appRoutes';
import type { RouteKey } from '#/core/routes/routeTable';
import { parseAddress } from '#/core/urls/parseAddress';
import { findArticle } from './chatReferences';

export type ChatLink =
  | { readonly kind: 'article'; readonly article: KbArticleRef }
  /** `isWholeAddress`: it came with the company's own host. */
  | { readonly kind: 'page'; readonly path: string; readonly isWholeAddress: boolean }
  | { readonly kind: 'outside'; readonly href: string };

/** The pages to which texts link by their path alone. */
const LINKED_PAGES: readonly RouteKey[] = [
  'app.directory.detail',
  'app.equipment.detail',
  'app.messages.direct.user',
  'app.messages.scoped.channel',
  'app.standaloneProduct.detail',
  'app.catalog',
];

const OWN_PAGE = 'https://page.invalid';

/** Where a link of a text leads. */
export function readChatLink(
  href: string,
  cloudDomain = deploymentSettings.tenantLookupDomain,
): ChatLink {
  const article = findArticle(href);
  if (article) return { kind: 'article', article };
  if (href.startsWith('www.')) return { kind: 'outside', href: `https://${href}` };
  const url = parseAddress(href, OWN_PAGE);
  if (!url) return { kind: 'outside', href };

  const { origin, hostname, pathname, search, hash } = url;
  const isOnCloud = cloudDomain !== undefined && `.${hostname}`.endsWith(`.${cloudDomain}`);
  if (origin !== OWN_PAGE && !isOnCloud) return { kind: 'outside', href };

  const path = pathname + search + hash;
  if (LINKED_PAGES.some((page) => appRoutes.isPartialMatch(page, pathname))) {
    return { kind: 'page', path, isWholeAddress: false };
  }
  if (isOnCloud && path.startsWith('/app/')) return { kind: 'page', path, isWholeAddress: true };
  return { kind: 'outside', href };
}
