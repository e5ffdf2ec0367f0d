/*
 * Asks for a department and keeps it in the workflow's frontend scratch as departmentSelected.
 * useFirstDepartment finds the one to begin with and writes it into the form field, until somebody
 * chooses by hand. Each choice then goes through save, which updates the scratch and, for an
 * existing user, the person as well. When read-only, the block shows the kept name and nothing can
 * be changed.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useStoreField } from '#/core/forms/useStoreField';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { DepartmentSelectField } from '#/people/hierarchy/DepartmentSelectField';
import type { HierarchyTreeNode } from '#/people/hierarchy/records';
import { userChangeThunks } from '#/people/users/userChangeCommands';
import { userLoadThunks } from '#/people/users/userLoadCommands';
import { FormField } from '#/ui/fields/FormField';
import { workflowScratchThunks } from '../../workflowScratchCommands';
import { getRequestedForUser } from '../../workflowSelectors';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import { FixedAnswer } from '../FixedAnswer';
import { useBlockError } from '../useBlockError';
import type { departmentDefinition } from './selectionDefinitions';
import { useInstantSave } from './useInstantSave';

interface KeptDepartment {
  /**
   * Both values are optional, since a cleared choice is kept as an empty object.
   */
  readonly id?: number;
  readonly name?: string;
}

/** Where somebody new will work. Whoever has an account already moves there at once. */
export function DepartmentBlock({
  id,
  existingUser,
  inputRequired,
  readOnly,
}: BlockProps<typeof departmentDefinition>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const error = useBlockError();
  const kept = useAppSelector(
    ({ workflowState }) =>
      workflowState.frontendScratch.departmentSelected as KeptDepartment | undefined,
  );
  const first = useFirstDepartment(id, kept, existingUser);
  const person = useAppSelector(getRequestedForUser);

  const save = useInstantSave(async (department: KeptDepartment) => {
    const { updateFrontEndScratch } = workflowScratchThunks;
    // The scratch comes first: if this fails, the person isn't moved, and the two don't drift
    // apart that way.
    await dispatch(updateFrontEndScratch({ departmentSelected: department }));
    // For somebody new the scratch is enough, as there is no account yet to change.
    if (!existingUser || !person) return;
    // A cleared choice has no id and is passed on as null.
    await dispatch(userChangeThunks.changeDepartmentUser(person.id, department.id ?? null));
  });
  const label = formatMessage({ id: 'label.department' });
  return (
    <BlockFrame>
      {readOnly ? (
        <FixedAnswer
          label={label}
          text={kept?.name || formatMessage({ id: 'ui.workflow.not_set' })}
        />
      ) : (
        <FormField
          name={id}
          component={DepartmentSelectField}
          label={label}
          placeholder={formatMessage({ id: 'label.all' })}
          required={inputRequired}
          fluid
          // Nobody is moved by merely looking at the task.
          noRootPreselect
          defaultSelectedNodeID={first.id}
          formError={error}
          onSelectDepartment={(department: HierarchyTreeNode | null) => {
            // Without this, clearing the field would bring a department back: the kept object
            // would have no id, the person's own department would take its place, and the effect
            // in useFirstDepartment would write that into the field.
            first.forget();
            save(department ? { id: department.id, name: department.name } : {});
          }}
        />
      )}
    </BlockFrame>
  );
}

/** The department that an earlier task has settled, else the one in which the person works. */
function useFirstDepartment(name: string, kept: KeptDepartment | undefined, isExisting: boolean) {
  const dispatch = useAppDispatch();
  const person = useAppSelector(getRequestedForUser);
  const [isForgotten, setForgotten] = useState(false);
  // What is kept goes first: 7 in the scratch and 3 at the person give 7, while an empty kept
  // object gives 3. After a choice by hand there is no first department any more.
  const id = isForgotten ? undefined : (kept?.id ?? person?.departmentId);

  const load = useEffectEvent(() => {
    // Only an existing person with nothing kept needs the request. Its result isn't used here, as
    // the id is read from the person in the store.
    if (!isExisting || !person || kept?.id) return;
    // Without an answer nothing is chosen yet.
    dispatch(userLoadThunks.getDepartmentID(person.id)).catch(passOver);
  });
  // Asks once, on mounting, with the person and the kept department of that moment.
  useEffect(() => load(), []);
  const { onChange } = useStoreField(name).input;
  useEffect(() => {
    // An undefined id writes nothing, so forgetting the first department doesn't empty the field
    // that somebody has just filled.
    if (id) onChange(id);
  }, [id, onChange]);
  return { id, forget: () => setForgotten(true) };
}
