import { memo, useMemo } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getCurrentUser } from '#/core/users/currentUser';
import type { User } from '#/core/users/records';
import { canViewNewHires } from '#/core/users/assignmentHelpers';
import { isInTeam } from '#/core/users/userRoleHelpers';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import type { ListFilterDefinition } from '#/ui/filter/filterRecords';
import { ListFilter } from '#/ui/filter/ListFilter';
import type { UserFilterKey } from '../records';
import { AddEmployeeButton } from './AddEmployeeButton';
import { directoryThunks } from './directoryCommands';
import { DIRECTORY_SORT_ORDERS } from './directoryRecords';
import { PEOPLE_FILTER_TEXTS } from './peopleFilterTexts';

interface DirectoryFilterProps {
  /** Called just before other people take the place of the shown ones. */
  readonly onAnswer: () => void;
}

const SORT_TEXTS: Readonly<Record<string, MessageId>> = {
  [DIRECTORY_SORT_ORDERS.LAST_NAME]: 'label.last_name',
  [DIRECTORY_SORT_ORDERS.FIRST_NAME]: 'label.first_name',
  [DIRECTORY_SORT_ORDERS.RECENTLY_ADDED]: 'label.recently_added',
};

/** Whom the directory lists, and in which order. */
export const DirectoryFilter = memo(function DirectoryFilter({ onAnswer }: DirectoryFilterProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const viewer = useAppSelector(getCurrentUser);
  const filterBy = useAppSelector(({ directory }) => directory.filterBy);
  const sortBy = useAppSelector(({ directory }) => directory.sortBy);

  const filters = useMemo((): ListFilterDefinition[] => {
    const change = (choice: { filterBy: UserFilterKey } | { sortBy: string }) =>
      dispatch(directoryThunks.changeDirectoryList(choice, onAnswer));
    return [
      {
        key: 'filterBy',
        type: 'radio',
        options: getOfferedFilters(viewer).map((value) => ({
          value,
          text: PEOPLE_FILTER_TEXTS[value],
          checked: value === filterBy,
        })),
        onChange: (_event, { value }) => change({ filterBy: value as UserFilterKey }),
      },
      {
        key: 'sortBy',
        type: 'radio',
        label: withLabel(formatMessage({ id: 'label.sort_by' })),
        options: Object.entries(SORT_TEXTS).map(([value, text]) => ({
          value,
          text,
          checked: value === sortBy,
        })),
        onChange: (_event, { value }) => change({ sortBy: String(value) }),
      },
    ];
  }, [dispatch, filterBy, formatMessage, onAnswer, sortBy, viewer]);
  return (
    <ListFilter
      label={formatMessage({ id: PEOPLE_FILTER_TEXTS[filterBy] })}
      filters={filters}
      actionTrigger={<AddEmployeeButton />}
    />
  );
});

function getOfferedFilters(viewer: User | undefined): readonly UserFilterKey[] {
  return [
    'ALL',
    ...(isInTeam(viewer) ? (['MY_TEAM'] as const) : []),
    'MY_FAVORITES',
    ...(canViewNewHires(viewer) ? (['NEW_HIRES'] as const) : []),
  ];
}
