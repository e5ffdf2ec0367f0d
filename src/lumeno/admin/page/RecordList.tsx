import type { ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import type { SelectionState } from '../../table/useSelectionState';
import { LoadFrame, type LoadFrameProps } from './LoadFrame';
import { PageTools, type PageToolsProps } from './PageTools';
import { SelectionBar } from './SelectionBar';
import styles from './RecordList.module.css';

export interface RecordListProps
  extends Pick<LoadFrameProps, 'state' | 'onRetry'>, Pick<PageToolsProps, 'search' | 'actions'> {
  /** How many records there are on all pages; absent until somebody knows. */
  readonly count?: number | null;
  /** Drop-downs beside the search. */
  readonly filters?: ReactNode;
  /** Empties search and filters. Given only while they leave records out, so that "no matches" is told apart from "nothing there". */
  readonly onReset?: () => void;
  /** Says that there are no records at all, and mostly how to make the first one. */
  readonly empty?: ReactNode;
  /** Shared with the table. */
  readonly selection?: SelectionState;
  /** Buttons for the selected rows: `<EntryButtons entries={...} subject={selection.selectedIds} look={{ basic: true }} />`, or others. */
  readonly selectionActions?: ReactNode;
  /** What stands below the rows to turn pages. */
  readonly pager?: ReactNode;
  /** What people who can't see the rows hear when they have come; otherwise how many there are. */
  readonly heard?: string;
  /** The table, with the rows of this page. */
  readonly children?: ReactNode;
}

/**
 * A list of records with all that belongs to it. Rows stay in sight while others are on their way. Where the list has
 * pages or a search, use an `AddressedList`.
 *
 * `<RecordList state={state} onRetry={reload} count={answer?.length} empty="No members yet"><Table data={answer} ... /></RecordList>`
 */
export function RecordList({
  state,
  onRetry,
  count,
  search,
  filters,
  actions,
  onReset,
  empty,
  selection,
  selectionActions,
  pager,
  heard,
  children,
}: RecordListProps) {
  const { formatMessage } = useIntl();
  const hasTools = Boolean(search || filters || actions);
  const isShown = state === 'ready' && Boolean(count);
  return (
    <>
      {hasTools && (
        <PageTools search={search} actions={actions}>
          {filters}
        </PageTools>
      )}
      {/* There from the start: what comes together with its text isn't read out. */}
      <output className="only-heard">
        {isShown && (heard ?? formatMessage({ id: 'console.pager.records' }, { count }))}
      </output>
      <LoadFrame
        state={state}
        onRetry={onRetry}
        isEmpty={!count}
        empty={
          onReset ? (
            <>
              {formatMessage({ id: 'console.list.no_matches' })}
              <Button basic onClick={onReset}>
                {formatMessage({ id: 'console.list.reset' })}
              </Button>
            </>
          ) : (
            (empty ?? formatMessage({ id: 'console.lumeno.empty' }))
          )
        }
      >
        <div className={styles.rows}>{children}</div>
        {pager}
      </LoadFrame>
      {selection && selection.selectedIds.length > 0 && (
        <SelectionBar selection={selection}>{selectionActions}</SelectionBar>
      )}
    </>
  );
}
