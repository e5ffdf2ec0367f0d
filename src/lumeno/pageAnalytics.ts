import { deploymentSettings } from '#/core/deploymentSettings';

declare global {
  interface Window {
    /** Of the analytics script, where the page loads one. */
    readonly fathom?: {
      readonly trackPageview: (options?: object) => void;
      readonly trackGoal: (code: string) => void;
    };
  }
}

/**
 * Tells the page's analytics script what people do. Without one, and on hosts for development, nothing is told. That is
 * decided once: a script that comes later counts by itself.
 */
export const pageAnalytics = createPageAnalytics(window.location, window.fathom);

export function createPageAnalytics(
  { hostname }: Pick<Location, 'hostname'>,
  fathom: Window['fathom'],
) {
  const counter = isCountedHost(hostname) ? fathom : undefined;
  return {
    page: (options?: object): void => counter?.trackPageview(options),
    goal: (name: string): void => counter?.trackGoal(name),
  };
}

export function isCountedHost(hostname: string): boolean {
  const uncountedHosts = ['.local', ...(deploymentSettings.uncountedHosts ?? [])];
  return uncountedHosts.every((ending) => !hostname.endsWith(ending));
}
