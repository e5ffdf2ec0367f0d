import { Slider } from '#/ui/movement/Slider';
import styles from './filter.module.css';
import type { FilterPartProps } from './filterPart';
import { LocationFilter } from './LocationFilter';
import { AssignedToFilter, RequestedByFilter } from './PeopleFilters';
import { SortByFilter } from './SortByFilter';
import { StateFilter } from './StateFilter';
import { TaskTypeFilter } from './TaskTypeFilter';
import { TimePeriodFilter } from './TimePeriodFilter';

const TABS = [
  { title: 'label.show' },
  { title: 'label.sort_by' },
  { title: 'label.time_period' },
] as const;

/** Which cases the list shows, in which order, from which time. */
export function CaseFilterBody(props: FilterPartProps) {
  return (
    <Slider tabs={TABS} carouselSwipe={false}>
      <div className={styles.section}>
        <StateFilter {...props} />
        <TaskTypeFilter {...props} />
        <AssignedToFilter {...props} />
        <RequestedByFilter {...props} />
        <LocationFilter {...props} />
      </div>
      <div className={styles.section}>
        <SortByFilter {...props} />
      </div>
      <div className={styles.section}>
        <TimePeriodFilter {...props} />
      </div>
    </Slider>
  );
}
