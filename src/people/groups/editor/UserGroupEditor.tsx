import { useState } from 'react';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { useInterruptedForm } from '#/core/forms/useInterruptedForm';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { FormDialog } from '#/lumeno/admin/page/FormDialog';
import { Field } from '#/ui/kit/Field';
import { Input } from '#/ui/kit/Input';
import { Message } from '#/ui/kit/Message';
import { Tabs } from '#/ui/kit/Tabs';
import { cloneGroupName } from '../cloneGroupName';
import { hasSameParts, joinExpression, splitExpression } from '../groupExpression';
import type { GroupParts, UserGroup } from '../records';
import { useGroupMembers } from '../useGroupMembers';
import { userGroupThunks } from '../userGroupCommands';
import { AvailableUsersPane } from './AvailableUsersPane';
import { GroupPreviewPane } from './GroupPreviewPane';

const MOST_LETTERS = 25;

const WORDS = {
  create: { title: 'console.groups.create_title', done: 'console.groups.created' },
  edit: { title: 'console.groups.edit_title', done: 'console.groups.updated' },
  clone: { title: 'console.groups.clone_title', done: 'console.groups.cloned' },
} as const;

interface UserGroupEditorProps {
  readonly state: keyof typeof WORDS;
  /** The one that is edited, or copied. */
  readonly group?: UserGroup;
  readonly onClose: () => void;
  readonly onSave: () => void;
}

/** Names a group, and chooses whom it means. A copy means the same people as its original. */
export function UserGroupEditor({ state, group, onClose, onSave }: UserGroupEditorProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isClone = state === 'clone';
  const [before] = useState(() => ({
    name: isClone ? cloneGroupName(group?.name ?? '') : (group?.name ?? ''),
    parts: splitExpression(group?.filter ?? ''),
  }));
  const [name, setName] = useState(before.name);
  const [parts, setParts] = useState(before.parts);
  const [tab, setTab] = useState(
    isClone || joinExpression(before.parts) !== '' ? 'selected' : 'available',
  );
  useInterruptedForm({
    form: 'UserGroup',
    subject: group?.id,
    initialValues: before,
    values: { name, parts },
    setValues: (values) => {
      setName(values.name);
      setParts(values.parts);
    },
  });
  const hasNewParts = !hasSameParts(before.parts, parts);
  const expression = joinExpression(parts);
  const { count, state: counting } = useGroupMembers({ filter: expression, forceFilter: true });
  const isNobody = hasNewParts && counting === 'ready' && count === 0;
  const isDirty = hasNewParts || name !== before.name;
  const [wasLeft, setLeft] = useState(false);
  const isNameGood = name.trim() !== '' && !(isClone && name.trim() === group?.name);

  const change = (next: GroupParts) => {
    setParts(next);
    if (joinExpression(next) === '') setTab('available');
  };
  const save = async () => {
    const title = name.trim();
    await dispatch(
      !group
        ? userGroupThunks.createGroup(title, parts)
        : isClone
          ? userGroupThunks.cloneGroup(group, title)
          : userGroupThunks.updateGroup(group, title, parts),
    );
    dispatch(tellSuccess(WORDS[state].done, { title: 'label.success', values: { name: title } }));
    onSave();
  };
  const selected = formatMessage({ id: 'console.groups.selected' });
  return (
    <FormDialog
      open
      size="large"
      title={formatMessage({ id: WORDS[state].title })}
      submitLabel={formatMessage({ id: 'console.groups.save' })}
      canSubmit={isNameGood && (isClone || isDirty) && !isNobody}
      isDirty={isDirty}
      onSubmit={save}
      onClose={onClose}
    >
      <Field
        label={formatMessage({ id: 'console.common.name' })}
        required
        error={wasLeft && name.trim() === '' && formatMessage({ id: 'ui.form.empty' })}
        onBlur={() => setLeft(true)}
      >
        <Input
          value={name}
          maxLength={MOST_LETTERS}
          onChange={(event) => setName(event.target.value)}
        />
      </Field>
      {isNobody && (
        <Message kind="warning" size="tiny">
          {formatMessage({ id: 'console.groups.nobody' })}
        </Message>
      )}
      <Tabs
        aria-label={formatMessage({ id: 'console.groups.members' })}
        active={tab}
        onChange={setTab}
        items={[
          {
            key: 'available',
            title: formatMessage({ id: 'console.groups.available' }),
            disabled: isClone,
            content: <AvailableUsersPane parts={parts} onChange={change} />,
          },
          {
            key: 'selected',
            title: count ? `${selected} (${count})` : selected,
            disabled: !isClone && expression === '',
            content: <GroupPreviewPane parts={parts} onChange={isClone ? undefined : change} />,
          },
        ]}
      />
    </FormDialog>
  );
}
