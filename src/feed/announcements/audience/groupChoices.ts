import {
  GROUP_DIMENSIONS,
  type AnnouncementGroup,
  type AnnouncementId,
  type GroupDimension,
} from '../records';

type Group = AnnouncementGroup;

/** One in which nothing is chosen yet. */
export function createGroup(notification: AnnouncementId): Group {
  return { id: 'tmp', include_remote: false, notification, time_limit: 0, user_count: 0 };
}

/** What is checked: "one" also while it is still to be said which. */
export function getChoice(group: Group, dimension: GroupDimension): 'all' | 'one' | undefined {
  const value = group[dimension];
  if (value === null) return 'all';
  return value !== undefined || group.adhoc_group === null ? 'one' : undefined;
}

/** An id; null for all; nothing while one is to be chosen. */
export function chooseDimension(
  group: Group,
  dimension: GroupDimension,
  value: number | null | undefined,
): Group {
  return { ...beginChoosing(group), [dimension]: value };
}

export function chooseRemote(group: Group, include_remote: boolean): Group {
  return { ...beginChoosing(group), include_remote };
}

/** A saved group takes the place of all else; without one everything is open again. */
export function chooseUserGroup(group: Group, adhoc_group: number | undefined): Group {
  return { ...group, adhoc_group, ...setAll(() => (adhoc_group ? null : undefined)) };
}

/** The first choice stands for all of what isn't chosen. From then on what is missing is waited for. */
function beginChoosing(group: Group): Group {
  if (group.adhoc_group === null) return group;
  return { ...group, adhoc_group: null, ...setAll((key) => group[key] ?? null) };
}

function setAll(getValue: (key: GroupDimension) => number | null | undefined) {
  return Object.fromEntries(GROUP_DIMENSIONS.map((key) => [key, getValue(key)]));
}
