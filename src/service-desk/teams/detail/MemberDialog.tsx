/*
 * Shows the form that picks a person, a role and an optional FAQ flag, and adds that person to the
 * team. Submitting runs `addNewMemberToTeam`, which creates the membership and then sends the
 * invitation. If only the invitation fails, the membership is kept in `failed`, and a retry with
 * the same values sends just the invitation. The same list keeps such people selectable in the
 * search, although the store may count them as members by then.
 */
import { useState } from 'react';
import { readCreated } from '#/backend/http/partlyCreated';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { SERVICE_TEAM_ROLES } from '#/cases/records';
import { areValuesEqual } from '#/core/forms/areValuesEqual';
import type { FormValues } from '#/core/forms/formRecord';
import { useStoreField } from '#/core/forms/useStoreField';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getCurrentUser } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { StoreFormDialog } from '#/lumeno/admin/page/StoreFormDialog';
import { usePersonSearch } from '#/people/pickers/usePersonSearch';
import { useUserData } from '#/people/users/useUserData';
import { CheckboxField } from '#/ui/fields/CheckboxField';
import { FormField } from '#/ui/fields/FormField';
import { SearchDropdownField } from '#/ui/fields/SearchDropdownField';
import { SelectField } from '#/ui/fields/SelectField';
import type { ServiceTeamMembership } from '../../records';
import { teamMemberThunks, type MemberValues } from '../../teamMemberCommands';

interface MemberDialogProps {
  readonly teamID: number;
  /** The team has more members than before, maybe without their invitation. */
  readonly onChanged: () => void;
  readonly onClose: () => void;
}

interface FailedTry {
  readonly values: MemberValues;
  /** Known where only the invitation has failed. */
  readonly member?: ServiceTeamMembership;
}

/**
 * Lies outside the component, so that every render hands the form the same object.
 */
const NOBODY: MemberValues = { name: null, role: null, faqAdmin: false };

/** Invites somebody into a team. */
export function MemberDialog({ teamID, onChanged, onClose }: MemberDialogProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const people = usePersonSearch();
  // Only narrows the search results. Whether somebody is in the team already is decided by
  // `addNewMemberToTeam`, which reads the team anew.
  const members = useAppSelector(({ caseMgmt }) => caseMgmt.teamRelationShip);
  /** These people may be in the team already, but without their invitation. */
  const [failed, setFailed] = useState<readonly FailedTry[]>([]);

  const invite = async (form: FormValues) => {
    const values = form as MemberValues;
    // Resumes only a try whose membership is known and whose values are all the same. After a
    // failed invitation for user 7 as agent, saving again finds that membership; switching the
    // role to lead first finds nothing and takes the whole path through `addNewMemberToTeam`.
    const begun = failed.find((one) => one.member && areValuesEqual(one.values, values))?.member;
    try {
      if (begun) {
        await dispatch(teamMemberThunks.sendInvitation(teamID, begun));
      } else {
        const { alreadyExist } = await dispatch(
          teamMemberThunks.addNewMemberToTeam(values, teamID),
        );
        // Hands the text to the dialog and skips the success toast; the `finally` below still
        // runs.
        if (alreadyExist) return formatMessage({ id: 'console.desk.already_member' });
      }
    } catch (error) {
      // `addMemberToTeam` attaches the membership to the error once it has been created. A failure
      // before that leaves `member` undefined, but the try is recorded all the same, because the
      // search filter looks at the values alone.
      const member = readCreated<ServiceTeamMembership>(error);
      setFailed((others) => [...others, { values, member }]);
      // Thrown again so that the dialog learns of the failure and the success toast is not
      // reached.
      throw error;
    } finally {
      // Needed after a failure too, since the membership may exist although its invitation was not
      // sent.
      onChanged();
    }
    dispatch(tellSuccess('console.desk.member_added', { title: 'console.toast.success' }));
    return undefined;
  };
  return (
    <StoreFormDialog
      form="TeamMember"
      subject={teamID}
      initialValues={NOBODY}
      validate={({ name, role }) => ({
        ...(!name && { name: formatMessage({ id: 'console.desk.select_user' }) }),
        ...(!role && { role: formatMessage({ id: 'console.desk.select_role' }) }),
      })}
      size="small"
      title={formatMessage({ id: 'console.desk.invite_member' })}
      submitLabel={formatMessage({ id: 'label.save' })}
      onSubmit={invite}
      onClose={onClose}
    >
      <FormField
        {...people}
        name="name"
        component={SearchDropdownField}
        required
        label={formatMessage({ id: 'console.common.person_name' })}
        placeholder={formatMessage({ id: 'ui.workflow.search_by_name' })}
        onSearch={async (words: string) =>
          (await people.onSearch(words)).filter(
            ({ value }) =>
              members.every(({ user }) => user !== value) ||
              failed.some(({ values }) => values.name === value),
          )
        }
      />
      <SelectField
        name="role"
        required
        label={formatMessage({ id: 'ui.common.role' })}
        placeholder={formatMessage({ id: 'label.select_one' })}
        options={[
          {
            value: SERVICE_TEAM_ROLES.SERVICE_LEAD,
            text: formatMessage({ id: 'console.desk.service_lead' }),
          },
          {
            value: SERVICE_TEAM_ROLES.SERVICE_AGENT,
            text: formatMessage({ id: 'console.desk.service_agent' }),
          },
        ]}
      />
      <FaqAdminField />
    </StoreFormDialog>
  );
}

/** For those who may make somebody that, where the person isn't yet. */
function FaqAdminField() {
  const { formatMessage } = useIntl();
  const mayMakeFaqAdmins = useAppSelector((state) => {
    const user = getCurrentUser(state);
    return Boolean(user?.is_admin || user?.groups?.includes('FAQ_ADMIN'));
  });
  // Follows the form's `name` field, so this component has to be rendered inside the form. The
  // value is null until somebody is chosen.
  const { userData: chosen } = useUserData(useStoreField('name').input.value as number | null);
  // While nobody is chosen, or the groups aren't known yet, the second test fails and the box is
  // shown to those who may use it.
  if (!mayMakeFaqAdmins || chosen?.groups?.includes('FAQ_ADMIN')) return null;
  return (
    <CheckboxField
      name="faqAdmin"
      toggle
      label={formatMessage({ id: 'console.desk.invite_faq_admin' })}
    />
  );
}
