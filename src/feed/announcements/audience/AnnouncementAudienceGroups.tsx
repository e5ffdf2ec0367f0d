import { useState } from 'react';
import { askToConfirm } from '#/backend/shells/askToConfirm';
import { formActions } from '#/core/forms/formActions';
import { useFormContext } from '#/core/forms/FormContext';
import { useFieldList } from '#/core/forms/useFieldList';
import { useAppDispatch } from '#/core/store/hooks';
import { formatMessage as formatCount } from '#/i18n/formatMessage';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Header } from '#/ui/kit/Header';
import { Segment } from '#/ui/kit/Segment';
import { TryAgainButton } from '#/ui/text/TryAgainButton';
import type { AnnouncementGroup, AnnouncementId } from '../records';
import { AnnouncementAudienceGroup } from './AnnouncementAudienceGroup';
import { AnnouncementAudienceSummary } from './AnnouncementAudienceSummary';
import { changeGroup, isCountMissing } from './changeGroup';
import { createGroup } from './groupChoices';
import styles from './audience.module.css';

interface AnnouncementAudienceGroupsProps {
  readonly announcementId: AnnouncementId;
  /** Shows in words who gets it. */
  readonly readOnly?: boolean;
  /** While it is being saved. */
  readonly disabled?: boolean;
}

/** Who gets an announcement: the groups of the form around it. */
export function AnnouncementAudienceGroups({
  announcementId,
  readOnly = false,
  disabled = false,
}: AnnouncementAudienceGroupsProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { form } = useFormContext();
  const { items } = useFieldList<AnnouncementGroup>('groups');
  // Pickers keep what they show; after a removal the next group stands in the place of the one before.
  const [removals, setRemovals] = useState(0);
  // The server hasn't told them yet.
  if (items.some(({ notification }) => notification === 0)) return null;

  // An empty one to begin with is part of the form only when something is chosen in it.
  const groups = items.length > 0 || readOnly ? items : [createGroup(announcementId)];
  const add = () =>
    dispatch(formActions.change(form, 'groups', [...groups, createGroup(announcementId)]));
  const change = (index: number, next: AnnouncementGroup) =>
    void dispatch(changeGroup(form, groups, index, next));
  const remove = async (index: number) => {
    const text = 'message.are_you_sure_you_want_to_delete_this_group';
    if (!(await askToConfirm({ text }))) return;
    dispatch(formActions.removeItem(form, 'groups', index));
    setRemovals(removals + 1);
  };
  return (
    <div className={styles.groups}>
      {groups.map((group, index) => (
        <Segment key={`${removals}.${index}.${group.id}`} className={styles.group}>
          <div className={styles.head}>
            <Header as="h4">{nameGroup(index, group.user_count)}</Header>
            {!readOnly && groups.length > 1 && (
              <Button basic size="small" disabled={disabled} onClick={() => void remove(index)}>
                {formatMessage({ id: 'label.remove' })}
              </Button>
            )}
          </div>
          {readOnly ? (
            <AnnouncementAudienceSummary group={group} />
          ) : (
            <AnnouncementAudienceGroup
              group={group}
              disabled={disabled}
              onChange={(next) => change(index, next)}
            />
          )}
          {!readOnly && isCountMissing(group) && (
            <output>
              {formatMessage({ id: 'ui.announcements.not_counted' })}{' '}
              <TryAgainButton onTry={() => change(index, group)} />
            </output>
          )}
        </Segment>
      ))}
      {!readOnly && (
        <Button basic icon="add" disabled={disabled} onClick={add}>
          {formatMessage({ id: 'label.add_group' })}
        </Button>
      )}
    </div>
  );

  /** "Group 2 (15 Users)"; without the count while that is on its way. */
  function nameGroup(index: number, count: number | undefined): string {
    const name = `${formatMessage({ id: 'label.group' })} ${index + 1}`;
    if (count === undefined) return `${name} (…)`;
    return `${name} (${count} ${formatCount({ id: 'label.user', value: count })})`;
  }
}
