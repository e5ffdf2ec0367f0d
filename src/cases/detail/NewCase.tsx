/*
 * Draws the form for a new case or subtask and sends it off. NewCase derives the form's name from
 * the address and uses it as the key, so that a different name mounts a fresh NewCaseForm. That
 * takes its first values from the parent task or from the address and department, and reads the
 * current ones back from the store for its rows and for creating. Creating and cancelling both
 * destroy the stored form before they lead elsewhere.
 */
import { formActions } from '#/core/forms/formActions';
import { getFormValues, isFormValid } from '#/core/forms/formSelectors';
import { appRoutes } from '#/core/routes/appRoutes';
import type { RouteQuery } from '#/core/routes/routeLocation';
import { useRouter } from '#/core/routes/routerContext';
import { useLocation } from '#/core/routes/useLocation';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getCurrentUserId } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { caseMgmtSelectors } from '#/service-desk/caseMgmtSelectors';
import { filterAllowedTaskTypes } from '#/service-desk/filterAllowedTaskTypes';
import { getTeamDepartment, type ServiceDepartment } from '#/service-desk/records';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { SelectField } from '#/ui/fields/SelectField';
import { Button } from '#/ui/kit/Button';
import { LoadFailure } from '#/ui/text/LoadFailure';
import { CASE_ACTION_ITEMS } from '../caseActionItems';
import type { NewCase as NewCaseValues } from '../caseChangeCommands';
import { TaskFrame } from '../frame/TaskFrame';
import type { Task } from '../records';
import { genCasePath, keepTeam } from '../taskPath';
import { writeTaskType } from '../taskTexts';
import { AgentRow } from './AgentRow';
import styles from './CaseDetail.module.css';
import { caseDetailThunks } from './caseDetailCommands';
import fieldStyles from './CaseFields.module.css';
import { getCaseFormName, validateCase } from './caseForm';
import { Footer } from './CaseFooter';
import { CategoryField } from './CategoryField';
import { LocationRow } from './LocationRow';
import { ParentLine } from './ParentLine';
import { RequesterRow } from './RequesterRow';
import { SummaryField } from './SummaryField';
import { TeamRow } from './TeamRow';
import { useCaseSwitches } from './useCaseSwitches';
import { useDepartment } from './useDepartment';
import { useFirstFocus } from './useFirstFocus';
import { useLocationRecord } from './useLocationRecord';
import { useParentTask } from './useParentTask';

/** The form for a case that isn't there yet, or for a part of one that is. */
export function NewCase({ isSubtask }: { readonly isSubtask: boolean }) {
  const { formatMessage } = useIntl();
  const text = isSubtask ? CASE_ACTION_ITEMS.CREATE_SUBTASK.text : CASE_ACTION_ITEMS.CREATE.text;
  const { pathname, query, search } = useLocation();
  // Each that somebody has begun keeps what was typed.
  const subject = [query.parent, query.type, query.from, query.locationID].filter(Boolean);
  // A subtask with parent 52 and type T is named from 'newSubtask 52 T', and a case without any of
  // these from plain 'new'. The name is the key to the stored values, so it has to stay the same
  // for the same address.
  const form = getCaseFormName([isSubtask ? 'newSubtask' : 'new', ...subject].join(' '));
  const info = { text: formatMessage({ id: 'label.case_info' }), to: pathname + search };
  return (
    <TaskFrame title={formatMessage({ id: text })} isActive tabs={[{ ...info, isOpen: true }]}>
      <NewCaseForm
        key={form}
        form={form}
        isSubtask={isSubtask}
        createText={formatMessage({ id: text })}
      />
    </TaskFrame>
  );
}

interface NewCaseFormProps {
  readonly form: string;
  readonly isSubtask: boolean;
  readonly createText: string;
}

function NewCaseForm({ form, isSubtask, createText }: NewCaseFormProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { history, location } = useRouter();
  const { query } = location;
  const { hasLocations, hasServiceRequests } = useCaseSwitches();
  const isCreating = useAppSelector(({ cases }) => cases.isLoadingCreateCase);
  const team = useAppSelector(caseMgmtSelectors.selectSelectedServiceTeam);
  // Without a team or its department both stay undefined, and the row for the place isn't drawn.
  const { id: departmentId, loc_display_preference: preference } = getTeamDepartment(team) ?? {};

  // A hook has to run on every render, so a plain case passes undefined instead of leaving the
  // call out. For a subtask the submit button stays grey until the parent is there.
  const { parent, failure, tryAgain } = useParentTask(isSubtask ? Number(query.parent) : undefined);
  const summary = useFirstFocus<HTMLDivElement>();
  const department = useDepartment(departmentId);
  const types = filterAllowedTaskTypes(
    department?.allowed_high_level_task_types,
    isSubtask,
    formatMessage,
  );
  const owner = useAppSelector(getCurrentUserId);
  // Worked out anew on each render, because the parent and the department may arrive after the
  // first one; until then author, location or type can be undefined. Neither reader returns an
  // owner, so the current user remains the first agent.
  const initialValues = {
    owner,
    ...(isSubtask ? readParentValues(parent, query) : readQueryValues(query, types, department)),
  };
  const hasProblems = useAppSelector((state) => !isFormValid(state, form));
  const values: NewCaseValues = useAppSelector((state) => getFormValues(state, form));
  // Number makes 0 of null and NaN of undefined; the fallback turns both into undefined, so the
  // hook sees a single value for no place.
  const place = useLocationRecord(Number(values.location) || undefined);
  const change = (field: keyof NewCaseValues, value: unknown) =>
    dispatch(formActions.change(form, field, value));

  /** Why the button is grey. */
  const [obstacle] = Object.values(validateCase({ ...values }));

  const create = async () => {
    // Has to be read before the wait. Taken afterwards, it would always equal history.location,
    // and somebody who had moved on would be pulled to the new case.
    const { location: start } = history;
    const task = await dispatch(caseDetailThunks.create(values));
    // Without a task nothing is destroyed, so what was typed is still there for another try.
    if (!task) return;
    // Happens even if the person has moved on: the case exists by now, and a form kept because it
    // was changed would offer the same text again.
    dispatch(formActions.destroy(form));
    // Whoever has gone on to something else meanwhile stays there. Back doesn't lead to an empty form.
    if (history.location === start) history.replace(genCasePath(task.id, query));
  };
  const cancel = () => {
    // Needed because a changed form isn't destroyed on unmount, so the dropped text would
    // otherwise be back the next time.
    dispatch(formActions.destroy(form));
    history.push(keepTeam(appRoutes.genPath('app.casesFeed'), query));
  };
  return (
    <ErrorForm
      form={form}
      initialValues={initialValues}
      enableReinitialize="merge"
      destroyOnUnmount="unless changed"
      validate={validateCase}
      onSubmit={create}
      className={styles.info}
    >
      {failure && (
        <LoadFailure
          header={formatMessage({ id: 'ui.load.failed' })}
          reason={failure}
          onTry={tryAgain}
        />
      )}
      {parent && <ParentLine parent={{ ...parent, context_user_perms: true }} owner={owner} />}
      <div className={fieldStyles.fields}>
        <div ref={summary} className={fieldStyles.wide}>
          <SummaryField form={form} />
        </div>
        <CategoryField form={form} teamId={team?.id} departmentId={departmentId} />
        {hasServiceRequests && (
          <SelectField
            name="type"
            label={formatMessage({ id: 'label.type' })}
            options={types}
            chosenOptions={[{ value: values.type, text: writeTaskType(values.type) }]}
            disabled={isSubtask}
          />
        )}
      </div>
      <div className={styles.rows}>
        <RequesterRow
          author={Number(values.author)}
          onChange={({ locationID, userID }) => {
            change('author', userID);
            // A new requester brings their own place along, which replaces one picked before.
            // Where locations are switched off, the value is left alone, as there is no row to
            // show it.
            if (hasLocations) change('location', locationID);
          }}
        />
        <TeamRow name={team?.name} />
        <AgentRow
          isNew
          owner={Number(values.owner)}
          teamId={team?.id}
          onAssign={(userId) => change('owner', userId)}
        />
        {hasLocations && preference && preference !== 'none' && (
          <LocationRow
            locationId={Number(values.location)}
            name={place?.name}
            ancestry={place?.ancestry}
            preference={preference}
            onChange={(locationId) => change('location', locationId)}
          />
        )}
      </div>
      <Footer note={typeof obstacle === 'string' && obstacle}>
        <Button basic disabled={isCreating} onClick={cancel}>
          {formatMessage({ id: CASE_ACTION_ITEMS.CANCEL.text })}
        </Button>
        <Button
          primary
          type="submit"
          loading={isCreating}
          disabled={hasProblems || (isSubtask && !parent)}
        >
          {createText}
        </Button>
      </Footer>
    </ErrorForm>
  );
}

type Types = ReturnType<typeof filterAllowedTaskTypes>;

/** A new case begins as the department is used to, for the person whom the address names. */
function readQueryValues(
  { from, locationID }: RouteQuery,
  types: Types,
  department: ServiceDepartment | undefined,
) {
  // With the types A and B and B as the department's default, B is taken. A default that is
  // missing or not allowed gives A, the first; with no types at all the result is undefined.
  const usual = types.find(({ value }) => value === department?.default_task_type) ?? types[0];
  // The address holds text: '17' becomes 17, while a missing or unreadable number becomes NaN and
  // then null.
  return { author: Number(from) || null, location: Number(locationID) || null, type: usual?.value };
}

/** A part of a case is for the same person, at the same place. */
function readParentValues(parent: Task | undefined, { type }: RouteQuery) {
  // As long as the parent is missing, only the type has a value. It comes from the address, where
  // CaseSubtasks put it, and its field is disabled for a subtask.
  return { author: parent?.author, location: parent?.location, parent: parent?.id, type };
}
