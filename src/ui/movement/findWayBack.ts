import { leftPlaces } from './leftPlaces';

/** The state of an address to which a way back has led. A link of the menu opens the same page anew. */
export const WAY_BACK = 'way back';

/** The address of a page as somebody has left it: with its filters, its search and its page. */
export function findWayBack(address: string): string {
  return leftPlaces.get(address)?.address ?? findOpener(address) ?? address;
}

/** Whoever opens a record in a tab of its own has left the list in another. */
function findOpener(address: string): string | undefined {
  const { origin } = window.location;
  if (!document.referrer.startsWith(`${origin}/`)) return undefined;
  const opener = document.referrer.slice(origin.length);
  return leftPlaces.isSamePage(opener, address) ? opener : undefined;
}
