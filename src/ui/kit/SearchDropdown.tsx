import { useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Dropdown } from './Dropdown';
import type { DropdownOption, DropdownProps } from './dropdownTypes';
import { useChosenOptions, type ChosenOptionsSource } from './useChosenOptions';
import { useOptionSearch, type OptionSearch } from './useOptionSearch';

type Answered =
  | 'options'
  | 'search'
  | 'onSearchChange'
  | 'onOpenChange'
  | 'onRetry'
  | 'chosenOptions';

type WithoutAnswered<Props> = Props extends unknown ? Omit<Props, Answered> : never;

export type SearchDropdownProps<Value> = WithoutAnswered<DropdownProps<Value>> &
  OptionSearch<Value> &
  ChosenOptionsSource<Value>;

/**
 * One or several choices out of more than a browser should hold: its owner searches them, mostly on the server. What is
 * chosen keeps its words whatever is searched for; an owner who has only its id hands in `onLookUp`.
 *
 * `<SearchDropdown aria-label="Team lead" wait={300} onSearch={searchPeople} value={id} onChange={setId} />`
 * `<SearchDropdown multiple wait={300} onSearch={searchRoles} onLookUp={loadRoles} value={ids} onChange={setIds} />`
 */
export function SearchDropdown<Value>({
  onSearch,
  wait,
  hasFirstOptions,
  chosenOptions,
  onLookUp,
  ...rest
}: SearchDropdownProps<Value>) {
  const { formatMessage } = useIntl();
  const search = useOptionSearch({ onSearch, wait, hasFirstOptions });
  const { words, status } = search;
  const values = rest.multiple ? (rest.value ?? []) : rest.value == null ? [] : [rest.value];
  const { chosen, ...names } = useChosenOptions(values, search.seen, { chosenOptions, onLookUp });
  // Those of the moment when the list opened, so that it doesn't move with each choice.
  const [chosenAtFirst, setChosenAtFirst] = useState<readonly DropdownOption<Value>[]>([]);

  const handleOpenChange = (isOpen: boolean) => {
    if (!isOpen) return search.close();
    setChosenAtFirst(chosen.filter(({ text }) => text));
    names.lookUpAgain();
    search.open();
  };
  const props = {
    ...rest,
    search: 'outside',
    options: words ? search.options : joinOptions(search.options, chosenAtFirst),
    chosenOptions: chosen,
    loading: rest.loading || names.isLoading || status === 'loading',
    noResultsMessage: chooseNotice(),
    onSearchChange: search.searchFor,
    onOpenChange: handleOpenChange,
    onRetry: status === 'failed' ? search.retry : undefined,
  } as const;
  return <Dropdown {...(props as DropdownProps<Value>)} />;

  function chooseNotice() {
    if (status === 'failed') return formatMessage({ id: 'ui.search.failed' });
    return words || hasFirstOptions
      ? rest.noResultsMessage
      : formatMessage({ id: 'ui.dropdown.type_to_search' });
  }
}

/** The chosen ones last where the search hasn't brought them. Alone they would look like all there is. */
function joinOptions<Value>(
  found: readonly DropdownOption<Value>[],
  chosen: readonly DropdownOption<Value>[],
) {
  const missing = chosen.filter(
    ({ value }) => !found.some((other) => Object.is(other.value, value)),
  );
  return found.length > 0 ? [...found, ...missing] : found;
}
