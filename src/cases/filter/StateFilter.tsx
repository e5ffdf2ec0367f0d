import { Fragment } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import type { TaskSubStatus } from '#/service-desk/records';
import { Checkbox } from '#/ui/kit/Checkbox';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Fields } from '#/ui/kit/Fields';
import { CASE_FILTER_VALUES } from '../caseFilterTables';
import { changeStatus, chooseSubstates, tickStatus } from './caseFilterSelections';
import styles from './filter.module.css';
import type { FilterPartProps } from './filterPart';
import { FilterRadioGroup } from './FilterRadioGroup';

const { ALL, ALL_SUBSTATES, SPECIFIC_SUBSTATE, WITHOUT_SUBSTATE } = CASE_FILTER_VALUES;

/** In which state cases are, and in which of the team's own states below that. */
export function StateFilter({ selections, onChange }: FilterPartProps) {
  const { formatMessage } = useIntl();
  const substates = useAppSelector(({ caseMgmt }) => caseMgmt.taskSubStatuses.list);
  return (
    <Fields label={formatMessage({ id: 'label.state' })}>
      {Object.entries(selections.state).map(([status, { text, value }]) => {
        const ofStatus = substates.filter(({ parent_name: parent }) => parent === status);
        return (
          <Fragment key={status}>
            <Checkbox
              label={formatMessage({ id: text as MessageId })}
              checked={value}
              onChange={(event) => onChange(tickStatus(selections, status, event.target.checked))}
            />
            {value && ofStatus.length > 0 && (
              <div className={styles.more}>
                <SubstateFilter
                  status={status}
                  substates={ofStatus}
                  selections={selections}
                  onChange={onChange}
                />
              </div>
            )}
          </Fragment>
        );
      })}
    </Fields>
  );
}

interface SubstateFilterProps extends FilterPartProps {
  readonly status: string;
  readonly substates: readonly TaskSubStatus[];
}

function SubstateFilter({ status, substates, selections, onChange }: SubstateFilterProps) {
  const { formatMessage } = useIntl();
  const { state } = selections;
  const { substateRadio = ALL, substates: chosen = [ALL_SUBSTATES], text } = state[status] ?? {};
  const options = [
    { value: ALL_SUBSTATES as string, text: formatMessage({ id: 'label.all_substates' }) },
    ...substates.map(({ label }) => ({ value: label, text: label })),
  ];
  return (
    <FilterRadioGroup<string>
      label={text as MessageId}
      isLabelHidden
      value={substateRadio}
      onChange={(radio) =>
        onChange(changeStatus(state, status, { substateRadio: radio, substates: [ALL_SUBSTATES] }))
      }
      options={[
        { value: ALL, text: 'label.all' },
        {
          value: SPECIFIC_SUBSTATE,
          text: 'label.include_specific_substates',
          more: (
            <Dropdown
              multiple
              fluid
              data-testid="task_states_dropdown"
              aria-label={formatMessage({ id: 'label.select_substates' })}
              placeholder={formatMessage({ id: 'label.select_substates' })}
              options={options}
              value={chosen}
              onChange={(next) =>
                onChange(changeStatus(state, status, { substates: chooseSubstates(chosen, next) }))
              }
            />
          ),
        },
        { value: WITHOUT_SUBSTATE, text: 'label.with_not_assigned_substates' },
      ]}
    />
  );
}
