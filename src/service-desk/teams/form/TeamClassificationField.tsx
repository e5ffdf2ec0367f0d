/*
 * Offers the classifications of teams as a searchable form field, which stores the id of the
 * chosen one. Typed searches are narrowed to the given kind of department, while ids already in
 * the form are looked up without that limit. Another kind remounts the field, so that options of
 * the former one don't linger.
 */
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { FormField } from '#/ui/fields/FormField';
import { SearchDropdownField } from '#/ui/fields/SearchDropdownField';
import type { TeamClassification } from '../../records';
import { searchTeamClassifications } from '../../teamClassificationCommands';

interface TeamClassificationFieldProps {
  /** The kind of department whose teams are meant: "IT". */
  readonly departmentName?: string;
}

/** What kind of team it is. */
export function TeamClassificationField({ departmentName }: TeamClassificationFieldProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  return (
    <FormField
      // The first options are those of one department.
      key={departmentName}
      name="classification"
      component={SearchDropdownField}
      required
      isClearable
      label={formatMessage({ id: 'console.desk.team_classification' })}
      placeholder={formatMessage({ id: 'label.select_one' })}
      wait={400}
      hasFirstOptions
      onSearch={async (searchQuery: string) =>
        (await dispatch(searchTeamClassifications({ searchQuery, departmentName }))).map(toOption)
      }
      onLookUp={async (ids: readonly number[]) => {
        // One request for each id, side by side. The answers are lists, so they are flattened, in
        // the order of the ids; a single rejection fails the whole look-up.
        const found = ids.map((id) => dispatch(searchTeamClassifications({ id })));
        return (await Promise.all(found)).flat().map(toOption);
      }}
    />
  );
}

function toOption({ id, name, description }: TeamClassification) {
  return { value: id, text: name, description };
}
