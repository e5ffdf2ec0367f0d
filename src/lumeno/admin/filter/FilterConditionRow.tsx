import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Label } from '#/ui/kit/Label';
import styles from './AdvancedFilter.module.css';
import {
  addCondition,
  chooseAttribute,
  chooseOperator,
  enterValue,
  type FilterForm,
} from './filterForm';
import { getOperators, OPERATOR_TEXTS } from './filterOperators';
import type { AttributeFilterOption, FilterCondition } from './filterRecords';
import { FilterValueInput } from './FilterValueInput';

interface FilterConditionRowProps {
  readonly condition: FilterCondition;
  readonly position: number;
  readonly attributes: readonly AttributeFilterOption[];
  readonly onChange: (change: (form: FilterForm) => FilterForm) => void;
  readonly onRemove: () => void;
}

/** One condition: an attribute, how it is compared, and with what. */
export function FilterConditionRow({
  condition,
  position,
  attributes,
  onChange,
  onRemove,
}: FilterConditionRowProps) {
  const { formatMessage } = useIntl();
  const { attribute, operator, message, error } = condition;
  const attributeLabel = formatMessage({ id: 'console.filter.attribute' });
  const operatorLabel = formatMessage({ id: 'console.filter.operator' });
  const offered = getOperators(condition);
  // A link may name one that nobody is offered here.
  const operators = !operator || offered.includes(operator) ? offered : [...offered, operator];
  return (
    <fieldset
      aria-label={formatMessage({ id: 'console.filter.condition' }, { number: position + 1 })}
      className={styles.condition}
    >
      <Dropdown
        aria-label={attributeLabel}
        placeholder={attributeLabel}
        search
        options={attributes}
        value={attribute}
        onChange={(key) => {
          const option = attributes.find((known) => known.key === key);
          if (option) onChange((form) => chooseAttribute(form, position, option));
        }}
      />
      <Dropdown
        aria-label={operatorLabel}
        placeholder={operatorLabel}
        options={operators.map((value) => ({
          value,
          text: formatMessage({ id: OPERATOR_TEXTS[value] }),
        }))}
        value={operator || null}
        onChange={(next) => onChange((form) => chooseOperator(form, position, next))}
      />
      <FilterValueInput
        condition={condition}
        onChange={(value) => onChange((form) => enterValue(form, position, value))}
      />
      {!condition.isRequired && (
        <div className={styles.rowButtons}>
          <Button
            transparent
            icon="add"
            aria-label={formatMessage({ id: 'console.filter.add' })}
            onClick={() => onChange((form) => addCondition(form, position))}
          />
          <Button
            transparent
            icon="minus"
            aria-label={formatMessage({ id: 'console.filter.remove' })}
            onClick={onRemove}
          />
        </div>
      )}
      {[message, error].map(
        (id) =>
          id && (
            <Label key={id} role="alert" tone="negative" pointing="above">
              {formatMessage({ id })}
            </Label>
          ),
      )}
    </fieldset>
  );
}
