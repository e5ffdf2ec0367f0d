import { useId, useState } from 'react';
import { joinNames } from '#/i18n/joinNames';
import { useIntl } from '#/i18n/useIntl';
import { createKeys } from '#/lumeno/createKeys';
import { Button } from '#/ui/kit/Button';
import { classNames } from '#/ui/kit/classNames';
import { Form } from '#/ui/kit/Form';
import { Input } from '#/ui/kit/Input';
import { Label } from '#/ui/kit/Label';
import { Message } from '#/ui/kit/Message';
import styles from './Filter.module.css';
import { isOperatorItem } from './filterItems';
import { FilterJoinerTag } from './FilterJoinerTag';
import { FilterOperatorTag } from './FilterOperatorTag';
import type { FilterState } from './useFilterState';

interface FilterProps {
  /** From `useFilterState`. */
  readonly state?: FilterState;
}

/**
 * Narrows a list: one text that is looked for in several fields, or each condition by itself.
 *
 * `<Filter state={useFilterState({ basicSearchParams: ['name', 'email'] })} />`
 */
export function Filter({ state }: FilterProps) {
  if (state) return <FilterBar state={state} />;
  return (
    <Message kind="error" size="tiny" header="Missing State Hook">
      The Filter component needs a useFilterState hook in order to function correctly.
    </Message>
  );
}

function FilterBar({ state }: Required<FilterProps>) {
  const { value, basicSearchParams, isBasicCompatible, setBasicValue } = state;
  const { formatMessage } = useIntl();
  const [isAdvanced, setAdvanced] = useState(!isBasicCompatible);
  const [first] = value;
  const [search, setSearch] = useState((first && isOperatorItem(first) && first.value) || '');
  const tagsId = useId();
  const fields = value.filter(isOperatorItem).map(({ parameter }) => parameter);
  const keys = createKeys(fields);
  const isOpen = isAdvanced || search !== '';
  const placeholder = formatMessage(
    { id: 'console.filter_bar.search_by' },
    { fields: joinNames(basicSearchParams) },
  );
  return (
    <div className={styles.bar}>
      {!isAdvanced && (
        <Form onSubmit={() => setBasicValue(search)}>
          <Input
            type="search"
            fluid
            icon="search"
            placeholder={placeholder}
            aria-label={placeholder}
            defaultValue={search}
            onChange={(event) => setSearch(event.target.value.trim())}
          />
        </Form>
      )}
      <div id={tagsId} inert={!isOpen} className={classNames(styles.strip, isOpen && styles.open)}>
        <div className={styles.tags}>
          {isAdvanced
            ? drawTags(state)
            : fields.map((name, index) => <Label key={keys[index]}>{name}</Label>)}
        </div>
      </div>
      <Button
        basic
        icon={isAdvanced ? 'search' : 'filter'}
        active={isAdvanced}
        aria-pressed={isAdvanced}
        aria-controls={tagsId}
        aria-label={formatMessage({ id: isAdvanced ? 'console.list.search' : 'label.filter' })}
        onClick={() => setAdvanced(!isAdvanced)}
      />
    </div>
  );
}

function drawTags({ value, removeOperator, setOperatorValue, setType }: FilterState) {
  const names = value.map((item) => (isOperatorItem(item) ? item.parameter : item.type));
  // When one goes, its open editor must not stay for a neighbour on the same field.
  const keys = createKeys(names.map((name) => `${value.length} ${name}`));
  return value.map((item, index) =>
    isOperatorItem(item) ? (
      <FilterOperatorTag
        key={keys[index]}
        index={index}
        {...item}
        removeOperator={removeOperator}
        setOperatorValue={setOperatorValue}
        setType={setType}
      />
    ) : (
      <FilterJoinerTag key={keys[index]} index={index} type={item.type} setType={setType} />
    ),
  );
}
