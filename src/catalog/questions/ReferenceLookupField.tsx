import { debounce } from 'es-toolkit/function';
import { useEffect, useMemo } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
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
  /** Narrows the table's records. */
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

  const search = useMemo(() => {
    const load = (keyword: string) => {
      dispatch(loadGenericTable(tableName, keyword, field, refQualCondition)).catch(
        () => undefined,
      );
    };
    return { load, later: debounce((text: string) => text && load(text), PAUSE) };
  }, [dispatch, field, refQualCondition, tableName]);
  useEffect(() => {
    search.load('');
    return () => search.later.cancel();
  }, [search]);

  const options = records.map((record) => ({
    key: record.sys_id,
    text: String(record[displayValue] ?? ''),
    value: record[realValue],
  }));
  return (
    <FormField
      {...props}
      component={DropdownField}
      options={options}
      search
      selectOnBlur={false}
      loading={isLoading}
      onSearchChange={search.later}
    />
  );
}
