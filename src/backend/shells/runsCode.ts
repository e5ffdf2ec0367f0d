import { parseAddress } from '#/core/urls/parseAddress';

const SCRIPT_SCHEMES = ['javascript:', 'data:', 'vbscript:'];

/** Such an address would run with the application's own rights. */
export function runsCode(url: string): boolean {
  return SCRIPT_SCHEMES.includes(parseAddress(url)?.protocol ?? '');
}
