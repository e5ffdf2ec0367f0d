import { ALL } from './records';

/** What the server looks for. */
export interface PolicyFilters {
  readonly search: string;
  readonly feature: string;
  readonly audiences: readonly string[];
}

export const NO_FILTERS: PolicyFilters = { search: '', feature: ALL, audiences: [ALL] };

/** "All" and the others take each other's place, and one of them always stands there. */
export function chooseAudiences(
  before: readonly string[],
  chosen: readonly string[],
): readonly string[] {
  const isAll = before.length === 1 && before[0] === ALL;
  const audiences = isAll ? chosen.filter((audience) => audience !== ALL) : chosen;
  return audiences.length === 0 || audiences.includes(ALL) ? [ALL] : audiences;
}

/** The server wants the terms in this order, and blanks as the browser writes them. */
export function writePolicyQuery({ search, feature, audiences }: PolicyFilters): string {
  return [
    ...audiences.filter((audience) => audience !== ALL).map((audience) => `audience=${audience}`),
    ...(feature === ALL ? [] : [`feature=${feature}`]),
    // What would end the term, or the whole query.
    ...(search ? [`description_pattern=${search.replaceAll(/[%&#+]/g, encodeURIComponent)}`] : []),
    'limit=1000',
  ].join('&');
}
