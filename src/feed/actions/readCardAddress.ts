import { parseAddress } from '#/core/urls/parseAddress';

/** Where a button of a card leads: a path of this application, an address outside it, or nowhere. */
export interface CardAddress {
  readonly path?: string;
  readonly href?: string;
  /** False for what only looks like an address: it may stand in a link, but nothing opens it by itself. */
  readonly isValid: boolean;
}

/** Reads what somebody typed as the target of a button. `domain` is the company's own host. */
export function readCardAddress(target: string | undefined, domain = ''): CardAddress {
  // Browsers pass over tabs and line breaks in an address.
  const text = target?.replace(/[\t\r\n]/g, '').trim() ?? '';
  if (!text) return { isValid: false };
  // Two slashes begin another host.
  if (/^\/(?![/\\])/.test(text)) return { path: text, isValid: true };
  const href = /^https?:\/\//i.test(text) ? text : `http://${text.replace(/^[/\\]+/, '')}`;
  const url = parseAddress(href);
  if (!url) return { href, isValid: false };
  const isOwn = domain !== '' && [url.host, url.hostname].includes(domain.toLowerCase());
  if (!isOwn) return { href, isValid: true };
  return { path: `${url.pathname.replace(/^\/+/, '/')}${url.search}`, isValid: true };
}
