import { uniqBy } from 'es-toolkit/array';
import { useCallback, useEffect, useRef, useState } from 'react';
import { NewestLoad } from '#/core/store/NewestLoad';
import type { DropdownOption } from './dropdownTypes';
import { searchOptions } from './searchOptions';

export interface OptionSearch<Value> {
  /** Asks for the options that fit the words. When it rejects, the list says so and offers to try again. */
  readonly onSearch: (words: string) => Promise<readonly DropdownOption<Value>[]>;
  /** How long typing pauses before that, in milliseconds. */
  readonly wait: number;
  /** Also asks without words, each time the list opens. */
  readonly hasFirstOptions?: boolean;
}

interface Found<Value> {
  readonly words: string;
  readonly status: 'ready' | 'loading' | 'failed';
  readonly options: readonly DropdownOption<Value>[];
  /** What there is without words. */
  readonly first?: readonly DropdownOption<Value>[];
  /** Everything that was ever found, so that a chosen option keeps its words. */
  readonly seen: readonly DropdownOption<Value>[];
}

const NOTHING = { words: '', status: 'ready', options: [], seen: [] } as const;

/** The options for what is typed. Only the answer to the newest words counts. */
export function useOptionSearch<Value>({ onSearch, wait, hasFirstOptions }: OptionSearch<Value>) {
  const [found, setFound] = useState<Found<Value>>(NOTHING);
  const [newest] = useState(() => new NewestLoad());
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const cancel = useCallback(() => {
    clearTimeout(timer.current);
    newest.drop();
  }, [newest]);
  useEffect(() => cancel, [cancel]);

  const load = async (words: string) => {
    try {
      const options = await newest.begin(onSearch(words));
      if (options === 'dropped') return;
      setFound(({ first, seen }) => ({
        words,
        status: 'ready',
        options,
        first: words ? first : options,
        seen: uniqBy([...options, ...seen], ({ value }) => value),
      }));
    } catch {
      setFound((old) => ({ ...old, status: 'failed', options: [] }));
    }
  };
  const ask = (words: string, pause: number) => {
    cancel();
    setFound((old) => ({ ...old, words, status: 'loading' }));
    timer.current = setTimeout(() => void load(words), pause);
  };

  const showFirst = () => {
    cancel();
    setFound((old) => ({ ...old, words: '', status: 'ready', options: old.first ?? old.options }));
  };
  const searchFor = (term: string) => {
    const words = term.trim();
    if (words === found.words && found.status !== 'failed') return;
    if (words || (hasFirstOptions && !found.first)) ask(words, words ? wait : 0);
    else showFirst();
  };

  return {
    ...found,
    // Until the answer is there, those stay that fit the new words, too.
    options: found.status === 'loading' ? searchOptions(found.options, found.words) : found.options,
    searchFor,
    retry: () => ask(found.words, 0),
    open: () => hasFirstOptions && ask('', 0),
    close: showFirst,
  };
}
