import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { ListFilter } from '#/ui/filter/ListFilter';
import { feedThunks } from '../feedCommands';

/** What the feed shows, in which order, from which time. */
export function FeedFilter() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const homeFilter = useAppSelector((state) => state.homeFilter);
  return (
    <ListFilter
      label={formatMessage({ id: 'label.filter' })}
      sections={homeFilter}
      onFilterChange={(values) => {
        // People hear of a failure from the client; the choice holds for this visit.
        dispatch(feedThunks.updateHomeFilter(values)).catch(passOver);
      }}
    />
  );
}
