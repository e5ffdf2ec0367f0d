import { debounce } from 'es-toolkit/function';
import { useEffect, useMemo, useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { loadGenericTable } from '#/integrations/genericTableCommands';
import { getTableData, getTableRecords } from '#/integrations/genericTableSelectors';
import type { FieldOptions } from '#/core/forms/formCommands';
import { DropdownField } from '#/ui/fields/DropdownField';
import { FormField } from '#/ui/fields/FormField';

interface ReferenceLookupFieldProps extends FieldOptions {
  readonly name: string;
  readonly label: string;
  readonly required?: boolean;
  readonly upward?: boolean;
  readonly tableName: string;
  /** The column whose values are offered; without it the table's records are. */
  readonly field?: string;
  /** Narrows the table's records. Another condition needs a `key` of its own. */
  readonly refQualCondition?: string;
}

const PAUSE = 300;

/** An answer out of a table of the connected service desk. What is typed is looked for here and there. */
export function ReferenceLookupField({
  tableName,
  field = '',
  refQualCondition = '',
  ...props
}: ReferenceLookupFieldProps) {
  const dispatch = useAppDispatch();
  const records = useAppSelector((state) => getTableRecords(state, tableName, field));
  const {
    displayValue = 'sys_id',
    isLoading,
    realValue = 'sys_id',
  } = useAppSelector((state) => getTableData(state, tableName, field));

  const [foundIds, setFoundIds] = useState<readonly string[]>([]);
  const search = useMemo(() => {
    const load = (keyword: string) => {
      dispatch(loadGenericTable(tableName, keyword, field, refQualCondition)).then(
        (found) => setFoundIds((ids) => [...ids, ...found.map(({ sys_id: id }) => id)]),
        passOver,
      );
    };
    return { load, later: debounce((text: string) => text && load(text), PAUSE) };
  }, [dispatch, field, refQualCondition, tableName]);
  useEffect(() => {
    search.load('');
    return () => search.later.cancel();
  }, [search]);

  const known = records.map((record) => ({
    key: record.sys_id,
    text: String(record[displayValue] ?? ''),
    value: record[realValue],
  }));
  // Other questions find in this table what the condition of this one excludes.
  const options = refQualCondition ? known.filter(({ key }) => foundIds.includes(key)) : known;
  return (
    <FormField
      {...props}
      component={DropdownField}
      options={options}
      chosenOptions={known}
      search
      selectOnBlur={false}
      loading={isLoading}
      onSearchChange={search.later}
    />
  );
}
