const SCRIPT_SCHEMES = ['javascript:', 'data:', 'vbscript:'];

/** Such an address would run with the application's own rights. */
export function runsCode(url: string): boolean {
  return URL.canParse(url) && SCRIPT_SCHEMES.includes(new URL(url).protocol);
}
