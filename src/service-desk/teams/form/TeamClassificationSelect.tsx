/*
 * Offers the classifications of teams in a dropdown that works without a form: the caller holds
 * the chosen id and hears of each change. Searches are narrowed to the given kind of department,
 * but looking up a known id is not. Another kind remounts the dropdown and leaves the value to the
 * caller.
 */
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { SearchDropdown } from '#/ui/kit/SearchDropdown';
import type { TeamClassification } from '../../records';
import { searchTeamClassifications } from '../../teamClassificationCommands';

interface TeamClassificationSelectProps {
  /**
   * Null means that nothing is chosen; clearing the dropdown reports the same null.
   */
  readonly value: number | null;
  readonly onChange: (id: number | null) => void;
  /** The kind of department whose teams are meant: "IT". */
  readonly departmentName?: string;
}

/** What kind of team it is. */
export function TeamClassificationSelect({
  value,
  onChange,
  departmentName,
}: TeamClassificationSelectProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  return (
    <SearchDropdown
      // The first options are those of one department.
      key={departmentName}
      value={value}
      onChange={onChange}
      onClear={() => onChange(null)}
      placeholder={formatMessage({ id: 'label.select_one' })}
      wait={400}
      hasFirstOptions
      onSearch={async (searchQuery) =>
        (await dispatch(searchTeamClassifications({ searchQuery, departmentName }))).map(toOption)
      }
      onLookUp={async (ids) => {
        // Each id is a request of its own. With ids 4 and 9, two lists come back and are joined
        // into one, that of 4 first.
        const found = ids.map((id) => dispatch(searchTeamClassifications({ id })));
        return (await Promise.all(found)).flat().map(toOption);
      }}
    />
  );
}

function toOption({ id, name, description }: TeamClassification) {
  return { value: id, text: name, description };
}
