import { memo } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Menu } from '#/ui/kit/Menu';
import styles from './Filter.module.css';
import type { FilterJoiner } from './filterItems';
import type { FilterState } from './useFilterState';

interface FilterJoinerTagProps extends Pick<FilterState, 'setType'> {
  readonly index: number;
  readonly type: FilterJoiner;
}

const JOINERS = {
  or: 'console.filter.or',
  not: 'console.filter_bar.not',
  and: 'console.filter.and',
} as const;

/** What stands between two conditions, and a menu to change it. */
export const FilterJoinerTag = memo(function FilterJoinerTag({
  index,
  type,
  setType,
}: FilterJoinerTagProps) {
  const { formatMessage } = useIntl();
  return (
    <Menu
      aria-label={formatMessage({ id: 'console.filter_bar.condition' })}
      trigger={
        <Button basic size="small" icon="chevron down" iconAtEnd className={styles.tag}>
          {formatMessage({ id: JOINERS[type] })}
        </Button>
      }
      items={(['or', 'not', 'and'] as const).map((joiner) => ({
        text: formatMessage({ id: JOINERS[joiner] }),
        checked: joiner === type,
        onSelect: () => setType(joiner, index),
      }))}
    />
  );
});
