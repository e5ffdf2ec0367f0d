import type { RouteLocation } from './routeLocation';
import { useRouter } from './routerContext';

/** The current address with its parsed `query`; the view draws again when it changes. */
export function useLocation(): RouteLocation {
  return useRouter().location;
}
