import { formatMessage } from '#/i18n/formatMessage';
import type { ActivitySchedule, RecipientGroup } from './records';

/** What the form of a schedule holds. */
export interface ScheduleFormValues {
  readonly name: string;
  readonly description: string;
  readonly groups: readonly RecipientGroup[];
  readonly status: string | undefined;
}

/**
 * The values with which the form of a schedule begins. One without a description leaves its name to be written, too: what
 * nobody writes stays as it is stored.
 */
export function toScheduleForm(
  { name = '', description, groups = [], status }: Partial<ActivitySchedule>,
  isCopy = false,
): ScheduleFormValues {
  const title = isCopy
    ? formatMessage({ id: 'console.schedules.copy_name', values: { name } })
    : name;
  return {
    name: description ? title : '',
    description: description ?? '',
    groups: groups.toSorted((one, other) => (one.id ?? 0) - (other.id ?? 0)).map(copyGroup),
    status,
  };

  /** A copy must never write into the groups of its original. */
  function copyGroup(group: RecipientGroup): RecipientGroup {
    if (!isCopy) return group;
    const { id: _id, url: _url, todo_schedule: _schedule, ...audience } = group;
    return audience;
  }
}

/** What the server gets of a group together with its schedule. An empty list leaves nobody out. */
export function toAudience({
  departments = [],
  include_remote = false,
  job_roles = [],
  locations = [],
}: RecipientGroup) {
  return { departments, include_remote, job_roles, locations };
}
