/*
 * Asks for a service department and then for a category in it, and keeps both as one object in the
 * field of the block's id. The department itself lives in the store as the agent's selection,
 * which useDepartment copies into the field service_department. If the store has none, it is taken
 * from the kept answer. The search for a category appears once there is a department, and when the
 * teams can't be loaded a fallback with a retry replaces the whole block.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { faqActions } from '#/faq-admin/faqActions';
import { getSelectedFaqDepartmentId } from '#/agent/tellwynSelectors';
import { useStoreField } from '#/core/forms/useStoreField';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { caseMgmtSelectors } from '#/service-desk/caseMgmtSelectors';
import { deskLookupThunks } from '#/service-desk/deskLookupCommands';
import type { TaskCategory } from '#/service-desk/records';
import { teamContextThunks } from '#/service-desk/teamContextCommands';
import { ErrorFallback } from '#/ui/boundary/ErrorFallback';
import { SearchDropdownField } from '#/ui/fields/SearchDropdownField';
import { SelectField } from '#/ui/fields/SelectField';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import { useBlockError } from '../useBlockError';
import type { departmentCategoryDefinition } from './selectionDefinitions';

/** What the block keeps of a category. Other blocks may set it, too. */
interface KeptCategory {
  /**
   * All three are optional, because the answer is an empty object after a change of department.
   */
  readonly eid?: string;
  readonly name?: string;
  readonly serviceDepartment?: number;
}

/** What an answer of the virtual agent is about: one of the departments for which somebody works, and a category of it. */
export function DepartmentCategoryBlock({
  id,
  inputRequired,
  labelText,
}: BlockProps<typeof departmentCategoryDefinition>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const error = useBlockError();
  const { input, meta } = useStoreField(id);
  // A field without an answer becomes an empty object, so its parts can be read below without a
  // test.
  const category = (input.value || {}) as KeptCategory;
  const { departments, departmentID, selectDepartment, retry } = useDepartment(category);
  // The dropdown hands back only an eid, while the answer needs the name and the department, too.
  // The map is made once and gathers the results of all searches, so a category from an earlier
  // one is still found. Nothing drawn depends on it, so filling it needs no new render.
  const [found] = useState(() => new Map<unknown, TaskCategory>());

  const search = async (searchTerm: string) => {
    const load = deskLookupThunks.loadTaskCategories({
      departmentID,
      searchTerm,
      orderBy: '-sys_date_updated',
    });
    const categories = await dispatch(load);
    // A dropped load brings no list, so the search offers nothing.
    if (categories === 'dropped') return [];
    for (const one of categories) found.set(one.eid, one);
    return categories.map(({ eid, name }) => ({ value: eid, text: name }));
  };
  const choose = (eid: unknown) => {
    const chosen = found.get(eid);
    // An eid that no search has brought, or an emptied field, leaves the answer as it was.
    if (!chosen) return;
    const { name, service_department: serviceDepartment } = chosen;
    input.onChange({ eid, name, serviceDepartment });
  };
  // Stands after all the hooks, since React needs them called in the same order on every render.
  if (retry) return <ErrorFallback resetErrorBoundary={retry} />;
  // The key gives each department a search field of its own, so React doesn't carry the state of
  // the former one over. chosenOptions supplies the name of a kept category that no search has
  // found yet.
  return (
    <BlockFrame>
      <SelectField
        name="service_department"
        label={formatMessage({ id: 'ui.workflow.service_department' })}
        required={inputRequired}
        options={departments.map((one) => ({ value: one.id, text: one.name ?? '' }))}
        onChange={(chosen) => {
          selectDepartment(Number(chosen));
          // The category belonged to the department before, so it goes when another is chosen.
          input.onChange({});
        }}
      />
      {departmentID !== null && (
        <SearchDropdownField
          key={departmentID}
          input={{ ...input, value: category.eid }}
          meta={meta}
          label={labelText}
          placeholder={formatMessage({ id: 'message.search_placeholder' })}
          required={inputRequired}
          wait={0}
          hasFirstOptions
          chosenOptions={[{ value: category.eid, text: category.name ?? '' }]}
          onSearch={search}
          onChange={(_event, { value }) => choose(value)}
          formError={error}
        />
      )}
    </BlockFrame>
  );
}

/** The chosen department is the agent's: later tasks, and the pages behind, know it from there. */
function useDepartment({ serviceDepartment }: KeptCategory) {
  const dispatch = useAppDispatch();
  const departments = useAppSelector(caseMgmtSelectors.selectMyServiceDepartments);
  const departmentID = useAppSelector(getSelectedFaqDepartmentId);
  const [hasFailed, setFailed] = useState(false);
  const loadTeams = () => {
    // Only a failure is noted here. The departments themselves are read from the store by the
    // selector above.
    dispatch(teamContextThunks.MyTeams(true)).catch(() => setFailed(true));
  };
  const begin = useEffectEvent(() => {
    // Departments that are already in the store aren't asked for again.
    if (!departments) loadTeams();
  });
  useEffect(() => begin(), []);

  const selectDepartment = (id: number) => {
    // The action takes the type as well as the id. An id that isn't in the list gives an undefined
    // type.
    const type = departments?.find((one) => one.id === id)?.type;
    dispatch(faqActions.faqSelectDepartment(id, type));
  };
  // After a reload only the answer knows.
  const kept = departmentID === null && departments ? serviceDepartment : undefined;
  // Restoring waits for the departments, because the type is looked up in them. With none selected
  // and 12 in the answer, kept is 12 and gets selected; once the store has a department, kept is
  // undefined and the effect does nothing.
  const restore = useEffectEvent(selectDepartment);
  useEffect(() => {
    if (kept) restore(kept);
  }, [kept]);

  const { onChange } = useStoreField('service_department').input;
  // The store leads and the field follows, so a department that was restored or chosen elsewhere
  // shows up here, too.
  useEffect(() => onChange(departmentID), [departmentID, onChange]);
  const tryAgain = () => {
    // Taking the failure back first removes the fallback while the teams are loading again.
    setFailed(false);
    loadTeams();
  };
  // A failure matters only as long as there are no departments to show.
  const retry = hasFailed && !departments ? tryAgain : undefined;
  return { departments: departments ?? [], departmentID, selectDepartment, retry };
}
