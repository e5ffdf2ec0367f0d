import { useAppDispatch } from '#/core/store/hooks';
import type { Command } from '#/core/store/command';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import type { DropdownOption } from '#/ui/kit/dropdownTypes';
import { SearchDropdown } from '#/ui/kit/SearchDropdown';
import { searchOptions } from '#/ui/kit/searchOptions';
import { useAssigneeSearch } from '../frame/useAssigneeSearch';

interface AssigneeFilterProps {
  /** A person's id, or "unassigned"; nothing for all. */
  readonly value: string | undefined;
  readonly userID: number | null | undefined;
  readonly disabled?: boolean;
  /** Those who look after something in the list. */
  readonly findAssignees: (words: string) => Command<Promise<readonly DropdownOption<string>[]>>;
  /** What the choice of those is called that nobody looks after. */
  readonly nobody?: MessageId;
  readonly onChange: (value: string) => void;
}

/** Narrows a list to what somebody looks after, or nobody. */
export function AssigneeFilter({
  value = '',
  userID,
  findAssignees,
  nobody = 'label.unassigned',
  ...rest
}: AssigneeFilterProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { onLookUp } = useAssigneeSearch();
  const label = formatMessage({ id: 'label.assign_to' });
  const fixed = [
    { value: '', text: formatMessage({ id: 'label.all' }) },
    { value: String(userID), text: formatMessage({ id: 'console.faq_list.assigned_to_me' }) },
    { value: 'unassigned', text: formatMessage({ id: nobody }) },
  ];
  return (
    <SearchDropdown
      {...rest}
      size="small"
      aria-label={label}
      placeholder={label}
      wait={300}
      hasFirstOptions
      chosenOptions={fixed.slice(1)}
      value={value || null}
      onSearch={async (words) => {
        const people = await dispatch(findAssignees(words));
        const others = people.filter((person) => person.value !== String(userID));
        return [...searchOptions(fixed, words), ...others];
      }}
      onLookUp={async (ids) =>
        (await onLookUp(ids)).map((person) => ({ ...person, value: String(person.value) }))
      }
      onClear={() => rest.onChange('')}
    />
  );
}
