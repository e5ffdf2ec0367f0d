/*
 * Draws the controls for paging through a list: the record count, a choice of page size, the range
 * on show, a choice of page and two buttons to turn pages. It holds no paging state of its own:
 * the values come from `state`, and changes go back through `setPerPage` and `setCurrentPage`. The
 * page count is worked out from the total and the page size while rendering. The controls are
 * disabled while the total is loading or empty, or when there is no `state`.
 */
import { useId, type ChangeEvent, type ComponentProps, type ElementType } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Buttons } from '#/ui/kit/Buttons';
import { classNames } from '#/ui/kit/classNames';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { getStatusFromDataLength } from './getStatusFromDataLength';
import styles from './Pagination.module.css';
import { PER_PAGE_OPTIONS, type PaginationState } from './usePaginationState';

export interface PaginationProps extends ComponentProps<'div'> {
  readonly as?: ElementType;
  /** From `usePaginationState`. Pagers that share it stay in step. */
  readonly state?: PaginationState;
  /** All records of the list; absent until somebody knows. */
  readonly totalRecordCount?: number | null;
}

/** Pages through a list that the server keeps: `<Pagination state={paging} totalRecordCount={answer?.count} />`. */
export function Pagination(props: PaginationProps) {
  // The work is done in a component of its own so that its hooks, too, run inside `Boundaries`.
  return (
    <Boundaries>
      <Pager {...props} />
    </Boundaries>
  );
}

function Pager({
  as: Element = 'div',
  state,
  totalRecordCount,
  className,
  ...rest
}: PaginationProps) {
  const { formatMessage } = useIntl();
  // Several pagers can stand on one page, so the ids that tie labels to selects must differ from
  // pager to pager.
  const id = useId();
  const { isLoading, isEmpty } = getStatusFromDataLength(totalRecordCount);
  // An absent total counts as 0 in the sums below; the record count and the number of pages are
  // drawn only when `isLoading` is false.
  const total = totalRecordCount || 0;
  const perPage = state?.perPage || PER_PAGE_OPTIONS[0];
  const currentPage = state?.currentPage ?? 1;
  // Rounds up so that a part-filled last page counts: 45 records at 20 a page give 3. With no
  // records the 0 becomes 1, which leaves page 1 to choose.
  const pageCount = Math.ceil(total / perPage) || 1;
  const isDisabled = isLoading || isEmpty || !state;
  // Records are counted from 1, so page 3 at 20 a page starts at 41. Where this lies beyond the
  // total, as in an empty list, the range is not drawn.
  const first = (currentPage - 1) * perPage + 1;

  // Leaving the field counts as choosing: it also returns to the first page.
  const handlePerPage = (event: ChangeEvent<HTMLSelectElement>) => {
    state?.setPerPage(Number(event.target.value));
    state?.setCurrentPage(1);
  };
  const handlePage = (event: ChangeEvent<HTMLSelectElement>) =>
    state?.setCurrentPage(Number(event.target.value));

  // The current page may lie beyond the last one. On page 5 of a list that now has 3 pages,
  // turning back leads to page 3, as the smaller of 4 and 3, and turning forward is disabled
  // because 5 >= 3.
  return (
    <Element data-component="Pagination" {...rest} className={classNames(styles.pager, className)}>
      <div className={styles.group}>
        {!isLoading && (
          <output aria-label={formatMessage({ id: 'console.pager.record_count' })}>
            {formatMessage({ id: 'console.pager.records' }, { count: total })}
          </output>
        )}
        <span className={styles.choice}>
          <select
            className="ui dropdown"
            id={`${id}-per-page`}
            name="pagination-per-page"
            value={perPage}
            disabled={isDisabled}
            onChange={handlePerPage}
            onBlur={handlePerPage}
          >
            {drawNumbers(PER_PAGE_OPTIONS, perPage)}
          </select>
          <label htmlFor={`${id}-per-page`}>
            {formatMessage({ id: 'console.pager.per_page' })}
          </label>
        </span>
        {first <= total && state && (
          <output aria-label={formatMessage({ id: 'console.pager.range' })}>
            ({first}-{Math.min(currentPage * perPage, total)})
          </output>
        )}
      </div>
      <div className={styles.group}>
        <span className={styles.choice}>
          <label htmlFor={`${id}-page`}>{formatMessage({ id: 'ui.pager.page' })}</label>
          <select
            className="ui dropdown"
            id={`${id}-page`}
            name="current-page"
            value={currentPage}
            disabled={isDisabled}
            onChange={handlePage}
            onBlur={handlePage}
          >
            {drawNumbers(
              Array.from({ length: pageCount }, (_, index) => index + 1),
              currentPage,
            )}
          </select>
          {!isLoading && formatMessage({ id: 'ui.pager.of' }, { count: pageCount })}
        </span>
        <Buttons aria-label={formatMessage({ id: 'ui.pager.turn' })}>
          <Button
            basic
            size="small"
            icon="chevron left"
            aria-label={formatMessage({ id: 'ui.pager.previous' })}
            loading={isLoading}
            disabled={isDisabled || currentPage <= 1}
            onClick={() => state?.setCurrentPage(Math.min(currentPage - 1, pageCount))}
          />
          <Button
            basic
            size="small"
            icon="chevron right"
            aria-label={formatMessage({ id: 'ui.pager.next' })}
            loading={isLoading}
            disabled={isDisabled || currentPage >= pageCount}
            onClick={() => state?.setCurrentPage(currentPage + 1)}
          />
        </Buttons>
      </div>
    </Element>
  );
}

/** The choices, and the current number too where it is none of them: a list may have lost pages. */
function drawNumbers(numbers: readonly number[], current: number) {
  // With pages 1 to 3 and a current page of 5 this gives 1, 2, 3, 5, so the select has an option
  // that matches its value.
  const shown = numbers.includes(current) ? numbers : [...numbers, current];
  return shown.map((number) => (
    <option key={number} value={number}>
      {number}
    </option>
  ));
}
