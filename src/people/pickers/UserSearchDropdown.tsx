import { useMemo, type ReactNode } from 'react';
import type { User } from '#/core/users/records';
import { Dropdown } from '#/ui/kit/Dropdown';
import type { DropdownOption } from '#/ui/kit/dropdownTypes';
import { Field, type FieldProps } from '#/ui/kit/Field';
import { formatUserName } from '../names/formatUserName';
import type { UserSearchResult } from '../records';

const LONGEST = 36;

interface UserSearchDropdownProps extends Pick<
  FieldProps,
  'label' | 'error' | 'required' | 'inline' | 'className'
> {
  /** The id of the chosen person. */
  readonly value?: number | null;
  readonly onChange: (userID: number) => void;
  readonly onBlur?: () => void;
  /** Given, the choice can be taken away again. */
  readonly onResetAction?: () => void;
  /** What the search has found; the owner searches in answer to `onSearchChange`. */
  readonly userList: readonly UserSearchResult[];
  readonly onSearchChange: (text: string) => void;
  readonly loading?: boolean;
  /** The chosen person's record, who is seldom among the finds. */
  readonly selectedUser?: User | null;
  /** Draws a person's picture before the name. */
  readonly renderPicture?: (userID: number) => ReactNode;
  readonly placeholder?: string;
  readonly disabled?: boolean;
  readonly readOnly?: boolean;
  readonly upward?: boolean;
}

/** A field that picks one person out of what a search finds. */
export function UserSearchDropdown({
  label,
  error,
  required,
  inline,
  className,
  userList,
  selectedUser,
  renderPicture,
  onResetAction,
  ...dropdown
}: UserSearchDropdownProps) {
  const options = useMemo(() => {
    const found = userList.map((result) => createOption(result, renderPicture));
    const isChosenFound = found.some(({ value }) => value === selectedUser?.id);
    if (!selectedUser || isChosenFound) return found;
    return [...found, { value: selectedUser.id, text: formatUserName(selectedUser) }];
  }, [userList, selectedUser, renderPicture]);

  return (
    <Field {...{ label, error, required, inline, className }}>
      <Dropdown {...dropdown} options={options} search="outside" onClear={onResetAction} />
    </Field>
  );
}

function createOption(
  { pk, display_value, email }: UserSearchResult,
  renderPicture: UserSearchDropdownProps['renderPicture'],
): DropdownOption<number> {
  const value = Number(pk);
  return {
    value,
    text: shorten(display_value),
    description: email ? shorten(email) : undefined,
    image: renderPicture?.(value),
  };
}

function shorten(text: string): string {
  return text.length > LONGEST ? `${text.slice(0, LONGEST)}...` : text;
}
