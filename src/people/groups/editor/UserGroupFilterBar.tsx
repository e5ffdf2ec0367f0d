import { Fragment, useState, type Dispatch, type SetStateAction } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { createUuid } from '#/core/utilities/createUuid';
import { useIntl } from '#/i18n/useIntl';
import { SearchField } from '#/lumeno/admin/page/SearchField';
import { Button } from '#/ui/kit/Button';
import { Dropdown } from '#/ui/kit/Dropdown';
import { USER_GROUP_ATTRIBUTES } from '../groupAttributes';
import { AppliedFilterItem } from './AppliedFilterItem';
import type { AttributeFilter, MatchType } from './attributeFilter';
import styles from './groupEditor.module.css';

const TYPING_PAUSE = 500;

export interface FilterBarValue {
  readonly mode: 'search' | 'filter';
  /** Absent until somebody has searched. */
  readonly search?: string;
  readonly filters: readonly AttributeFilter[];
  readonly matchType: MatchType;
}

export const EMPTY_FILTER_BAR: FilterBarValue = { mode: 'search', filters: [], matchType: 'AND' };

interface UserGroupFilterBarProps {
  readonly value: FilterBarValue;
  readonly onChange: Dispatch<SetStateAction<FilterBarValue>>;
}

/** Looks for people by name or by attributes. Both stay as they were while the other is used. */
export function UserGroupFilterBar({ value, onChange }: UserGroupFilterBarProps) {
  const { formatMessage } = useIntl();
  const { mode, search = '', filters, matchType } = value;
  const change = (next: Partial<FilterBarValue>) => onChange((old) => ({ ...old, ...next }));
  const changeFilter = (id: string, next: Partial<AttributeFilter>) =>
    onChange((old) => ({
      ...old,
      filters: old.filters.map((one) => (one.id === id ? { ...one, ...next } : one)),
    }));
  return (
    <>
      <div className={styles.bar}>
        <Dropdown
          aria-label={formatMessage({ id: 'console.groups.mode' })}
          options={[
            { value: 'search' as const, text: formatMessage({ id: 'console.list.search' }) },
            { value: 'filter' as const, text: formatMessage({ id: 'label.filter' }) },
          ]}
          value={mode}
          onChange={(next) => change({ mode: next })}
        />
        {/* Stays there when it isn't used, with what was typed last. */}
        <div className={styles.search} hidden={mode !== 'search'}>
          <SearchField
            value={search}
            wait={TYPING_PAUSE}
            label={formatMessage({ id: 'console.groups.search' })}
            onSearch={(text) => change({ search: text })}
          />
        </div>
        {mode === 'filter' && (
          <AttributeAdder
            onAdd={(added) => onChange((old) => ({ ...old, filters: [...old.filters, added] }))}
          />
        )}
      </div>
      {mode === 'filter' && filters.length > 0 && (
        <div className={styles.filters}>
          {filters.length > 1 && (
            <Dropdown
              aria-label={formatMessage({ id: 'console.filter.match' })}
              options={[
                { value: 'AND' as const, text: formatMessage({ id: 'console.groups.match_all' }) },
                { value: 'OR' as const, text: formatMessage({ id: 'console.groups.match_any' }) },
              ]}
              value={matchType}
              onChange={(next) => change({ matchType: next })}
            />
          )}
          {filters.map((filter, index) => (
            <Fragment key={filter.id}>
              {index > 0 && (
                <span className={styles.joiner}>
                  {formatMessage({
                    id: matchType === 'AND' ? 'console.filter.and' : 'console.filter.or',
                  })}
                </span>
              )}
              <AppliedFilterItem
                filter={filter}
                onChange={(next) => changeFilter(filter.id, next)}
                onRemove={() =>
                  onChange((old) => ({
                    ...old,
                    filters: old.filters.filter(({ id }) => id !== filter.id),
                  }))
                }
              />
            </Fragment>
          ))}
        </div>
      )}
    </>
  );
}

function AttributeAdder({ onAdd }: { readonly onAdd: (filter: AttributeFilter) => void }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [field, setField] = useState<string>();
  const [isLoading, setLoading] = useState(false);
  const add = async () => {
    const attribute = USER_GROUP_ATTRIBUTES.find((one) => one.field === field);
    if (!attribute) return;
    setLoading(true);
    try {
      const options = attribute.loadOptions ? await dispatch(attribute.loadOptions()) : [];
      onAdd({ id: createUuid(), attribute, options, input: { value: '' }, isOpen: true });
      setField(undefined);
    } catch {
      // People hear of it from the client, and can press once more.
    } finally {
      setLoading(false);
    }
  };
  const label = formatMessage({ id: 'console.groups.select_attribute' });
  return (
    <>
      <Dropdown
        aria-label={label}
        placeholder={label}
        disabled={isLoading}
        options={USER_GROUP_ATTRIBUTES.map((one) => ({
          value: one.field,
          text: formatMessage({ id: one.text }),
        }))}
        value={field}
        onChange={setField}
      />
      <Button
        basic
        icon="add"
        aria-label={formatMessage({ id: 'console.groups.add_attribute' })}
        disabled={!field}
        loading={isLoading}
        onClick={() => void add()}
      />
    </>
  );
}
