import type { MouseEvent } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { ListFilter } from '#/ui/filter/ListFilter';
import { feedThunks } from '../feedCommands';

/** What the feed shows, in which order, from which time. */
export function FeedFilter() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const homeFilter = useAppSelector((state) => state.homeFilter);
  return (
    // oxlint-disable-next-line jsx-a11y/no-static-element-interactions -- only keeps the focus where it is
    <div onMouseDown={keepFocus}>
      <ListFilter
        label={formatMessage({ id: 'label.filter' })}
        sections={homeFilter}
        onFilterChange={(values) => {
          // People hear of a failure from the client; the choice holds for this visit.
          dispatch(feedThunks.updateHomeFilter(values)).catch(() => undefined);
        }}
      />
    </div>
  );
}

/** A press on the words of a choice would hand the focus to the column around, and the filter then close. */
function keepFocus(event: MouseEvent): void {
  if (event.target instanceof Element && event.target.closest('label')) event.preventDefault();
}
