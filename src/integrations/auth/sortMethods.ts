import type { AuthBackend } from './records';

/** In the order in which they are tried. Equal ones stay as the server lists them. */
export function sortMethods(methods: readonly AuthBackend[]): readonly AuthBackend[] {
  return methods.toSorted((left, right) => left.ordering - right.ordering);
}

/** The place before all others, where a new provider begins. */
export function findFirstOrdering(methods: readonly AuthBackend[]): number {
  const [first] = sortMethods(methods);
  return first ? first.ordering - 1 : 1;
}
