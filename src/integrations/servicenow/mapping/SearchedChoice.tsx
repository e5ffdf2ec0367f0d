import { debounce } from 'es-toolkit/function';
import { useEffect, useMemo, useState } from 'react';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { Dropdown } from '#/ui/kit/Dropdown';
import type { DropdownOption } from '#/ui/kit/dropdownTypes';

interface SearchedChoiceProps<Value> {
  readonly label: string;
  readonly placeholder: string;
  /** All that are known; each search adds some. */
  readonly options: readonly DropdownOption<Value>[];
  readonly value: Value | undefined;
  readonly onChange: (value: Value) => void;
  /** The name of what is chosen is on its way. */
  readonly isLoading?: boolean;
  readonly find: (text: string) => Command<Promise<unknown>>;
}

const PAUSE = 1000;

/** A choice out of a long list of the connected service desk. What is typed is looked for here and there. */
export function SearchedChoice<Value extends string | number>({
  label,
  isLoading = false,
  find,
  ...dropdown
}: SearchedChoiceProps<Value>) {
  const dispatch = useAppDispatch();
  const [searches, setSearches] = useState(0);
  const search = useMemo(() => {
    const run = async (text: string) => {
      if (!text.trim()) return;
      setSearches((count) => count + 1);
      // People hear of a failure from the client.
      await dispatch(find(text)).catch(passOver);
      setSearches((count) => count - 1);
    };
    return debounce((text: string) => void run(text), PAUSE, { edges: ['leading', 'trailing'] });
  }, [dispatch, find]);
  useEffect(() => () => search.cancel(), [search]);
  return (
    <Dropdown
      {...dropdown}
      aria-label={label}
      fluid
      search
      loading={isLoading || searches > 0}
      onSearchChange={search}
    />
  );
}
