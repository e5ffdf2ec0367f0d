import { memo, useCallback, useEffect, useRef } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { Popover } from '#/lumeno/Popover';
import { Button } from '#/ui/kit/Button';
import { Header } from '#/ui/kit/Header';
import { Input } from '#/ui/kit/Input';
import styles from './Filter.module.css';
import { FILTER_OPERATORS, type FilterOperator, type OperatorItem } from './filterItems';
import type { FilterState } from './useFilterState';

interface FilterOperatorTagProps
  extends OperatorItem, Pick<FilterState, 'removeOperator' | 'setOperatorValue' | 'setType'> {
  readonly index: number;
}

/** One condition. It opens an editor for itself. */
export const FilterOperatorTag = memo(function FilterOperatorTag(props: FilterOperatorTagProps) {
  const { parameter, type, value } = props;
  const { formatMessage } = useIntl();
  return (
    <Popover
      aria-label={formatMessage({ id: 'console.filter.operator' })}
      trigger={
        <Button basic size="small" icon="chevron down" iconAtEnd className={styles.tag}>
          <span>
            {type && (
              <abbr className={styles.code} title={type}>
                {FILTER_OPERATORS[type]}
              </abbr>
            )}{' '}
            {withLabel(parameter, value)}
          </span>
        </Button>
      }
    >
      <ConditionEditor {...props} />
    </Popover>
  );
});

const OPERATORS = Object.keys(FILTER_OPERATORS) as readonly FilterOperator[];

function ConditionEditor(props: FilterOperatorTagProps) {
  const { index, parameter, type, value = '', removeOperator, setOperatorValue, setType } = props;
  const { formatMessage } = useIntl();
  const chosen = useRef({ type, value });
  const told = useRef({ type, value });
  const tell = useCallback(() => {
    const { type: nextType, value: nextValue } = chosen.current;
    if (nextType && nextType !== told.current.type) setType(nextType, index);
    if (nextValue !== told.current.value) setOperatorValue(nextValue, index);
    told.current = chosen.current;
  }, [index, setOperatorValue, setType]);
  // A press outside takes the editor away before its fields have lost the focus.
  useEffect(() => tell, [tell]);
  return (
    <div className={styles.editor} onBlur={tell}>
      <div className={styles.head}>
        <Header as="h3" size="small">
          {parameter}
        </Header>
        <Button
          basic
          size="small"
          icon="trash"
          aria-label={formatMessage({ id: 'console.filter.remove' })}
          onClick={() => removeOperator(index)}
        />
      </div>
      <select
        className="ui dropdown"
        aria-label={formatMessage({ id: 'console.filter.operator' })}
        defaultValue={type}
        onChange={(event) => {
          chosen.current = { ...chosen.current, type: event.target.value as FilterOperator };
        }}
      >
        {!type && <option value="">-</option>}
        {OPERATORS.map((name) => (
          <option key={name}>{name}</option>
        ))}
      </select>
      <Input
        fluid
        aria-label={formatMessage({ id: 'console.common.value' })}
        defaultValue={value}
        onChange={(event) => {
          chosen.current = { ...chosen.current, value: event.target.value };
        }}
        onKeyDown={(event) => {
          if (event.key === 'Enter') tell();
        }}
      />
    </div>
  );
}
