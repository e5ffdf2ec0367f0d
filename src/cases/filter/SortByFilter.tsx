import { useIntl } from '#/i18n/useIntl';
import type { MessageId } from '#/i18n/messageIds';
import { Dropdown } from '#/ui/kit/Dropdown';
import { CASE_FILTER_VALUES } from '../caseFilterTables';
import { isSortedByTime } from './caseFilterSelections';
import type { FilterPartProps } from './filterPart';
import { FilterRadioGroup, type RadioOption } from './FilterRadioGroup';

const { ALPHABETICAL, ASCENDING, ASSIGNED, AUTHOR, DATE_CREATED, DESCENDING } = CASE_FILTER_VALUES;
const { LAST_UPDATED, LOCATION_NAME, TIME } = CASE_FILTER_VALUES;

type Order = typeof ASCENDING | typeof DESCENDING;

interface Way {
  readonly label: MessageId;
  readonly testId: string;
  readonly first: { readonly type: string; readonly order: Order };
  readonly types: readonly RadioOption<string>[];
  readonly orders: readonly (readonly [Order, MessageId])[];
}

const BY_TIME: Way = {
  label: 'label.time',
  testId: 'time_dropdown',
  first: { type: LAST_UPDATED, order: DESCENDING },
  types: [
    { value: LAST_UPDATED, text: 'label.last_updated' },
    { value: DATE_CREATED, text: 'label.created_date' },
  ],
  orders: [
    [DESCENDING, 'label.newest_to_oldest'],
    [ASCENDING, 'label.oldest_to_newest'],
  ],
};

const BY_NAME: Way = {
  label: 'label.alphabetical',
  testId: 'alphabetical_dropdown',
  first: { type: ASSIGNED, order: ASCENDING },
  types: [
    { value: ASSIGNED, text: 'label.assigned_to_last_name' },
    { value: AUTHOR, text: 'label.requested_by_last_name' },
    { value: LOCATION_NAME, text: 'label.location_title' },
  ],
  orders: [
    [ASCENDING, 'label.ascending_a_to_z'],
    [DESCENDING, 'label.descending_a_to_z'],
  ],
};

export function SortByFilter({ selections, onChange }: FilterPartProps) {
  const isByTime = isSortedByTime(selections);
  const details = (
    <SortDetails way={isByTime ? BY_TIME : BY_NAME} selections={selections} onChange={onChange} />
  );
  return (
    <FilterRadioGroup<string>
      label="label.sort_by"
      isLabelHidden
      value={isByTime ? TIME : ALPHABETICAL}
      onChange={(next) => onChange({ sortBy: (next === TIME ? BY_TIME : BY_NAME).first })}
      options={[
        { value: TIME, text: BY_TIME.label, more: details },
        { value: ALPHABETICAL, text: BY_NAME.label, more: details },
      ]}
    />
  );
}

function SortDetails({ way, selections, onChange }: FilterPartProps & { readonly way: Way }) {
  const { formatMessage } = useIntl();
  const { type, order } = { ...way.first, ...(selections.sortBy || undefined) };
  return (
    <>
      <FilterRadioGroup<string>
        label={way.label}
        isLabelHidden
        value={type}
        onChange={(next) => onChange({ sortBy: { type: next, order } })}
        options={way.types}
      />
      <Dropdown
        fluid
        data-testid={way.testId}
        aria-label={formatMessage({ id: 'label.sort_by' })}
        options={way.orders.map(([value, text]) => ({ value, text: formatMessage({ id: text }) }))}
        value={order}
        onChange={(next) => onChange({ sortBy: { type, order: next } })}
      />
    </>
  );
}
