import { useState } from 'react';

/** Shorter words fit too many. */
const SHORTEST_SEARCH = 3;

/** What is searched for: the first letters of a word change nothing yet, and neither do the last ones that are deleted. */
export function useSearchTerm(typed: string): string {
  const isLongEnough = typed === '' || typed.length >= SHORTEST_SEARCH;
  const [term, setTerm] = useState(isLongEnough ? typed : '');
  if (isLongEnough && typed !== term) setTerm(typed);
  return term;
}
