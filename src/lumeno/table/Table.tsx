import { Boundaries } from '#/ui/boundary/Boundaries';
import { SuspenseFallback } from '#/ui/boundary/SuspenseFallback';
import { Empty } from '../Empty';
import { RecordTable } from './RecordTable';
import type { TableProps } from './tableTypes';

/**
 * Records in rows, drawn from a description of their columns. People sort, select and edit them in their place; the
 * owner hears of it through `onAction` and hands over the changed records.
 *
 * `<Table aria-label="Teams" data={teams} dataDisplay={[{ module: 'text', attribute: 'name', label: 'Name' }]} actions={{ modules: [{ module: 'edit' }] }} onAction={handleAction} />`
 */
export function Table<Row extends object>({ data, ...rest }: TableProps<Row>) {
  return (
    <Boundaries>
      {!data && <SuspenseFallback />}
      {data && (data.length > 0 ? <RecordTable data={data} {...rest} /> : <Empty />)}
    </Boundaries>
  );
}
