/*
 * Offers a search for a saved group and reports the chosen id, or nothing when the choice is
 * cleared. Typed words go to `findUserGroups` for the options, while `nameUserGroups` supplies the
 * text for ids that are already selected.
 */
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Field } from '#/ui/kit/Field';
import { SearchDropdown } from '#/ui/kit/SearchDropdown';
import { findUserGroups } from './findUserGroups';
import { nameUserGroups } from './nameUserGroups';

interface AnnouncementUserGroupSelectProps {
  /**
   * Null, undefined and 0 all mean that no group is selected; `||` turns each of them into null
   * for the dropdown.
   */
  readonly selectedGroup: number | null | undefined;
  readonly disabled?: boolean;
  /** Gets nothing when the group is taken out again. */
  readonly onSelect: (groupId?: number) => void;
}

/** A saved group of people, found by its name. */
export function AnnouncementUserGroupSelect({
  selectedGroup,
  disabled,
  onSelect,
}: AnnouncementUserGroupSelectProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  return (
    <Field label={formatMessage({ id: 'label.admin_title_user_groups' })}>
      <SearchDropdown
        placeholder={formatMessage({ id: 'label.user_group_select' })}
        disabled={disabled}
        wait={400}
        hasFirstOptions
        onSearch={(words) => dispatch(findUserGroups(words))}
        onLookUp={(ids) => dispatch(nameUserGroups(ids))}
        value={selectedGroup || null}
        onChange={onSelect}
        onClear={() => onSelect()}
      />
    </Field>
  );
}
