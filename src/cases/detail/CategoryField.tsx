/*
 * Draws the form field for the category of a case, a dropdown that is filled by searching. Each
 * search asks for the words within the department and team, narrows the answer to what the team
 * looks after, and turns it into options of id and name.
 */
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { FormField } from '#/ui/fields/FormField';
import { SearchDropdownField } from '#/ui/fields/SearchDropdownField';
import { caseLookupThunks } from '../caseLookupCommands';
import type { Task } from '../records';
import { useLeftError } from './useLeftError';

interface CategoryFieldProps {
  readonly form: string;
  readonly teamId: number | null | undefined;
  readonly departmentId: number | null | undefined;
  /** Keeps its category in words, also one that the team doesn't offer. */
  readonly task?: Task;
}

const TYPING_PAUSE = 300;

/** What a case is about, out of what its team looks after. */
export function CategoryField({ form, teamId, departmentId, task }: CategoryFieldProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const search = async (words: string) => {
    const load = caseLookupThunks.loadTaskCategories(words, null, departmentId, teamId);
    const found = await dispatch(load);
    // With team 7, a category with teams [3, 7] stays, while one with [3] or with no teams at all
    // is dropped. Without a team everything found is offered.
    return found
      .filter(({ teams }) => !teamId || teams?.includes(teamId))
      .map(({ eid, name }) => ({ value: eid, text: name }));
  };
  // Needs both the id and the name; if either is empty, no chosen option is handed over.
  const own = task?.category && task.category_name;
  return (
    <FormField
      name="category"
      component={SearchDropdownField}
      label={formatMessage({ id: 'label.category' })}
      placeholder={formatMessage({ id: 'ui.cases.about' })}
      wait={TYPING_PAUSE}
      hasFirstOptions
      chosenOptions={own ? [{ value: task.category, text: own }] : undefined}
      formError={useLeftError(form, 'category')}
      onSearch={search}
    />
  );
}
