import { useMemo, type ReactNode } from 'react';
import type { User } from '#/core/users/records';
import { shorten } from '#/core/utilities/shorten';
import { BoundField } from '#/ui/fields/BoundField';
import type { BoundFieldProps } from '#/ui/fields/fieldProps';
import { useBoundField } from '#/ui/fields/useBoundField';
import { Dropdown } from '#/ui/kit/Dropdown';
import type { DropdownOption } from '#/ui/kit/dropdownTypes';
import { formatUserName } from '../names/formatUserName';
import type { UserSearchResult } from '../records';

const LONGEST = 36;

interface UserSearchDropdownProps extends Omit<BoundFieldProps, 'defaultValue'> {
  /** What the search has found; the owner searches in answer to `onSearchChange`. */
  readonly userList: readonly UserSearchResult[];
  readonly onSearchChange: (text: string) => void;
  readonly loading?: boolean;
  /** The record of the person who is chosen at first: seldom among the finds. */
  readonly selectedUser?: User | null;
  /** Given, the choice can be taken away again. */
  readonly onResetAction?: () => void;
  /** Draws a person's picture before the name. */
  readonly renderPicture?: (userID: number) => ReactNode;
  readonly placeholder?: string;
  readonly upward?: boolean;
}

/**
 * Picks one person out of what a search finds, and stores the id:
 *
 * `<FormField name="lead" component={UserSearchDropdown} label="Team lead" userList={finds} onSearchChange={search} />`
 */
export function UserSearchDropdown(props: UserSearchDropdownProps) {
  const { input, frame, change, rest } = useBoundField(props);
  const { label, userList, selectedUser, renderPicture, onResetAction, ...dropdown } = rest;
  const options = useMemo(() => {
    const found = userList.map((result) => createOption(result, renderPicture));
    const isChosenFound = found.some(({ value }) => value === selectedUser?.id);
    if (!selectedUser || isChosenFound) return found;
    return [...found, { value: selectedUser.id, text: formatUserName(selectedUser) }];
  }, [userList, selectedUser, renderPicture]);

  return (
    <BoundField {...frame} label={label}>
      <Dropdown
        {...dropdown}
        fluid
        search="outside"
        options={options}
        value={typeof input.value === 'number' ? input.value : null}
        onChange={(value) => change({ value })}
        onClear={onResetAction}
        onFocus={input.onFocus}
        onBlur={() => input.onBlur()}
      />
    </BoundField>
  );
}

function createOption(
  { pk, display_value, email }: UserSearchResult,
  renderPicture: UserSearchDropdownProps['renderPicture'],
): DropdownOption<number> {
  const value = Number(pk);
  return {
    value,
    text: shorten(display_value, LONGEST),
    description: email ? shorten(email, LONGEST) : undefined,
    image: renderPicture?.(value),
  };
}
