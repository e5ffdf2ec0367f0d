import { useState } from 'react';
import { SERVICE_TEAM_ROLES } from '#/cases/records';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { useInterruptedForm } from '#/core/forms/useInterruptedForm';
import { useLocalForm } from '#/core/forms/useLocalForm';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getCurrentUser } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { FormDialog } from '#/lumeno/admin/page/FormDialog';
import { usePersonSearch } from '#/people/pickers/usePersonSearch';
import { useUserData } from '#/people/users/useUserData';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { SearchDropdown } from '#/ui/kit/SearchDropdown';
import { Toggle } from '#/ui/kit/Toggle';
import { readCreated } from '#/backend/http/partlyCreated';
import type { ServiceTeamMembership } from '../../records';
import { teamThunks, type MemberValues } from '../../teamCommands';

interface MemberDialogProps {
  readonly teamID: number;
  /** The team has more members than before, maybe without their invitation. */
  readonly onChanged: () => void;
  readonly onClose: () => void;
}

const NOBODY: MemberValues = { name: null, role: null, faqAdmin: false };

/** Invites somebody into a team. */
export function MemberDialog({ teamID, onChanged, onClose }: MemberDialogProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const people = usePersonSearch();
  const members = useAppSelector(({ caseMgmt }) => caseMgmt.teamRelationShip);
  const mayMakeFaqAdmins = useAppSelector((state) => {
    const user = getCurrentUser(state);
    return Boolean(user?.is_admin || user?.groups?.includes('FAQ_ADMIN'));
  });
  const form = useLocalForm<MemberValues>({
    initialValues: NOBODY,
    validate: ({ name, role }) => ({
      ...(!name && { name: formatMessage({ id: 'console.desk.select_user' }) }),
      ...(!role && { role: formatMessage({ id: 'console.desk.select_role' }) }),
    }),
  });
  useInterruptedForm({ ...form, form: 'TeamMember', subject: teamID, initialValues: NOBODY });
  const { values, setFieldValue } = form;
  /** In the team already, but without the invitation. */
  const [begun, setBegun] = useState<ServiceTeamMembership>();
  const { userData: chosen } = useUserData(values.name);
  const frame = (name: keyof MemberValues) => ({
    required: true,
    error: form.touched[name] && form.errors[name],
    onBlur: () => form.setFieldTouched(name),
  });

  const invite = async () => {
    try {
      if (begun && begun.user === values.name && begun.auth_group === values.role) {
        await dispatch(teamThunks.sendInvitation(teamID, begun));
      } else {
        const { alreadyExist } = await dispatch(teamThunks.addNewMemberToTeam(values, teamID));
        if (alreadyExist) return formatMessage({ id: 'console.desk.already_member' });
      }
    } catch (error) {
      setBegun((last) => readCreated<ServiceTeamMembership>(error) ?? last);
      throw error;
    } finally {
      onChanged();
    }
    dispatch(tellSuccess('console.desk.member_added', { title: 'console.toast.success' }));
    return undefined;
  };
  return (
    <FormDialog
      open
      size="small"
      title={formatMessage({ id: 'console.desk.invite_member' })}
      submitLabel={formatMessage({ id: 'label.save' })}
      canSubmit={form.isValid}
      isDirty={form.dirty}
      onSubmit={invite}
      onClose={onClose}
    >
      <Field label={formatMessage({ id: 'console.common.name' })} {...frame('name')}>
        <SearchDropdown
          {...people}
          onSearch={async (words) =>
            (await people.onSearch(words)).filter(({ value }) =>
              members.every(({ user }) => user !== value),
            )
          }
          placeholder={formatMessage({ id: 'ui.workflow.search_by_name' })}
          value={values.name}
          onChange={(id) => setFieldValue('name', id)}
        />
      </Field>
      <Field label={formatMessage({ id: 'ui.common.role' })} {...frame('role')}>
        <Dropdown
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
          value={values.role}
          onChange={(role) => setFieldValue('role', role)}
        />
      </Field>
      {mayMakeFaqAdmins && !chosen?.groups?.includes('FAQ_ADMIN') && (
        <Toggle
          label={formatMessage({ id: 'console.desk.invite_faq_admin' })}
          checked={values.faqAdmin}
          onChange={(event) => setFieldValue('faqAdmin', event.target.checked)}
        />
      )}
    </FormDialog>
  );
}
