/*
 * Renders the controls for one audience group and keeps no state of its own: each control derives
 * a whole new group from the `group` prop with the functions of groupChoices and hands it to
 * `onChange`. The saved-group picker stands first, and the three dimension choices follow only
 * while `adhoc_group` is empty. Picking a saved group thus unmounts them, and clearing it brings
 * them back with everything open. JobRolesNotice sits beside the job role dropdown and loads the
 * options that the dropdown reads from the store.
 */
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { DepartmentSelect } from '#/people/hierarchy/DepartmentSelect';
import { LocationSelect } from '#/people/hierarchy/LocationSelect';
import { Checkbox } from '#/ui/kit/Checkbox';
import { Dropdown } from '#/ui/kit/Dropdown';
import { getAnnouncementJobRoles } from '../announcementSelectors';
import type { AnnouncementGroup, GroupDimension } from '../records';
import { AnnouncementUserGroupSelect } from './AnnouncementUserGroupSelect';
import { DimensionChoice } from './DimensionChoice';
import { chooseDimension, chooseRemote, chooseUserGroup } from './groupChoices';
import { JobRolesNotice } from './JobRolesNotice';
import styles from './audience.module.css';

interface AnnouncementAudienceGroupProps {
  readonly group: AnnouncementGroup;
  readonly disabled: boolean;
  /**
   * Gets a complete group and not a patch, so the caller can put it straight in the place of the
   * old one.
   */
  readonly onChange: (group: AnnouncementGroup) => void;
}

/** Says who belongs to a group: a saved group, or people by place, department and job role. */
export function AnnouncementAudienceGroup({
  group,
  disabled,
  onChange,
}: AnnouncementAudienceGroupProps) {
  const { formatMessage } = useIntl();
  const jobRoles = useAppSelector(getAnnouncementJobRoles);
  const common = { group, disabled, onChange };
  // The first choice in a fresh group also settles the other dimensions: location 5 gives
  // `adhoc_group` null, location 5, and null, meaning all, for department and job role. An
  // undefined id keeps the dimension on "one" with nothing picked yet; the "None" role has the
  // value null and is turned into undefined for that reason, since null would address all roles.
  const choose = (dimension: GroupDimension, id: number | undefined) =>
    onChange(chooseDimension(group, dimension, id));
  return (
    <>
      <AnnouncementUserGroupSelect
        selectedGroup={group.adhoc_group}
        disabled={disabled}
        onSelect={(groupId) => onChange(chooseUserGroup(group, groupId))}
      />
      {!group.adhoc_group && (
        <>
          <DimensionChoice
            {...common}
            dimension="location"
            more={
              <Checkbox
                className={styles.more}
                label={formatMessage({ id: 'label.include_remote_workers' })}
                checked={group.include_remote ?? false}
                disabled={disabled}
                onChange={(event) => onChange(chooseRemote(group, event.target.checked))}
              />
            }
          >
            <LocationSelect
              fluid
              noRootPreselect
              selectOptionRequired
              disabled={disabled}
              defaultSelectedNodeID={group.location}
              placeholder={formatMessage({ id: 'label.select_a_location' })}
              aria-label={formatMessage({ id: 'label.location' })}
              onChange={(node) => choose('location', node?.id)}
            />
          </DimensionChoice>
          <DimensionChoice {...common} dimension="department">
            <DepartmentSelect
              fluid
              noRootPreselect
              selectOptionRequired
              disabled={disabled}
              defaultSelectedNodeID={group.department}
              placeholder={formatMessage({ id: 'ui.announcements.select_department' })}
              aria-label={formatMessage({ id: 'label.department' })}
              onChange={(node) => choose('department', node?.id)}
            />
          </DimensionChoice>
          <DimensionChoice {...common} dimension="job_role">
            <Dropdown
              search
              fluid
              disabled={disabled}
              placeholder={formatMessage({ id: 'label.job_roles' })}
              aria-label={formatMessage({ id: 'label.job_role' })}
              options={jobRoles}
              value={group.job_role ?? null}
              onChange={(id) => choose('job_role', id ?? undefined)}
            />
            <JobRolesNotice />
          </DimensionChoice>
        </>
      )}
    </>
  );
}
