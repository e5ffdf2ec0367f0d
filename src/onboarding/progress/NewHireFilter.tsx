import { useMemo } from 'react';
import type { UnknownAction } from '@reduxjs/toolkit';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import type { ListFilterDefinition } from '#/ui/filter/filterRecords';
import { ListFilter } from '#/ui/filter/ListFilter';
import { onboardProgressManagerViewActions } from '../managerViewActions';
import { onboardProgressManagerViewThunks } from '../managerViewCommands';
import type { ProgressFilter } from '../onboardProgressManagerViewState';

/** How the server is asked to sort the list. */
const SORT_TEXTS: Readonly<Record<string, MessageId>> = {
  '-priority': 'label.late_at_risk_first',
  user__start_date: 'label.start_date_ascending',
  '-user__start_date': 'label.start_date_descending',
};

/** Whose new colleagues are listed, and in which order. */
export function NewHireFilter() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const filterBy = useAppSelector((state) => state.onboardProgressManagerView.filterBy);
  const sortBy = useAppSelector((state) => state.onboardProgressManagerView.sortBy);

  const filters = useMemo((): ListFilterDefinition[] => {
    const show = (choice: UnknownAction) => {
      dispatch(choice);
      dispatch(onboardProgressManagerViewThunks.getOnboardProgressManagerView());
    };
    return [
      {
        key: 'filterBy',
        type: 'radio',
        label: withLabel(formatMessage({ id: 'label.show' })),
        options: [
          {
            value: 'MY_DIRECT_REPORTS',
            text: 'label.my_direct_reports',
            checked: filterBy === 'MY_DIRECT_REPORTS',
          },
        ],
        onChange: (_event, { value }) => {
          if (value === filterBy) return;
          show(onboardProgressManagerViewActions.setFilterBy(value as ProgressFilter));
        },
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
        onChange: (_event, { value }) => {
          if (value === sortBy) return;
          show(onboardProgressManagerViewActions.setSortBy(String(value)));
        },
      },
    ];
  }, [dispatch, filterBy, formatMessage, sortBy]);
  return <ListFilter label={withLabel(formatMessage({ id: 'label.filters' }))} filters={filters} />;
}
