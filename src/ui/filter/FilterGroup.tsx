/*
 * Draws the options of one filter as radios or checkboxes and puts a `SubFilter` under those that
 * have a type. It keeps no choices itself: the checked states come in through `values`, and each
 * change goes up through `onChange` for the owner to store and pass back.
 */
import { Fragment, useId } from 'react';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { Checkbox } from '#/ui/kit/Checkbox';
import { Fields } from '#/ui/kit/Fields';
import { Radio } from '#/ui/kit/Radio';
import type { FilterControlData, FilterValue, ListFilterDefinition } from './filterRecords';
import type { FilterChange } from './ListFilter';
import { SubFilter } from './SubFilter';

interface FilterGroupProps {
  readonly filter: ListFilterDefinition;
  /**
   * Matched to the options by position, so both lists must keep the same order.
   */
  readonly values: readonly FilterValue[];
  readonly isLoading: boolean;
  /**
   * `change.value` tells which option is meant. A choice in a `SubFilter` comes with an undefined
   * event.
   */
  readonly onChange: (change: FilterChange, event: unknown, data: FilterControlData) => void;
}

/** The options of one filter, with what belongs to each. */
export function FilterGroup({ filter, values, isLoading, onChange }: FilterGroupProps) {
  const intl = useIntl();
  const id = useId();
  const translate = (text: string) => intl.formatMessage({ id: text as MessageId });
  const isRadio = filter.type === 'radio';
  const Choice = isRadio ? Radio : Checkbox;
  return (
    <Fields label={filter.label && translate(filter.label)}>
      {filter.options.map((option, index) => {
        const { value } = option;
        // An option with no stored value yet starts from its own definition.
        const current = values[index] ?? { value, checked: option.checked === true };
        // Radios share the filter's key to form one group, while checkboxes get a name each: key
        // "state" with value "open" gives "state.open". The owner gets this name without the
        // generated prefix.
        const name = isRadio ? filter.key : `${filter.key}.${value}`;
        return (
          <Fragment key={value}>
            <Choice
              // The browser joins radios of one name, wherever they stand on the page.
              name={id + name}
              label={translate(option.text)}
              value={value}
              checked={current.checked}
              disabled={isLoading}
              onChange={(event) => {
                const { checked } = event.target;
                onChange({ value, checked }, event, { name, value, checked });
              }}
            />
            {option.type && (
              <SubFilter
                option={option}
                current={current}
                isDisabled={isLoading || !current.checked}
                translate={translate}
                onChange={(change, data) => onChange({ ...change, value }, undefined, data)}
              />
            )}
          </Fragment>
        );
      })}
    </Fields>
  );
}
