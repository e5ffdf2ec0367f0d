import { Boundaries } from '#/ui/boundary/Boundaries';
import { SuspenseFallback } from '#/ui/boundary/SuspenseFallback';
import { Empty } from '../../Empty';
import { getStatusFromDataLength } from '../../getStatusFromDataLength';
import type {
  DataDisplayEntry,
  FieldRowEntry,
  LumenoActionEvent,
  RecordAction,
} from '../../records';
import { RecordForm } from './RecordForm';

export interface FormProps<Row extends object> {
  /** The record; absent while it is on its way. */
  readonly data?: Row | null;
  readonly dataDisplay?: readonly (DataDisplayEntry | FieldRowEntry)[];
  readonly actions?: { readonly modules?: readonly RecordAction[] };
  /**
   * With "edit.save" the record has the changed values laid over it, as their controls give them: numbers are texts. Where
   * it gives a promise, the fields stay open until that is kept.
   */
  readonly onAction?: (event: LumenoActionEvent, record: Row) => unknown;
  /** Begins in the middle of editing, for a record that is new. */
  readonly isInitialEditing?: boolean;
  /** Asks before somebody leaves the page with changes. */
  readonly hasLeaveQuestion?: boolean;
}

/**
 * One record, drawn from a description of its fields and edited in its place. It keeps no edited values: the owner
 * stores what "edit.save" brings, and hands the record back.
 *
 * `<Form data={team} dataDisplay={[{ module: 'text', attribute: 'name', label: 'Name' }]} actions={{ modules: [{ module: 'edit' }] }} onAction={handleAction} />`
 */
export function Form<Row extends object>({ data, ...rest }: FormProps<Row>) {
  const { isEmpty } = getStatusFromDataLength(data && Object.keys(data).length);
  return (
    <Boundaries>
      {!data && <SuspenseFallback />}
      {data && (isEmpty ? <Empty /> : <RecordForm data={data} {...rest} />)}
    </Boundaries>
  );
}
