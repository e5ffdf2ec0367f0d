import { parseAddress } from '#/core/urls/parseAddress';

const SOME_PAGE = 'https://page.invalid';
const SAFE_PROTOCOLS = ['http:', 'https:', 'mailto:'];

/** Whether a text may make a link to the address. Read as the browser does, which skips line breaks inside "javascript:". */
export function isSafeAddress(address: string): boolean {
  return SAFE_PROTOCOLS.includes(parseAddress(address, SOME_PAGE)?.protocol ?? '');
}
