import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getUserById } from '#/core/users/getUserById';
import { useIntl } from '#/i18n/useIntl';
import { formatUserName } from '#/people/names/formatUserName';
import { UserFilterPicker } from '#/people/pickers/UserFilterPicker';
import { caseMgmtSelectors } from '#/service-desk/caseMgmtSelectors';
import type { PickedPeople } from '../casesFilterState';
import { CASE_FILTER_VALUES } from '../caseFilterTables';
import { findOption } from './caseFilterSelections';
import type { FilterPartProps } from './filterPart';
import { FilterRadioGroup } from './FilterRadioGroup';

const { ALL, ME, REPORTED_BY_SPECIFIC_USER: SOMEBODY, UNASSIGNED } = CASE_FILTER_VALUES;

export function AssignedToFilter({ selections: { assignedTo }, onChange }: FilterPartProps) {
  const { formatMessage } = useIntl();
  const serviceTeam = useAppSelector(caseMgmtSelectors.selectPickerServiceTeam);
  const picked = usePickedPeople(assignedTo, (next) => onChange({ assignedTo: next }));
  const agents = (
    <UserFilterPicker
      {...picked}
      scope="serviceTeam"
      serviceTeam={serviceTeam}
      label={formatMessage({ id: 'label.select_agents' })}
      header={formatMessage({ id: 'label.assign_to' })}
    />
  );
  return (
    <FilterRadioGroup<string>
      data-testid="assignedToSection"
      label="label.assign_to"
      value={findOption(assignedTo, SOMEBODY)}
      onChange={(next) => onChange({ assignedTo: next })}
      options={[
        { value: ALL, text: 'label.all' },
        { value: ME, text: 'label.me' },
        { value: UNASSIGNED, text: 'label.unassigned' },
        { value: SOMEBODY, text: 'label.specific_agents', more: agents },
      ]}
    />
  );
}

export function RequestedByFilter({ selections: { requestedBy }, onChange }: FilterPartProps) {
  const { formatMessage } = useIntl();
  const picked = usePickedPeople(requestedBy, (next) => onChange({ requestedBy: next }));
  const people = (
    <UserFilterPicker
      {...picked}
      label={formatMessage({ id: 'label.select_people' })}
      header={formatMessage({ id: 'label.requested_by' })}
    />
  );
  return (
    <FilterRadioGroup<string>
      label="label.requested_by"
      value={findOption(requestedBy, SOMEBODY)}
      onChange={(next) => onChange({ requestedBy: next })}
      options={[
        { value: ALL, text: 'label.all' },
        { value: ME, text: 'label.me' },
        { value: SOMEBODY, text: 'label.specific_people', more: people },
      ]}
    />
  );
}

/** The picker knows people by id, the filter also by name. Nobody chosen yet lets all cases through. */
function usePickedPeople(
  choice: string | PickedPeople,
  onChange: (choice: string | PickedPeople) => void,
) {
  const dispatch = useAppDispatch();
  return {
    ids: typeof choice === 'string' ? [] : choice.map(({ userID }) => userID),
    onChange: (ids: readonly number[]) =>
      onChange(ids.length > 0 ? dispatch(namePeople(ids)) : SOMEBODY),
  };
}

function namePeople(ids: readonly number[]): Command<PickedPeople> {
  return (_dispatch, getState) =>
    ids.map((userID) => ({
      userID,
      userName: formatUserName(getUserById(getState(), userID) ?? {}),
    }));
}
