import { useAppSelector } from '#/core/store/hooks';
import { EntriesField } from '#/faq-admin/audience/EntriesField';
import { getAnnouncementJobRoles } from '#/feed/announcements/announcementSelectors';
import { JobRolesNotice } from '#/feed/announcements/audience/JobRolesNotice';
import { useIntl } from '#/i18n/useIntl';
import { AddDepartmentsField } from '#/people/hierarchy/AddDepartmentsField';
import { AddLocationsField } from '#/people/hierarchy/AddLocationsField';
import { Checkbox } from '#/ui/kit/Checkbox';
import type { RecipientGroup } from '../records';

interface RecipientGroupFieldsProps {
  readonly group: RecipientGroup;
  readonly readOnly?: boolean;
  /** Otherwise the rest of a group that is only read can't be changed either. */
  readonly areRolesEditable?: boolean;
  /** Gets what has changed. */
  readonly onChange: (changes: Partial<RecipientGroup>) => void;
}

/** The people of one group, by department, place and job role. What is left empty means everybody. */
export function RecipientGroupFields({
  group,
  readOnly = false,
  areRolesEditable = !readOnly,
  onChange,
}: RecipientGroupFieldsProps) {
  const { formatMessage } = useIntl();
  const roles = useAppSelector(getAnnouncementJobRoles);
  const areRolesLoaded = useAppSelector(({ announcement }) => announcement.jobRoles !== null);
  return (
    <>
      <AddDepartmentsField
        readOnly={readOnly}
        nodes={toEntries(group.departments)}
        onChange={(nodes) => onChange({ departments: toIds(nodes) })}
      />
      <AddLocationsField
        readOnly={readOnly}
        nodes={toEntries(group.locations)}
        onChange={(nodes) => onChange({ locations: toIds(nodes) })}
      />
      <Checkbox
        label={formatMessage({ id: 'label.include_remote_workers' })}
        checked={group.include_remote ?? false}
        disabled={!areRolesEditable}
        onChange={(event) => onChange({ include_remote: event.target.checked })}
      />
      {/* Before that people would read numbers. */}
      {areRolesLoaded && (
        <EntriesField
          label={formatMessage({ id: 'label.job_roles' })}
          entries={toEntries(group.job_roles)}
          choices={roles.map(({ value: id, text: name }) => ({ id, name }))}
          readOnly={!areRolesEditable}
          onChange={(entries) => onChange({ job_roles: toIds(entries) })}
        />
      )}
      <JobRolesNotice />
    </>
  );
}

/** The fields look up the names, and keep what has none. */
function toEntries(ids: readonly number[] = []) {
  return ids.map((id) => ({ id, name: '' }));
}

function toIds(entries: readonly { readonly id: unknown }[]): readonly number[] {
  return entries.map(({ id }) => Number(id));
}
