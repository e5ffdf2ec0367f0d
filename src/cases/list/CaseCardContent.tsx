/*
 * Lists the facts of one case on its card, and leaves out those that don't apply to it. What holds
 * for the whole list, such as the location types and whether service requests are enabled, comes
 * from `useTaskSurroundings`, so the card must stand inside its provider.
 */
import { formatMessage as formatForms } from '#/i18n/formatMessage';
import { useIntl } from '#/i18n/useIntl';
import { UserNameById } from '#/people/names/UserNameById';
import { formatLocationAncestryLabel } from '../formatLocationAncestryLabel';
import { Fact, Facts } from '../frame/Facts';
import type { Task } from '../records';
import { TaskPerson } from './TaskPerson';
import { useTaskSurroundings } from './TaskSurroundings';

/** Whose case it is, and what it is about. */
export function CaseCardContent({ task }: { readonly task: Task }) {
  const { formatMessage } = useIntl();
  const { isServiceRequestEnabled } = useTaskSurroundings();
  const place = usePlace(task);
  // Ends as a number in every case: with service requests disabled, a count of 3 becomes 0, and so
  // does a missing count. The fact is then left out.
  const subtasks = (isServiceRequestEnabled && task.children_info?.count) || 0;
  return (
    <Facts isDense>
      {task.author != null && (
        <Fact label={formatMessage({ id: 'label.requested_by' })}>
          <UserNameById userId={task.author} />
        </Fact>
      )}
      <Fact label={formatMessage({ id: 'label.assign_to' })}>
        {task.owner ? (
          <TaskPerson userId={task.owner} />
        ) : (
          formatMessage({ id: 'label.unassigned' })
        )}
      </Fact>
      <Fact label={formatMessage({ id: 'label.category' })}>{task.category_name}</Fact>
      {place && <Fact label={formatMessage({ id: 'label.location' })}>{place}</Fact>}
      {subtasks > 0 && (
        <Fact label={formatForms({ id: 'label.subtask', value: subtasks })}>{subtasks}</Fact>
      )}
      {task.parent_info?.ref_num && (
        <Fact label={formatMessage({ id: 'label.parent_request' })}>
          {task.parent_info.ref_num}
        </Fact>
      )}
    </Facts>
  );
}

/** Nothing where the company or the department shows no places. */
function usePlace({ location_name: name, location_ancestry: ancestry, ...task }: Task) {
  const { areLocationsShown, locationTypes } = useTaskSurroundings();
  const preference = task.service_department?.loc_display_preference;
  if (!areLocationsShown || !name || !preference || preference === 'none') return undefined;
  // With the preference "building_city" and both levels in the ancestry this gives "Harbour House,
  // Berlin". Without an ancestry the plain name is shown, and "-" when no location type yields
  // that pair of levels.
  return formatLocationAncestryLabel({ ancestry, name }, preference, locationTypes);
}
