const SOME_PAGE = 'https://page.invalid';
const SAFE_PROTOCOLS = ['http:', 'https:', 'mailto:'];

/** Whether a text may make a link to the address. Read as the browser does, which skips line breaks inside "javascript:". */
export function isSafeAddress(address: string): boolean {
  return (
    URL.canParse(address, SOME_PAGE) &&
    SAFE_PROTOCOLS.includes(new URL(address, SOME_PAGE).protocol)
  );
}
