/*
 * Shows an audience group as a read-only list of facts. A group with an `adhoc_group` is described
 * by the name of that saved group alone, any other by location, department and job role, where
 * null reads as all and an id is turned into a name. A name that isn't known yet is passed on as
 * undefined and filled in by a later render.
 */
import { useEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { FactList } from '#/lumeno/admin/page/FactList';
import {
  DEPARTMENT_TREE,
  LOCATION_TREE,
  type HierarchyTree,
} from '#/people/hierarchy/hierarchyTrees';
import { useHierarchyPath } from '#/people/hierarchy/useHierarchyPath';
import { getAnnouncementJobRoles } from '../announcementSelectors';
import type { AnnouncementGroup, DimensionValue } from '../records';
import { JobRolesNotice } from './JobRolesNotice';
import { nameUserGroups } from './nameUserGroups';

/** Who belongs to a group, in words. */
export function AnnouncementAudienceSummary({ group }: { readonly group: AnnouncementGroup }) {
  // Two components, as each has its own hooks: the saved group is looked up only when there is
  // one, the hierarchy paths only when there is none.
  return group.adhoc_group ? (
    <UserGroupSummary groupId={group.adhoc_group} />
  ) : (
    <DimensionSummary group={group} />
  );
}

function DimensionSummary({ group }: { readonly group: AnnouncementGroup }) {
  const { formatMessage } = useIntl();
  const place = useName(LOCATION_TREE, group.location, 'label.sent_to_all_locations');
  const department = useName(DEPARTMENT_TREE, group.department, 'label.sent_to_all_departments');
  // Loaded by JobRolesNotice, which is mounted below only when `job_role` is a number and so needs
  // a name.
  const jobRoles = useAppSelector(getAnnouncementJobRoles);
  // Null has to be tested before the search: the loaded options include "None", whose value is
  // null too, and `find` would return that instead of "all job roles".
  const role =
    group.job_role === null
      ? formatMessage({ id: 'label.sent_to_all_job_roles' })
      : jobRoles.find(({ value }) => value === group.job_role)?.text;
  const remote = formatMessage({ id: 'label.includes_remote_workers' });
  return (
    <>
      <FactList
        facts={[
          {
            label: formatMessage({ id: 'label.location' }),
            value: group.include_remote && place ? `${place} (${remote})` : place,
          },
          { label: formatMessage({ id: 'label.department' }), value: department },
          { label: formatMessage({ id: 'label.job_role' }), value: role },
        ]}
      />
      {typeof group.job_role === 'number' && <JobRolesNotice />}
    </>
  );
}

function useName(tree: HierarchyTree, id: DimensionValue, all: MessageId): string | undefined {
  const { formatMessage } = useIntl();
  // Called for null as well, because hooks must run in the same order on each render; the path is
  // ignored then. Otherwise its last entry gives the name, and an empty path gives undefined.
  const { path } = useHierarchyPath(tree, id);
  return id === null ? formatMessage({ id: all }) : path.at(-1)?.name;
}

function UserGroupSummary({ groupId }: { readonly groupId: number }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [name, setName] = useState<string>();
  useEffect(() => {
    // Cleared on unmount and when `groupId` changes, so a late answer for group 3 can't overwrite
    // the name of group 7. A failed lookup leaves the name as it was.
    let isCurrent = true;
    dispatch(nameUserGroups([groupId])).then(
      ([group]) => isCurrent && setName(group?.text),
      () => undefined,
    );
    return () => {
      isCurrent = false;
    };
  }, [dispatch, groupId]);
  const label = formatMessage({ id: 'label.admin_title_user_groups' });
  return <FactList facts={[{ label, value: name }]} />;
}
