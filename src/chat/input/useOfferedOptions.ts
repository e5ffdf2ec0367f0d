/*
 * Finds options for a typed term in two places: those the question brought, filtered here by word,
 * and a search on the server where one is permitted. The search starts once the term has rested
 * for 300 ms. Until its answer is there, the local matches are shown.
 */
import { useEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { chatMessageThunks } from '../chatMessageCommands';
import { mayCallServices } from '../mayCallServices';
import type { Message, MessageOption } from '../records';

const TYPING_PAUSE = 300;

interface Found {
  readonly term: string;
  readonly options: readonly MessageOption[];
}

/** The options of the agent's question that fit what was typed; the server may know more than the question brought. */
export function useOfferedOptions(question: Message, term: string) {
  const { metadata } = question;
  const dispatch = useAppDispatch();
  const canSearch = useAppSelector((state) => mayCallServices(state, question));
  const [found, setFound] = useState<Found>();
  const search = canSearch ? metadata?.api_meta : undefined;

  useEffect(() => {
    if (!search || !term) return undefined;
    // Cleared when the term changes or the input goes away: clearTimeout can't stop a request that
    // has already left, and its late answer would replace newer options.
    let isCurrent = true;
    const settle = (options: readonly MessageOption[]) => {
      if (isCurrent) setFound({ term, options });
    };
    const timer = setTimeout(() => {
      const loading = dispatch(chatMessageThunks.fetchApiMetaResults(search, term));
      loading.then(settle, () => settle([]));
    }, TYPING_PAUSE);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [dispatch, search, term]);

  const offered = metadata?.default_options ?? [];
  // Compared by term, so loading begins with the keystroke itself: with an answer for "p" and "pa"
  // typed, it is true throughout the pause and the request.
  const isLoading = search !== undefined && term !== '' && found?.term !== term;
  const answer = found?.term === term && Array.isArray(found.options) ? found.options : undefined;
  return { isLoading, options: (term && answer) || filterByWords(offered, term) };
}

/** Those with a word that begins with the term. */
function filterByWords(options: readonly MessageOption[], term: string): readonly MessageOption[] {
  const start = term.toLowerCase();
  if (!start) return options;
  return options.filter(({ label = '' }) =>
    label
      .toLowerCase()
      .split(' ')
      .some((word) => word.startsWith(start)),
  );
}
