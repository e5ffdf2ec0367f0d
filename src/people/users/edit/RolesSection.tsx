import { useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getCurrentUserId } from '#/core/users/currentUser';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { toTitleWords } from '#/lumeno/admin/filter/attributeFilterOptions';
import { Section } from '#/lumeno/Section';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { Message } from '#/ui/kit/Message';
import { userChangeThunks } from '../userChangeCommands';
import type { AdministeredUser } from './loadUserForEdit';
import { useChoices } from './useChoices';
import type { UserSectionProps } from './UserField';

interface RolesSectionProps extends UserSectionProps {
  readonly user: AdministeredUser;
}

interface Outcome {
  readonly isDone: boolean;
  readonly text: MessageId;
}

/** What somebody may do. Each change is saved at once, and the roles never go back with the record. */
export function RolesSection({ isEditing, user }: RolesSectionProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isSelf = useAppSelector((state) => getCurrentUserId(state) === user.id);
  const groups = useChoices('qvrRbac.group');
  const [shown, setShown] = useState({ user, roles: listVisible(user.groups) });
  const [isBusy, setBusy] = useState(false);
  const [outcome, setOutcome] = useState<Outcome>();
  if (shown.user !== user) setShown({ user, roles: listVisible(user.groups) });
  if (outcome && !isEditing) setOutcome(undefined);
  const { roles } = shown;

  const change = async (next: readonly string[]) => {
    const isAdding = next.length > roles.length;
    const [longer, shorter] = isAdding ? [next, roles] : [roles, next];
    const role = longer.find((name) => !shorter.includes(name));
    if (!role) return;
    setBusy(true);
    try {
      await dispatch(userChangeThunks.addOrRemoveRoleToUser(user.id, role, isAdding, true));
      // With the right to be here, the whole menu has gone.
      if (isSelf && !isAdding && role === 'ADMIN') window.location.reload();
      setShown({ user, roles: next });
      const text = isAdding ? 'console.users.role_added' : 'console.users.role_removed';
      setOutcome({ isDone: true, text });
    } catch {
      const text = isAdding ? 'console.users.role_not_added' : 'console.users.role_not_removed';
      setOutcome({ isDone: false, text });
    }
    setBusy(false);
  };
  return (
    <Section title={formatMessage({ id: 'console.users.permissions' })}>
      <Field
        label={formatMessage({ id: 'console.users.roles' })}
        hint={isEditing && formatMessage({ id: 'console.users.roles_hint' })}
      >
        <Dropdown
          multiple
          search
          placeholder={isEditing ? formatMessage({ id: 'console.users.select_role' }) : '-'}
          options={listVisible([...roles, ...groups.map(({ name }) => name)]).map((name) => ({
            value: name,
            text: toTitleWords(name),
          }))}
          value={roles}
          onChange={(next) => void change(next)}
          readOnly={!isEditing}
          disabled={isBusy}
          loading={isBusy}
        />
      </Field>
      {isEditing && outcome && (
        <Message kind={outcome.isDone ? 'success' : 'error'}>
          <output>{formatMessage({ id: outcome.text })}</output>
        </Message>
      )}
    </Section>
  );
}

/** Those that begin with "_" belong to the server. */
function listVisible(names: AdministeredUser['groups']): readonly string[] {
  if (!Array.isArray(names)) return [];
  return [...new Set(names)].filter((name) => !name.startsWith('_'));
}
