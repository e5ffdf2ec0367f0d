/** The address, unless it is none. `URL.parse` and `URL.canParse` are missing in browsers that people still use. */
export function parseAddress(address: string, base?: string): URL | undefined {
  try {
    return new URL(address, base);
  } catch {
    return undefined;
  }
}
