/*
 * Draws one field for each part of an audience that its props switch on, and keeps no state of its
 * own. The condition comes in from the owner, and a change goes back through `changeField` as one
 * key with its whole new value. Before drawing, it gathers the conditions that have no control
 * here. If there are any, they are listed as text and every field is locked.
 */
import { useAppSelector } from '#/core/store/hooks';
import { DEVICE_TYPE_OPTIONS } from '#/core/utilities/deviceTypes';
import { JobRolesNotice } from '#/feed/announcements/audience/JobRolesNotice';
import { getAnnouncementJobRoles } from '#/feed/announcements/announcementSelectors';
import { useIntl } from '#/i18n/useIntl';
import { AddDepartmentsField } from '#/people/hierarchy/AddDepartmentsField';
import { AddLocationsField } from '#/people/hierarchy/AddLocationsField';
import { Checkbox } from '#/ui/kit/Checkbox';
import { Field } from '#/ui/kit/Field';
import styles from './AudienceConditionPicker.module.css';
import { EntriesField } from './EntriesField';
import {
  listCustomConditions,
  type AudienceCondition,
  type AudienceEntry,
  type AudienceList,
} from './records';

/**
 * These keys hold a boolean, while the lists hold entries, which is why `changeField` takes either
 * kind of value.
 */
type Flag = 'include_new_hire' | 'include_remote';

interface AudienceConditionPickerProps {
  readonly formValues?: AudienceCondition;
  /** Gets the new value of one key of the condition. */
  readonly changeField: (
    value: readonly AudienceEntry[] | boolean,
    key: AudienceList | Flag,
  ) => void;
  /**
   * Besides its own field this one lets the box for remote workers appear, just as `pickRole` does
   * for new hires.
   */
  readonly pickLocation?: boolean;
  readonly pickDept?: boolean;
  readonly pickRole?: boolean;
  readonly pickComputer?: boolean;
  readonly pickMobile?: boolean;
  readonly pickOS?: boolean;
  /** Leaves out the two boxes for remote workers and new hires. */
  readonly disableRemoteAndNewHires?: boolean;
  readonly readOnly?: boolean;
  readonly noRootPreselect?: boolean;
}

const FLAGS = {
  include_new_hire: 'ui.audience.new_hires',
  include_remote: 'label.include_remote_workers',
} as const;

/**
 * Gives the options the shape that a condition stores, so that a picked one can go into it
 * unchanged.
 */
const toEntries = (options: readonly { readonly key: string; readonly text: string }[]) =>
  options.map(({ key, text }) => ({ id: key, name: text }));

const COMPUTERS = toEntries(DEVICE_TYPE_OPTIONS.computer);
const MOBILES = toEntries(DEVICE_TYPE_OPTIONS.mobile);
const DEVICES = toEntries(DEVICE_TYPE_OPTIONS.devices);

/**
 * Says whom something is for. Its owner keeps the condition, and says which parts can be chosen. With a condition that
 * nobody can read it only shows them: the parts could mean something else beside it.
 */
export function AudienceConditionPicker({
  formValues: condition = {},
  changeField,
  pickLocation,
  pickDept,
  pickRole,
  pickComputer,
  pickMobile,
  pickOS,
  disableRemoteAndNewHires = false,
  readOnly = false,
  noRootPreselect,
}: AudienceConditionPickerProps) {
  const { formatMessage } = useIntl();
  const roles = useAppSelector(getAnnouncementJobRoles);
  // Typed by any string, because the keys looked up in it can also be raw terms. Those give
  // undefined and so stay among the custom ones.
  const isFlagShown: Readonly<Record<string, boolean | undefined>> = {
    include_remote: pickLocation && !disableRemoteAndNewHires,
    include_new_hire: pickRole && !disableRemoteAndNewHires,
  };
  // A flag that is on but has no box here counts as custom. With `include_remote: true` and no
  // `pickLocation`, the key stays in this list, is shown by its label and locks the picker. With
  // `pickLocation` it gets a box and nothing is locked.
  const custom = listCustomConditions(condition).filter((key) => !isFlagShown[key]);
  const isLocked = readOnly || custom.length > 0;

  // The entries may be undefined when the condition lacks the key; `EntriesField` takes that as an
  // empty list.
  const list = (key: AudienceList) => ({
    entries: condition[key],
    readOnly: isLocked,
    // The field hands over the complete new list, not the difference, so the owner can replace the
    // key.
    onChange: (entries: readonly AudienceEntry[]) => changeField(entries, key),
  });
  // The hierarchy fields call their entries nodes and get an empty array for a missing key.
  // Changes take the same way as those of the other lists.
  const nodes = (key: 'locations' | 'departments') => ({
    nodes: condition[key] ?? [],
    readOnly: isLocked,
    noRootPreselect,
    onChange: list(key).onChange,
  });
  // Gives false or undefined for a hidden flag, which React doesn't draw. Clearing a box reports
  // false instead of removing the key, and a flag that is false counts as no condition.
  const flag = (key: Flag) =>
    isFlagShown[key] && (
      <Checkbox
        label={formatMessage({ id: FLAGS[key] })}
        checked={condition[key] === true}
        disabled={isLocked}
        onChange={(event) => changeField(event.target.checked, key)}
      />
    );
  return (
    <div className={styles.picker}>
      {custom.length > 0 && (
        <Field label={formatMessage({ id: 'ui.audience.custom' })}>
          {custom.map((term) => (
            <div key={term}>
              {term in FLAGS ? formatMessage({ id: FLAGS[term as Flag] }) : term}
            </div>
          ))}
        </Field>
      )}
      {pickLocation && <AddLocationsField {...nodes('locations')} />}
      {flag('include_remote')}
      {pickDept && <AddDepartmentsField {...nodes('departments')} />}
      {pickRole && (
        <>
          <EntriesField
            {...list('job_roles')}
            label={formatMessage({ id: 'label.job_roles' })}
            choices={roles.map(({ value: id, text: name }) => ({ id, name }))}
          />
          <JobRolesNotice />
        </>
      )}
      {flag('include_new_hire')}
      {pickComputer && (
        <EntriesField
          {...list('computerType')}
          label={formatMessage({ id: 'ui.audience.computer_type' })}
          choices={COMPUTERS}
        />
      )}
      {pickMobile && (
        <EntriesField
          {...list('mobileType')}
          label={formatMessage({ id: 'ui.audience.mobile_type' })}
          choices={MOBILES}
        />
      )}
      {pickOS && (
        <EntriesField
          {...list('deviceType')}
          label={formatMessage({ id: 'ui.audience.device_type' })}
          choices={DEVICES}
        />
      )}
    </div>
  );
}
