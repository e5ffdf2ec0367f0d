/*
 * Asks for contacts in up to five groups and carries them between the form and the workflow's
 * frontend scratch. On mounting, kept contacts are copied into the form; on submit the form's
 * contacts are saved as user_contacts; a cleared field is taken out of the scratch straight away.
 * The form uses the groups' small names and the scratch their capitals, so each crossing has to
 * convert them.
 */
import { useEffect, useEffectEvent } from 'react';
import { omit } from 'es-toolkit/object';
import { formActions } from '#/core/forms/formActions';
import type { FormValues } from '#/core/forms/formRecord';
import { getFormValues } from '#/core/forms/formSelectors';
import { useFieldCheck } from '#/core/forms/useFieldCheck';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import type { MessageId } from '#/i18n/messageIds';
import { WORKFLOW_FORM } from '../../records';
import { workflowScratchThunks } from '../../workflowScratchCommands';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import { useSubmitHook } from '../WorkflowStep';
import { ContactField } from './ContactField';
import type { contactsDefinition } from './selectionDefinitions';

/** Each has a field of its own name, and stands in capitals where the server knows it. */
const GROUPS = {
  hr_recruiter: 'label.hr_recruiter',
  hr_contact: 'label.hr_contact',
  it_contact: 'label.it_contact',
  enablement: 'label.enablement',
  operations: 'label.operations',
} as const satisfies Record<string, MessageId>;

type Group = keyof typeof GROUPS;

const GROUP_NAMES = Object.keys(GROUPS) as readonly Group[];

type Contacts = Readonly<Record<string, unknown>>;

/** Who looks after somebody new. The workflow keeps it for the task that creates the account. */
export function ContactsBlock({
  id,
  readOnly,
  ...attributes
}: BlockProps<typeof contactsDefinition>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const kept = useAppSelector(
    ({ workflowState }) => workflowState.frontendScratch.user_contacts as Contacts | undefined,
  );
  const fill = useEffectEvent(() => {
    for (const group of GROUP_NAMES) {
      // A missing contact becomes NaN, and null becomes 0. Both fail the test below, so the field
      // is left as it is.
      const contact = Number(kept?.[group.toUpperCase()]);
      if (contact) dispatch(formActions.change(WORKFLOW_FORM, group, contact));
    }
  });
  // Runs once, on mounting. As an effect event, fill can read kept without depending on it, so a
  // later change of the scratch doesn't overwrite what somebody is choosing.
  useEffect(() => fill(), []);

  // A group is shown if the attribute of its name is set. The order is that of GROUPS, not that of
  // the attributes.
  const shown = GROUP_NAMES.filter((group) => attributes[group]);
  const isAsked = !readOnly && shown.length > 0;
  // The check is registered under the block's id and not under a group's, because the rule is
  // about all the fields together. It is off when the block is read-only or shows no group.
  useFieldCheck(id, isAsked ? (_, values) => isMissing(values) : undefined);
  // The same rule as in the check, read from the store, so that the hint comes and goes while
  // somebody chooses.
  const isBlocked = useAppSelector(
    (state) => isAsked && isMissing(getFormValues(state, WORKFLOW_FORM)),
  );
  const reason = isBlocked ? formatMessage({ id: 'ui.workflow.contact_missing' }) : undefined;
  useSubmitHook(
    readOnly
      ? undefined
      : async (proceed) => {
          // Saving has to come first: if it fails, the error ends this function before proceed,
          // and the step doesn't go on without its contacts.
          await dispatch(saveContacts());
          await proceed();
        },
  );

  const forget = (group: Group) => {
    const name = group.toUpperCase();
    // A contact that was chosen but not yet saved isn't in the scratch, so there is nothing to
    // take out.
    if (!kept?.[name]) return;
    const { updateFrontEndScratch } = workflowScratchThunks;
    // What can't be saved now is saved with the press on Next.
    dispatch(updateFrontEndScratch({ user_contacts: omit(kept, [name]) })).catch(passOver);
  };
  // The reason concerns all the fields and therefore stands at the last one only: with two groups
  // shown, at place 1.
  return (
    <BlockFrame>
      {shown.map((group, place) => (
        <ContactField
          key={group}
          name={group}
          label={attributes[`label_${group}`] || formatMessage({ id: GROUPS[group] })}
          readOnly={readOnly}
          hint={place === shown.length - 1 ? reason : undefined}
          onClear={() => forget(group)}
        />
      ))}
    </BlockFrame>
  );
}

/** One of them is enough. */
function isMissing(values: FormValues): boolean {
  // Looks at every group, not just the shown ones, so a kept contact of a group that isn't shown
  // here counts as well.
  return GROUP_NAMES.every((group) => !values[group]);
}

function saveContacts(): Command<Promise<unknown>> {
  return (dispatch, getState) => {
    const values = getFormValues(getState(), WORKFLOW_FORM);
    const chosen = GROUP_NAMES.filter((group) => values[group]);
    // Empty groups are left out: 42 for hr_contact and nothing else gives { HR_CONTACT: 42 }.
    const contacts = chosen.map((group) => [group.toUpperCase(), values[group]]);
    return dispatch(
      workflowScratchThunks.updateFrontEndScratch({ user_contacts: Object.fromEntries(contacts) }),
    );
  };
}
