import { useState } from 'react';
import { askToConfirm } from '#/backend/shells/askToConfirm';
import { formActions } from '#/core/forms/formActions';
import { useFormContext } from '#/core/forms/FormContext';
import { useFieldList } from '#/core/forms/useFieldList';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Header } from '#/ui/kit/Header';
import { Segment } from '#/ui/kit/Segment';
import type { RecipientGroup } from '../records';
import { createEverybody } from './createEverybody';
import { RecipientGroupFields } from './RecipientGroupFields';
import styles from './schedules.module.css';

/** Which new colleagues a schedule reaches: the groups of the form around it. */
export function OnboardRecipientGroups({ readOnly = false }: { readonly readOnly?: boolean }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { form } = useFormContext();
  const { items: groups, insert, remove } = useFieldList<RecipientGroup>('groups');
  const [isAdding, setAdding] = useState(false);
  // Pickers keep what they show; after a removal the next group stands in the place of the one before.
  const [removals, setRemovals] = useState(0);

  const add = async () => {
    setAdding(true);
    insert(await dispatch(createEverybody()));
    setAdding(false);
  };
  const removeGroup = async (index: number) => {
    const text = 'message.are_you_sure_you_want_to_delete_this_group';
    if (!(await askToConfirm({ text }))) return;
    remove(index);
    setRemovals((count) => count + 1);
  };
  return (
    <div className={styles.groups}>
      {groups.map((group, index) => (
        <Segment key={`${removals}.${index}`} className={styles.group}>
          <div className={styles.groupHead}>
            <Header as="h3" size="small">
              {formatMessage({ id: 'label.group' })} {index + 1}
            </Header>
            {/* Nobody at all would be everybody the next time. */}
            {!readOnly && groups.length > 1 && (
              <Button basic size="small" onClick={() => void removeGroup(index)}>
                {formatMessage({ id: 'label.remove' })}
              </Button>
            )}
          </div>
          <RecipientGroupFields
            group={group}
            readOnly={readOnly}
            onChange={(changes) =>
              dispatch(formActions.change(form, ['groups', index], { ...group, ...changes }))
            }
          />
        </Segment>
      ))}
      {!readOnly && (
        <Button basic icon="add" loading={isAdding} onClick={() => void add()}>
          {formatMessage({ id: 'label.add_group' })}
        </Button>
      )}
    </div>
  );
}
